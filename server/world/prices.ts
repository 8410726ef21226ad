// What each new application or request costs. Every price goes to `charge` as a fee of its own.
import { totalOf } from './fees.ts';
import type { Fee } from './tables.ts';
import { read, type World } from './world.ts';

export type Price = Pick<Fee, 'tur' | 'tutar'>;

interface PriceList {
  basvuru: (Price & { islemler: string[] })[];
  belgeTalebi: (Price & { tipler: number[] })[];
  degerlemeciBasvurusu: Price[];
}

const priceList = () => read<{ ucretler: PriceList }>('contents/parameters.json').ucretler;

const priceOf = ({ tur, tutar }: Price): Price => ({ tur, tutar });

/** By the transaction's `KOD`, such as "0101". Some transactions are free. */
export const applicationPrices = (kod: string): Price[] =>
  priceList()
    .basvuru.filter(({ islemler }) => islemler.includes(kod))
    .map(priceOf);

/** By the kind of document: 1 a title deed, 2 a land-register record, 3 a mortgage document. */
export const documentPrices = (tip: number): Price[] =>
  priceList()
    .belgeTalebi.filter(({ tipler }) => tipler.includes(tip))
    .map(priceOf);

/** An appraiser pays for each share in the application. */
export const appraiserPrices = (shareIds: number[]): Price[] =>
  priceList().degerlemeciBasvurusu.map((price) => ({
    tur: price.tur,
    tutar: totalOf(shareIds.map(() => price)),
  }));

/** One fee covers the tariffs of all the real estates in a valuation request. */
export const valuationPrices = (world: World, tariffIds: number[]): Price[] => [
  {
    tur: 'Degerleme',
    tutar: totalOf(tariffIds.map((id) => ({ tutar: world.row('tariffs', id).ucret }))),
  },
];
