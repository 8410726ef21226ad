import type { Content, Size, TableCell } from 'pdfmake/interfaces';
import { heading } from '../page-frame';
import { cell, headerCell, withHeaderRow } from '../tables';

/** Strikes through an entry that is no longer in force. */
export const struckIfPassive = ({ TapuBolumDurum }: { TapuBolumDurum?: string }): object =>
  TapuBolumDurum === 'Pasif' ? { decoration: 'lineThrough', decorationColor: 'red' } : {};

/** The cells of an entry. The last one tells how it ended, where the section has such a column. */
export function entryRow(
  entry: { TapuBolumDurum?: string },
  texts: (string | null | undefined)[],
  { ends = false, border }: { ends?: boolean; border?: boolean[] } = {},
): TableCell[] {
  const look = { ...struckIfPassive(entry), ...(border && { border }) };
  return texts.map((text, column) =>
    cell(text, ends && column === texts.length - 1 ? { ...look, color: 'red' } : look),
  );
}

/** A part of the record; without entries there is none. */
export function section(
  title: string,
  top: number,
  widths: Size[],
  headers: string[],
  rows: TableCell[][],
): Content[] {
  if (!rows.length) return [];
  const table = withHeaderRow(widths, [headers.map((text) => headerCell(text)), ...rows]);
  return [...heading(title, top, { headlineLevel: table.dontBreakRows ? 1 : 2 }), { table }];
}
