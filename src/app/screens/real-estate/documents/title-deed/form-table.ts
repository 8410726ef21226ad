import type { ContentTable, Table, TableCell } from 'pdfmake/interfaces';
import { across, widthOf } from '../tables';
import type { TableGeometry } from './deed-forms';

/** The height of a line of the documents' typeface, for each point of its size. */
const leading = 1.172;
/** The space between two columns of a table without borders. */
const gap = 8;

/** How the values of a row stand in their cells. */
export interface Placement {
  left: number;
  top: number;
  fontSize?: number;
  /** How far a value of several lines may move up. Leave it out where a caption stands above. */
  rise?: number;
}

/** A text, which is fitted into its box, or a finished cell. A text alone in its row spans it. */
export type FormCell = string | Exclude<TableCell, string>;

export const borderless = (style: string, table: Table): ContentTable => ({
  style,
  layout: 'noBorders',
  table: { ...table, dontBreakRows: true },
});

/**
 * A table that lies over boxes of the form. Each table follows the one before it, so a row that
 * grew would push all later values out of their boxes. Long values are set smaller instead.
 */
export function formTable(
  style: string,
  { widths, heights }: TableGeometry,
  rows: FormCell[][],
  placementOf: (row: number) => Placement,
): ContentTable {
  const whole = widths.reduce((sum, width) => sum + gap + width);
  // A row keeps the height that its usual text gives it, even when its value is set smaller.
  const heightOf = (row: number) => {
    const { top, fontSize = 10 } = placementOf(row);
    return Math.max(heights[row] ?? 0, top + fontSize * leading);
  };
  const body = rows.map((cells, row) => {
    const fit = (text: string, width = 0) => inBox(text, width, heightOf(row), placementOf(row));
    const [first] = cells;
    if (cells.length === 1 && typeof first === 'string') {
      return across(widths.length, fit(first, whole));
    }
    return cells.map((one, column) => (typeof one === 'string' ? fit(one, widths[column]) : one));
  });
  return borderless(style, { widths, heights: rows.map((_, row) => heightOf(row)), body });
}

function inBox(text: string, width: number, height: number, placement: Placement) {
  const { left, top, fontSize: usual = 10, rise = 0 } = placement;
  const heightAt = (size: number) => linesOf(text, size, width - left) * size * leading;
  let fontSize = usual;
  while (fontSize > 1 && top - rise + heightAt(fontSize) > height) fontSize -= 0.25;

  // A smaller line stands in the middle of the usual one.
  const centred = top + Math.max(0, usual * leading - heightAt(fontSize)) / 2;
  const margin: [number, number, number, number] = [
    left,
    Math.min(centred, height - heightAt(fontSize)),
    0,
    0,
  ];
  return { text: text || ' ', style: 'tabloIcerik', fontSize, margin };
}

/** Infinite when a single word is too wide, because the PDF builder would break it anywhere. */
function linesOf(text: string, fontSize: number, width: number): number {
  // The widths of letters are estimates, so they get a little to spare.
  const measure = (part: string) => (widthOf(part) * fontSize * 1.04) / 12;
  let lines = 1;
  let line = '';
  for (const word of text.split(' ')) {
    if (measure(word) > width) return Infinity;
    const longer = line ? `${line} ${word}` : word;
    const fits = measure(longer) <= width;
    if (!fits) lines++;
    line = fits ? longer : word;
  }
  return lines;
}
