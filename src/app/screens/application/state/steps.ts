import { Steps } from '../../../shared/wizard/steps';
import type { ApplicationState } from './application-state';

export type StepName =
  'islem' | 'tasinmaz' | 'aciklama' | 'mudurluk' | 'basvuran' | 'taraf' | 'sozlesme' | 'sonuc';

/** The wizard's steps: when each is present, when it is complete, and what its label says. */
export function stepsOf(state: ApplicationState): Steps<StepName> {
  const { basvuru1, basvuru2, basvuru3, basvuru4, basvuru5, run, basvuranKisiBilgileri } = state;
  const applicant = () =>
    basvuranKisiBilgileri ? `${basvuranKisiBilgileri.Ad} ${basvuranKisiBilgileri.Soyad}` : '';
  return new Steps<StepName>([
    {
      name: 'islem',
      label: 'app_basvuru_yap_component_html_1',
      detail: basvuru1.islemTuruAdForToolTip,
      tooltip: basvuru1.islemTuruAd,
      complete: basvuru1.valid,
    },
    {
      name: 'tasinmaz',
      label: 'app_basvuru_yap_component_html_14',
      detail: () => basvuru2.baslik() ?? basvuru2.islemTuruAdForToolTipStep2(),
      present: basvuru1.picksShares,
      complete: () => basvuru2.selectedItemList().length > 0,
    },
    {
      name: 'aciklama',
      label: 'app_basvuru_yap_component_html_24',
      detail: () => 'app_basvuru_yap_component_html_25',
      tooltip: () => basvuru2.baslik() ?? '',
      present: () => basvuru1.tasinmazSecimSekli() === 3,
      complete: basvuru2.isDescribed,
    },
    {
      name: 'mudurluk',
      label: 'app_basvuru_yap_component_html_26',
      detail: () => basvuru3.kurumBilgileri()?.Adi,
      complete: () => !!basvuru3.kurumBilgileri(),
    },
    {
      name: 'basvuran',
      label: 'app_basvuru_yap_component_html_35',
      detail: applicant,
      complete: () => basvuru4.valid() && !state.estatesDiffer(),
    },
    {
      name: 'taraf',
      label: 'app_basvuru_yap_component_html_45',
      detail: applicant,
      present: () => !basvuru5.basvuru5BilgiveBelgeYok(),
      complete: () => basvuru5.complete() && !state.officeDiffers(),
    },
    {
      name: 'sozlesme',
      label: 'app_basvuru_yap_component_html_55',
      detail: () => (basvuru5.valid() ? 'app_basvuru_yap_component_html_56' : ''),
      tooltip: () => (basvuru5.valid() ? 'İşlemi Tamamla' : ''),
      complete: () => state.basvuru6.accepted(),
    },
    {
      name: 'sonuc',
      label: 'app_basvuru_yap_component_html_58',
      detail: () => (run.basvuruSucceed() ? run.sonuc()[0]?.value : ''),
      complete: run.basvuruSucceed,
      tappable: () => run.basvuruSucceed() || run.running(),
    },
  ]);
}
