import { Id } from '../../core/api/records';
import { shareSearch } from '../liste/share-search';

const numbers = ['zeminId', 'yuzolcum', 'ada', 'parsel', 'bbNo'] as const;
const words = ['nitelik', 'il', 'ilce', 'mahalle'] as const;

/** The fields of a real estate that the dialog searches, and whether its record is in force. */
export type AranabilirTasinmaz = Partial<
  Record<(typeof numbers)[number] | (typeof words)[number], Id | null>
> & { zeminTapuBolumDurum?: string | null };

export const GelenVeriIcindeAramaYap = shareSearch<AranabilirTasinmaz>({
  numbers,
  words,
  block: ['ada', 'parsel'],
  match: 'startsWith',
});
