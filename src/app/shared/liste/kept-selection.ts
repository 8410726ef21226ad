import { ListRow } from './cells';

/** Rows come anew with every page, so they are compared by this. */
const identity = (row: object): unknown => {
  const { ID, guid } = row as ListRow;
  return ID || guid;
};

const identities = (rows: readonly object[]) => new Set(rows.map(identity));

/** The kept rows and these, each once and in the order in which they were selected. */
export function withRows<Row extends object>(kept: readonly Row[], rows: readonly Row[]): Row[] {
  const known = identities(kept);
  return [...kept, ...rows.filter((row) => known.size < known.add(identity(row)).size)];
}

export function withoutRows<Row extends object>(kept: readonly Row[], rows: readonly Row[]): Row[] {
  const gone = identities(rows);
  return kept.filter((row) => !gone.has(identity(row)));
}

/** Those of `rows` that are among `kept`, be it as an earlier record of the same. */
export function keptAmong<Row extends object>(rows: readonly Row[], kept: readonly Row[]): Row[] {
  const known = identities(kept);
  return rows.filter((row) => known.has(identity(row)));
}

/** Whether both hold the same rows, in whichever order. */
export const areSame = (some: readonly object[], others: readonly object[]): boolean =>
  some.length === others.length && !withoutRows(some, others).length;

/** How much of a page is selected. Rows without an `ID` never count. */
export function selectedPart(
  rows: readonly object[],
  kept: readonly object[],
): 'all' | 'some' | 'none' {
  const [first, firstKept] = [rows[0], kept[0]] as (ListRow | undefined)[];
  if (!first?.ID || !firstKept?.ID) return 'none';
  const ids = new Set(kept.map((row) => (row as ListRow).ID));
  const selected = rows.filter((row) => ids.has((row as ListRow).ID)).length;
  if (selected === rows.length) return 'all';
  return selected > 0 ? 'some' : 'none';
}
