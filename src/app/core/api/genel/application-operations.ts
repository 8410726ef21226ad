import { ApiCevabi, Id, JsonText, SonucCevabi } from '../records';
import {
  BasvuranTipiKaydi,
  BasvuruBelgeleri,
  BasvuruBolumu,
  IslemKaydi,
  BasvuruKayitSonucu,
  BasvuruSorgusu,
  BasvuruTasinmazi,
  BelgeKaydi,
  BilgiKaydi,
  EklenenBelge,
  GirisTuru,
  IslemTipiKaydi,
  IslemTuruKaydi,
  KullaniciBasvurusu,
  LumoBasvurulari,
  MorvelaBasvurusu,
  SozlesmeKaydi,
  SozlesmeKodu,
  TarafTipiKaydi,
  TemsilTipiKaydi,
} from '../records-applications';
import { LONGEST_WAIT } from '../request-marks';
import { DocumentOperations } from './document-operations';

/** Reads what an application requires, saves the application and tracks it. */
export abstract class ApplicationOperations extends DocumentOperations {
  GetirIslemTur() {
    return this.post<SonucCevabi<IslemTuruKaydi[]>>('GetirIslemTur');
  }

  GetirIslemTip(turID: Id) {
    return this.post<SonucCevabi<IslemTipiKaydi[]>>('GetirIslemTip', {
      turID: JSON.stringify(turID),
    });
  }

  GetirIslemListesi(portal: string, BasvuruIslemTipiID: Id) {
    return this.post<ApiCevabi<JsonText<IslemKaydi[]>>>('GetirIslemListesi', {
      portal,
      BasvuruIslemTipiID,
    });
  }

  GetirBasvuranKisiListesiByIslemTip(islemtipi: string) {
    return this.post<ApiCevabi>('GetirBasvuranKisiListesiByIslemTip', { islemtipi });
  }

  GetirTarafListByIslemTip(islemtipi: string, basvurantip: string) {
    return this.post<unknown>('GetirTarafListByIslemTip', { islemtipi, basvurantip });
  }

  GetirBilgiListesi(
    islemtipi: string,
    bolum: BasvuruBolumu,
    giristuru: GirisTuru,
    bilgi_data?: object | null,
  ) {
    return this.post<ApiCevabi<JsonText<BilgiKaydi[]>>>('GetirBilgiListesi', {
      islemtipi,
      bolum,
      giristuru,
      bilgi_data: bilgi_data ? JSON.stringify(bilgi_data) : null,
    });
  }

  GetirBelgeListesi(islemtipi: string, bolum: BasvuruBolumu, giristuru: GirisTuru) {
    return this.post<ApiCevabi<JsonText<BelgeKaydi[]>>>('GetirBelgeListesi', {
      islemtipi,
      bolum,
      giristuru,
    });
  }

  GetirIslemBelgeList(IslemTip: string) {
    return this.post<ApiCevabi<{ belgeadi: string }[]>>('GetirIslemBelgeList', {
      IslemTip,
      Limit: 8,
      Offset: 0,
      Search: '',
    });
  }

  GetirTarafTip(islemtipi: string) {
    return this.post<ApiCevabi<JsonText<TarafTipiKaydi[]>>>('GetirTarafTip', { islemtipi });
  }

  GetirTemsilTip(islemtipi: string) {
    return this.post<ApiCevabi<JsonText<TemsilTipiKaydi[]>>>('GetirTemsilTip', { islemtipi });
  }

  GetirBasvuranTipPortalAdindan(islemtipi: string, portal: string) {
    return this.post<ApiCevabi<JsonText<BasvuranTipiKaydi[]>>>('GetirBasvuranTipPortalAdindan', {
      islemtipi,
      portal,
    });
  }

  GetBilgiServiceInfo(bilgi_data: object) {
    return this.post<unknown>('GetBilgiServiceInfo', { bilgi_data: JSON.stringify(bilgi_data) });
  }

  GetirSozlesme(sozlesme_kodu: SozlesmeKodu) {
    return this.post<ApiCevabi<SozlesmeKaydi>>('GetirSozlesme', { sozlesme_kodu });
  }

  /** `pdftemplate`: the definition of the application's document */
  KaydetBasvuru(basvuru_data: object, pdftemplate: object) {
    const patient = this.saving('applications').marked(LONGEST_WAIT, 180_000);
    return patient.submit<ApiCevabi<BasvuruKayitSonucu>>('KaydetBasvuru', {
      basvuru_data: JSON.stringify(basvuru_data),
      pdftemplate: JSON.stringify(pdftemplate),
    });
  }

  GetirBelgeListesiForBelgeEkle(islemtipi: string | null, BasvuruId: Id) {
    return this.post<ApiCevabi<BasvuruBelgeleri>>('GetirBelgeListesiForBelgeEkle', {
      islemtipi,
      BasvuruId,
    });
  }

  KaydetWebBasvuruBelge(belge_data: EklenenBelge[]) {
    return this.saving('applicationDocuments').submit<ApiCevabi>('KaydetWebBasvuruBelge', {
      belge_data: JSON.stringify(belge_data),
    });
  }

  GetirAktifKullanicininBasvurulari() {
    return this.post<ApiCevabi<KullaniciBasvurusu[]>>('GetirAktifKullanicininBasvurulari');
  }

  GetirAktifKullaniciMorvelaBasvuru(params: BasvuruSorgusu) {
    return this.post<ApiCevabi<MorvelaBasvurusu[]>>('GetirAktifKullaniciMorvelaBasvuru', {
      params,
    });
  }

  GetirBasvuruListeByKimlikNo(
    basvuruDurumu: { DevamEdiyor: 0 | 1; Tamamlandi: 0 | 1; IptalEdilen: 0 | 1 },
    sayfalamaBilgileri: { page: number; pageSize: number; aramaMetni: string },
  ) {
    return this.post<LumoBasvurulari>('GetirBasvuruListeByKimlikNo', {
      basvuruDurumu,
      sayfalamaBilgileri,
    });
  }

  GetirBasvuruListByVergiKimlikNoAndTarih(
    vkn: string,
    tarih: string,
    page: number,
    pageSize: number,
    aramaMetni = '',
    BasvuruAlindi: unknown,
    IslemDevamEdiyor: unknown,
    IslemTamamlandi: unknown,
    IslemIptalEdildi: unknown,
    BasvuruIptalEdildi: unknown,
    islemTipi: unknown,
  ) {
    return this.post<unknown>('GetirBasvuruListByVergiKimlikNoAndTarih', {
      BasvuruAlindi,
      IslemDevamEdiyor,
      IslemTamamlandi,
      IslemIptalEdildi,
      BasvuruIptalEdildi,
      page,
      pageSize,
      vkn,
      tarih,
      aramaMetni,
      islemTipi,
    });
  }

  /** `Basvuru` is the application's whole row. */
  GetirTasinmazListByBasvuruId(Basvuru: object) {
    return this.post<ApiCevabi<BasvuruTasinmazi[]> & { ErrorMessage?: string }>(
      'GetirTasinmazListByBasvuruId',
      { Basvuru },
    );
  }

  /** Takes a finished application off the list. */
  BasvuruKaldir(basvuru_id: Id) {
    return this.saving('removedApplications').submit<ApiCevabi>('BasvuruKaldir', { basvuru_id });
  }

  BasvuruIptal(basvuru_id: Id) {
    return this.saving('cancelledApplications').submit<ApiCevabi>('BasvuruIptal', { basvuru_id });
  }
}
