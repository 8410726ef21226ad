import { Id } from '../../../core/api/records';
import { TasinmazKaydi, YetkiVerilecekTasinmazKaydi } from '../../../core/api/records-land';
import { HisseAlanlari, hisseAlanlari, SecimKurali } from './tasinmaz.model';

/** A share that is offered for selection, with the authority that may stand on it. */
export interface TasinmazSecimModel extends HisseAlanlari, SecimKurali {
  /** The unit. */
  bbID: Id | null;
  /** Who has the authority already; for an estate agent's request, whose share it is. */
  yetkiliUserTcNo: string;
  yetkiliEmlakciId: Id;
  yetkiBaslangicTarihi: string;
  yetkiBitisTarihi: string;
  /** The appraiser's transaction for which the share is listed. */
  _IslemId: Id;
  belgeList: HisseBelgesi[];
}

/** A file that an estate agent adds to a share: its name, its size in bytes and its data URL. */
export interface HisseBelgesi {
  Ad: string;
  Boyut: string;
  Belge: string;
}

/**
 * A share over which somebody has authority can't be selected; the screen says why, in
 * `secimYapilamasinAciklama`, and whatever else differs there.
 */
export const CreateTasinmazSecimModel = (
  row: TasinmazKaydi & Partial<YetkiVerilecekTasinmazKaydi>,
  differs: Partial<TasinmazSecimModel> = {},
): TasinmazSecimModel => ({
  ...withUnitId(hisseAlanlari(row), row.BagimsizBolumID),
  SelectRowBorderPaint: !!row.yetkiVerilmisMi,
  secimYapilamasin: !!row.yetkiVerilmisMi,
  secimYapilamasinAciklama: '',
  yetkiliUserTcNo: row.yetkiliUserTcNo ?? '',
  yetkiliEmlakciId: row.yetkiliEmlakciId ?? '',
  yetkiBaslangicTarihi: row.yetkiBaslangicTarihi ?? '',
  yetkiBitisTarihi: row.yetkiBitisTarihi ?? '',
  _IslemId: '',
  belgeList: [],
  ...differs,
});

/** Requests send the record whole, with `bbID` right after the unit's other fields. */
function withUnitId(fields: HisseAlanlari, bbID: Id | null) {
  const { ada, bbArsaPay, bbArsaPayda, bbBlok, bbGiris, bbKat, bbNo, ...rest } = fields;
  return { ada, bbArsaPay, bbArsaPayda, bbBlok, bbGiris, bbKat, bbNo, bbID, ...rest };
}
