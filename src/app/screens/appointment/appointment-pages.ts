import { inject } from '@angular/core';
import { NavigationBehaviorOptions, Router } from '@angular/router';
import { AktifKullaniciModel } from '../../core/aktif-kullanici.model';
import { GlobalService } from '../../core/global.service';
import { injectMayDiscard } from '../../core/messages/may-discard';

type SubPage =
  | 'yeni-randevu-olustur'
  | 'onay'
  | 'randevu-sorgu-iptal'
  | 'islem-evraklari'
  | 'mudurluk-iletisim-bilgileri';

/** Whose appointment pages these are, and the ways between them. */
export function injectAppointmentPages() {
  const global = inject(GlobalService);
  const router = inject(Router);
  const mayDiscard = injectMayDiscard();

  const user = signedInUser(global);
  const portal = getirPortal(user);
  const start = `/${portal}/e-randevu-islemleri`;
  const openStart = (options?: NavigationBehaviorOptions) =>
    void router.navigateByUrl(start, options);

  return {
    user,
    portal,
    openStart,
    open: (page: SubPage) => void router.navigateByUrl(`${start}/${page}`),

    /** Returns to the start page, and asks first while something is unsaved. */
    goToERandevu(): void {
      mayDiscard({
        title: 'app_randevu_onay_dialog_1',
        body: 'app_randevu_onay_dialog_2',
        confirm: 'app_randevu_onay_dialog_3',
      }).subscribe(() => openStart());
    },
  };
}

/** A call-centre window runs on the citizen's session, so its links lead to the citizen's portal. */
const getirPortal = ({ Portal }: AktifKullaniciModel): string => Portal.toLowerCase();

function signedInUser({ aktifKullanici }: GlobalService): AktifKullaniciModel {
  if (!aktifKullanici) throw new Error('An appointment page was opened without a signed-in user.');
  return aktifKullanici;
}
