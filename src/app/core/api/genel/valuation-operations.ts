import { ApiCevabi, Id, SonucCevabi } from '../records';
import { TasinmazKaydi } from '../records-land';
import {
  DegerlemeAmaci,
  DegerlemeciBilgisi,
  DegerlemeciTalepSorgusu,
  DegerlemeItirazi,
  DegerlemeTalebiIptali,
  DegerlemeTalepKaydi,
  DegerlemeTalepSonucu,
  DegerlemeTasinmazi,
  MetinItirazSonucu,
  Tarifeler,
  TarifeGruplari,
  UcretItirazSonucu,
} from '../records-valuation';
import { AppointmentOperations } from './appointment-operations';

/** Requests for a valuation, their reports and the objections to them. */
export abstract class ValuationOperations extends AppointmentOperations {
  GetirTarifeGrubuListesi() {
    return this.post<ApiCevabi<TarifeGruplari>>('GetirTarifeGrubuListesi');
  }

  GetirTarifeListesibyGrupId(GrupId: Id) {
    return this.post<ApiCevabi<Tarifeler>>('GetirTarifeListesibyGrupId', { GrupId });
  }

  GetirDegerlemeTalepAmac() {
    return this.post<SonucCevabi<DegerlemeAmaci[]>>('DegerlemeTalepAmacListele');
  }

  DegerlemeciTalepTasinmazSorgu(sorgu: DegerlemeciTalepSorgusu) {
    return this.submit<SonucCevabi<TasinmazKaydi[]>>('DegerlemeciTalepTasinmazSorgu', {
      SorguTip: sorgu.SorguTip,
      mahalleID: sorgu.mahalleID,
      adaNo: sorgu.adaNo,
      parselNo: sorgu.parselNo,
      KimlikNo: sorgu.KimlikNo,
      sayfaNo: sorgu._sayfaNo,
      sayfadakiKayitSayisi: sorgu._sayfadakiKayitSayisi,
      mersisNO: sorgu.mersisNO,
      aramaMetni: sorgu.aramaMetni,
      temsilciTCKN: sorgu.temsilciTCKN,
      bbNo: sorgu.bbNo,
    });
  }

  DegerlemeTalepKaydet(DegerlemeTalepDetay: object[], DegerlemeTalep: object, forCaller = false) {
    return this.savingValuation(forCaller).submit<ApiCevabi<DegerlemeTalepSonucu>>(
      'DegerlemeTalepEkle',
      {
        DegerlemeTalepDetay: JSON.stringify(DegerlemeTalepDetay),
        DegerlemeTalep: JSON.stringify(DegerlemeTalep),
      },
    );
  }

  DegerlemeTalebiIptal(talep: DegerlemeTalebiIptali) {
    return this.saving('valuationRequests').submit<ApiCevabi>('DegerlemeTalepPasifEt', talep);
  }

  DegerlemeTalepUcreteItirazEt(itiraz: DegerlemeItirazi, forCaller = false) {
    return this.savingValuation(forCaller).submit<
      ApiCevabi<UcretItirazSonucu> & { ErrorMessage?: string }
    >('DegerlemeTalepUcreteItirazEt', itiraz);
  }

  DegerlemeTalepMetinHatalarınaItirazEt(itiraz: DegerlemeItirazi, forCaller = false) {
    return this.savingValuation(forCaller).submit<ApiCevabi<MetinItirazSonucu>>(
      'DegerlemeTalepMetinHatalarinaItirazEt',
      itiraz,
    );
  }

  /** An institution's call centre tracks its callers' requests on another page than its own. */
  private savingValuation(forCaller: boolean): this {
    return this.saving(forCaller ? 'callersValuationRequests' : 'valuationRequests');
  }

  GetirDegerlemeTalepBasvuruDetayliBilgi(BasvuranTckn: string, FiltreData: object | null = null) {
    return this.post<ApiCevabi<DegerlemeTalepKaydi[]>>('GetirDegerlemeTalepBasvuruDetayliBilgi', {
      BasvuranTckn,
      FiltreData,
    });
  }

  GetirDegerlemeTalepbyDurum(
    BasvuranTckn: string,
    Durum: string,
    FiltreData: object | null = null,
  ) {
    return this.post<ApiCevabi<DegerlemeTalepKaydi[]>>('GetirDegerlemeTalepbyDurum', {
      BasvuranTckn,
      Durum,
      FiltreData,
    });
  }

  GetirDegerlemeTalepDegerlemeciBilgileri(
    KullaniciID: Id | null,
    DegerlemeTalepNo: Id,
    BasvuruId: Id,
  ) {
    return this.post<ApiCevabi<DegerlemeciBilgisi | DegerlemeciBilgisi[]>>(
      'GetirDegerlemeTalepDegerlemeciBilgileri',
      { KullaniciID, DegerlemeTalepNo, BasvuruId },
    );
  }

  /** The report is a PDF as a list of its bytes. */
  GetirTasinmazDegerlemeTalepRapor(DegerlemeTalepId: Id, tasinmazId: Id, hisseId: Id) {
    return this.post<ApiCevabi<{ data?: number[] | null }> & { ErrorMessage?: string }>(
      'GetirTasinmazDegerlemeTalepRapor',
      { DegerlemeTalepId, tasinmazId, hisseId },
    );
  }

  DegerlemeTalepDurumSorgula(VenoTalepId: Id) {
    return this.post<unknown>('DegerlemeTalepDurumSorgula', { VenoTalepId });
  }

  /** `DegerlemeBasvuruId` is the id of an application, or a list of real-estate ids. */
  GetirTasinmazBilgiByTasinmazList(DegerlemeBasvuruId: Id | Id[]) {
    return this.post<ApiCevabi<DegerlemeTasinmazi[]>>('GetirTasinmazBilgiByTasinmazList', {
      DegerlemeBasvuruId,
    });
  }
}
