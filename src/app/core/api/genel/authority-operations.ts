import { ApiCevabi, Id, JsonText, SonucCevabi } from '../records';
import {
  EmlakciKaydi,
  HisseYetkisi,
  YetkiAlinanHisse,
  YetkiAyrintisi,
  YetkiListesi,
  YetkiTipi,
  YetkiTuruKaydi,
} from '../records-authorities';
import { YetkiliHisseKaydi } from '../records-land';
import { ApplicationOperations } from './application-operations';

/** Authorities that owners grant on their shares, and no-transaction declarations. */
export abstract class AuthorityOperations extends ApplicationOperations {
  GetirYetkiVerilebilenlerPortalAdindan(portal: string) {
    return this.post<ApiCevabi<JsonText<YetkiTuruKaydi[]>>>(
      'GetirYetkiVerilebilenlerPortalAdindan',
      { portal },
    );
  }

  KaydetHisseYetki(yetki_data: object) {
    return this.saving('authoritiesGiven').submit<ApiCevabi>('KaydetHisseYetki', {
      yetki_data: JSON.stringify(yetki_data),
    });
  }

  GetirAktifKullaniciYetkilendirildigiTasinmazlar(yetki_tip: YetkiTipi) {
    return this.post<ApiCevabi<YetkiliHisseKaydi[]>>(
      'GetirAktifKullaniciYetkilendirildigiTasinmazlar',
      { yetki_tip },
    );
  }

  GetYetkilendirilenTasinmazForBasvuruYap(
    yetki_tip: YetkiTipi,
    page: number,
    pageSize: number,
    aramaMetni: string,
  ) {
    return this.post<ApiCevabi<{ resHisseIDden: YetkiliHisseKaydi[] }>>(
      'GetYetkilendirilenTasinmazForBasvuruYap',
      { yetki_tip, page, pageSize, aramaMetni },
    );
  }

  GetirAktifKullanicininYetkilendirildigiTasinmazlar() {
    return this.post<unknown>('GetirAktifKullanicininYetkilendirildigiTasinmazlar');
  }

  GetirHisseYetkiliBilgi(hisse_id: Id) {
    return this.post<ApiCevabi<HisseYetkisi>>('GetirHisseYetkiliBilgi', { hisse_id });
  }

  /** `yetki_iptal_tip`: 1 gives up an authority that the user received, 0 takes back one that the user gave */
  IptalYetki(hisse_id: Id, yetki_iptal_tip: 0 | 1 | '0' | '1') {
    return this.saving('cancelledAuthority').submit<ApiCevabi>('IptalYetki', {
      hisse_id,
      yetki_iptal_tip,
    });
  }

  GetirAktifYetkiBilgi(hisse_id: Id, YetkiVerenMi: boolean | 'false') {
    return this.post<SonucCevabi<YetkiAyrintisi>>('AktifYetkiBilgiSatiriniGetir', {
      hisse_id,
      YetkiVerenMi,
    });
  }

  GetirAktifYetkiBilgiForYetkiOnay(EmlakciID: Id, EmlakciTcKimlikNo: string) {
    return this.post<SonucCevabi<YetkiAyrintisi>>('GetirAktifYetkiBilgiForYetkiOnay', {
      EmlakciID,
      EmlakciTcKimlikNo,
    });
  }

  GetirAktifYetkiBilgiDegerlemeci(degerlemeciKullaniciId: Id) {
    return this.post<SonucCevabi<YetkiAyrintisi>>('GetirAktifYetkiBilgiDegerlemeci', {
      degerlemeciKullaniciId,
    });
  }

  GetirYetkiVerdigimTasinmazlar(
    sayfaNo: number | null = null,
    sayfadakiKayitSayisi: number | null = null,
  ) {
    return this.post<YetkiListesi>('YetkiVerdigimTasinmazlar', { sayfaNo, sayfadakiKayitSayisi });
  }

  GetirYetkiAldigimTasinmazlar(
    sayfaNo: number | null = null,
    sayfadakiKayitSayisi: number | null = null,
  ) {
    return this.post<YetkiListesi<YetkiAlinanHisse>>('YetkiAldigimTasinmazlar', {
      sayfaNo,
      sayfadakiKayitSayisi,
    });
  }

  GetirEmlakci() {
    return this.post<ApiCevabi<JsonText<EmlakciKaydi[]>>>('GetirEmlakci');
  }

  GetirEmlakciIlceler(il: Id) {
    return this.post<unknown>('GetirEmlakciIlceler', { il });
  }

  GetirEmlakcilar(il: Id, ilce: Id) {
    return this.post<unknown>('GetirEmlakcilar', { il, ilce });
  }

  GetirEmlakciKontrol(emlakci_id: Id) {
    return this.post<unknown>('GetirEmlakciKontrol', { emlakci_id });
  }

  /** `tasinmaz_data` is the share that gets the no-transaction declaration. */
  KaydetWebBeyan(tasinmaz_data: object) {
    return this.saving('bars').submit<ApiCevabi>('KaydetWebBeyan', {
      tasinmaz_data: JSON.stringify(tasinmaz_data),
    });
  }

  KaydetWebBeyanTerkin(tasinmaz_data: object) {
    return this.saving('bars').submit<ApiCevabi>('KaydetWebBeyanTerkin', {
      tasinmaz_data: JSON.stringify(tasinmaz_data),
    });
  }
}
