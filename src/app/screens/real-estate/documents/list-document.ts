import type { TableCell, TDocumentDefinitions } from 'pdfmake/interfaces';
import { Translate } from '../../../core/translation/text';
import { estateRows, PrintedEstate, usualHeadings } from './estate-rows';
import { listFrame } from './information-frame';
import { pageFrame } from './page-frame';
import { withHeaderRow } from './tables';

interface PrintedList {
  title: string;
  /** Says which part of the records is printed. Empty when they all are. */
  part: string;
  /** They are printed as real estates when `body` is empty. */
  rows: readonly object[];
  body: readonly unknown[][];
  /** The texts in `body` that are keys. */
  keys: readonly string[];
}

export function listDocument(
  code: string,
  { title, part, rows, body, keys }: PrintedList,
  text: Translate,
): TDocumentDefinitions {
  const cells = body.length ? (body as TableCell[][]) : printKurumTasinmazListeIcerikDoldur(rows);
  // Translate first, or a heading is written small enough for its long key to fit.
  const table = TableSutunWidthAyarla(cells[0]?.length ?? 0, translateContent(cells, keys, text));
  return pageFrame(listFrame(code, text), [
    { text: title, margin: [0, 8, 0, 0] },
    ...(part ? [{ text: part, fontSize: 10 }] : []),
    { style: 'tableTasinmazList', table: withHeaderRow(table.widths, table.body) },
  ]);
}

export const noResultDocument = (
  code: string,
  noRecordText: string,
  text: Translate,
): TDocumentDefinitions =>
  pageFrame(listFrame(code, text), [
    { text: noRecordText, fontSize: 17, margin: [20, 40, 20, 40] },
  ]);

function printKurumTasinmazListeIcerikDoldur(estates: readonly PrintedEstate[]): TableCell[][] {
  return estateRows(usualHeadings, estates);
}

/** A table whose columns are equally wide. */
function TableSutunWidthAyarla(columns: number, body: TableCell[][]) {
  return {
    widths: Array.from({ length: columns }, () => `${(100 / columns).toFixed(1)}%`),
    body,
  };
}

/** Each key is translated once, where it first stands alone as a text. */
function translateContent<Part>(content: Part, keys: readonly string[], text: Translate): Part {
  if (!keys.length) return content;
  const left = [...keys];
  return JSON.parse(JSON.stringify(content), (_, value: unknown) => {
    const place = left.indexOf(value as string);
    if (place < 0) return value;
    left.splice(place, 1);
    return text(value as string);
  }) as Part;
}
