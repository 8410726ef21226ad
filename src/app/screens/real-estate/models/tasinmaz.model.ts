import { Id } from '../../../core/api/records';
import { TasinmazKaydi } from '../../../core/api/records-land';

// Some flows send these records back whole, so every field is known to the server by its name here.

/** What all lists of real estates show of a share. */
export interface HisseAlanlari {
  ada: Id;
  /** The unit's part of the land. */
  bbArsaPay: number | null;
  bbArsaPayda: number | null;
  bbBlok: string | null;
  bbGiris: string | null;
  bbKat: string | null;
  bbNo: string | null;
  il: string | null;
  ilId: Id | null;
  ilce: string | null;
  ilceId: Id | null;
  /** The office that keeps the record. */
  kurum: string | null;
  kurumId: Id | null;
  mahalle: string | null;
  mahalleId: Id | null;
  nitelik: string | null;
  parsel: Id | null;
  /** The main real estate of a unit. */
  ustZeminId: Id | null;
  /** The share. */
  zeminHisseId: Id | null;
  /** The real estate. */
  zeminId: Id | null;
  zeminTipAciklama: string | null;
  yuzolcum: number | null;
  zeminCilt: Id | null;
  zeminSayfa: Id | null;
  /** "Aktif", or "Pasif" for a closed record. */
  zeminTapuBolumDurum: string | null;
  zeminTapuBolumDurumAciklama: string | null;
  malikOzetBilgi: string | null;
  seciliMi: boolean;
  /** By this lists tell their rows apart: the share's, where it has one. */
  ID: Id | null;
}

/** Whether a row may be selected, and how that shows. */
export interface SecimKurali {
  SelectRowBorderPaint: boolean;
  secimYapilamasin: boolean;
  secimYapilamasinAciklama: string;
}

/** A share as the lists of real estates show it. */
export interface TasinmazModel extends HisseAlanlari, SecimKurali {
  /** Of the owner for whom an institution searched. */
  malikKimlikNo: string;
}

export const selectable: SecimKurali = {
  SelectRowBorderPaint: false,
  secimYapilamasin: false,
  secimYapilamasinAciklama: '',
};

export const hisseAlanlari = (row: TasinmazKaydi): HisseAlanlari => ({
  ada: row.AdaNo || 0,
  bbArsaPay: row.BagimsizBolumArsaPay,
  bbArsaPayda: row.BagimsizBolumArsaPayda,
  bbBlok: row.BagimsizBolumBlok,
  bbGiris: row.BagimsizBolumGiris,
  bbKat: row.BagimsizBolumKat,
  bbNo: row.BagimsizBolumNo,
  il: row.IlAdi,
  ilId: row.IlID,
  ilce: row.IlceAdi,
  ilceId: row.IlceID,
  kurum: row.KurumAdi,
  kurumId: row.KurumID,
  mahalle: row.MahalleAdi,
  mahalleId: row.MahalleID,
  nitelik: row.Nitelik,
  parsel: row.ParselNo,
  ustZeminId: row.UstZeminID,
  zeminHisseId: row.ZeminHisseID,
  zeminId: row.ZeminID,
  zeminTipAciklama: row.ZeminTipAciklama,
  yuzolcum: row.YuzOlcum,
  zeminCilt: row.ZeminCilt,
  zeminSayfa: row.ZeminSayfa,
  zeminTapuBolumDurum: row.ZeminTapuBolumDurum,
  zeminTapuBolumDurumAciklama: row.ZeminTapuBolumDurumAciklama,
  malikOzetBilgi: row.MalikOzetBilgi,
  seciliMi: row.isChecked || false,
  ID: row.ZeminHisseID || null,
});

export const CreateTasinmazModel = (row: TasinmazKaydi): TasinmazModel => ({
  ...hisseAlanlari(row),
  ...selectable,
  malikKimlikNo: '0',
});
