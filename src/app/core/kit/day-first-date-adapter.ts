import { inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { MAT_NATIVE_DATE_FORMATS, NativeDateAdapter } from '@angular/material/core';
import { TranslateService } from '@ngx-translate/core';
import { map, startWith } from 'rxjs';
import { readDay } from '../text/dates';

/** Reads typed dates day first, and names months and days in the user's language. */
@Injectable()
export class DayFirstDateAdapter extends NativeDateAdapter {
  constructor() {
    super();
    const translate = inject(TranslateService);
    translate.onLangChange
      .pipe(
        map(({ lang }) => lang),
        startWith(translate.getCurrentLang() ?? 'tr'),
        takeUntilDestroyed(),
      )
      // Typed dates are read day first, so English must write them that way too.
      .subscribe((lang) => this.setLocale(lang === 'tr' ? 'tr' : 'en-GB'));
  }

  /** The calendar capitalises short names by the phone's language, which may turn "Nis" into "NIS". */
  override getMonthNames(style: 'long' | 'short' | 'narrow'): string[] {
    const names = super.getMonthNames(style);
    return style === 'short'
      ? names.map((name) => name.toLocaleUpperCase(this.locale as string))
      : names;
  }

  /** A month's cell is named "OCA, Ocak 2026", so that voice control finds it by what it shows. */
  override format(date: Date, displayFormat: object): string {
    const text = super.format(date, displayFormat);
    return displayFormat === MAT_NATIVE_DATE_FORMATS.display.monthYearA11yLabel
      ? `${this.getMonthNames('short')[date.getMonth()]}, ${text}`
      : text;
  }

  override parse(value: unknown): Date | null {
    if (typeof value !== 'string') return value == null ? null : super.parse(value);
    return value.trim() ? (readDay(value) ?? this.invalid()) : null;
  }
}
