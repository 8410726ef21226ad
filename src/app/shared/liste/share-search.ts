import { search } from '../../core/text/search';
import { textOf } from './cells';
import { RowSearch } from './on-device';

export interface SearchedFields<Row> {
  /** Found when they equal the text as numbers. */
  numbers?: readonly (keyof Row)[];
  /** Found by their text, in capitals or small letters. */
  words: readonly (keyof Row)[];
  /** The fields of block and parcel. With them, a text such as "12/5" searches only these two. */
  block?: readonly [ada: keyof Row, parsel: keyof Row];
  /** Where in a word the text must stand; anywhere by default. */
  match?: 'includes' | 'startsWith';
}

/** Builds the search of a list that filters its rows on the device. A blank text keeps every row. */
export function shareSearch<Row>({
  numbers = [],
  words,
  block,
  match = 'includes',
}: SearchedFields<NoInfer<Row>>): RowSearch<Row> {
  return (rows, text) => {
    if (!text.trim()) return [...rows];
    const query = text.trim();
    if (block && query.includes('/')) {
      const wanted = query.split('/').map(asNumber);
      return rows.filter((row) => block.every((field, at) => asNumber(row[field]) === wanted[at]));
    }
    const number = asNumber(query);
    return search((letters) =>
      rows.filter(
        (row) =>
          numbers.some((field) => asNumber(row[field]) === number) ||
          words.some((field) => letters(textOf(row[field]))[match](letters(query))),
      ),
    );
  };
}

/** Null and blanks count as 0. Letters ("0x7d", "1e3") and undefined give NaN, which equals nothing. */
const asNumber = (value: unknown): number =>
  typeof value === 'string' && /[a-z]/i.test(value) ? NaN : Number(value);
