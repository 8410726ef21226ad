import { Injectable } from '@angular/core';
import { NativeDateAdapter } from '@angular/material/core';

/** Reads 1.2.2026, 01/02/2026, 1-2-2026 and 01022026 as the first of February. */
@Injectable()
export class DayFirstDateAdapter extends NativeDateAdapter {
  override parse(value: unknown): Date | null {
    if (typeof value !== 'string') return value == null ? null : super.parse(value);
    if (!value.trim()) return null;
    // The number pad of some phones has no separators.
    const text = value.trim().replace(/^(\d\d)(\d\d)(\d{4})$/, '$1.$2.$3');
    const match = /^(\d{1,2})[./-](\d{1,2})[./-]([1-9]\d{3})$/.exec(text);
    if (!match) return this.invalid();
    const [day, month, year] = match.slice(1).map(Number) as [number, number, number];
    const date = new Date(year, month - 1, day);
    return date.getMonth() === month - 1 && date.getDate() === day ? date : this.invalid();
  }
}
