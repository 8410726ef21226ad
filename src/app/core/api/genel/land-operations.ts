import { ApiCevabi, Id, SonucCevabi } from '../records';
import {
  BagimsizBolumSatiri,
  HisseKaydi,
  HisseSorguCevabi,
  KisiKaydi,
  ParselKaydi,
  PasifTasinmazKaydi,
  SorgulananTasinmazKaydi,
  TapuBolumDurum,
  TapuTasinmazKaydi,
  TasinmazFiltreCevaplari,
  TasinmazFiltreTipi,
  TasinmazKaydi,
  TasinmazListesiCevabi,
  TasinmazVeHisseler,
} from '../records-land';
import { RehinKaydi, RehinVeTasinmazCevabi, TapuBilgisi } from '../records-title';
import { PlaceOperations } from './place-operations';

/** Real estates, their shares and owners, title records and mortgages. `logla` enters the query in the usage log. */
export abstract class LandOperations extends PlaceOperations {
  AktifKullanicininTasinmazlari<Filtre extends TasinmazFiltreTipi>(
    filter_type: Filtre,
    sayfadakiKayitSayisi = 8,
    sayfaNo = 1,
    aramaMetni = '',
  ) {
    return this.post<TasinmazFiltreCevaplari[Filtre]>('AktifKullanicininTasinmazlari', {
      sayfadakiKayitSayisi,
      sayfaNo,
      aramaMetni,
      filter_type,
    });
  }

  GetirTasinmazByKimlikNo(
    tapuBolumDurum: TapuBolumDurum | 'Hepsi',
    logla = false,
    KimlikNo: string,
    sayfadakiKayitSayisi: number,
    sayfaNo: number,
    aramaMetni: string,
    hacizTesisMi = false,
  ) {
    return this.post<TasinmazListesiCevabi>('GetirTasinmazByKimlikNo', {
      KimlikNo,
      sayfadakiKayitSayisi,
      sayfaNo,
      aramaMetni,
      hacizTesisMi,
      logla,
      tapuBolumDurum,
    });
  }

  GetirTasinmazIDDen(zeminId: Id, logla = false) {
    return this.post<TasinmazListesiCevabi<SorgulananTasinmazKaydi>>('GetirTasinmazIDDen', {
      zeminId,
      logla,
    });
  }

  GetirTasinmazAndHisseInfoTasinmazIDDen(tasinmazID: Id, logla = false) {
    return this.submit<ApiCevabi<TasinmazVeHisseler>>('GetirTasinmazAndHisseInfoTasinmazIDDen', {
      tasinmazID,
      logla,
    });
  }

  GetirTasinmazByVergiKimlikNo({ vergiNo }: { vergiNo: string }) {
    return this.post<unknown>('GetirTasinmazByVergiKimlikNo', { vergiNo });
  }

  GetirTasinmazAdSoyadveParselSorgula(
    ad: string,
    soyad: string,
    parselID: Id,
    hacizTesisMi = false,
    aktif: boolean,
    pasif: boolean,
    logla = false,
  ) {
    return this.post<unknown>('GetirTasinmazAdSoyadveParselSorgula', {
      ad,
      soyad,
      parselID,
      hacizTesisMi,
      aktif,
      pasif,
      logla,
    });
  }

  GetirBagimsizBolumDmhveAnatasinmaz(
    logla = false,
    mahalleID: Id,
    adaNo: Id,
    parselNo: Id,
    aktif = true,
    pasif = false,
  ) {
    return this.post<ApiCevabi<Partial<ParselKaydi>>>('GetirBagimsizBolumDmhveAnatasinmaz', {
      logla,
      mahalleID,
      adaNo,
      parselNo,
      aktif,
      pasif,
    });
  }

  GetirBagimsizBolum(mahalleID: Id, adaNo: Id, parselNo: Id) {
    return this.post<ApiCevabi<BagimsizBolumSatiri[]>>('GetirBagimsizBolum', {
      mahalleID,
      adaNo,
      parselNo,
    });
  }

  GetirAnaTasinmaz(mahalleID: Id, adaNo: Id, parselNo: Id) {
    return this.post<ApiCevabi<TapuTasinmazKaydi[]>>('GetirAnaTasinmaz', {
      mahalleID,
      adaNo,
      parselNo,
    });
  }

  GetirTasinmazViaAdaParselOptionalParameters(mahalleID: Id, adaNo: Id, parselNo: Id) {
    return this.post<unknown>('GetirTasinmazViaAdaParselOptionalParameters', {
      mahalleID,
      adaNo,
      parselNo,
    });
  }

  getPassiveTasinmaz(tasinmazId: Id) {
    return this.mayBeEmpty.post<SonucCevabi<PasifTasinmazKaydi[]> | null>('getPassiveTasinmaz', {
      tasinmazId,
    });
  }

  VatandasIpotekliTasinmazlar() {
    return this.post<ApiCevabi<TasinmazKaydi[]> & { errorMessage?: string }>(
      'VatandasIpotekliTasinmazlar',
    );
  }

  DaskKontrol(tasinmaz_id: Id) {
    return this.post<unknown>('DaskKontrol', { tasinmaz_id });
  }

  GetirHisseHisseIDDen(zeminHisseId: Id) {
    return this.post<unknown>('GetirHisseHisseIDDen', { zeminHisseId });
  }

  GetirHisseTasinmazIDDen(tasinmazID: Id) {
    return this.post<ApiCevabi<HisseKaydi[]>>('GetirHisseTasinmazIDDen', { tasinmazID });
  }

  GetiHisseBilgileriZeminIDDen(
    tasinmazID: Id,
    MalikTip: 'GercekKisi' | 'TuzelKisi',
    MalikAdi: string,
  ) {
    return this.post<HisseSorguCevabi>('GetiHisseBilgileriZeminIDDen', {
      tasinmazID,
      MalikTip,
      MalikAdi,
    });
  }

  GetirTopluHisseByTasinmazID(TasinmazList: unknown[]) {
    return this.post<unknown>('GetirTopluHisseByTasinmazID', {
      TasinmazList: JSON.stringify(TasinmazList),
    });
  }

  GetirMalikBilgileribyHisseId(hisse_id: Id) {
    return this.post<ApiCevabi<KisiKaydi | KisiKaydi[]>>('GetirMalikBilgileribyHisseId', {
      hisse_id,
    });
  }

  getSerhBeyanliHisseIds(hisseIds: Id[]) {
    return this.submit<ApiCevabi<{ serhBeyanli?: Id[] | null; serhBeyansiz?: Id[] | null }>>(
      'getSerhBeyanliHisseIds',
      { hisseIds: JSON.stringify(hisseIds) },
    );
  }

  getBasvusuVarmiControl(hisseIds: Id[]) {
    return this.submit<ApiCevabi<{ success: boolean; basvuru: boolean; hisseId: Id }[]>>(
      'getBasvusuVarmiControl',
      { hisseIds },
    );
  }

  GetirTapuBilgiTasinmazIcin(tasinmaz_data: object) {
    return this.post<unknown>('GetirTapuBilgiTasinmazIcin', {
      tasinmaz_data: JSON.stringify(tasinmaz_data),
    });
  }

  GetirTapuBilgiTasinmazIcinByTasinmazID(
    zeminID: Id,
    islemID: Id | null = null,
    allTakyidat = false,
  ) {
    return this.post<ApiCevabi<TapuBilgisi>>('GetirTapuBilgiTasinmazIcinByTasinmazID', {
      zeminID,
      islemID,
      allTakyidat,
    });
  }

  GetirRehinHisseIDDen(ZeminId: Id) {
    return this.post<ApiCevabi<RehinKaydi[]>>('GetirRehinHisseIDDen', { ZeminId });
  }

  GetirRehinVeTasinmazIDDen(ZeminId: Id) {
    return this.post<RehinVeTasinmazCevabi>('GetirRehinVeTasinmazIDDen', { ZeminId });
  }
}
