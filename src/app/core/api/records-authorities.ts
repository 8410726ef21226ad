import type { ApiCevabi, Id } from './records.ts';
import type { MalikKaydi, MalikTip, TasinmazHisseKaydi } from './records-land.ts';

/**
 * The capacity in which somebody applies: 11 owner, 12 proxy, 13 buyer, 14 estate agent, 21 for an
 * institution.
 */
export type YetkiTipi = Id;

/** A kind of person who may receive an authority. */
export interface YetkiTuruKaydi {
  ID: Id;
  YETKI_TIP: string;
  YETKI_ADI: string;
}

export interface EmlakciKaydi {
  ID: Id;
  Adres: string;
  MersisNo: string;
  Unvan: string;
}

/** The authority that has been granted on a share. */
export interface HisseYetkisi {
  Id: Id;
  TCKimlikNo: string;
  Ad: string;
  Soyad: string;
  GSMNo: string | null;
  /** "GercekKisi" for a person */
  MalikTip: string;
  emlakci?: boolean;
  Il: string | null;
  Ilce: string | null;
  yetki_baslangic_tarihi: string;
  yetki_bitis_tarihi: string;
}

/** The other party of an authority, and what the authority allows. "Evet" means yes. */
export interface YetkiAyrintisi {
  TcKimlikNo: string;
  Ad: string;
  Soyad: string;
  gsm: string | null;
  takyidat_gorebilir?: string;
  basvuru_yapabilir?: string;
  yetkiBaslangicTarihi?: string;
  yetkiBitisTarihi?: string;
  emlakciMi?: boolean;
}

export interface YetkiListesi<Row = TasinmazHisseKaydi> extends ApiCevabi<Row[]> {
  noPagingTotalCount?: number;
  /** The authorities that the server ended because the share has a new owner. */
  silinenYetkiler?: { hisse_id: Id }[];
}

export interface YetkiAlinanHisse extends TasinmazHisseKaydi {
  TakyidatGorebilir: boolean;
  BasvuruYapabilir: boolean;
  YetkiID: Id;
}

/** A share over which an estate agent has authority. */
export interface EmlakciYetkiKaydi {
  Ada: Id | null;
  Parsel: Id | null;
  Il: string;
  Ilce: string;
  Kurum: string;
  KurumID: Id;
  Mahalle: string;
  MahalleID: Id;
  Nitelik: string;
  Yuzolcum: number | null;
  BagimsizBolum: { No: string } | null;
  hisseID: Id;
  Hisse: {
    ID: Id;
    TasinmazID: Id;
    Tip: string;
    Pay: number;
    Payda: number;
    MalikOzetBilgi: string;
    Malik: Omit<MalikKaydi, 'MalikOzetBilgi'>;
    UserData?: { phone: string | null };
  };
  YetkiyiVeren: {
    Id: Id;
    Ad: string;
    Soyad: string;
    MalikTip: string;
    TCKimlikNo: string;
    GSMNo: string | null;
    emlakci: boolean;
    takyidat: boolean;
    yetki_baslangic_tarihi: string;
    yetki_bitis_tarihi: string;
  };
}

/** An estate agent's request to an owner for authority. */
export interface YetkiTalebi {
  ID: Id;
  /** 1 once the owner has rejected it. */
  Red: 0 | 1;
  /** 1 once the owner has approved it. */
  Onay: 0 | 1;
  YetkiliUserTcNo: string;
  EmlakciID: Id;
  TasinmazBilgi: {
    ZeminID: Id;
    AltTasinmazID: Id | null;
    Tip: string;
    IlAdi: string;
    IlceAdi: string;
    KurumAdi: string;
    MahalleAdi: string;
    MahalleID: Id;
    KurumID: Id;
    Mevkii: string | null;
    Nitelik: string;
    ZeminCilt: Id | null;
    ZeminSayfa: Id | null;
    YuzOlcum: number | null;
    Pafta: string | null;
    AdaNo: Id | null;
    ParselNo: Id | null;
    Eklenti: string | null;
    Teferruat: string | null;
    Muhdesat: string | null;
    ZeminTapuBolumDurum: string;
    malikID: Id;
    MalikOzetBilgi: string;
    ZeminHisseID: Id;
    malikTip: MalikTip;
    Pay: number;
    Payda: number;
    BagimsizBolumNo: string | null;
  };
}

export interface TalepSonucu {
  success: boolean;
  message?: string;
}
