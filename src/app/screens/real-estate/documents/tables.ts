import type { Size, Table, TableCell } from 'pdfmake/interfaces';
import type { Id } from '../../../core/api/records';

/** Cells are centred; what is missing stays empty. */
export const cell = (text: string | number | null | undefined, more: object = {}): TableCell => ({
  text: text ?? '',
  alignment: 'center',
  ...more,
});

export const headerCell = (text: string, more: object = {}): TableCell =>
  cell(text, { fillColor: '#dddddd', ...more });

/** One cell over several columns, with the empty cells that it covers. */
export const across = (columns: number, one: object): TableCell[] => [
  { colSpan: columns, ...one } as TableCell,
  ...Array.from({ length: columns - 1 }, () => ({})),
];

/**
 * The table that `app-liste` prints (`_listeIcerik`): the headings, then a row for each record with
 * exactly one cell under each heading. A missing value prints empty; 0 prints as 0.
 */
export const printBody = <Row>(
  headings: readonly string[],
  rows: readonly Row[],
  cells: (row: Row) => readonly (Id | null | undefined)[],
): TableCell[][] => [
  headings.map((heading) => headerCell(heading)),
  ...rows.map((row) => {
    const values = cells(row);
    return headings.map((_, column) => cell(values[column]));
  }),
];

/** A table in which words that are wider than their column are written smaller instead of being broken. */
export const fitted = (widths: Size[], body: TableCell[][]): Table => ({
  widths,
  body: body.map((row) => row.map((one, column) => fit(one, points(widths[column])))),
});

/**
 * A fitted table whose first row repeats on every page, and whose other rows stay whole. The builder
 * moves a whole row that is taller than a page to a new page and leaves the heading behind, so a
 * table that begins with a very tall row lets its rows break.
 */
export function withHeaderRow(widths: Size[], body: TableCell[][]): Table {
  const table = { ...fitted(widths, body), headerRows: 1 };
  const isTall = body[1]?.some((one, column) => linesOf(one, points(widths[column])) > tallRow);
  return isTall ? table : { ...table, keepWithHeaderRows: 1, dontBreakRows: true };
}

/** In lines: about two thirds of what a landscape page holds below a heading and a header row. */
const tallRow = 20;

/** An estimate, which takes a cell's words one by one as the builder does. */
function linesOf(one: TableCell, width: number): number {
  const { text } = one as { text?: unknown };
  if (typeof text !== 'string') return 1;
  let lines = 0;
  for (const paragraph of text.split('\n')) {
    let used = Infinity;
    for (const word of paragraph.split(' ').map(widthOf)) {
      const fits = used + word < width;
      if (!fits) lines += Math.max(1, Math.floor(word / width));
      used = (fits ? used : 0) + word + 3;
    }
  }
  return lines;
}

/** Of a column that takes a part of a landscape page, less its own frame. */
const points = (width: Size | undefined): number => {
  if (typeof width === 'number') return width;
  return width?.endsWith('%') ? parseFloat(width) * 7.6 - 9 : Infinity;
};

function fit(one: TableCell, width: number): TableCell {
  const { text, fontSize, colSpan } = one as {
    text?: unknown;
    fontSize?: number;
    colSpan?: number;
  };
  if (typeof text !== 'string' || fontSize || colSpan) return one;
  const longest = Math.max(...text.split(/\s+|-(?!\d)/).map(widthOf));
  if (longest <= width) return one;
  const fitting = Math.max(7, Math.floor((12 * width) / longest));
  return { ...(one as object), fontSize: fitting } as TableCell;
}

/** In points, at the size of 12 in which tables are written. */
export const widthOf = (word: string): number =>
  Array.from(word, (letter) => {
    if (/[ iıİIlrtfj.,:/()-]/.test(letter)) return 4;
    if (/[mwMW]/.test(letter)) return 10.5;
    return /\p{Lu}/u.test(letter) ? 8 : 6.8;
  }).reduce((sum, width) => sum + width, 0);
