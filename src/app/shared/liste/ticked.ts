import { field, ListRow, textOf } from './cells';

/**
 * Ticks the rows that are in the screen's selection and unticks the others, in place. Identifiers
 * are compared as texts, since the server sends them both as numbers and as texts.
 */
export function ticked<Row extends object>(
  rows: Row[],
  kept: readonly object[],
  by: 'zeminHisseId' | 'ID' = 'zeminHisseId',
): Row[] {
  const idOf = (row: object) => textOf(field(row, by));
  // Two rows that both lack the identifier are not the same row.
  const ids = new Set(kept.map(idOf).filter(Boolean));
  for (const row of rows) (row as ListRow).seciliMi = ids.has(idOf(row)) || kept.includes(row);
  return rows;
}
