import { ListeKolonu } from '../../../shared/liste/descriptors';
import { columnsOf, EstateHeadings } from '../documents/estate-rows';

/** The columns of a list of real estates. All show on cards, and the two long ones are cut. */
export const estateColumns = (headings: EstateHeadings): ListeKolonu[] =>
  columnsOf(headings).map(([key, value]) => {
    const isLong = key === 'nitelik' || key === 'mahalle';
    return { key, value, showOnCardView: true, maxLength: isLong ? 15 : undefined };
  });
