import type { Size, Table, TableCell } from 'pdfmake/interfaces';

/** Cells are centred; what is missing stays empty. */
export const cell = (text: string | number | null | undefined, more: object = {}): TableCell => ({
  text: text ?? '',
  alignment: 'center',
  ...more,
});

export const headerCell = (text: string, more: object = {}): TableCell =>
  cell(text, { fillColor: '#dddddd', ...more });

/** A table in which words that are wider than their column are written smaller instead of being broken. */
export const fitted = (widths: Size[], body: TableCell[][]): Table => ({
  widths,
  body: body.map((row) => row.map((one, column) => fit(one, widths[column]))),
});

function fit(one: TableCell, width: Size | undefined): TableCell {
  const { text, fontSize, colSpan } = one as {
    text?: unknown;
    fontSize?: number;
    colSpan?: number;
  };
  if (typeof width !== 'number' || typeof text !== 'string' || fontSize || colSpan) return one;
  const isTight = text.split(/\s+|-(?!\d)/).some((word) => widthOf(word) > width);
  return isTight ? ({ ...(one as object), fontSize: 9 } as TableCell) : one;
}

/** In points, at the size of 12 in which tables are written. */
const widthOf = (word: string): number =>
  Array.from(word, (letter) => {
    if (/[iıİIlrtfj.,:/()-]/.test(letter)) return 4;
    return /[mwMW]/.test(letter) ? 10.5 : 6.8;
  }).reduce((sum, width) => sum + width, 0);
