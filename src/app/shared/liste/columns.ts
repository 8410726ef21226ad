import { ListeKolonu } from './descriptors';

/** Headings by the field that they stand above, in the order of the columns. */
export type Headings<Row> = Partial<Record<keyof Row & string, string>>;

/** Shows a column on cards too, unless it says otherwise: `[…].map(onCards)`. */
export const onCards = <Column extends ListeKolonu>(column: Column) => ({
  showOnCardView: true,
  ...column,
});

const naming = /^(mahalle|ada|parsel|bbBlok|bbNo|ID|zeminId|zeminHisseId|hisseID)$/i;

/**
 * The columns of a list of real estates or shares. All show on cards, and the two long ones are cut.
 * An owner's fields often lie on neighbouring parcels, so their place and number name them.
 */
export const estateColumns = <Row = Record<string, unknown>>(
  headings: Headings<NoInfer<Row>>,
): ListeKolonu[] =>
  Object.entries<string | undefined>(headings).map(([key, value]) =>
    onCards({
      key,
      value,
      maxLength: /^(nitelik|mahalle)$/i.test(key) ? 15 : undefined,
      names: naming.test(key),
    }),
  );
