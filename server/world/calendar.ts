// The registry keeps Turkey's time, whatever the machine's zone is. From this line on, the local
// time of every Date in the process is the registry's, also in tests that start a server.
process.env['TZ'] = 'Europe/Istanbul';

const hour = 3_600_000;
/** Turkey has no daylight saving time, so all days are equally long. */
export const dayLength = 24 * hour;

/** The first moment of today, or of the day that is this many days away. */
export const midnight = (days = 0): Date => new Date(new Date().setHours(24 * days, 0, 0, 0));

/** A device sends a chosen day as its own midnight. This is the last moment of that day. */
export const endOf = (day: Date): Date => new Date(day.getTime() + dayLength - 1);

export const isOver = (day: Date): boolean => endOf(day) < new Date();

/** The date that a device means by its own midnight, in any zone from UTC−10 to UTC+13. */
export const chosenDay = (sent: Date): string =>
  new Date(sent.getTime() + 13 * hour).toISOString().slice(0, 10);

/** Whether a moment falls on the chosen days or between them. A missing day sets no limit. */
export const isBetween = (date: Date, first: Date | null, last: Date | null): boolean =>
  (!first || chosenDay(first) <= dayOf(date)) && (!last || dayOf(date) <= chosenDay(last));

export const isWeekend = (date: Date): boolean => [0, 6].includes(date.getDay());

export const newestFirst = (a: { tarih: Date }, b: { tarih: Date }): number =>
  b.tarih.getTime() - a.tarih.getTime();

/** 2024-05-02T09:30:00 */
export const digitsOf = (date: Date): string =>
  new Date(date.getTime() - date.getTimezoneOffset() * 60_000).toISOString().slice(0, 19);

/** 2024-05-02 */
export const dayOf = (date: Date): string => digitsOf(date).slice(0, 10);

/** 09:30 */
export const hourOf = (date: Date): string => digitsOf(date).slice(11, 16);

/** 02-05-2024 as the register writes it, or 02.05.2024 with "." */
export const dayText = (date: Date, separator = '-'): string =>
  dayOf(date).split('-').reverse().join(separator);

/** 02-05-2024 09:30 */
export const dayAndTime = (date: Date): string => `${dayText(date)} ${hourOf(date)}`;
