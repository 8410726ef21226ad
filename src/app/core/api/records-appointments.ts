import type { Id } from './records.ts';

export interface RandevuSonucu {
  KaydetRandevuResult: {
    No: Id;
    /** Why the appointment was refused. */
    Aciklama: string | null;
  };
}

/** A booked appointment as the office keeps it. */
export interface RandevuSatiri {
  No: Id;
  Ad: string | null;
  Soyad: string | null;
  RandevuTarihi: string | null;
  Tip: string | null;
  Durum: string | null;
  LokasyonId: Id;
}

export interface RandevuListesi {
  GetirRandevuTCKNDenResult: { Randevu: RandevuSatiri[] } | null;
}

/** The free times as HH:MM. There are none when the office is closed. */
export interface RandevuSaatleri {
  GetirKurumRandevuSaatDilimleriResult: { string: string[] } | null;
}

export interface TatilGunleri {
  /** A holiday of the kind "TumGun" closes the office for the whole day. */
  GetTatilGunleriResult: { TatilGunleri: { Tarih: string; Tip: string }[] } | null;
}

export interface RandevuSayisi {
  success: boolean;
  kS?: { kS: number | string }[];
}
