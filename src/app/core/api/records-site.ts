import type { Id } from './records.ts';

/** An entry of the signed-in user's menu. */
export interface KullaniciMenusu {
  ID: Id;
  Guid: string;
  IlkKayitIP: string | null;
  IlkKayitTarihi: string | null;
  IlkKayitKullaniciID: Id | null;
  SonKayitIP: string | null;
  SonKayitTarihi: string | null;
  SonKayitKullaniciID: Id | null;
  Silindi: number;
  Tip: Id | null;
  /** The `ID` of the parent entry. It is empty at the top level. */
  menuNodeKey: Id | null;
  YetkiID: Id | null;
  Baslik: string;
  Url: string | null;
  ResimUrl: string | null;
  HedefSekme: Id | boolean | null;
  Sira: number;
  Expanded: boolean | number | null;
  Portal: string;
}

export interface MenuCevabi {
  result?: KullaniciMenusu[];
  error?: string;
  message?: string;
}

/** A picture by its file name, sometimes with its bytes. */
export interface Gorselli {
  GorselUrl?: string | null;
  GorselData?: { data: number[] } | null;
}

/** News, a page or another content of the public site. */
export interface IcerikKaydi extends Gorselli {
  ID: Id;
  Baslik: string;
  Detay: string;
  IlkKayitTarihi: string;
  Url: string | null;
}

export interface IcerikCevabi {
  success: boolean;
  result?: IcerikKaydi[];
  total?: number;
}

export interface SoruGrubu {
  ID: Id;
  Baslik: string;
  items: { ID: Id; Baslik: string; Detay: string }[];
}

export interface SiteMenusu {
  ID: Id;
  Baslik: string;
  Url: string | null;
}

/** A message in the user's inbox. `Okundu` (read) and `Silindi` (deleted) are 0 or 1. */
export interface SmsLogKaydi {
  ID: Id;
  KullaniciID: Id;
  Portal: string;
  Tarih: string;
  SmsIcerik: string | null;
  Hata: string | null;
  GsmNo: string;
  Hatalimi: number | null;
  Silindi: number;
  Okundu: number;
}

export interface SmsLogCevabi {
  success: boolean;
  data?: SmsLogKaydi[];
  kayitSayisi?: number;
}

export interface DashboardCevabi {
  success: boolean;
  DashboardData?: {
    TasinmazData: { ToplamTasinmaz: number; ToplamYetki: number };
    BasvuruData: { islemde: number; tamamlandi: number; iptal: number };
  };
}

/** The user's rating of the portal: 2 good, 1 medium, 0 poor. */
export type PortalPuani = 0 | 1 | 2;

/** A field is left out when the server never sent a value and the user typed none. */
export interface ProfilKaydi {
  Adi?: string;
  Soyadi?: string;
  gsm: string;
  phone?: string | null;
  email?: string | null;
}
