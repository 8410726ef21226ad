import { Id } from '../../../core/api/records';
import { BagimsizBolumKaydi, ParselTasinmazi } from '../../../core/api/records-land';
import { SecimKurali, TasinmazModel } from './tasinmaz.model';

/** What searches find: rows by the names of the lists, of the title form, or by both. */
export type AramaSatiri = Partial<ParselTasinmazi & SecimKurali> & {
  zeminHisseId?: Id | null;
  BagimsizBolum?: Partial<BagimsizBolumKaydi> | null;
};

/** `malikKimlikNo`: the identity or tax number that was searched for. */
export function CreateArananTasinmazModel(row: AramaSatiri, malikKimlikNo = '0'): TasinmazModel {
  const unit = row.BagimsizBolum;
  const zeminHisseId = filled(row.ZeminHisseID, row.zeminHisseId);
  return {
    ada: filled(row.AdaNo, row.Ada) ?? 0,
    bbArsaPay: filled(row.BagimsizBolumArsaPay) ?? unit?.ArsaPay ?? null,
    bbArsaPayda: filled(row.BagimsizBolumArsaPayda) ?? unit?.ArsaPayda ?? null,
    bbBlok: filled(row.BagimsizBolumBlok) ?? unit?.Blok ?? null,
    bbGiris: filled(row.BagimsizBolumGiris) ?? unit?.Giris ?? null,
    bbKat: filled(row.BagimsizBolumKat) ?? unit?.Kat ?? null,
    bbNo: filled(row.BagimsizBolumNo) ?? unit?.No ?? null,
    il: filled(row.IlAdi, row.Il),
    ilId: row.IlID ?? null,
    ilce: filled(row.IlceAdi, row.Ilce),
    ilceId: row.IlceID ?? null,
    kurum: filled(row.KurumAdi, row.Kurum),
    kurumId: row.KurumID ?? null,
    mahalle: filled(row.MahalleAdi, row.Mahalle),
    mahalleId: row.MahalleID ?? null,
    nitelik: row.Nitelik ?? null,
    parsel: filled(row.ParselNo, row.Parsel),
    ustZeminId: row.UstZeminID ?? null,
    zeminHisseId,
    zeminId: filled(row.ZeminID, row.ID),
    zeminTipAciklama: row.ZeminTipAciklama ?? null,
    yuzolcum: filled(row.YuzOlcum, row.Yuzolcum),
    zeminCilt: row.ZeminCilt ?? null,
    zeminSayfa: row.ZeminSayfa ?? null,
    zeminTapuBolumDurum: row.TapuBolumDurum ?? null,
    zeminTapuBolumDurumAciklama: row.ZeminTapuBolumDurumAciklama ?? null,
    malikOzetBilgi: row.MalikOzetBilgi ?? null,
    seciliMi: row.isChecked ?? false,
    ID: zeminHisseId ?? row.zeminHisseId ?? null,
    SelectRowBorderPaint: row.SelectRowBorderPaint ?? false,
    secimYapilamasin: row.secimYapilamasin ?? false,
    secimYapilamasinAciklama: row.secimYapilamasinAciklama ?? '',
    malikKimlikNo,
  };
}

/** The first that holds something; 0 and an empty text are nothing. */
const filled = <T>(...values: (T | null | undefined)[]): T | null => values.find(Boolean) ?? null;
