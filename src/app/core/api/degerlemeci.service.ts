import { inject, Injectable } from '@angular/core';
import { defer, switchMap } from 'rxjs';
import { SessionEnd } from '../session/session-end';
import { ApiService } from './api-service';
import { jsonWithBytes } from './json-with-bytes';
import { ApiCevabi, Id, SonucCevabi } from './records';
import { BasvuruBelge } from './records-applications';
import { KullaniciAdiKaydi } from './records-institutions';
import {
  AnahtarDeger,
  DegerlemeBasvuruYetkisi,
  DegerlemeciBasvuruSatiri,
  DegerlemeciBasvuruSonucu,
  DegerlemeciBasvurulari,
  DegerlemeciTasinmazi,
  DegerlemeciYetkiAyrintisi,
  DegerlemeciYetkisi,
  DegerlemeciYetkiVerisi,
  DegerlemeFormBelgeleri,
  DegerlemeFormBelgesi,
  DegerlemeFormCevabi,
  EklenenFormBelgesi,
  GirilenDegerlemeFormu,
  YetkiVerilebilecekBasvuru,
} from './records-valuation';

/** Kinds of a valuation form's fields. */
export const VeriTuru = {
  Lookup: 1,
  Check: 2,
  Datetime: 3,
  String: 4,
  Number: 5,
  Money: 6,
} as const;

/** Appraisers: title information that they pay for and pass on, and the valuation forms. */
@Injectable({ providedIn: 'root' })
export class DegerlemeciService extends ApiService {
  protected readonly apibase = '/degerlemeci/api';
  private readonly sessionEnd = inject(SessionEnd);

  getirDegerlemeciListe(filter: unknown) {
    return this.post<unknown>('GetirDegerlemeci', { filter });
  }

  getirDegerlemeciKullaniciListe(degerlemeciIDs: Id[]) {
    return this.post<SonucCevabi<KullaniciAdiKaydi[]>>('GetirDegerlemeciKullaniciListe', {
      degerlemeciIDs,
    });
  }

  KaydetBasvuru(
    basvuruData: DegerlemeciBasvuruSatiri[],
    belgeList: { BasvuruBelge: BasvuruBelge }[],
  ) {
    return this.saving('appraiserApplications').submit<DegerlemeciBasvuruSonucu>('KaydetBasvuru', {
      basvuruData: JSON.stringify(basvuruData),
      belgeList,
      islemBaslamaSekliAdi: 'SPK Lis. Firmalara ve Uzm. Bilgi ve Belge Verilmesi',
      islemTanimAdi: 'Tapu Kaydı (Hisse)',
      islemTanim: 'Degerlemeci Başvurusu',
    });
  }

  /** `odemeDurum`: 3 an unpaid deed fee, 4 an unpaid service fee, 2 paid, 1 expired, 0 all */
  GetirBasvuruListDegerlemeci(
    odemeDurum: Id = 0,
    page = 1,
    pageSize?: number,
    aramaMetni?: string,
  ) {
    return this.post<DegerlemeciBasvurulari>('GetirBasvuruListDegerlemeci', {
      odemeDurum,
      page,
      pageSize,
      aramaMetni,
    });
  }

  BasvuruKaldir(tablo_id: Id, basvuru_id: Id, islem_id: Id) {
    return this.saving('withdrawals').submit<ApiCevabi>('BasvuruKaldir', {
      tablo_id,
      basvuru_id,
      islem_id,
    });
  }

  GetirBasvuruTakipDegerlemeci(page = 1, pageSize = 8, aramaMetni?: string, odemeDurum: Id = 2) {
    return this.post<DegerlemeciBasvurulari>('GetirBasvuruListDegerlemeci', {
      page,
      pageSize,
      aramaMetni,
      odemeDurum,
    });
  }

  GetirDegerlemeciTasinmazSorgula(
    OdemesiYapilanlar: boolean,
    sayfaNo: number,
    sayfadakiKayitSayisi: number,
    AramaMetni: string,
  ) {
    return this.post<ApiCevabi<DegerlemeciTasinmazi[]> & { ToplamKayitSayisi?: number }>(
      'GetirDegerlemeciTasinmazSorgula',
      { OdemesiYapilanlar, sayfaNo, sayfadakiKayitSayisi, AramaMetni },
    );
  }

  GetirYetkiVerilebilecekBasvurular() {
    return this.post<ApiCevabi<YetkiVerilebilecekBasvuru[]> & { err?: string }>(
      'GetirYetkiVerilebilecekBasvurular',
    );
  }

  GetirYetkiVerdigimTasinmazlar(page: number, pageSize: number, aramaMetni: string) {
    return this.post<ApiCevabi<DegerlemeciYetkisi[]>>('GetirYetkiVerdigimTasinmazlar', {
      page,
      pageSize,
      aramaMetni,
    });
  }

  GetirYetkilendirildigimTasinmazlar(page: number, pageSize: number, aramaMetni: string) {
    return this.post<ApiCevabi<DegerlemeciYetkisi[]>>('GetirYetkilendirildigimTasinmazlar', {
      page,
      pageSize,
      aramaMetni,
    });
  }

  GetirDegerlemeciKullaniciByTcKimlikNo(tcNo: string) {
    return this.post<unknown>('GetirDegerlemeciKullaniciByTcKimlikNo', { tcNo });
  }

  YetkiVerDegerlemeBasvuru(yetki: DegerlemeBasvuruYetkisi) {
    return this.saving('authoritiesGiven').submit<ApiCevabi>('YetkiVerDegerlemeBasvuru', {
      yetki: JSON.stringify(yetki),
    });
  }

  YetkiVer(yetkiData: DegerlemeciYetkiVerisi) {
    return this.saving('authoritiesGiven').submit<ApiCevabi>('YetkiVer', { yetkiData });
  }

  /** `yetki` is the whole row, as the list received it. */
  YetkiKaldirDegerlemeBasvuru(yetki: object) {
    return this.saving('cancelledAuthority').submit<ApiCevabi>('YetkiKaldirDegerlemeBasvuru', {
      yetki: JSON.stringify(yetki),
    });
  }

  GetirYetkiDetayBilgisi(yetki: object) {
    return this.post<ApiCevabi<DegerlemeciYetkiAyrintisi>>('GetirYetkiDetayBilgisi', {
      yetki: JSON.stringify(yetki),
    });
  }

  KaydetTasinmazDegerlemeForm(
    form: AnahtarDeger[],
    files: DegerlemeFormBelgesi[] | null,
    TasinmazID: Id | null = null,
  ) {
    const body = { form: JSON.stringify(form), files, TasinmazID };
    const send = (json: object) =>
      this.saving('valuationForms').submit<ApiCevabi<Id>>('KaydetTasinmazDegerlemeForm', json);
    if (!files) return send(body);
    return defer(() => jsonWithBytes(body)).pipe(this.sessionEnd.untilItEnds(), switchMap(send));
  }

  GuncelleTasinmazDegerlemeForm(ID: Id, KaydetDegerlemeFormID: Id, form: AnahtarDeger[]) {
    return this.saving('valuationForms').submit<ApiCevabi>('GuncelleTasinmazDegerlemeForm', {
      ID,
      KaydetDegerlemeFormID,
      form: JSON.stringify(form),
    });
  }

  GetirTasinmazDegerlemeListesi() {
    return this.post<ApiCevabi<GirilenDegerlemeFormu[]>>('GetirTasinmazDegerlemeListesi');
  }

  GetirTasinmazDegerlemeBelge(ID: Id) {
    return this.post<ApiCevabi<DegerlemeFormBelgeleri>>('GetirTasinmazDegerlemeBelge', {
      ID,
    });
  }

  /** Numbers that are missing or below one are not sent. */
  GetirTasinmazDegerlemeBilgiFormu(istenecekBolum?: number, islemKodu?: number) {
    const given = (number = 0) => (number > 0 ? number : undefined);
    return this.post<unknown>('GetirTasinmazDegerlemeBilgiFormu', {
      istenecekBolum: given(istenecekBolum),
      islemKodu: given(islemKodu),
    });
  }

  GetirTasinmazDegerlemeForm(ZeminId: Id, KaydetDegerlemeFormID: Id) {
    return this.post<unknown>('GetirTasinmazDegerlemeForm', { ZeminId, KaydetDegerlemeFormID });
  }

  GirisIslemleri(mersisNo: string) {
    return this.submit<ApiCevabi>('GirisIslemleri', { mersisNo });
  }

  GetirTasinmazDegerlemeFormSurec(islemKodu: Id, istenecekBolum: Id) {
    return this.post<DegerlemeFormCevabi>('GetirTasinmazDegerlemeFormSurec', {
      islemKodu,
      istenecekBolum,
    });
  }

  GetirTasinmazDegerlemeFormveSurec(islemKodu: Id, DegerlemeFormID: Id) {
    return this.post<DegerlemeFormCevabi>('GetirTasinmazDegerlemeFormveSurec', {
      islemKodu,
      DegerlemeFormID,
    });
  }

  DegerlemeFormBelgeEkleSil(
    silinenBelgelerIDs: Id[] | null = null,
    eklenenBelgeler: EklenenFormBelgesi[] | null = null,
  ) {
    return this.saving('valuationForms').mayBeEmpty.submit<Partial<ApiCevabi> | null>(
      'DegerlemeFormBelgeEkleSil',
      { silinenBelgelerIDs, eklenenBelgeler },
    );
  }
}
