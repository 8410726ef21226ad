/**
 * The server's answers, as far as screens read them. Keep this file to types: the development
 * server imports it under plain Node, so that both sides are checked against the same records.
 */

import type { Gorselli } from './records-site.ts';

/** Ids and the numbers of blocks, parcels and register pages arrive as numbers or as strings. */
export type Id = number | string;

/** A string that holds a record as JSON. Parse it with `readJson`. */
export type JsonText<T = unknown> = string & { readonly holds?: T };

/** The usual answer. An operation fills what it needs; a non-empty `error` counts as failure too. */
export interface ApiCevabi<T = unknown> {
  success: boolean;
  data?: T;
  message?: string;
  error?: string;
  totalCount?: number;
}

/** The answer of operations that return their list in `result`. */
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
  GUNCELLEME_TARIHI: string | null;
}

/**
 * A help text. Screens show the dictionary's texts for this record's id. The record's own texts
 * only say which of them exist.
 */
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
  /** The server assigns this number when the appointment is saved. */
  No?: Id;
  /** This is the office's local time, although it ends in Z. */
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

/** The session. `token` is sent with every request, and `refreshToken` gets the next pair. */
export interface OturumCifti {
  refreshToken: string;
  token: string;
}

export interface OturumCevabi extends Partial<OturumCifti> {
  success: boolean;
  message?: string;
}

/** The person whom the e-government gateway has verified. */
export interface DogrulananKisi {
  tcKimlikNo: string;
  Adi: string;
  Soyadi: string;
}
