import { Id } from '../../../core/api/records';
import { DegerlemeciYetkisi } from '../../../core/api/records-valuation';
import { UtilityFunctions } from '../../../core/helpers/utility-functions';

/** An authority as the lists hold it, with its dates as they are shown. */
export interface AuthorityRow extends DegerlemeciYetkisi {
  /** Without it the list's record and map would take `ID`, which names the authority. */
  zeminId: Id;
  _IslemId?: Id;
}

/** The receiver sees the record only through the giver's transaction, so that row names it. */
export const authorityRow = (row: DegerlemeciYetkisi, isReceived: boolean): AuthorityRow => ({
  ...row,
  YetkiBaslangicTarihi: UtilityFunctions.formatDateJustDate(row.YetkiBaslangicTarihi),
  YetkiBitisTarihi: UtilityFunctions.formatDateJustDate(row.YetkiBitisTarihi),
  ...(isReceived && { _IslemId: row.IslemId }),
  zeminId: row.ZeminId,
});

/** The server gets the whole row back, but doesn't know `zeminId`. JSON leaves it out. */
export const asSent = (row: AuthorityRow): object => ({ ...row, zeminId: undefined });
