import type { ApiCevabi, Id } from './records.ts';

/** An entry of the registry's journal. */
export interface YevmiyeKaydi {
  Tarih: string;
  YevmiyeNo: Id;
}

export interface TapuIslemi {
  /** "0" when there was none */
  ID: Id;
  IslemTanimAd: string;
  Yevmiye?: YevmiyeKaydi;
}

/**
 * The title record of one real estate. Numbers are texts. Whatever is `Pasif` is printed struck through.
 * `Tesis` and `Terkin` are ready texts, "-" for none; their parts are separated by " - ".
 */
export interface TapuBilgisi {
  Tip: string;
  zeminID: string;
  Il: string;
  Ilce: string;
  Kurum: string;
  Mahalle: string;
  MahalleID: string;
  Mevkii: string | null;
  Ada: string | null;
  Parsel: string | null;
  Nitelik: string;
  Yuzolcum: string | null;
  CiltNo: string | null;
  SayfaNo: string | null;
  ZeminTip: string;
  TapuBolumDurum: string;
  TesisIslem?: { Yevmiye: YevmiyeKaydi };
  /** The parcel of a unit. */
  AnaTasinmaz?: {
    Yuzolcum: string | null;
    Nitelik: string;
    CiltNo: string | null;
    SayfaNo: string | null;
  };
  BagimsizBolum?: TapuBagimsizBolumu;
  Hissedar: TapuHissedari[];
  TasinmazSerhBeyanlar: TapuSerhi[];
  TasinmazEklenti: TapuEki[];
  TasinmazMuhdesat: (TapuEki & { Terkin: string })[];
  TasinmazTeferruat: TapuTeferruati[];
  HisseSerh: (TapuSerhi & {
    Hissedar: { ID: string; MalikOzetBilgi: string };
    UstSerhBeyanlar?: TapuSerhi[] | null;
  })[];
  HisseRehin: TapuRehni[];
  DegerlemeciOdemeBilgisi?: DegerlemeciOdemesi[] | null;
}

export interface TapuBagimsizBolumu {
  ZeminTip: string;
  Nitelik: string;
  Blok: string | null;
  Kat: string;
  Giris: string | null;
  No: string;
  ArsaPay: string;
  ArsaPayda: string;
}

export interface TapuHissedari {
  ID: string;
  MalikOzetBilgi: string;
  ElbirligiNo: string | null;
  HissePay: string;
  HissePayda: string;
  TesisIslem?: TapuIslemi;
  TerkinIslem?: TapuIslemi;
  TapuBolumDurum: string;
}

export interface TapuSerhi {
  Tip: string;
  Aciklama: string;
  MalikLehtar: string | null;
  Tesis: string;
  Terkin: string;
  TapuBolumDurum: string;
}

export interface TapuEki {
  ID: string;
  Tip: string;
  Tanim: string;
  Tesis: string;
  TapuBolumDurum: string;
}

export interface TapuTeferruati {
  ID: string;
  Aciklama: string;
  Adet: string | null;
  Deger: string | null;
  DegerBirim: string | null;
  Tesis: string;
  TapuBolumDurum: string;
}

export interface TapuRehni {
  Tip: string;
  MalikLehtar: string;
  MusterekMi: string;
  Borc: string | null;
  Faiz: string | null;
  Derece: string | null;
  SiraNo: string | null;
  Vade: string | null;
  Tesis: string;
  TapuBolumDurum: string;
  Hissedar?: {
    HissePay: string;
    HissePayda: string;
    MalikOzetBilgi: string;
    rehinSBIs?: TapuRehinSerhi[] | null;
  };
}

export interface TapuRehinSerhi {
  Tip: string;
  Cumle: string;
  Tesis: string;
  Terkin: string;
  TapuBolumDurum: string;
}

/** The fee that an appraiser paid to see the record. */
export interface DegerlemeciOdemesi {
  EOdemeSeriNo: string;
  BasvuruSiraNo: string;
  /** Only the first entry counts. Its state is "Odendi" when the fee is paid. */
  OdemeBilgi?: { DekontNo: string | null; TahakkukDurum: string; OdemeTarihi: string | null }[];
}

export interface RehinKaydi {
  ID: Id;
  /** "Ipotek" for a mortgage */
  RehinTip: string;
  /** The burdened share. */
  HisseID: Id;
  RehinAlacaklilar?: { RehinAlacakli?: { Malik: { MalikOzetBilgi: string } }[] };
  Miktar: number;
  MiktarBirim: string;
  Faiz: string | null;
  Vade: string | null;
  Derece: number | null;
  SiraNo: number | null;
  Muteselsil: boolean;
  SerbestDerecedenFaydalanmaHakki: boolean;
  Aciklama: string | null;
  TesisIslem?: { BaslamaSekilAd: string; Yevmiye?: YevmiyeKaydi };
}

export interface RehinVeTasinmazCevabi extends ApiCevabi<RehinKaydi[]> {
  tasinmaz?: RehinliTasinmazKaydi;
  hissedar?: { ID: Id; Malik: { MalikOzetBilgi: string } }[];
}

export interface RehinliTasinmazKaydi {
  Il: string;
  Ilce: string;
  Mahalle: string;
  Nitelik: string;
  Pafta: string | null;
  Ada: Id | null;
  Parsel: Id | null;
  CiltNo: Id | null;
  SayfaNo: Id | null;
  Mevkii: string | null;
  AnaTasinmaz: { Yuzolcum: number | null; Nitelik: string } | null;
  BagimsizBolum: {
    Nitelik: string;
    ArsaPay: number;
    ArsaPayda: number;
    Kat: string;
    Blok: string | null;
    Giris: string | null;
    No: string;
    SiraNo: Id | null;
  } | null;
}
