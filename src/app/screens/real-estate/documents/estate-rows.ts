import type { TableCell } from 'pdfmake/interfaces';
import type { Id } from '../../../core/api/records';
import { cell, headerCell } from './tables';

/** What a printed list shows of a real estate. */
export interface PrintedEstate {
  zeminId?: Id | null;
  nitelik?: string | null;
  il?: string | null;
  ilce?: string | null;
  mahalle?: string | null;
  yuzolcum?: Id | null;
  ada?: Id | null;
  parsel?: Id | null;
  bbNo?: Id | null;
}

/** The table of a list of real estates, for lists that prepare none of their own. */
export const estateRows = (estates: readonly PrintedEstate[]): TableCell[][] => [
  ['Taşınmaz No', 'Nitelik', 'İl', 'İlçe', 'Mahalle', 'YüzÖlçüm', 'Ada', 'Parsel', 'BB No'].map(
    (text) => headerCell(text),
  ),
  ...estates.map(({ zeminId, nitelik, il, ilce, mahalle, yuzolcum, ada, parsel, bbNo }) =>
    [zeminId, nitelik, il, ilce, mahalle, yuzolcum, ada || '0', parsel, bbNo].map((value) =>
      cell(value),
    ),
  ),
];
