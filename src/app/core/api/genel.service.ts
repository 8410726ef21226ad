import { Injectable } from '@angular/core';
import { ApiService } from './api-service';
import { ApiCevabi, GenelParametre, KullaniciKaydi } from './records';

@Injectable({ providedIn: 'root' })
export class GenelService extends ApiService {
  protected readonly apibase = '/genel/api';

  GetirAktifKullaniciDetay() {
    return this.post<ApiCevabi<KullaniciKaydi>>('GetirAktifKullaniciDetay');
  }

  GetirGenelParametrelerByPortal() {
    return this.post<ApiCevabi<GenelParametre[]>>('GetirGenelParametrelerByPortal');
  }
}
