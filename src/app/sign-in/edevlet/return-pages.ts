import { Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { defaultIfEmpty } from 'rxjs';
import { PortalAdi } from '../../core/aktif-kullanici.model';
import { MessageService } from '../../core/messages/message.service';
import { AuthenticationService } from '../../core/session/authentication.service';
import { injectEnterPortal } from '../enter-portal';
import { injectOneAtATime } from '../../core/indicator/one-at-a-time';
import { injectToken, withToken } from './gateway-token';

/** Finds out where somebody whom the gateway sent back goes next; the page itself shows nothing. */
function goOn(portal: PortalAdi): void {
  const session = inject(AuthenticationService);
  const messages = inject(MessageService);
  const router = inject(Router);
  const enterPortal = injectEnterPortal();
  const citizen = portal === PortalAdi.Vatandas;
  const token = injectToken();

  injectOneAtATime()(session.getCheckSignupToken(token, portal))
    .pipe(defaultIfEmpty(undefined))
    .subscribe((answer) => {
      if (answer && enterPortal(answer, portal)) return;
      if (answer?.success && citizen) {
        void router.navigateByUrl('/kayit', withToken(token));
        return;
      }
      if (answer) messages.showError(answer.message || 'app_edevlet_ts_1');
      session.SetGirisTip(citizen ? 'Bireysel' : 'Kurum');
      void router.navigateByUrl('/giris', { replaceUrl: true });
    });
}

@Component({ selector: 'app-kurum-edevlet', template: '' })
export class KurumEdevletComponent {
  constructor() {
    goOn(PortalAdi.Kurum);
  }
}

@Component({ selector: 'app-sirket-edevlet', template: '' })
export class SirketEdevletComponent {
  constructor() {
    goOn(PortalAdi.Sirket);
  }
}

@Component({ selector: 'app-vatandas-edevlet', template: '' })
export class VatandasEdevletComponent {
  constructor() {
    goOn(PortalAdi.Vatandas);
  }
}

@Component({ selector: 'app-emlakci-edevlet', template: '' })
export class EmlakciEdevletComponent {
  constructor() {
    goOn(PortalAdi.Emlakci);
  }
}

@Component({ selector: 'app-degerlemeci-edevlet', template: '' })
export class DegerlemeciEdevletComponent {
  constructor() {
    goOn(PortalAdi.Degerlemeci);
  }
}
