import { dayAfter } from '../../../core/text/dates';

/** The days on which a role that starts on this day may end: within two years, both ends included. */
export const endBounds = (start: Date) => ({
  yetkiBitisMinTarihi: start,
  yetkiBitisMaxTarihi: dayAfter(start, { years: 2 }),
});

/** An unreadable date counts as a missing one. */
export const dateErrors = (missing: string) => ({ matDatepickerParse: missing });
