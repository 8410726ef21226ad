import { inject, Provider } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import {
  DateAdapter,
  MAT_DATE_FORMATS,
  MAT_DATE_LOCALE,
  MAT_NATIVE_DATE_FORMATS,
} from '@angular/material/core';
import { MAT_FORM_FIELD_DEFAULT_OPTIONS } from '@angular/material/form-field';
import { TranslateService } from '@ngx-translate/core';
import { map, startWith } from 'rxjs';
import { DayFirstDateAdapter } from './day-first-date-adapter';

/**
 * How form fields look and read dates. Every portal provides this, and so does each component with
 * fields outside the portals. Provided at the root, it would put Angular's forms into the first download.
 */
export const formFieldDefaults: Provider[] = [
  {
    provide: MAT_FORM_FIELD_DEFAULT_OPTIONS,
    useValue: { appearance: 'outline', floatLabel: 'always', subscriptSizing: 'dynamic' },
  },
  { provide: MAT_DATE_LOCALE, useValue: 'tr' },
  { provide: MAT_DATE_FORMATS, useValue: MAT_NATIVE_DATE_FORMATS },
  { provide: DateAdapter, useFactory: () => inUsersLanguage(new DayFirstDateAdapter()) },
];

/** Makes an adapter name months and days in the chosen language. Call it in a provider's factory. */
export function inUsersLanguage(adapter: DayFirstDateAdapter): DayFirstDateAdapter {
  const translate = inject(TranslateService);
  translate.onLangChange
    .pipe(
      map(({ lang }) => lang),
      startWith(translate.getCurrentLang() ?? 'tr'),
      takeUntilDestroyed(),
    )
    // Typed dates are read day first, so English must write them that way too.
    .subscribe((lang) => adapter.setLocale(lang === 'tr' ? 'tr' : 'en-GB'));
  return adapter;
}
