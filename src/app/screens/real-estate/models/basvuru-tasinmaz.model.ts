import { Id } from '../../../core/api/records';
import { BasvuruTasinmazi } from '../../../core/api/records-applications';
import { roundedArea } from './area';

/** A real estate of an application. */
export interface BasvuruTasinmazModel {
  zeminId: Id;
  il: string;
  ilce: string;
  mahalle: string;
  ada: Id;
  parsel: Id;
  nitelik: string;
  yuzolcum: number;
  bbNo: string | null;
  /** In the appraisers' lists the state of the payment; where there is one, the row has a button. */
  checked: unknown;
  zeminHisseId: Id | null;
  ID: Id | null;
}

export const CreateBasvuruTasinmazModel = (row: BasvuruTasinmazi): BasvuruTasinmazModel => ({
  zeminId: row.ID,
  il: row.Il,
  ilce: row.Ilce,
  mahalle: row.Mahalle,
  ada: row.Ada || 0,
  parsel: row.Parsel || 0,
  nitelik: row.Nitelik,
  yuzolcum: roundedArea(row.Yuzolcum),
  bbNo: row.BagimsizBolum?.No ?? null,
  checked: true,
  zeminHisseId: (row as Partial<BasvuruTasinmazi>).hisseID ?? null,
  ID: row.ID,
});
