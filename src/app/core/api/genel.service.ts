import { Injectable } from '@angular/core';
import { ApiService } from './api-service';
import { ApiCevabi, GenelParametre, KullaniciKaydi, YardimKaydi } from './records';

@Injectable({ providedIn: 'root' })
export class GenelService extends ApiService {
  protected readonly apibase = '/genel/api';

  GetirAktifKullaniciDetay() {
    return this.post<ApiCevabi<KullaniciKaydi>>('GetirAktifKullaniciDetay');
  }

  GetirGenelParametrelerByPortal() {
    return this.post<ApiCevabi<GenelParametre[]>>('GetirGenelParametrelerByPortal');
  }

  GetirMenuYardim(portal: string, icerikKodu: string) {
    return this.post<ApiCevabi<YardimKaydi>>('GetirMenuYardim', { portal, icerikKodu });
  }
}
