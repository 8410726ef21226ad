import { Id } from '../../../core/api/records';
import { BagimsizBolumKaydi, HisseKaydi, TapuTasinmazKaydi } from '../../../core/api/records-land';
import { DegerlemeciBasvuruSatiri } from '../../../core/api/records-valuation';
import { roundedArea } from '../../../screens/real-estate/models/area';
import { HisseAlanlari } from '../../../screens/real-estate/models/tasinmaz.model';

/** A real estate as either search finds it. */
export type FoundEstate = TapuTasinmazKaydi & {
  AdaNo?: Id | null;
  BagimsizBolum?: BagimsizBolumKaydi | null;
};

/** A real estate that was added to an application, with all of its shares. */
export interface DegerlemeciTasinmazModel extends HisseAlanlari {
  il: string;
  ilce: string;
  kurum: string;
  kurumId: Id;
  mahalle: string;
  nitelik: string;
  basvuruData: { ZeminId: number; ZeminHisseId: Id }[];
  hisseBilgi: HisseKaydi[];
  /** The system number. */
  ID: number;
}

/** `ilceId` is the office that was chosen in the address form. */
export function CreateDegerlemeciTasinmazModel(
  ID: number,
  record: FoundEstate,
  hisseBilgi: HisseKaydi[],
  ilceId: Id | null,
): DegerlemeciTasinmazModel {
  const unit = record.BagimsizBolum;
  return {
    ada: record.AdaNo || record.Ada || 0,
    bbArsaPay: unit?.ArsaPay ?? null,
    bbArsaPayda: unit?.ArsaPayda ?? null,
    bbBlok: unit?.Blok ?? null,
    bbGiris: unit?.Giris ?? null,
    bbKat: unit?.Kat ?? null,
    bbNo: unit?.No ?? null,
    il: record.Il,
    ilId: null,
    ilce: record.Ilce,
    ilceId,
    kurum: record.Kurum,
    kurumId: record.KurumID,
    mahalle: record.Mahalle,
    mahalleId: Number(record.MahalleID),
    nitelik: record.Nitelik,
    parsel: Number(record.Parsel),
    ustZeminId: null,
    zeminHisseId: hisseBilgi.map((share) => share.ID).join(','),
    zeminId: Number(record.ID),
    zeminTipAciklama: record.Tip,
    yuzolcum: roundedArea(record.Yuzolcum),
    zeminCilt: Number(record.CiltNo),
    zeminSayfa: Number(record.SayfaNo),
    zeminTapuBolumDurum: null,
    zeminTapuBolumDurumAciklama: record.TapuBolumDurum,
    malikOzetBilgi: null,
    seciliMi: true,
    basvuruData: hisseBilgi.map((share) => ({ ZeminId: ID, ZeminHisseId: share.ID })),
    hisseBilgi,
    ID,
  };
}

/** What the application sends: one row for each share of each real estate. */
export const shareRows = (
  estates: readonly DegerlemeciTasinmazModel[],
): DegerlemeciBasvuruSatiri[] =>
  estates.flatMap(
    ({ basvuruData, kurumId, kurum, il, ilce, mahalle, ada, parsel, nitelik, bbNo }) =>
      basvuruData.map((share) => ({
        ...share,
        kurumID: kurumId,
        kurumAdi: kurum,
        ...{ il, ilce, mahalle, ada, parsel, nitelik, bbNo },
      })),
  );
