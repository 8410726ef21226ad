import { of } from 'rxjs';
import { IlTablosu } from '../il-tablosu';
import { ApiCevabi, Id } from '../records';
import {
  IdariBirimKaydi,
  IlceKaydi,
  KurumKaydi,
  MahalleKaydi,
  MudurlukKaydi,
} from '../records-land';
import { UserOperations } from './user-operations';

/**
 * Provinces, districts, offices, neighbourhoods, blocks and parcels.
 * A page name narrows the places to those in which the user may do what the page is for.
 */
export abstract class PlaceOperations extends UserOperations {
  /** Reads the built-in table and sends no request. */
  GetirIlTum() {
    return of(IlTablosu.getAllProvince());
  }

  GetirIlTumLUMO(PageName: string | null = null) {
    return this.post<ApiCevabi<IdariBirimKaydi[]>>('GetirIlTumLUMO', { PageName });
  }

  GetirIlceIlIDDen(ilID: Id) {
    return this.post<ApiCevabi<IlceKaydi[]>>('GetirIlceIlIDDen', { ilID });
  }

  GetirIlceByIlID(ilID: Id, PageName: string | null = null) {
    return this.post<ApiCevabi<IlceKaydi[]>>('GetirIlceByIlID', { ilID, PageName });
  }

  GetirMahalleIlceIDDen(ilceID: Id) {
    return this.post<ApiCevabi<MahalleKaydi[]>>('GetirMahalleIlceIDDen', { ilceID });
  }

  GetirMahalleByIlceID(ilceId: Id, PageName: string | null = null) {
    return this.post<ApiCevabi<MahalleKaydi[]>>('GetirMahalleByIlceID', { ilceId, PageName });
  }

  GetirMahalleKurumIDDen(kurumID: Id) {
    return this.post<ApiCevabi<MahalleKaydi[]>>('GetirMahalleKurumIDDen', { kurumID });
  }

  GetirMahalleByKurumID(kurumId: Id, PageName: string | null = null) {
    return this.post<ApiCevabi<MahalleKaydi[]>>('GetirMahalleByKurumID', { kurumId, PageName });
  }

  GetirKurum(IlID: Id, IlceID: Id = 0, IslemID: Id = 0, IslemTip = 'Tapu') {
    return this.post<ApiCevabi<MudurlukKaydi[]>>('GetirKurum', { IlID, IlceID, IslemID, IslemTip });
  }

  GetirTumIlKadastroMudurluk(IlID: Id, IslemID: Id = 0, IslemTip = 'Tapu') {
    return this.post<ApiCevabi<(MudurlukKaydi | null)[]>>('GetirTumIlKadastroMudurluk', {
      IlID,
      IslemID,
      IslemTip,
    });
  }

  GetirKurumIlIDDen(ilid: Id) {
    return this.post<ApiCevabi<KurumKaydi[]>>('GetirKurumIlIDDen', { ilid });
  }

  GetirKurumIlceIDDen(ilceid: Id) {
    return this.post<ApiCevabi<KurumKaydi[]>>('GetirKurumIlceIDDen', { ilceid });
  }

  GetirKurumByID(kurumId: Id) {
    return this.post<unknown>('GetirKurumByID', { kurumId });
  }

  /** Some land has no block number: an empty one counts as "0". */
  GetirAdaNumaralari(mahalleID: Id) {
    return this.post<ApiCevabi<(Id | null)[]>>('GetirAdaNumaralari', { mahalleID });
  }

  GetirParselNumaralari(mahalleID: Id, adaNo: Id) {
    return this.post<ApiCevabi<Id[]>>('GetirParselNumaralari', { mahalleID, adaNo });
  }
}
