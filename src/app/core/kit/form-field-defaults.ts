import { Provider } from '@angular/core';
import {
  DateAdapter,
  MAT_DATE_FORMATS,
  MAT_DATE_LOCALE,
  MAT_NATIVE_DATE_FORMATS,
} from '@angular/material/core';
import { MAT_FORM_FIELD_DEFAULT_OPTIONS } from '@angular/material/form-field';
import { DayFirstDateAdapter } from './day-first-date-adapter';

/**
 * How form fields look and read dates. Portals and dialogs have this; a page outside the portals
 * provides it itself. At the root, it would put Angular's forms into the first download.
 */
export const formFieldDefaults: Provider[] = [
  {
    provide: MAT_FORM_FIELD_DEFAULT_OPTIONS,
    useValue: { appearance: 'outline', floatLabel: 'always', subscriptSizing: 'dynamic' },
  },
  { provide: MAT_DATE_LOCALE, useValue: 'tr' },
  { provide: MAT_DATE_FORMATS, useValue: MAT_NATIVE_DATE_FORMATS },
  { provide: DateAdapter, useClass: DayFirstDateAdapter },
];
