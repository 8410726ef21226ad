import { Id } from '../../../core/api/records';
import { TasinmazKaydi, YetkiVerilecekTasinmazKaydi } from '../../../core/api/records-land';
import { DegerlemeciTalepSorgusu } from '../../../core/api/records-valuation';
import {
  CreateTasinmazSecimModel,
  TasinmazSecimModel,
} from '../../real-estate/models/tasinmaz-secim.model';

/** A real estate with the query that found it. */
export interface TasinmazAraGelenBilgi {
  Tasinmaz: TasinmazSecimModel;
  Kullanici: DegerlemeciTalepSorgusu;
  /** The owner named in a search by proxy. The query itself names only the proxy. */
  malikTCKN?: string;
}

/** The owner's identity number, or the tax number of a company. */
export const ownerNumberOf = ({ Kullanici, malikTCKN }: TasinmazAraGelenBilgi): string =>
  malikTCKN ?? Kullanici.KimlikNo ?? '';

/** For a company, its representative applies. */
export const applicantNumberOf = ({ Kullanici }: TasinmazAraGelenBilgi): string =>
  (Kullanici.SorguTip === 2 ? Kullanici.temsilciTCKN : Kullanici.KimlikNo) ?? '';

/** False only when the row's owner summary gives identity numbers, and this one isn't among them. */
export function mayBelongTo(
  { MalikOzetBilgi }: { MalikOzetBilgi?: string | null },
  tckn: string,
): boolean {
  const numbers = MalikOzetBilgi?.match(/KN:\d{11}/g);
  return !numbers || numbers.includes(`KN:${tckn}`);
}

export const CreateTasinmazModel = (
  row: TasinmazKaydi & Partial<YetkiVerilecekTasinmazKaydi> & { Ada?: Id | null; ID?: Id | null },
): TasinmazSecimModel =>
  CreateTasinmazSecimModel(row, {
    ada: row.AdaNo || row.Ada || 0,
    ID: row.ID || row.ZeminHisseID || null,
    seciliMi: row.isChecked || false,
    secimYapilamasinAciklama: 'app_ortak_degerleme_talep_component_ts_14',
  });
