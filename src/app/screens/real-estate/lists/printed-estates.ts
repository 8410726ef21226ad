import { textOf } from '../../../shared/liste/cells';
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
export const printedEstates = (headings: string[], rows: readonly TasinmazModel[]): object[][] => [
  headings.map((text) => ({ text, alignment: 'center', fillColor: '#dddddd' })),
  ...rows.map((row) =>
    shownFields.map((field) => ({
      text: textOf(row[field] || (field === 'ada' ? 0 : null)),
      alignment: 'center',
    })),
  ),
];
