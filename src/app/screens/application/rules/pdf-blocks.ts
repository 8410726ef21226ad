// The server stores these records and builds the PDF from them, so their nesting is fixed.
import { withKurus } from '../../real-estate/documents/document-texts';
import { FilledField } from './draft';

type Margin = [left: number, top: number, right: number, bottom: number];

export const rule = (margin?: Margin) => ({
  canvas: [
    {
      type: 'line',
      x1: 0,
      y1: 5,
      x2: 515,
      y2: 5,
      lineWidth: 1,
      lineCap: 'square',
      lineColor: 'gray',
    },
  ],
  ...(margin && { margin }),
});

export const columns = (...entries: unknown[]) => ({ alignment: 'justify', columns: entries });

/** A caption above its value. */
export const pair = (caption: string, value: string | number, layout: object = {}): object[] => [
  { text: caption, style: 'TarafBilgibaslikStyle', ...layout },
  { text: value, style: 'TarafBilgiStyle', ...layout },
];

export type Row = Pick<FilledField, 'bilgiadi' | 'value'>;

/** A blank keeps an empty line's height. */
const written = (value: Row['value']): string | number =>
  value === null || value === '' ? ' ' : typeof value === 'number' ? withKurus(value) : value;

/** Two columns of pairs; the left one takes the odd one. */
export function halves(rows: Row[]) {
  const middle = Math.ceil(rows.length / 2);
  const blocks = (half: Row[]) =>
    half.flatMap(({ bilgiadi, value }) => pair(bilgiadi || ' ', written(value)));
  return columns([blocks(rows.slice(0, middle))], [blocks(rows.slice(middle))]);
}
