import { Id } from '../../../core/api/records';
import { DegerlemeciBasvurusu } from '../../../core/api/records-valuation';
import { UtilityFunctions } from '../../../core/helpers/utility-functions';
import { Translate } from '../../../core/translation/text';

/** An appraiser's application, as tracking and the lists of fees show it. */
export interface DegerlemeciBasvuruModel {
  KurumAdi: string;
  BasvuruTarih: string;
  BasvuruSiraNo: Id;
  OdemeDurumu: string;
  BasvuruId: Id;
  IslemId: Id;
  ID: Id;
  eOdemeSeriNo: Id;
  /** The application can still be withdrawn. */
  BasvuruKaldirDynamicRowButton: boolean;
  /** The application was withdrawn. */
  SelectRowBorderPaint: boolean;
}

export const officeName = (place: string | undefined): string =>
  place ? `${place} Tapu Müdürlüğü` : '';

export const CreateDegerlemeciBasvuruModel = (
  row: DegerlemeciBasvurusu,
  text: Translate,
): DegerlemeciBasvuruModel => ({
  KurumAdi: officeName(row.KurumAdi),
  BasvuruTarih: UtilityFunctions.formatDateJustDate(row.BasvuruTarihi),
  BasvuruSiraNo: row.BasvuruSiraNo ?? '',
  OdemeDurumu: row.OdemeDurum ? text(row.OdemeDurum) : '',
  BasvuruId: row.BasvuruId,
  IslemId: row.IslemId,
  ID: row.ID,
  eOdemeSeriNo: row.MakbuzNo ?? '',
  BasvuruKaldirDynamicRowButton: row.Silindi !== 1 && !row.OdemeTarihi,
  SelectRowBorderPaint: !!row.Silindi,
});
