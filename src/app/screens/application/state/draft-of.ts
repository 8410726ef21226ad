import { rowsOf } from '../rules/descriptors';
import { Draft } from '../rules/draft';
import type { ApplicationState } from './application-state';

/** Copies what the steps hold into one record. Undefined while a step lacks its choice. */
export function draftOf(state: ApplicationState, agreement: Draft['agreement']): Draft | undefined {
  const { basvuru1, basvuru2, basvuru3, basvuru4, basvuru5, basvuranKisiBilgileri: user } = state;
  const [chosen, kurumBilgileri] = [basvuru1.chosen(), basvuru3.kurumBilgileri()];
  if (!user || !chosen || !kurumBilgileri) return undefined;
  const shownLast = basvuru5.active();
  return {
    user,
    portal_tip: state.host.portal_tip(),
    tur: chosen.tur,
    islem: chosen.islem,
    islemTuruAd: basvuru1.islemTuruAd(),
    islemAciklamasi: basvuru1.basvuru1FormGroup.controls.islemAciklamasi.value,
    yetki_tip: basvuru2.yetki_tip(),
    selectedItemList: basvuru2.selectedItemList(),
    tasinmazsizAciklama: basvuru2.tasinmazsizAciklamaCtrl.value,
    kurumBilgileri,
    applicant: { servis: basvuru4.systemFields(), kullanici: rowsOf(basvuru4.lists()?.kullanici) },
    parties: basvuru5.data().map((entry) => entry.saved()),
    partyCode: shownLast ? shownLast.TarafSecimi() + shownLast.TarafTemsiliSecimi() : '',
    files: [...basvuru4.files(), ...basvuru5.data().flatMap((entry) => entry.files())],
    agreement,
  };
}
