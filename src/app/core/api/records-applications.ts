import type { ApiCevabi, Id, JsonText } from './records.ts';

/** A group of transactions, such as "Tapu". */
export interface IslemTuruKaydi {
  ID: Id;
  turKOD: string;
  turADI: string;
}

export interface IslemTipiKaydi {
  ID: Id;
  KOD: string;
}

/** A transaction that a portal offers. */
export interface IslemKaydi extends IslemTipiKaydi {
  ADI: string;
  /** How real estates are given: 1 picked from a list, 2 not at all, 3 described in free text. */
  tasinmazsecimsekli: 1 | 2 | 3;
  UYGULAMA_ISLEM_ID: Id;
}

export interface BasvuranTipiKaydi {
  BASVURAN_KISI_TIP: string;
  BASVURAN_ADI: string;
}

/** A first party of "00" means that the application asks for no parties. */
export interface TarafTipiKaydi {
  TARAF_KOD: string;
  TARAF_ID: Id;
}

export interface TemsilTipiKaydi {
  TEMSIL_KOD: string;
  TEMSIL_ID: Id;
}

/** The section of an application: "1" the applicant's, "2" the parties'. */
export type BasvuruBolumu = '1' | '2';

/** Who fills a field: the system or the user. */
export type GirisTuru = 'servis' | 'kullanici';

/** A field that an application requires. */
export interface BilgiKaydi {
  bilgiid: Id;
  bilgiadi: string;
  /** The kind of input. */
  aciklama: string;
  giristuru: GirisTuru;
  zorunlumu: number | null;
  yardim: string | null;
  grupid: number | null;
  /**
   * What the server has filled in. `required` is 1 for yes, and 2 for yes unless the field is an
   * identity number.
   */
  serviceInfo?: { data?: { value?: unknown; disabled?: boolean; required?: 0 | 1 | 2 } };
}

/** A document that an application requires. */
export interface BelgeKaydi {
  belgeid: Id;
  belgeadi: string;
  zorunlumu: number | null;
  ordesabelgeid: Id;
}

/** A document as it is sent to the back office. */
export interface BasvuruBelge {
  BelgeTip: number | null;
  BelgeAdi: string;
  /** base64 */
  Belge: string;
  Boyut: number;
  DuzenlemeTarihi: string | Date | null;
  Duzenleyen: string | null;
  Sayi: number | null;
}

/** A document that was uploaded earlier and is now attached to an application. */
export type EklenenBelge = Omit<BasvuruBelge, 'Belge' | 'BelgeTip'> & {
  BasvuruID: Id;
  BelgeTip: Id | null;
};

export interface BasvuruKayitSonucu {
  /** Shown as title and value. */
  BasvuruSonuc?: {
    BasvuruID: Id;
    BasvuruSiraNo: Id;
    BasvuruTarih: string;
    [title: string]: unknown;
  };
  /** "01" when the application was saved */
  Sonuc?: { SonucKod: string; SonucAciklama: string };
}

export interface BasvuruBelgeleri {
  eklenebilirBelgeler: JsonText<EklenebilirBelge[]>;
  eklenmisBelgeler: JsonText<EklenmisBelge[]>;
}

export interface EklenebilirBelge {
  id?: Id;
  belgeid?: Id;
  belgeadi: string;
  yardim: string | null;
  ordesabelgeid: Id;
}

export interface EklenmisBelge {
  Adi: string;
  BelgeAdi: string;
  Tarih: string;
  Boyut: Id;
}

export interface SozlesmeKaydi {
  id: Id;
  baslik: string;
  sozlesme: string;
}

export type SozlesmeKodu =
  | 'BASVURU_SOZLESME'
  | 'YETKI_SOZLESME'
  | 'YETKI_IPTAL_SOZLESME'
  | 'BEYAN_TESIS_SOZLESME'
  | 'BEYAN_TERKIN_SOZLESME';

/** One of the user's applications. States: 10 and 11 in progress, 32 done, 33 and 30 cancelled */
export interface KullaniciBasvurusu {
  ID: Id;
  Lumo: unknown;
  EOdemeSeriNo: string | null;
  BasvuruTarihi: string;
  _DurumAciklama: string;
  _DurumKod: Id;
  IslemTanim: string;
  KurumAdi: string;
  IslemTipKodu: string;
  IslemTip: string;
  SiraNo?: Id;
}

/** An application as the tracking list receives it. */
export interface MorvelaBasvurusu {
  id: Id;
  Lumo: unknown;
  EOdemeSeriNo: string | null;
  basvuru_tarih: string;
  basvuru_id: Id;
  basvuru_durum: Id;
  islem: string;
  islem_mudurluk: string;
  islem_tip_kodu: string;
  islem_tip: string;
  SiraNo: Id;
}

export interface BasvuruSorgusu {
  IslemDevamEdiyor: boolean;
  IslemTamamlandi: boolean;
  IslemIptalEdildi: boolean;
  page: number;
  pageSize: number;
  aramaMetni: string;
  islemTipi: string;
}

/** An application that was filed through the other channel, Lumo. */
export interface LumoBasvurusu {
  ID: Id;
  EOdemeSeriNo: string | null;
  BasvuruTarih: string;
  IslemTanim: string;
  KurumAdi: string;
  IslemTipKodu: string;
  IslemTip: string;
  _DurumKod: Id;
  SiraNo: Id;
}

export interface LumoBasvurulari extends ApiCevabi<LumoBasvurusu[]> {
  ToplamKayitSayisi?: number;
}

export interface BasvuruTasinmazi {
  ID: Id;
  Il: string;
  Ilce: string;
  Mahalle: string;
  Ada: Id | null;
  Parsel: Id | null;
  Nitelik: string;
  Yuzolcum: number | null;
  hisseID: Id;
  BagimsizBolum: { No: string } | null;
}

/** An ordered title document. `Tip`: 1 title deed, 2 land register record, 3 mortgage document */
export interface BelgeTalepKalemi {
  Tip: 1 | 2 | 3;
  BasvuruId: Id;
  IslemId: Id;
  eOdemeSeriNo: Id;
  BasvuruSiraNo: Id;
  ZeminId: Id | null;
  ZeminHisseId: Id | null;
  OdendiMi: boolean;
  Silindi: boolean;
  KurumID: Id | null;
  KurumAdi: string | null;
  RehinID?: Id;
}

export interface BelgeSiparisi {
  success: boolean;
  message?: string;
  error?: string;
  BasvuruSiraNo?: Id;
  eTahsilatNumarasi?: Id;
  ToplamUcret?: number;
  /** Real estates whose document could not be ordered. */
  bozukTasinmazlar?: Id[];
}

/** `OdenmeDurumu`: 2 paid, 4 both fees open, 5 and 6 one of them, 3 the deed fee, 7 cancelled, 1 expired */
export interface BelgeTalebiKaydi {
  ID: Id;
  Aciklama: string;
  IlkKayitTarihi: string;
  BasvuruId: Id;
  BasvuruSiraNumarasi: Id;
  IslemId: Id;
  Tip: number;
  ZeminId: Id;
  ZeminHisseId: Id | null;
  DonerSermayeOdemeTarihi: string | null;
  TapuHarciOdemeTarihi: string | null;
  OdenmeDurumu: number;
  ETahsilatNo: Id | null;
  KurumAdi: string;
  RehinID: Id | null;
  KalanGunSayisi: number | null;
}

export interface BelgeTalepleri {
  error?: string;
  data?: BelgeTalebiKaydi[];
  KayitSayisi?: number;
}

/** Says how much of a file the server has received. */
export interface ParcaliYuklemeCevabi {
  success: boolean;
  message?: string;
  uploadedBytes: number;
}
