import { TasinmazModel } from '../../../screens/real-estate/models/tasinmaz.model';
import { shareSearch } from '../../../shared/liste/share-search';

const search = shareSearch<TasinmazModel>({
  numbers: ['ID', 'yuzolcum', 'ada', 'parsel', 'bbNo'],
  words: ['nitelik', 'il', 'ilce', 'mahalle'],
  block: ['ada', 'parsel'],
  match: 'startsWith',
});

/** Searches the rows on the device. An empty field matches nothing, so "0" finds no row. */
export const searchAndPagingList = (rows: TasinmazModel[], text: string): TasinmazModel[] =>
  text.trim() && Number(text) === 0 ? [] : search(rows, text);
