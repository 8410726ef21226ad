import { inject } from '@angular/core';
import { CanActivateFn, Router } from '@angular/router';
import { defaultIfEmpty, map, tap } from 'rxjs';
import { AktifKullaniciModel, PortalAdi } from '../core/aktif-kullanici.model';
import { GenelService } from '../core/api/genel.service';
import { KullaniciKaydi } from '../core/api/records';
import { GlobalService } from '../core/global.service';
import { MessageService } from '../core/messages/message.service';
import { loadParameters } from '../core/session/aktif-kullanici.guard';

interface Entrance {
  portal: PortalAdi;
  /** Where somebody goes who is signed in, but may not enter. */
  refused: string;
  /** The entry in a registry that the portal asks for. */
  registered?: (user: KullaniciKaydi) => boolean;
  storesUser?: boolean;
  loadsParameters?: boolean;
}

const forPersons = { refused: '/yetkisiz-erisim', storesUser: true, loadsParameters: true };

export const VatandasGuard = portalGuard({ portal: 'Vatandas', ...forPersons });
export const KurumGuard = portalGuard({ portal: 'Kurum', ...forPersons });
export const HatvoxGuard = portalGuard({ portal: 'Hatvox', ...forPersons });
export const SirketGuard = portalGuard({
  portal: 'Sirket',
  refused: '/secim',
  registered: (user) => !!user.sirketBilgileri,
});
export const EmlakciGuard = portalGuard({
  portal: 'Emlakci',
  refused: '/sicil',
  registered: (user) => !!user.EmlakciKullaniciBilgileri?.KullaniciID,
});
export const DegerlemeciGuard = portalGuard({
  portal: 'Degerlemeci',
  refused: '/degerlemeci-mersis-sorgula',
  registered: (user) => !!user.DegerlemeciKullaniciBilgileri?.KullaniciID,
  loadsParameters: true,
});

const phoneMissing =
  'Lütfen cep telefon numaranızı güncelleyiniz. Cep telefon numaranız olmadan herhangi bir işlem yapamazsınız.';

/** Asks the server before every page whether the session belongs to this portal, and whether the user can be reached. */
function portalGuard({ portal, refused, registered, ...then }: Entrance): CanActivateFn {
  return () => {
    const router = inject(Router);
    const genelService = inject(GenelService);
    const globalService = inject(GlobalService);
    const messageService = inject(MessageService);

    return genelService.GetirAktifKullaniciDetay().pipe(
      map(({ success, data }) => {
        // A registry's entry page sends a visitor on to the home page itself.
        if (!success || !data) return router.parseUrl(registered ? refused : '/');
        if (data.portal !== portal || registered?.(data) === false) return router.parseUrl(refused);
        if ((data.telefon ?? '').length < 10) {
          messageService.showInfo(phoneMissing);
          const profile = `/${portal.toLowerCase()}/profil-islemleri`;
          // opened anew, the page would forget the number being typed
          return router.url === profile ? false : router.parseUrl(profile);
        }
        if (then.storesUser) globalService.aktifKullanici = AktifKullaniciModel.from(data);
        return true;
      }),
      tap(() => {
        if (then.loadsParameters) loadParameters(genelService, globalService);
      }),
      // no answer: the user has been told, and stays where he is
      defaultIfEmpty(router.navigated ? false : router.parseUrl('/')),
    );
  };
}
