import { Injectable } from '@angular/core';
import { ApiService } from './api-service';
import { ApiCevabi, Id, SonucCevabi } from './records';
import { KurumKisisi, KurumKisiSorgusu, KurumYetkisi } from './records-institutions';
import { TasinmazListesiCevabi } from './records-land';

/** Institutions: their real estates, and the roles of their users. */
@Injectable({ providedIn: 'root' })
export class KurumService extends ApiService {
  protected readonly apibase = '/kurum/api';

  getirKurumListe(filter: unknown) {
    return this.post<unknown>('GetirKurum', { filter });
  }

  KurumSorgula(kurumNo: Id) {
    return this.post<unknown>('KurumSorgula', { kurumNo });
  }

  KurumTasinmazlari(sayfadakiKayitSayisi: number, sayfaNo: number, aramaMetni: string) {
    return this.post<TasinmazListesiCevabi>('KurumaAitTasinmazlar', {
      sayfadakiKayitSayisi,
      sayfaNo,
      aramaMetni,
    });
  }

  /** `lehtarTipi`: 0 all, 1 annotations, 2 declarations, 3 easements, 4 mortgages */
  KurumLehtariOlduguTasinmazlari(
    sayfadakiKayitSayisi: number,
    sayfaNo: number,
    lehtarTipi: Id,
    aramaMetni: string,
  ) {
    return this.post<TasinmazListesiCevabi>('KurumaAitLehtariOlduguTasinmazlar', {
      sayfadakiKayitSayisi,
      sayfaNo,
      lehtarTipi,
      aramaMetni,
    });
  }

  GetirKurumRol() {
    return this.post<SonucCevabi<{ ID: Id }[]>>('GetirKurumRol');
  }

  KurumKullaniciYetkiVer(Kullanici: KurumYetkisi) {
    return this.saving('institutionUsers').submit<SonucCevabi<string>>('KurumKullaniciYetkiVer', {
      Kullanici: JSON.stringify(Kullanici),
    });
  }

  KurumKullaniciYetkiSorgula(Kullanici: KurumKisiSorgusu) {
    return this.submit<ApiCevabi<KurumKisisi>>('KurumKullaniciYetkiSorgula', {
      Kullanici: JSON.stringify(Kullanici),
    });
  }

  KurumKullaniciYetkiSifreyiSmsGonder(Kullanici: object) {
    return this.post<unknown>('KurumKullaniciYetkiSifreSmsGonder', {
      Kullanici: JSON.stringify(Kullanici),
    });
  }
}
