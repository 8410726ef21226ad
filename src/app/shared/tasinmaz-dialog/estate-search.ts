import { Id } from '../../core/api/records';
import { RowSearch } from '../liste/on-device';
import { shareSearch } from '../liste/share-search';

const numbers = ['zeminId', 'yuzolcum', 'ada', 'parsel', 'bbNo'] as const;
const words = ['nitelik', 'il', 'ilce', 'mahalle'] as const;

/** The fields of a real estate that the dialog searches. */
export type AranabilirTasinmaz = Partial<
  Record<(typeof numbers)[number] | (typeof words)[number], Id | null>
>;

/** Searches real estates, of whatever further fields. */
export const estateSearch = <Row extends AranabilirTasinmaz>(): RowSearch<Row> =>
  shareSearch<Row>({ numbers, words, block: ['ada', 'parsel'], match: 'startsWith' });

export const GelenVeriIcindeAramaYap = estateSearch<AranabilirTasinmaz>();
