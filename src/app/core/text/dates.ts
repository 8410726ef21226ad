const two = (part: number): string => String(part).padStart(2, '0');

/** The parts of a date as texts, in the device's own time. */
export function dateParts(date: Date) {
  return {
    day: two(date.getDate()),
    month: two(date.getMonth() + 1),
    year: String(date.getFullYear()).padStart(4, '0'),
    time: `${two(date.getHours())}:${two(date.getMinutes())}`,
    seconds: two(date.getSeconds()),
  };
}

/** Reads 05-03-2021 14:07 as the fifth of March; the time may be missing. */
export function readDayFirst(text: string, separator: string): Date {
  const [day, month, rest = ''] = text.split(separator);
  const [year, time = '0:0'] = rest.split(' ');
  const [hours, minutes] = time.split(':');
  const number = (part = '') => Number.parseInt(part, 10);
  return new Date(number(year), number(month) - 1, number(day), number(hours), number(minutes));
}

/** The start of a later day. A day that its month lacks runs on into the next: 31 January plus a month is in March. */
export const dayAfter = (date: Date, { years = 0, months = 0, days = 0 }): Date =>
  new Date(date.getFullYear() + years, date.getMonth() + months, date.getDate() + days);

export const isReadable = (date: Date): boolean => !Number.isNaN(date.getTime());

/** The long form that some operations take: "Sat Dec 26 2026 00:00:00 GMT+0300 (…)". */
export const dateToDbString = (date: Date | null): string => date?.toString() ?? '';

/** Reads 1.2.2026, 01/02/2026, 1-2-2026 and 01022026 as the first of February; 31.2.2026 is no day. */
export function readDay(typed: string): Date | null {
  // The number pad of some phones has no separators.
  const text = typed
    .replace(/\s*([./-])\s*|^\s+|\s+$/g, '$1')
    .replace(/^(\d\d)(\d\d)(\d{4})$/, '$1.$2.$3');
  const match = /^(\d{1,2})[./-](\d{1,2})[./-]([1-9]\d{3})$/.exec(text);
  if (!match) return null;
  const [day, month, year] = match.slice(1).map(Number) as [number, number, number];
  const date = new Date(year, month - 1, day);
  return date.getMonth() === month - 1 && date.getDate() === day ? date : null;
}
