import { Injectable } from '@angular/core';
import { ApiService } from './api-service';
import { ApiCevabi, Id, SonucCevabi } from './records';
import { KullaniciAdiKaydi, KurumKullaniciKaydi } from './records-institutions';

interface YeniKullanici {
  kullaniciAdi: string;
  ad: string;
  soyad: string;
  email: string;
  sabitTel: string | null;
  gsm: string;
  tc: string;
}

interface KurumKullaniciBilgisi {
  unvan: string;
  birim: string;
  yetkiBaslangic: string;
  yetkiBitis: string;
}

interface KurumKullaniciDegisikligi extends KurumKullaniciBilgisi {
  kullaniciId: Id;
  kurumId: Id;
  kkId: Id;
}

export interface KurumKullaniciGuncellemeKaydi extends KurumKullaniciDegisikligi {
  email: string | null;
  gsm: string | null;
  phone: string | null;
}

/** Users and their roles. */
@Injectable({ providedIn: 'root' })
export class YonetimService extends ApiService {
  protected readonly apibase = '/yonetim';

  GetirKurumKullaniciListe(kurumIDs: Id[]) {
    return this.post<SonucCevabi<KullaniciAdiKaydi[]>>('GetirKurumKullaniciListe', { kurumIDs });
  }

  KullaniciEkle(kullanici: YeniKullanici) {
    return this.post<unknown>('kullaniciEkle', userBody(kullanici));
  }

  varMiKullanici(tcKimlikNo: string) {
    return this.post<unknown>('varMiKullanici', { tcKimlikNo });
  }

  kaydolKullaniciEkle(kullanici: YeniKullanici & { parola: string }) {
    return this.post<unknown>('kaydolKullaniciEkle', {
      ...userBody(kullanici),
      Sifre: kullanici.parola,
    });
  }

  kaydolKullaniciRolEkle(KulID: Id, RolID: Id) {
    return this.post<unknown>('kaydolKullaniciRolEkle', { KulID, RolID });
  }

  KurumKullaniciEkle(
    kullanici: KurumKullaniciBilgisi & { kullaniciID: Id; tipi: number; kurumID: Id },
  ) {
    return this.post<unknown>('KurumKullaniciEkle', {
      KullaniciID: kullanici.kullaniciID,
      unvan: kullanici.unvan,
      tipi: kullanici.tipi,
      birim: kullanici.birim,
      kurumID: kullanici.kurumID,
      yetkiBaslangic: kullanici.yetkiBaslangic,
      yetkiBitis: kullanici.yetkiBitis,
    });
  }

  KurumKullaniciSil(ID: Id) {
    return this.post<unknown>('KurumKullaniciSil', { ID });
  }

  KurumKullaniciAktifDegis(KullaniciID: Id, KurumKullaniciID: Id, Aktif: unknown) {
    return this.saving('institutionUsers').submit<ApiCevabi>('KurumKullaniciAktifDegis', {
      KullaniciID,
      KurumKullaniciID,
      Aktif,
    });
  }

  /** `Silindi`: 0 active users, 1 passive ones, 2 all. `Yetki`: a role, 0 for all */
  KurumKullaniciSorgula(Silindi: Id = 0, Yetki: Id = 0) {
    return this.post<SonucCevabi<KurumKullaniciKaydi[]>>('GetirKurumKullanici', {
      Silindi,
      Yetki,
    });
  }

  GetirAktifKurumKullanici(KullaniciID: Id, kurumID: Id) {
    return this.post<SonucCevabi<{ birim: string; unvan: string | null }[]>>(
      'AktifKurumVeKullaniciBilgileriniGetir',
      { KullaniciID, kurumID },
    );
  }

  GetirKurumKullaniciByTcKimlikNo(kurumID: Id, tcKimlikNo: string) {
    return this.post<unknown>('GetirKurumKullaniciByTcKimlikNo', { kurumID, tcKimlikNo });
  }

  KurumKullaniciSorgulaByYetki(silindi: Id, rolID: Id) {
    return this.post<unknown>('GetirKurumKullaniciByYetki', { rolID, silindi });
  }

  KullaniciRolEkle(KulID: Id, RolID: Id, TCKN: Id = 0) {
    return this.post<unknown>('kullaniciRolEkle', { KulID, RolID, TCKN });
  }

  KullaniciRolGuncelle(KulID: Id, RolID: Id) {
    return this.post<unknown>('kullaniciRolGuncelle', { KulID, RolID });
  }

  KullaniciRolSil(KulID: Id, RolID: Id) {
    return this.post<unknown>('kullaniciRolSil', { KulID, RolID });
  }

  KurumKullaniciGuncelle(kullanici: KurumKullaniciDegisikligi) {
    return this.post<unknown>('KurumKullaniciGuncelle', {
      KullaniciID: kullanici.kullaniciId,
      unvan: kullanici.unvan,
      birim: kullanici.birim,
      kurumID: kullanici.kurumId,
      ID: kullanici.kkId,
      yetkiBaslangic: kullanici.yetkiBaslangic,
      yetkiBitis: kullanici.yetkiBitis,
    });
  }

  KurumKullaniciYetkiGuncelle(
    kullanici: KurumKullaniciGuncellemeKaydi,
    eklenenRoller: Id[],
    silinenRoller: Id[],
  ) {
    return this.saving('institutionUsers').submit<ApiCevabi>('KurumKullaniciYetkiGuncelle', {
      KullaniciID: kullanici.kullaniciId,
      unvan: kullanici.unvan,
      birim: kullanici.birim,
      kurumID: kullanici.kurumId,
      email: kullanici.email,
      gsm: kullanici.gsm,
      phone: kullanici.phone,
      ID: kullanici.kkId,
      yetkiBaslangic: kullanici.yetkiBaslangic,
      yetkiBitis: kullanici.yetkiBitis,
      eklenenRoller: JSON.stringify(eklenenRoller),
      silinenRoller: JSON.stringify(silinenRoller),
    });
  }
}

const userBody = (kullanici: YeniKullanici) => ({
  KullaniciAdi: kullanici.kullaniciAdi,
  Adi: kullanici.ad,
  Soyadi: kullanici.soyad,
  email: kullanici.email,
  phone: kullanici.sabitTel,
  gsm: kullanici.gsm,
  tcKimlikNo: kullanici.tc,
});
