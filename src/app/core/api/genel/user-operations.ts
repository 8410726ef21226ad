import { ApiService } from '../api-service';
import {
  ApiCevabi,
  GenelParametre,
  Id,
  KullaniciKaydi,
  SonucCevabi,
  YardimKaydi,
} from '../records';
import { KullaniciRolu, LogCevabi, LogSorgusu } from '../records-institutions';
import { KisiKaydi } from '../records-land';
import {
  DashboardCevabi,
  MenuCevabi,
  PortalPuani,
  ProfilKaydi,
  SmsLogCevabi,
} from '../records-site';

/** The session and its user, persons and registries, the message box. */
export abstract class UserOperations extends ApiService {
  protected readonly apibase = '/genel/api';

  getUserData() {
    return this.get<unknown>('userdata');
  }

  GetirAktifKullaniciDetay() {
    return this.post<ApiCevabi<KullaniciKaydi>>('GetirAktifKullaniciDetay');
  }

  GetirGenelParametrelerByPortal() {
    return this.post<ApiCevabi<GenelParametre[]>>('GetirGenelParametrelerByPortal');
  }

  GetirKullaniciMenu() {
    return this.post<MenuCevabi>('GetirKullaniciMenu');
  }

  RoutePost(routedata: unknown, routetype: unknown) {
    return this.post<unknown>('pagerouting', { routedata, routetype });
  }

  KullaniciBilgileriniGetir(param: unknown, paramType = 'tcNo') {
    return this.post<unknown>('KullaniciBilgileriniGetir', { param, paramType });
  }

  GetirKullaniciYetkiListByKullaniciId(KullaniciID: Id) {
    return this.post<ApiCevabi<KullaniciRolu[]>>('GetirKullaniciYetkiListByKullaniciId', {
      KullaniciID: JSON.stringify(KullaniciID),
    });
  }

  GetirMenuYardim(portal: string, icerikKodu: string) {
    return this.post<ApiCevabi<YardimKaydi>>('GetirMenuYardim', { portal, icerikKodu });
  }

  GetirDashboardData(OdemeGecerlilikGunSayisi: number) {
    return this.post<DashboardCevabi>('GetirDashboardData', { OdemeGecerlilikGunSayisi });
  }

  PortalDegerlendir(val: PortalPuani) {
    return this.submit<ApiCevabi>('PortalDegerlendir', { val });
  }

  GetirPortalDegerlendir() {
    return this.post<ApiCevabi<{ enable: boolean; degerlendirmeSonucu: PortalPuani | null }>>(
      'GetirPortalDegerlendir',
    );
  }

  getLogKurum(LogData: LogSorgusu) {
    return this.post<LogCevabi>('getLogKurum', { LogData });
  }

  KurumSorgula() {
    return this.post<unknown>('KurumSorgula');
  }

  ChangePassword(passwordData: { eskiSifre: string; Sifre: string }) {
    return this.saving('password').submit<ApiCevabi<string>>('ChangePassword', {
      passwordData: JSON.stringify(passwordData),
    });
  }

  UpdateProfile(profileData: ProfilKaydi) {
    return this.saving('profile').submit<ApiCevabi<string>>('UpdateProfile', {
      profileData: JSON.stringify(profileData),
    });
  }

  UpdateProfileNoGSM(profileData: ProfilKaydi, verifictionCode: string) {
    return this.saving('profile').submit<ApiCevabi>('UpdateProfileNoGSM', {
      profileData: JSON.stringify(profileData),
      verifictionCode,
    });
  }

  updateProfileFromNVI() {
    return this.saving('profile').submit<ApiCevabi<{ Ad: string; Soyad: string }>>(
      'updateProfileFromNVI',
    );
  }

  SmsVerification(gsm: string, verificationType: number, verifictionCode: string, tarih: Date) {
    return this.submit<ApiCevabi & { gondermeTarihi?: string }>('SmsVerification', {
      gsm,
      verificationType,
      verifictionCode,
      tarih,
    });
  }

  getUserInfo(tckn: string) {
    return this.post<ApiCevabi<KisiKaydi | KisiKaydi[]>>('GetirAdveSoyad', { tckn });
  }

  GetirKisiTemelBilgisi(tcKimlikNo: string) {
    return this.post<unknown>('GetirKisiTemelBilgisi', { tcKimlikNo });
  }

  GetirGercekKisi(tckn: string) {
    return this.post<ApiCevabi<KisiKaydi | KisiKaydi[]>>('GetirGercekKisi', { tckn });
  }

  GetirTuzelKisi(vkn: string) {
    return this.post<ApiCevabi<KisiKaydi | KisiKaydi[]>>('GetirTuzelKisi', { vkn });
  }

  KimlikDogrula(kimlik: { tcno: string; ad: string; soyad: string; baba_ad: string }) {
    const { tcno, ad, soyad, baba_ad } = kimlik;
    return this.submit<Partial<SonucCevabi<boolean>>>('KimlikDogrula', {
      tcno,
      ad,
      soyad,
      baba_ad,
    });
  }

  FirmaTemsilcisiKontrol(MersisNO: string, TCKN: string) {
    return this.submit<ApiCevabi>('FirmaTemsilcisiKontrol', { MersisNO, TCKN });
  }

  LihkabSorgulaAsync(KimlikNo: string, MersisNo: string) {
    return this.submit<ApiCevabi>('LihkabSorgulaAsync', { MersisNo, KimlikNo });
  }

  GetAktifKullanicininSmsLogAdet(okundu: number | null = null, silindi: number | null = null) {
    return this.post<ApiCevabi<number>>('GetAktifKullanicininSmsLogAdet', { okundu, silindi });
  }

  GetAktifKullanicininSmsLog(
    sayfadakiKayitSayisi = 8,
    sayfaNo = 1,
    aramaMetni = '',
    sort = '',
    okundu: number | null = null,
    silindi: number | null = null,
  ) {
    return this.post<SmsLogCevabi>('GetAktifKullanicininSmsLog', {
      okundu,
      silindi,
      sayfadakiKayitSayisi,
      sayfaNo,
      aramaMetni,
      sort,
    });
  }

  ReadAktifKullanicininSmsLog(id: Id) {
    return this.submit<ApiCevabi>('ReadAktifKullanicininSmsLog', { id });
  }

  DelAktifKullanicininSmsLog(ids: Id[], okunmamisSilinecekIdsCount: number) {
    return this.saving('messages').submit<ApiCevabi>('DelAktifKullanicininSmsLog', {
      ids: JSON.stringify(ids),
      okunmamisSilinecekIdsCount,
    });
  }

  DelAktifKullanicininSmsLogAll() {
    return this.post<unknown>('DelAktifKullanicininSmsLogAll');
  }
}
