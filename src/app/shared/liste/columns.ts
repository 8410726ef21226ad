import { ListeKolonu } from './descriptors';

/** Headings by the field that they stand above, in the order of the columns. */
export type Headings<Row> = Partial<Record<keyof Row & string, string>>;

/** Shows a column on cards too, unless it says otherwise: `[…].map(onCards)`. */
export const onCards = <Column extends ListeKolonu>(column: Column) => ({
  showOnCardView: true,
  ...column,
});

const place = /^(mahalle|ada|parsel|bbBlok|bbNo|BagimsizBolum\.No)$/i;
const estate = /^(ID|zeminId)$/i;
const share = /hisse/i;

/**
 * The columns of a list of real estates or shares. All show on cards, and the two long ones are cut.
 * An owner's fields often lie on neighbouring parcels, so a row is named by its place and by the
 * number of the share, or else of the real estate.
 */
export function estateColumns<Row = Record<string, unknown>>(
  headings: Headings<NoInfer<Row>>,
): ListeKolonu[] {
  const number = Object.keys(headings).some((key) => share.test(key)) ? share : estate;
  return Object.entries<string | undefined>(headings).map(([key, value]) =>
    onCards({
      key,
      value,
      maxLength: /^(nitelik|mahalle)$/i.test(key) ? 15 : undefined,
      names: place.test(key) || number.test(key),
    }),
  );
}
