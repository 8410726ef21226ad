/**
 * What the server answers, as far as screens read it. Types only, so that the development server,
 * which plain Node runs, is checked against the same records.
 */

import type { Gorselli } from './records-site.ts';

/** Identifiers, and the numbers of blocks, parcels and register pages, come as numbers or as texts. */
export type Id = number | string;

/** A text that holds a record as JSON. */
export type JsonText<T = unknown> = string & { readonly holds?: T };

/** The usual answer. An operation fills what it needs; a non-empty `error` counts as failure too. */
export interface ApiCevabi<T = unknown> {
  success: boolean;
  data?: T;
  message?: string;
  error?: string;
  totalCount?: number;
}

/** Operations that answer their list in `result`. */
export interface SonucCevabi<T = unknown> {
  success: boolean;
  result?: T;
  message?: string;
  error?: string;
  err?: string;
}

export interface KullaniciKaydi {
  id: number;
  adi: string;
  soyadi: string;
  tcKimlikNo: string;
  portal: string;
  kurum?: { kurumID: number; kurumAdi: string; kurumVKN: string } | null;
  telefon: string | null;
  email: string | null;
  sabitTel: string | null;
  sirketBilgileri?: { sirketAd: string } | null;
  /** An appraiser's firm has `KurulusUnvan`, an estate agent's `Unvan`. */
  firma?: { ID: number; KurulusUnvan?: string; Unvan?: string } | null;
  EmlakciKullaniciBilgileri?: { KullaniciID: number } | null;
  DegerlemeciKullaniciBilgileri?: { KullaniciID: number } | null;
}

export interface GenelParametre {
  ADI: string;
  KOD: string;
  DEGER: string;
  ACIKLAMA: string;
  SILINDI: number;
  GUNCELLEME_TARIHI: string;
}

/** A help text. Screens show the dictionary's texts of this record; its own only tell which there are. */
export interface YardimKaydi {
  ID: number;
  baslik: string;
  aciklama: string;
  renkliAciklama: string;
  icerik: string;
  ikon: string;
  kod?: string;
  portal?: string;
  /** The content code, for those who look for a text under another one. */
  yardim_aciklama?: string;
}

/** An appointment as it is booked. */
export interface RandevuKaydi {
  _x003C_ID_x003E_k__BackingField: string;
  id: string;
  /** The office's address. */
  Aciklama: string;
  Ad: string;
  AkitTip: string;
  Cep: string;
  DogumYil: string;
  Durum: string;
  Email: string;
  IptalErtelemeTip: string;
  KN: string;
  Kaynak: string;
  KurumId: Id;
  /** The server's, once the appointment is saved. */
  No?: Id;
  /** The office's clock, though it ends in Z. */
  RandevuTarihi: string;
  Soyad: string;
  Tarih: string;
  TellaliyeKN: string;
  Tip: string;
  UstRandevuId: string;
  YonlendirilmisBankoId: string;
  /** Day and time as users read them. */
  randevuTarihv2: string;
}

/** Answers of the translation area. */
export interface CeviriCevabi<T> {
  Error?: string | boolean | null;
  Value?: { data?: T };
}

export interface DilKaydi extends Gorselli {
  Id: number;
  KulturKodu: string;
}

/** The session: `token` goes with every request, `refreshToken` buys the next pair. */
export interface OturumCifti {
  refreshToken: string;
  token: string;
}

export interface OturumCevabi extends Partial<OturumCifti> {
  success: boolean;
  message?: string;
}

/** Whom the e-government gateway has verified. */
export interface DogrulananKisi {
  tcKimlikNo: string;
  Adi: string;
  Soyadi: string;
}
