import {
  EnvironmentProviders,
  inject,
  LOCALE_ID,
  provideAppInitializer,
  Provider,
} from '@angular/core';
import '@angular/common/locales/global/tr';
import {
  DateAdapter,
  MAT_DATE_FORMATS,
  MAT_DATE_LOCALE,
  MAT_NATIVE_DATE_FORMATS,
} from '@angular/material/core';
import { MatIconRegistry } from '@angular/material/icon';
import { DomSanitizer } from '@angular/platform-browser';
import { DayFirstDateAdapter } from './day-first-date-adapter';
import '../text/compact-date';
import icons from './icons.svg' with { loader: 'text' };
import { kitDefaults } from './kit-defaults';

/** The control kit, set up once for the whole application: Turkish dates, the icon set, defaults. */
export const kitProviders: (Provider | EnvironmentProviders)[] = [
  ...kitDefaults,
  { provide: LOCALE_ID, useValue: 'tr-TR' },
  { provide: MAT_DATE_LOCALE, useValue: 'tr' },
  { provide: DateAdapter, useClass: DayFirstDateAdapter },
  { provide: MAT_DATE_FORMATS, useValue: MAT_NATIVE_DATE_FORMATS },
  provideAppInitializer(() => {
    inject(MatIconRegistry).addSvgIconSetLiteral(
      inject(DomSanitizer).bypassSecurityTrustHtml(icons),
    );
  }),
];
