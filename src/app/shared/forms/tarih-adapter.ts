import { Injectable } from '@angular/core';
import { DayFirstDateAdapter } from '../../core/kit/day-first-date-adapter';

const iso8601 = /^\d{4}-\d\d(-\d\d)?(T.+)?$/;

/**
 * Reads day/month/year as noon of that day, and starts weeks on Monday in every locale.
 * A page that wants it lists `{ provide: DateAdapter, useClass: TarihAdapter }` in its providers.
 */
@Injectable()
export class TarihAdapter extends DayFirstDateAdapter {
  override parse(value: unknown): Date | null {
    const date = this.read(value);
    return date && this.isValid(date) ? date : null;
  }

  override getFirstDayOfWeek(): number {
    return 1;
  }

  private read(value: unknown): Date | null {
    if (typeof value === 'number' || value instanceof Date) return new Date(value);
    if (typeof value !== 'string') return null;
    if (value.includes('/')) {
      // A day or month out of range carries over: 31/2 is a day in March.
      const [day = NaN, month = NaN, year = NaN] = value.split('/').map(Number).map(Math.trunc);
      return new Date(year, month - 1, day, 12);
    }
    // The field itself writes 15.06.2021, and must be able to read that after an edit.
    return iso8601.test(value) ? new Date(value) : super.parse(value);
  }
}
