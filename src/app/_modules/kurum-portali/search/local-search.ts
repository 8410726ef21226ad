import { TasinmazModel } from '../../../screens/real-estate/models/tasinmaz.model';
import { shareSearch } from '../../../shared/liste/share-search';

const search = shareSearch<TasinmazModel>({
  numbers: ['ID', 'zeminId', 'yuzolcum', 'ada', 'parsel', 'bbNo'],
  words: ['nitelik', 'il', 'ilce', 'mahalle'],
  block: ['ada', 'parsel'],
  match: 'startsWith',
});

const withoutEmptyFields = (row: TasinmazModel) =>
  Object.fromEntries(Object.entries(row).filter(([, value]) => value)) as TasinmazModel;

/** Searches the rows on the device. An empty field matches nothing, though it reads as the number 0. */
export const searchAndPagingList = (rows: TasinmazModel[], text: string): TasinmazModel[] =>
  Number(text) === 0
    ? rows.filter((row) => search([withoutEmptyFields(row)], text).length)
    : search(rows, text);
