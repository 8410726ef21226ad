import type { TableCell } from 'pdfmake/interfaces';
import type { Id } from '../../../core/api/records';
import { printBody } from './tables';

/** The fields of a real estate that lists show and print. */
type EstateField =
  | 'zeminId'
  | 'nitelik'
  | 'il'
  | 'ilce'
  | 'mahalle'
  | 'yuzolcum'
  | 'ada'
  | 'parsel'
  | 'bbNo'
  | 'zeminHisseId'
  | 'zeminTapuBolumDurum';

export type PrintedEstate = Partial<Record<EstateField, Id | null>>;

/** The heading of each column, by its field. The columns appear in the order written. */
export type EstateHeadings = Partial<Record<EstateField, string>>;

const columnsOf = (headings: EstateHeadings) =>
  Object.entries(headings) as [field: EstateField, heading: string][];

/** The table of a printed list. Pass `translate` when the headings are text keys. */
export function estateRows(
  headings: EstateHeadings,
  estates: readonly PrintedEstate[],
  translate = (heading: string) => heading,
): TableCell[][] {
  const columns = columnsOf(headings);
  return printBody(
    columns.map(([, heading]) => translate(heading)),
    estates,
    (estate) => columns.map(([field]) => estate[field] || (field === 'ada' ? '0' : '')),
  );
}

/** For lists that have no headings of their own. */
export const usualHeadings: EstateHeadings = {
  zeminId: 'Taşınmaz No',
  nitelik: 'Nitelik',
  il: 'İl',
  ilce: 'İlçe',
  mahalle: 'Mahalle',
  yuzolcum: 'YüzÖlçüm',
  ada: 'Ada',
  parsel: 'Parsel',
  bbNo: 'BB No',
};
