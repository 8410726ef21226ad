import type { ApiCevabi, Id } from './records.ts';
import type { TapuBilgisi } from './records-title.ts';

/** A row of the place lists. */
export interface IdariBirimKaydi {
  ID: Id;
  Ad: string;
}

export interface IlceKaydi extends IdariBirimKaydi {
  IlceID: Id;
  IlID: Id;
  /** Key of the district's neighbourhoods. */
  kurumId: Id;
}

export interface MahalleKaydi extends IdariBirimKaydi {
  KurumID: Id;
  Durum: string;
  Tip: string;
}

export interface KurumKaydi extends IdariBirimKaydi {
  IlceID: Id;
  IlID: Id;
}

/** An office with its address, for appointments and applications. */
export interface MudurlukKaydi {
  ID: Id;
  Adi: string;
  IlceRef: Id;
  Adres: string;
  Telefon: string | null;
  /** 1 land registry, 2 archive, 3 maps, 4 cadastre, 99 licensed surveyors */
  KurumTip: string;
}

/** One share of a real estate in one flat row. */
export interface TasinmazKaydi {
  AdaNo: Id | null;
  BagimsizBolumArsaPay: number | null;
  BagimsizBolumArsaPayda: number | null;
  BagimsizBolumBlok: string | null;
  BagimsizBolumGiris: string | null;
  BagimsizBolumKat: string | null;
  BagimsizBolumNo: string | null;
  BagimsizBolumID: Id | null;
  IlAdi: string;
  IlID: Id;
  IlceAdi: string;
  IlceID: Id;
  KurumAdi: string;
  KurumID: Id;
  MahalleAdi: string;
  MahalleID: Id;
  Nitelik: string;
  ParselNo: Id | null;
  /** The main real estate of a unit. */
  UstZeminID: Id | null;
  /** Missing in rows that stand for a real estate of several owners. */
  ZeminHisseID: Id | null;
  ZeminID: Id;
  ZeminTipAciklama: string;
  YuzOlcum: number | null;
  ZeminCilt: Id | null;
  ZeminSayfa: Id | null;
  ZeminTapuBolumDurum: string;
  ZeminTapuBolumDurumAciklama: string;
  MalikOzetBilgi: string;
  isChecked: boolean;
}

/** A share with the authority that its owner has already granted on it. */
export interface YetkiVerilecekTasinmazKaydi extends TasinmazKaydi {
  yetkiVerilmisMi: boolean;
  yetkiliUserTcNo: string | null;
  yetkiliEmlakciId: Id | null;
  yetkiBaslangicTarihi: string | null;
  yetkiBitisTarihi: string | null;
}

/** A share that an institution's search found. It can be closed while its real estate is not. */
export interface ArananTasinmazKaydi extends TasinmazKaydi {
  TapuBolumDurum: string;
}

/** A share found by its real estate's number. It also has the field names of the title form. */
export interface SorgulananTasinmazKaydi extends ArananTasinmazKaydi {
  hisseID: Id;
  Yuzolcum: number | null;
  BagimsizBolum: BagimsizBolumKaydi | null;
}

export interface TasinmazSayfasi<Row = TasinmazKaydi> {
  KayitSayisi: number;
  /** May be missing when nothing was found. */
  TasinmazList?: { Tasinmaz: Row[] };
}

/** One page of a list of real estates. */
export type TasinmazListesiCevabi<Row = TasinmazKaydi> = ApiCevabi<TasinmazSayfasi<Row>>;

/**
 * The type of the answer for each filter of the user's real estates. Most are one page; for
 * declarations all rows come at once.
 */
export interface TasinmazFiltreCevaplari {
  '': TasinmazListesiCevabi;
  basvuru: TasinmazListesiCevabi<YetkiVerilecekTasinmazKaydi>;
  yetkiver: TasinmazListesiCevabi<YetkiVerilecekTasinmazKaydi>;
  beyantesis: ApiCevabi<TasinmazHisseKaydi[]>;
  beyanterkin: ApiCevabi<TasinmazHisseKaydi[]>;
}
export type TasinmazFiltreTipi = keyof TasinmazFiltreCevaplari;

export type TapuBolumDurum = 'Aktif' | 'Pasif';

/** "1" a person, "2" an organisation */
export type MalikTip = '1' | '2';

export interface BagimsizBolumKaydi {
  ArsaPay: number;
  ArsaPayda: number;
  Blok: string | null;
  Giris: string | null;
  Kat: string;
  No: string;
}

/** A real estate with the field names of the title form. */
export interface TapuTasinmazKaydi {
  ID: Id;
  Tip: string;
  Il: string;
  Ilce: string;
  Kurum: string;
  KurumID: Id;
  Mahalle: string;
  MahalleID: Id;
  Nitelik: string;
  CiltNo: Id | null;
  SayfaNo: Id | null;
  Yuzolcum: number | null;
  Ada: Id | null;
  Parsel: Id | null;
  TapuBolumDurum: string;
}

/** One share with the field names of the title form. */
export interface TasinmazHisseKaydi extends TapuTasinmazKaydi {
  AltTasinmazID: Id | null;
  Mevkii: string | null;
  Pafta: string | null;
  Eklenti: string | null;
  Teferruat: string | null;
  Muhdesat: string | null;
  malikID: Id;
  MalikOzetBilgi: string;
  hisseID: Id;
  malikTip: MalikTip;
  Pay: number;
  Payda: number;
  BagimsizBolum: { No: string } | null;
  /** Holds the share's no-transaction declaration, if it has one. */
  Hisse?: { TasinmazID: Id; IslemYapilamazBeyanBilgileri: object | null };
}

export interface MalikKaydi {
  ID: Id;
  Ad: string;
  BabaAd: string | null;
  Soyad: string;
  TCKimlikNo: string | null;
  MalikOzetBilgi: string;
}

/** One share on which the user holds an authority. */
export interface YetkiliHisseKaydi {
  /** The id of the share. */
  ID: Id;
  TasinmazData: TapuTasinmazKaydi & {
    IlID: Id;
    IlceID: Id;
    UstZeminID: Id | null;
    ZeminTipAciklama: string;
    ZeminCilt: Id | null;
    ZeminSayfa: Id | null;
    ZeminTapuBolumDurum: string;
    ZeminTapuBolumDurumAciklama: string;
    BagimsizBolum: BagimsizBolumKaydi | null;
    seciliMi: boolean;
  };
  MalikOzetBilgi: string;
  Malik: MalikKaydi;
  UserData: { phone: string | null };
  YetkiVerenAdSoyad: string;
  YetkiVerenKimlikNo: string | null;
  YetkiVerenGSM: string | null;
  TakyidatGorebilir: boolean;
  BasvuruYapabilir: boolean;
}

/** A real estate on a parcel, with both sets of field names. */
export type ParselTasinmazi = TapuTasinmazKaydi & TasinmazKaydi;

/** A parcel's units, its permanent rights and its main real estate. */
export interface ParselKaydi {
  bb: (ParselTasinmazi & { BagimsizBolum?: BagimsizBolumKaydi | null })[];
  dmh: (ParselTasinmazi & { DaimiMustakilHak?: DaimiMustakilHakKaydi | null })[];
  anatasinmaz: ParselTasinmazi[];
}

export interface DaimiMustakilHakKaydi {
  ID: Id;
  BaslamaTarihi: string;
  BitisTarihi: string;
  SureAciklama: string | null;
}

export interface BagimsizBolumSatiri {
  ID: Id;
  BagimsizBolum?: { No: string; Blok: string | null; Kat: string } | null;
}

/** A closed record from which the current one was derived. */
export interface PasifTasinmazKaydi {
  ID?: Id;
  Ada: Id | null;
  BagimsizBolumArsaPay: number | null;
  BagimsizBolumArsaPayda: number | null;
  BagimsizBolumBlok: string | null;
  BagimsizBolumGiris: string | null;
  BagimsizBolumKat: string | null;
  BagimsizBolumNo: string | null;
  Il: string;
  IlID: Id;
  Ilce: string;
  IlceID: Id;
  Kurum: string;
  KurumID: Id;
  Mahalle: string;
  MahalleID: Id;
  Nitelik: string;
  Parsel: Id | null;
  AltTasinmazID: Id | null;
  ZeminHisseID: Id | null;
  ZeminTipAciklama: string;
  YuzOlcum: number | null;
  CiltNo: Id | null;
  ZeminSayfa: Id | null;
  TapuBolumDurum: string;
  MalikOzetBilgi: string;
  seciliMi?: boolean;
}

export interface HisseKaydi {
  ID: Id;
  TasinmazID: Id;
  Pay: number;
  Payda: number;
  Malik: { MalikOzetBilgi: string };
}

/** A real estate and its shares, each as a part of the answer. */
export type TasinmazVeHisseler = (
  { type: 'tasinmaz'; data: TapuTasinmazKaydi } | { type: 'hisse'; data: HisseKaydi[] }
)[];

/** Whether a named owner holds a share. */
export interface HisseSorguCevabi {
  success: boolean;
  error?: string;
  hisseKontrol?: boolean;
  /** The id of the share. */
  ID?: Id;
  MalikTamAdi?: string;
  /** Begins with the owner's identity number, which ends where the user's `ID` begins. */
  guid?: string;
}

/** A person or an organisation. Each registry uses its own field names for the same data. */
export interface KisiKaydi {
  ID?: Id;
  TCKimlikNo?: string | null;
  TcKimlikNo?: string | null;
  Ad?: string;
  Soyad?: string;
  SabitTel?: string | null;
  Telefon?: string | null;
  Email?: string | null;
  /** "TuzelKisi" for an organisation */
  MalikTip?: string;
  VergiNo?: string;
  vergino?: string;
  unvan?: string;
}

export interface CbsCevabi {
  success: boolean;
  /** True when the server failed, as opposed to having no location to show. */
  err?: boolean;
  message?: string;
  /** The closed outline, longitude before latitude. */
  cbs_data?: [number, number][];
  tasinmaz_data?: CbsTasinmazKaydi;
}

/** The fields of a real estate that the map shows. */
export type CbsTasinmazKaydi = Pick<
  TapuBilgisi,
  | 'Tip'
  | 'zeminID'
  | 'Il'
  | 'Ilce'
  | 'Kurum'
  | 'Mahalle'
  | 'CiltNo'
  | 'SayfaNo'
  | 'TapuBolumDurum'
  | 'Ada'
  | 'Parsel'
  | 'Yuzolcum'
  | 'Nitelik'
  | 'BagimsizBolum'
  | 'AnaTasinmaz'
>;
