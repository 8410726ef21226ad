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
    if (iso8601.test(value)) return new Date(value);
    const date = super.parse(value);
    // The field itself writes 15.06.2021, and must be able to read that after an edit.
    if (value.includes('/')) date?.setHours(12);
    return date;
  }
}
