import { dateParts } from './dates';

declare global {
  interface Date {
    /** Formats a date as 05.03.2021 14:07. */
    toCompactISOString(): string;
  }
}

Object.defineProperty(Date.prototype, 'toCompactISOString', {
  configurable: true,
  value(this: Date): string {
    const { day, month, year, time } = dateParts(this);
    return `${day}.${month}.${year} ${time}`;
  },
});
