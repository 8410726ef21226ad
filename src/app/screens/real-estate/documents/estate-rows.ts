import type { TableCell } from 'pdfmake/interfaces';
import type { Id } from '../../../core/api/records';
import { cell, headerCell } from './tables';

/** The fields of a real estate that lists show and print, in the order of their columns. */
export const shownFields = [
  'zeminId',
  'nitelik',
  'il',
  'ilce',
  'mahalle',
  'yuzolcum',
  'ada',
  'parsel',
  'bbNo',
  'zeminHisseId',
] as const;

export type PrintedEstate = Partial<Record<(typeof shownFields)[number], Id | null>>;

/** The table of a printed list, with a column for each heading. */
export const estateRows = (
  headings: readonly string[],
  estates: readonly PrintedEstate[],
): TableCell[][] => [
  headings.map((heading) => headerCell(heading)),
  ...estates.map((estate) =>
    headings.map((_, column) => {
      const field = shownFields[column];
      return cell((field && estate[field]) || (field === 'ada' ? '0' : ''));
    }),
  ),
];

/** For lists that have no headings of their own. */
export const usualHeadings = [
  'Taşınmaz No',
  'Nitelik',
  'İl',
  'İlçe',
  'Mahalle',
  'YüzÖlçüm',
  'Ada',
  'Parsel',
  'BB No',
];
