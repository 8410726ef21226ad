import type { ApiCevabi, Id } from './records.ts';

/** The state of a registration's signature: 0 and 1 waiting, 2 failed, 3 entered in the journal. */
export type EImzaIslemDurumu = 0 | 1 | 2 | 3;

export interface EImzaBaslangici extends ApiCevabi {
  /** The code with which the signature's state is polled. */
  islemKodu?: string;
}

export interface EImzaDurumCevabi<T> extends ApiCevabi<T> {
  islemDurum?: EImzaIslemDurumu;
}

/** A seizure as the journal holds it. */
export interface IslemSonucKaydi {
  BasvuruTarihi: string;
  BasvuruSiraNo: Id;
  BasvuruID: Id;
  IslemID: Id;
  YevmiyeTarihi: string;
  YevmiyeNumarasi: Id;
}

/** A common-expense declaration as the journal holds it. */
export type BeyanSonucKaydi = Omit<IslemSonucKaydi, 'BasvuruSiraNo'> & {
  BasvuruNo: Id;
  Tasinmazlar?: { ID: Id }[];
};

/** The filter of the list of seizures. 0 means all kinds. */
export interface HacizIslemiSorgusu {
  islemTipi: Id;
  hacizTipi: Id;
  YevmiyeNumarasi: string | null;
}

export interface HacizIslemiKaydi {
  ID: Id;
  BasvuruID: Id | null;
  BorcluAdi: string;
  YevmiyeTarihi: string | null;
  IslemID: Id | null;
  TalepBelgeID: Id | null;
  HacizTip: string;
  IslemTip: string;
  TapuMudurluguAdi: string;
  YevmiyeNumarasi: Id | null;
}

export interface BeyanIslemiKaydi {
  ID: Id;
  YevmiyeTarihi: string | null;
  AlacakliKurumAdi: string;
  BasvuruID: Id | null;
  IslemID: Id | null;
  TalepBelgeID: Id | null;
  YevmiyeNumarasi: Id | null;
  TapuMudurluguAdi: string;
}

/** The query that finds a registration. */
export interface TesisSorgusu {
  HacizTipi: string;
  TapuMudurluguId: Id;
  YevmiyeNumarasi: Id;
  /** The year alone. */
  YevmiyeTarihi: string;
}

/** A registration that can be removed. */
export interface TesisKaydi {
  ID: Id;
  BasvuruTarihi: string;
  YevmiyeTarihi: string;
  YevmiyeNumarasi: Id;
  /** Set once it has been removed. */
  IslemReferansNo: Id | null;
  TapuMudurluguId: Id;
  TapuMudurluguAdi: string;
  HacizTipi: string;
  BorcluAdi: string;
  BorcluKimlikNo: string;
  AlacakliKurumId: Id;
  AlacakliKurumAdi: string;
  BorcMiktari: number;
  TesisYazisi: string | null;
  BasvuruSiraNo: Id;
  BasvuruID: Id;
  IslemID: Id;
  ZeminHisseIDs?: Id[];
  TasinmazBilgi?: TesisHissesi[];
  Tasinmazlar?: {
    ID: Id;
    Il: string;
    Ilce: string;
    Mahalle: string;
    Koy: string | null;
    Ada: Id | null;
    Parsel: Id | null;
    BagimsizBolum: { Blok: string | null; No: string } | null;
  }[];
}

/** A share under a seizure. */
export interface TesisHissesi {
  Il: string;
  Ilce: string;
  Mahalle: string;
  Mevkii: string | null;
  Yuzolcum: number | null;
  Ada: Id | null;
  Parsel: Id | null;
  Tip: string;
  TapuBolumDurum: string;
  ZeminHisseIDsText: string;
  HisseID: Id;
  BagimsizBolum: { No: string } | null;
}

/** An archived document of an application. */
export interface ArsivBelgesi {
  /** The PDF in base64. */
  BelgeData: string;
  BelgeID: Id;
}

/** The query for the usage log. */
export interface LogSorgusu {
  portal: string;
  institution: unknown;
  user: KullaniciAdiKaydi[] | string | null;
  startDate: Date | string | null;
  endDate: Date | string | null;
  groupInstitution: boolean;
  groupUser: boolean;
  groupDate: false | '' | 'year' | 'month';
}

export interface LogCevabi {
  success: boolean;
  /** The screen shows whichever columns these rows have. */
  result?: Record<string, string | number | null>[];
  error?: { errno?: string | number; code?: string | number };
}

export interface KullaniciAdiKaydi {
  ID: Id;
  KullaniciAdi: string;
}

/** One role of one of an institution's users. `Silindi`: 0 active, 1 passive */
export interface KurumKullaniciKaydi {
  kID: Id;
  kkID: Id;
  tcKimlikNo: string;
  Adi: string;
  Soyadi: string;
  birim: string;
  unvan: string | null;
  yetkiBaslangic: string;
  yetkiBitis: string;
  Silindi: number;
  rolID: Id;
  roller?: { rolID: Id }[];
  gsm: string | null;
  phone: string | null;
  email: string | null;
}

export interface KullaniciRolu {
  rolID: Id;
  Aciklama: string;
}

/** The query by which an institution finds a person to give roles to. */
export interface KurumKisiSorgusu {
  ad: string;
  soyad: string;
  tcKimlikNo: string;
  kurumID: Id;
}

export interface KurumKisisi {
  Ad: string;
  Soyad: string;
  gsm?: string | null;
  email?: string | null;
  phone?: string | null;
}

/** Roles given to a person for a time. */
export interface KurumYetkisi {
  ad: string;
  soyad: string;
  kullaniciAdi: string;
  email: string;
  sabitTel: string | null;
  gsm: string;
  tc: string;
  unvan: string;
  birim: string;
  kurumID: Id;
  yetkiBaslangic: string;
  yetkiBitis: string;
  tipi: number;
  roller: Id[];
}

/** A record of architectural project documents. 0 waiting, 1 under review, 2 approved, 3 rejected */
export interface MimariProjeKaydi {
  ID: Id;
  Durumu: number;
  DurumAciklama: string;
  IlAdi: string;
  IlceAdi: string;
  MahalleAdi: string;
  AdaNo: Id | null;
  ParselNo: Id | null;
  Aciklama: string | null;
  BelgeKayitSayisi: number;
  BelgeDosyaSayisi: number;
  KayitTarihi: string;
}

export interface MimariProjeSorgusu {
  IlceRef: Id | null;
  MahalleRef: Id | null;
  AdaNo: Id | null;
  ParselNo: Id | null;
  DurumKod: Id | null;
  BaslangicTarihi: string | Date | null;
  BitisTarihi: string | Date | null;
}

/** When `AktarilanDosyaBoyutu` is less than `Boyutu`, the upload was interrupted. */
export interface MimariProjeBelgesi {
  DuzenleyenTipAdi: string;
  Duzenleyen: string;
  DuzenleyenTipRef: Id;
  BelgeTipAdi: string;
  BelgeTipRef: Id;
  BelgeRef: Id;
  DosyaId: Id | null;
  Tarih: string;
  Sayi: string;
  Konu: string;
  Aciklama: string | null;
  AktarilanDosyaBoyutu: number | null;
  Boyutu: number | null;
}

export interface ReddedilenBelgeListesi {
  ReddedilenBelge: {
    IlAdi: string;
    KurumAdi: string;
    MahalleAdi: string;
    AdaNo: Id | null;
    ParselNo: Id | null;
    RedSayisi: number;
  }[];
  ToplamKayit: number;
  ToplamReddedilen: number;
}

export interface ReddedilenBelgeler {
  ReddedilenKurumBelgeList: ReddedilenBelgeListesi;
  ReddedilenKullaniciBelgeList: ReddedilenBelgeListesi;
}

/** A drawing that the list offers to show once it is approved (2). */
export interface MimariProjeDosyasi {
  DosyaId: Id;
  Durumu: number;
  Duzenleyen: string;
  BelgeTip: string;
  BelgeTarih: string;
  BelgeSayi: string;
  BelgeKonu: string;
  BelgeAciklama: string | null;
}

export interface MimariProjeDosyalari extends ApiCevabi<MimariProjeDosyasi[]> {
  zemin?: { KurumAdi: string };
}

export interface HaritaKatmani {
  success: boolean;
  error?: unknown;
  workspace?: string;
  coverage?: string;
  projection?: string;
  bounds?: Record<'minx' | 'miny' | 'maxx' | 'maxy', number | string>;
}
