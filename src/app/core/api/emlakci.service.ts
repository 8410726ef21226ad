import { Injectable } from '@angular/core';
import { ApiService } from './api-service';
import { ApiCevabi, Id } from './records';
import { EmlakciYetkiKaydi, TalepSonucu, YetkiListesi, YetkiTalebi } from './records-authorities';
import { TasinmazListesiCevabi } from './records-land';

/** Estate agents, and the authorities that they ask owners for. */
@Injectable({ providedIn: 'root' })
export class EmlakciService extends ApiService {
  protected readonly apibase = '/emlakci/api';

  GirisIslemleri(MersisNo: string) {
    return this.submit<ApiCevabi>('GirisIslemleri', { MersisNo });
  }

  GetirByKullaniciID() {
    return this.post<unknown>('GetirByKullaniciID');
  }

  GetirEmlakciYetkilendirildigiTasinmaz(
    sayfaNo: number | null = null,
    sayfadakiKayitSayisi: number | null = null,
  ) {
    return this.post<YetkiListesi<EmlakciYetkiKaydi>>('GetirEmlakciYetkilendirildigiTasinmaz', {
      sayfaNo,
      sayfadakiKayitSayisi,
    });
  }

  EmlakciEkleGuncelle(emlakciData: object) {
    return this.post<unknown>('EmlakciEkleGuncelle', { emlakciData: JSON.stringify(emlakciData) });
  }

  EmlakciKullaniciEkleGuncelle(emlakciKullaniciData: object) {
    return this.post<unknown>('EmlakciKullaniciEkleGuncelle', {
      emlakciKullaniciData: JSON.stringify(emlakciKullaniciData),
    });
  }

  TasinmazAra(tcKimlikNo: string, tasinmazID: Id) {
    return this.post<TasinmazListesiCevabi>('TasinmazAra', { tcKimlikNo, tasinmazID });
  }

  /** Every share comes with its documents. Each owner gets an SMS with a link to the request. */
  YetkiTalepEt(selectedItemList: object[]) {
    return this.saving('authorityAskedFor').submit<TalepSonucu[] | [TalepSonucu[]]>(
      'YetkiTalepEt',
      {
        selectedItemList,
        apihost: this.apihost,
      },
    );
  }

  GetirEmlakciYetkiTalep(guid: string | null) {
    return this.post<ApiCevabi<YetkiTalebi[]>>('GetirEmlakciYetkiTalep', { guid });
  }

  /** `item` is the whole authority request, as the page holds it. */
  TalepReddet(item: object) {
    return this.saving('rejectedRequest').submit<ApiCevabi>('TalepReddet', { item });
  }

  TalepOnayla(item: object) {
    return this.saving('authoritiesGiven').submit<ApiCevabi>('TalepOnayla', { item });
  }
}
