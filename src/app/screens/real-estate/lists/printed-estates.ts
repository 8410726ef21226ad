import { cell, headerCell } from '../documents/tables';
import { TasinmazModel } from '../models/tasinmaz.model';

/** The fields of a real estate that its lists show, in the order of their columns. */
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

/** The table of a printed list. */
export const printedEstates = (headings: readonly string[], rows: readonly TasinmazModel[]) => [
  headings.map((heading) => headerCell(heading)),
  ...rows.map((row) =>
    shownFields.map((field) => cell(row[field] || (field === 'ada' ? '0' : null))),
  ),
];
