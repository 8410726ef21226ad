import type { ApiCevabi, Id, JsonText } from './records.ts';
import type { BasvuruBelge } from './records-applications.ts';

export interface TarifeGruplari {
  TarifeGrubuListesiResult: { TarifeGrubu: { grupId: Id; grupAdi: string }[] } | null;
}

export interface Tarifeler {
  TarifeListesiResult: { Tarife: { tarifeId: Id; tarifeAdi: string }[] } | null;
}

export interface DegerlemeAmaci {
  Kod: string;
  Ad: string;
}

/** The search is for 1 an owner, 2 a company with its representative, or 3 a proxy. */
export interface DegerlemeciTalepSorgusu {
  SorguTip: 1 | 2 | 3;
  mahalleID: Id | null;
  adaNo: Id | null;
  parselNo: Id | null;
  KimlikNo: string | null;
  _sayfaNo: number;
  _sayfadakiKayitSayisi: number;
  mersisNO: string | null;
  aramaMetni: string;
  temsilciTCKN: string | null;
  bbNo: Id | null;
}

export interface DegerlemeOdemesi {
  odemeTutari: number;
  sonOdemeTarihi: string;
  tahakkukNo: Id;
}

export interface DegerlemeTalepSonucu {
  odemeListesi: DegerlemeOdemesi[];
  talepDurumAciklama: string;
}

/** Whose requests are meant: 1 a person's, 2 a company's, 3 those made under a power of attorney. */
export type FiltreData =
  | { type: 1; data: { tcNo: string } }
  | { type: 2; data: { vkNo: string; tcNo: string; MersisNo: string } }
  | {
      type: 3;
      data: {
        vekilNumarasi: string;
        noterAdi: string;
        vekaletinTarihi: Date | null;
        yevmiyeNumarasi: string;
      };
    };

/** One property of a valuation request, with the request's own fields. */
export interface DegerlemeTalepKaydi {
  DegerlemeTalepDetayID: Id;
  DegerlemeTalepBasvuruId: Id;
  DegerlemeTalepNo: Id;
  ZeminID: Id;
  ZeminHisseID: Id;
  GrupAdi: string;
  TarifeAdi: string;
  ZeminBrut: Id | null;
  ZeminNet: Id | null;
  DegerlemeciKullaniciID: Id | null;
  Aciklama: string | null;
  Durum: string;
  Kurum: string | null;
  KurumId: Id | null;
  TCKN: string;
  Adi: string;
  SoyAdi: string;
  SabitTelefon: string | null;
  GSM: string | null;
  ePosta: string | null;
  Adres: string | null;
  HatvoxMi: boolean;
  VKN: string | null;
  Mersis: string | null;
  NoterAdi: string | null;
  VekaletTarihi: string | null;
  YevmiyeNumarasi: Id | null;
  DegerlemeTalepNoktasi: string;
  DegerlemeTalepTip: string;
  MalikID: Id;
  MalikTCKN: string | null;
  MalikAdi: string;
  MalikSoyAdi: string | null;
  MalikSabitTelefon: string | null;
  MalikGSM: string | null;
  MalikePosta: string | null;
  MalikAdres: string | null;
  MalikTip: Id;
  eTahsilatNo: Id | null;
  DegerlemeTalepTarihi: string;
  OlusturulanBelgeId: Id | null;
}

export interface DegerlemeTalebiIptali {
  BasvuruID: Id;
  DegerlemeDurumu: string;
  DegerlemeTalepNo: Id;
  DurumKod: unknown;
}

/** An objection to the reports of a request. */
export interface DegerlemeItirazi {
  selectedRaporList: unknown[];
  itirazBilgileri: {
    ItirazEdilecekDegerlemeTalepDetayID: Id;
    ItirazAciklamasi: string;
    ItirazTipi: Id;
  }[];
  selectedDegerlemeTalebi: unknown;
  BelgeBilgileri: BasvuruBelge;
  OlusturulanBelgeId: Id;
}

export interface UcretItirazSonucu {
  degerlemeTalepResult?: { YenidenDegerlemeTalepKayitResult?: Partial<DegerlemeTalepSonucu> };
}

export interface MetinItirazSonucu {
  duzeltmeTalepResult?: { DuzeltmeTalepKayitResult?: { islemDurum: boolean } };
}

export interface DegerlemeciBilgisi {
  HisseId: Id;
  TasinmazId: Id;
  DegerlemeciTCKN: string;
  DegerlemeciAdi: string;
  DegerlemeciTelefon: string | null;
  DegerlemeFirmaAdi: string;
  DegerlemeFirmaTelefon: string | null;
  DegerlemeFirmaAdresi: string | null;
  DegerlemeFirmaVKN: string;
  DegerlemeFirmaMersisNo: string | null;
}

/** A real estate of an appraiser's application, with the field names of the title form. */
export interface DegerlemeTasinmazi {
  ID: Id;
  AdaNo: Id | null;
  Ada: Id | null;
  Parsel: Id | null;
  BagimsizBolumArsaPay: number | null;
  BagimsizBolumArsaPayda: number | null;
  BagimsizBolumBlok: string | null;
  BagimsizBolumGiris: string | null;
  BagimsizBolumKat: string | null;
  BagimsizBolumNo: string | null;
  BagimsizBolumID: Id | null;
  Il: string;
  IlID: Id;
  Ilce: string;
  IlceID: Id;
  Kurum: string;
  KurumID: Id;
  Mahalle: string;
  MahalleID: Id;
  Nitelik: string;
  UstZeminID: Id | null;
  zeminHisseId: Id;
  ZeminID: Id;
  ZeminTipAciklama: string;
  Yuzolcum: number | null;
  ZeminCilt: Id | null;
  ZeminSayfa: Id | null;
  ZeminTapuBolumDurum: string;
  ZeminTapuBolumDurumAciklama: string;
  MalikOzetBilgi: string;
  isChecked: boolean;
  yetkiVerilmisMi?: boolean;
  yetkiliUserTcNo?: string | null;
  yetkiliEmlakciId?: Id | null;
  yetkiBaslangicTarihi?: string | null;
  yetkiBitisTarihi?: string | null;
}

/** One share of an appraiser's application, as it is sent to the server. */
export interface DegerlemeciBasvuruSatiri {
  ZeminId: Id;
  ZeminHisseId: Id;
  kurumID: Id;
  kurumAdi: string;
  il: string;
  ilce: string;
  mahalle: string;
  ada: Id | null;
  parsel: Id | null;
  nitelik: string;
  bbNo: string | null;
}

export interface DegerlemeciBasvuruSonucu {
  success: boolean;
  message?: string;
  /** The fees, or why the application was refused. */
  result?: { OlusanTahakkukBilgileri?: { Ucret: Id }[] } | string | null;
  MakbuzNo?: Id;
  BasvuruSiraNo?: Id;
}

/** An appraiser's application. The list of unpaid deed fees also gets the nested fields. */
export interface DegerlemeciBasvurusu {
  ID: Id;
  BasvuruId: Id;
  IslemId: Id;
  BasvuruTarihi: string;
  KurumAdi?: string;
  BasvuruSiraNo?: Id;
  /** A key of the dictionary. */
  OdemeDurum?: string;
  MakbuzNo?: Id | null;
  /** 1 when it was withdrawn. */
  Silindi?: number;
  OdemeTarihi?: string | null;
  /** The state of the payment: 3 unpaid, 2 paid, 1 expired. */
  Durumu?: number;
  EOdemeSeriNo?: Id | null;
  BasvuruBilgileri?: { KurumAdi: string; BasvuruTarihi: string; SiraNo: Id; EOdemeSeriNo: Id };
  OdemeBilgi?: { TahakkukDurum: string; OdemeTarihi: string | null }[];
}

export interface DegerlemeciBasvurulari extends ApiCevabi<DegerlemeciBasvurusu[]> {
  KayitSayisi?: number;
  ToplamKayitSayisi?: number;
}

export interface DegerlemeciYeri {
  ZeminId: Id;
  Nitelik: string;
  Il: string;
  Ilce: string;
  Mahalle: string;
  Ada: Id | null;
  Parsel: Id | null;
  bbNo: string | null;
}

/** A property whose record an appraiser paid for. */
export interface DegerlemeciTasinmazi extends DegerlemeciYeri {
  BasvuruSiraNo: Id;
  BasvuruTarihi: string;
  OdemeTarihi: string | null;
  KalanGunSayisi: number;
  IslemId: Id;
}

/** An application that the appraiser may pass on to a colleague. */
export interface YetkiVerilebilecekBasvuru extends DegerlemeciYeri {
  ID: Id;
  BasvuruTarihi: string;
  OdemeTarihi: string;
  YetkiBaslangicTarihi: string | null;
  YetkiBitisTarihi: string | null;
  IslemId: Id;
}

/** An application that was passed on to a colleague. */
export interface DegerlemeciYetkisi extends DegerlemeciYeri {
  ID: Id;
  YetkiBaslangicTarihi: string;
  YetkiBitisTarihi: string;
  IslemId: Id;
}

export interface DegerlemeciYetkiVerisi {
  tc: string;
  mersisno: string;
  yetkiBitisTarihi: string | Date;
  tel: string;
  BasvuruId: Id;
  ZeminId: Id;
}

export interface DegerlemeBasvuruYetkisi {
  DegerlemeBasvuruId: Id;
  DegerlemeBasvuruHisseId: Id;
  YetkiVerilenDegerlemeciId: Id;
  YetkiVerilenDegerlemeciKullaniciId: Id;
  YetkiBaslangicTarihi: string | Date;
  YetkiBitisTarihi: string | Date;
}

interface DegerlemeciKullanicisi {
  Kullanici?: { tcKimlikNo: string; Adi: string; Soyadi: string };
}

export interface DegerlemeciYetkiAyrintisi {
  Basvuru?: { BasvuruSiraNo: Id; BasvuruTarihi?: string; IslemId: Id; OdemeTarihi?: string | null };
  YetkiVeren?: DegerlemeciKullanicisi;
  YetkiVerilen?: DegerlemeciKullanicisi;
  Tasinmaz?: { ID: Id; Il: string; Ilce: string; Mahalle: string; Nitelik: string; Tip: string };
}

/** An answer of a valuation form. */
export interface AnahtarDeger {
  Key: string;
  Value: unknown;
}

/** A field of a valuation form. */
export interface DegerlemeFormAlani {
  IstenecekSira: number;
  ZorunluMu: number | string | boolean | null;
  BilgiId: number;
  ZorunluTasinmazDegerBilgiId?: number | null;
  ZorunluTasinmazDegerBilgiValue?: number | null;
  Bilgi: {
    Adi: string;
    KodAdi: string;
    VeriTuruId: number;
    Lookups?: { Id: number; Anahtar: Id; Deger: string }[] | null;
  };
}

export interface DegerlemeFormCevabi extends ApiCevabi<DegerlemeFormAlani[]> {
  /** What was answered, by the fields' `KodAdi`. */
  tasinmazDegerlemeForm?: Record<string, unknown>;
}

/** A document entered with a form. */
export interface DegerlemeFormBelgesi {
  /** The bytes are sent as a JSON array of numbers. */
  Belge: Uint8Array;
  BelgeAdi: string;
  Boyut: Id;
}

export interface EklenenFormBelgesi {
  BelgeAdi: string;
  Boyut: string;
  Belge: { data: number[] };
  DegerlemeFormID: Id;
}

export interface GirilenDegerlemeFormu {
  ID: Id;
  KaydetDegerlemeFormID: Id;
  TasinmazID: Id;
  Tarih: string;
  KullaniciAdi: string;
  KullaniciSoyadi: string;
  DegerlemeTalepData: JsonText;
}

export interface DegerlemeFormBelgeKaydi {
  ID: Id;
  BelgeAdi: string;
  Boyut: Id;
  Belge: { data: number[] };
  KullaniciAdi: string;
  KullaniciSoyadi: string;
}

export interface DegerlemeFormBelgeleri {
  succ?: { item: DegerlemeFormBelgeKaydi }[];
}
