import { Id } from '../../core/api/records';
import { lower } from '../../core/text/turkish';

const numbers = ['zeminId', 'yuzolcum', 'ada', 'parsel', 'bbNo'] as const;
const words = ['nitelik', 'il', 'ilce', 'mahalle'] as const;

/** What is searched of a real estate; the list's own fields never count. */
export type AranabilirTasinmaz = Partial<
  Record<(typeof numbers)[number] | (typeof words)[number], Id | null>
>;

/** "12/5" is a block and a parcel, a number any of the numbers; words are found by their beginning. */
export function GelenVeriIcindeAramaYap<Row extends AranabilirTasinmaz>(
  rows: readonly Row[],
  text: string,
): readonly Row[] {
  // a search that was cleared
  if (text === '' || text === ' ') return rows;
  const query = lower(text);
  if (query.includes('/')) {
    const [ada, parsel] = query.split('/').map(asNumber);
    return rows.filter((row) => asNumber(row.ada) === ada && asNumber(row.parsel) === parsel);
  }
  const number = asNumber(query);
  return rows.filter(
    (row) =>
      numbers.some((field) => asNumber(row[field]) === number) ||
      words.some((field) => lower(String(row[field] ?? '')).startsWith(query)),
  );
}

/** NaN, which equals nothing, for what is no number or not there; null and blanks are 0. */
const asNumber = (value: unknown): number =>
  typeof value === 'string' && /[a-z]/i.test(value) ? NaN : Number(value);
