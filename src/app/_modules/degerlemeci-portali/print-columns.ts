import { UtilityFunctions } from '../../core/helpers/utility-functions';
import { Translate } from '../../core/translation/text';

/** The printed table of a list whose print has the same columns as its screen. */
export const printColumns = (
  rows: readonly object[],
  columns: readonly { key: string; value: string }[],
  text: Translate,
) =>
  UtilityFunctions.setPrint(
    rows,
    columns.map(({ key, value }) => ({ key, value: text(value) })),
  );
