// The records that several of the four operations send. The server gets their fields in this order.
import { Id } from '../../../core/api/records';
import { TesisKaydi } from '../../../core/api/records-institutions';
import { UtilityFunctions } from '../../../core/helpers/utility-functions';
import { Signer } from './signing/signer';

/** The kinds with "IYM_" are seizures against heirs. */
export type HacizTipi =
  'Kamu_Haczi' | 'Ihtiyati_Haciz' | 'IYM_Kamu_Haczi' | 'IYM_Ihtiyati_Haciz' | 'Web_Katilim_Beyan';

/** The registry's numbers for kinds of documents. Declarations use that of the removal letter. */
export const SunucuBelgeTipi = {
  hacizYazisi: 8,
  terkinYazisi: 9,
  cevapYazisi: 197,
  sonucBelgesi: 37,
} as const;

export interface HacizIslemiModel {
  Silindi: false;
  TapuMudurluguId: Id;
  TapuMudurluguAdi: string | null;
  BorcluKimlikNo: string;
  BorcluAdi: string;
  AlacakliKurumId: Id;
  AlacakliKurumAdi: string;
  TakipDosyaNo: string;
  BorcMiktari: string | 0;
  HacizTip: string;
  /** In a removal, the registration that it lifts. */
  IslemReferansNo: Id | null;
  ID: 0;
  MirasciVeyaUcuncuKisininAdi?: string;
  HacizIslemleriBorcBilgisi: [];
  HacizIslemleriTasinmaz: object[];
  TalepBelgeID?: Id;
}

/** Describes a letter. The letter itself travels by the id under which it is stored. */
export interface YaziKaydi {
  BelgeTipID: number;
  Duzenleyen: string;
  Tarih: string;
  Sayi: string;
  Konu: string;
  Aciklama: string;
  Belge: null;
}

export interface HacizTerkinTalepModel {
  BasvuruBilgi: { Basvuran: string };
  HacizTip: string | null;
  TerkinYazisi: YaziKaydi;
  TesisIslemBilgi: { YevmiyeNo: number; YevmiyeYil: number; YevmiyeKurumID: Id; IslemID?: Id };
  SBIHisseList: { SBIHisse: ReturnType<typeof liftedShare>[] };
}

/** 05-03-2024, in the device's own time. A missing date stays empty. */
export const dayFirst = (date: Date | string | null): string =>
  date ? UtilityFunctions.tarihFormatlandir(date, '-', 'ggaayyyy', false) : '';

/** 2024-03-05, in the device's own time. */
export const yearFirst = (date: Date): string =>
  UtilityFunctions.tarihFormatlandir(date, '-', 'yyyyaagg', false);

/** A journalled record with its two dates as screens show them. */
export const withShownDates = <T extends { BasvuruTarihi: string; YevmiyeTarihi: string }>(
  record: T,
): T => ({
  ...record,
  BasvuruTarihi: dayFirst(record.BasvuruTarihi),
  YevmiyeTarihi: dayFirst(record.YevmiyeTarihi),
});

export const wholeNumber = (value: Id | null): number =>
  Number.parseInt(String(value ?? ''), 10) || 0;

export const yaziKaydi = (
  { kurum, now }: Signer,
  BelgeTipID: number,
  { Sayi, Konu, Aciklama }: Pick<YaziKaydi, 'Sayi' | 'Konu' | 'Aciklama'>,
): YaziKaydi => ({
  BelgeTipID,
  Duzenleyen: kurum.KurumAdi,
  Tarih: yearFirst(now),
  Sayi,
  Konu,
  Aciklama,
  Belge: null,
});

/** Names the registration to lift. Its journal date is the finder's text, such as 05-03-2024. */
export const journalEntryOf = (tesis: TesisKaydi) => ({
  YevmiyeNo: wholeNumber(tesis.YevmiyeNumarasi),
  YevmiyeYil: wholeNumber(tesis.YevmiyeTarihi.slice(6, 10)),
  YevmiyeKurumID: tesis.TapuMudurluguId,
});

export const liftedShare = (HisseID: Id) => ({
  HisseID,
  MalikTip: 0,
  MalikID: 0,
  SerhBeyanID: 0,
  TapuBolumSerhBeyanID: 0,
});
