import { Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { defaultIfEmpty } from 'rxjs';
import { PortalAdi } from '../../core/aktif-kullanici.model';
import { ApiCevabi } from '../../core/api/records';
import { injectOneAtATime } from '../../core/indicator/one-at-a-time';
import { MessageService } from '../../core/messages/message.service';
import { AuthenticationService } from '../../core/session/authentication.service';
import { injectEnterPortal } from '../enter-portal';
import { injectGatewayAnswer, withToken } from './gateway-token';
import { endVisit, injectOpenGateway } from './gateway-visit';

/**
 * Decides where a user goes after returning from the gateway. The page itself shows nothing.
 * A visitor without a token, such as one who follows an external link, is sent to the gateway first.
 */
function goOn(portal: PortalAdi): void {
  const session = inject(AuthenticationService);
  const messages = inject(MessageService);
  const router = inject(Router);
  const enterPortal = injectEnterPortal();
  const openGateway = injectOpenGateway();
  const oneAtATime = injectOneAtATime();
  const citizen = portal === PortalAdi.Vatandas;
  const { token, state } = injectGatewayAnswer();
  const begun = endVisit();

  const toSignIn = (answer?: ApiCevabi) => {
    if (answer) messages.showRefusal(answer.message, 'app_edevlet_ts_1');
    session.SetGirisTip(citizen ? 'Bireysel' : 'Kurum');
    return router.navigateByUrl('/giris', { replaceUrl: true });
  };

  if (begun === null && !token) {
    oneAtATime(session.getLoginToken('', portal), { saves: false })
      .pipe(defaultIfEmpty(undefined))
      .subscribe((answer) => {
        const gateway = answer?.success && answer.data;
        // Open the sign-in page first, so that a user who leaves the gateway unfinished returns to it.
        if (gateway) void toSignIn().then(() => openGateway(gateway));
        else void toSignIn(answer);
      });
    return;
  }
  const own = begun === state ? token : '';
  oneAtATime(session.getCheckSignupToken(own, portal), { saves: false })
    .pipe(defaultIfEmpty(undefined))
    .subscribe((answer) => {
      if (answer && enterPortal(answer, portal)) return;
      if (answer?.success && citizen) void router.navigateByUrl('/kayit', withToken(own));
      else void toSignIn(answer);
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
