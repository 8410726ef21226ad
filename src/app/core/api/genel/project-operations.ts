import { ApiCevabi, Id } from '../records';
import {
  HaritaKatmani,
  MimariProjeBelgesi,
  MimariProjeDosyalari,
  MimariProjeKaydi,
  MimariProjeSorgusu,
  ReddedilenBelgeler,
} from '../records-institutions';
import { ValuationOperations } from './valuation-operations';

/** Architectural projects, and their drawings as map layers. */
export abstract class ProjectOperations extends ValuationOperations {
  MimariProjeKullaniciYetkiliIlGetir() {
    return this.get<unknown>('MimariProjeKullaniciYetkiliIlGetir');
  }

  MimariProjeKullaniciYetkiliIlceGetir(ilId: Id) {
    return this.post<unknown>('MimariProjeKullaniciYetkiliIlceGetir', { ilId });
  }

  MimariProjeReddedilenBelgeler() {
    return this.get<ApiCevabi<ReddedilenBelgeler>>('GetirMimariProjeReddedilenBelgeler');
  }

  MimariProjeSorguSonuc(args: MimariProjeSorgusu) {
    return this.post<ApiCevabi<MimariProjeKaydi[]>>('MimariProjeSorguSonuc', {
      args: JSON.stringify(args),
    });
  }

  MimariProjeSonucAyrinti(BelgeKarsilamaRef: Id) {
    return this.post<ApiCevabi<MimariProjeBelgesi[]>>('MimariProjeSonucAyrinti', {
      BelgeKarsilamaRef,
    });
  }

  KaldirMimariProjeDosyaBaglanti(BelgeRef: Id) {
    return this.saving('projects').submit<ApiCevabi>('KaldirMimariProjeDosyaBaglanti', {
      BelgeRef,
    });
  }

  /** Answers the error "TekrarMsg" when the same document is on record already. */
  kaydetMimariProje(kayit: object) {
    return this.saving('projects').submit<ApiCevabi<{ BelgeKarsilamaId: Id }>>(
      'kaydetMimariProje',
      {
        kayit: JSON.stringify(kayit),
      },
    );
  }

  AddToGeoserver(element: {
    DosyaId: Id | null;
    ZeminId: Id | null;
    IslemId: Id | null;
    withAuthority?: boolean | undefined;
  }) {
    return this.post<HaritaKatmani>('AddToGeoserver', { element: JSON.stringify(element) });
  }

  GetirMimariProjeDegerleme(element: { DosyaId: Id } | { ZeminId: Id }) {
    return this.mayBeEmpty.post<MimariProjeDosyalari | null>('GetirMimariProjeDegerleme', {
      element: JSON.stringify(element),
    });
  }
}
