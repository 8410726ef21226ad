import { AktifKullaniciModel } from '../../../core/aktif-kullanici.model';
import { Id } from '../../../core/api/records';
import { dayAfter } from '../../../core/text/dates';
import { TasinmazSecimModel } from '../../real-estate/models/tasinmaz-secim.model';
import { agentKind, GrantForms } from './grant-forms';

type User = AktifKullaniciModel | null;

/** The same day a month later. A day that the next month lacks runs on into the month after. */
export const lastEndDate = (opened: Date): Date => dayAfter(opened, { months: 1 });

/** Whether this kind may go to this identity number: nobody is their own proxy or representative. */
export function AyniTCKNControl(user: User, kind: string | undefined, tcKimlikNo: string): boolean {
  const portal = user?.Portal.toLowerCase();
  const othersOnly =
    (portal === 'vatandas' && kind === '12') || (portal === 'sirket' && kind === '20');
  return !othersOnly || Number(tcKimlikNo) !== Number(user?.TcKimlikNo);
}

/** The record that grants authority over these shares to the person who was typed in. */
export function personGrant(user: User, forms: GrantForms, hisse_id: (Id | null)[]) {
  const { yetkiliTc, yetkiliTel } = forms.KimlikBilgiFormGroup.getRawValue();
  return {
    yetki_veren_tcno: user?.TcKimlikNo,
    yetkili_user_tcno: yetkiliTc,
    yetkili_emlakci_id: null,
    yetki_baslangic_tarihi: new Date(),
    yetki_bitis_tarihi: forms.yetkiBilgiForm.getRawValue().yetkiBitisTarihiCtrl,
    yetki_turu: forms.yetkiTuru(),
    basvuru_yapabilir: forms.yetki_data().basvuru_yapabilir,
    takyidat_gorebilir: forms.yetki_data().takyidat_gorebilir,
    malikID: [],
    malikTip: [],
    yetkili_user_telefon: yetkiliTel,
    hisse_id,
  };
}

/** The record for one share. For an estate agent it holds the owner's own number and phone. */
export function shareGrant(user: User, forms: GrantForms, share: TasinmazSecimModel): object {
  return {
    ...personGrant(user, forms, [share.zeminHisseId]),
    ...(forms.yetkiTuru() === agentKind && {
      yetkili_user_tcno: user?.TcKimlikNo,
      yetkili_emlakci_id: forms.EmlakciBilgiFormGroup.getRawValue().emlakciCtrl,
      yetkili_user_telefon: user?.Telefon,
    }),
    tasinmaz_data: {
      il: share.il || '',
      ilce: share.ilce || '',
      ada: share.ada || 0,
      parsel: share.parsel || '',
      mahalle: share.mahalle || '',
      bbNo: share.bbNo || '',
    },
  };
}
