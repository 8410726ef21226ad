import {
  EnvironmentProviders,
  inject,
  LOCALE_ID,
  provideAppInitializer,
  Provider,
} from '@angular/core';
import '@angular/common/locales/global/tr';
import { MatIconRegistry } from '@angular/material/icon';
import { DomSanitizer } from '@angular/platform-browser';
import '../text/compact-date';
import icons from './icons.svg' with { loader: 'text' };
import { kitDefaults } from './kit-defaults';

/** Sets up Material for the whole application: Turkish dates, the icon set and the defaults. */
export const kitProviders: (Provider | EnvironmentProviders)[] = [
  ...kitDefaults,
  { provide: LOCALE_ID, useValue: 'tr-TR' },
  provideAppInitializer(() => {
    inject(MatIconRegistry).addSvgIconSetLiteral(
      inject(DomSanitizer).bypassSecurityTrustHtml(icons),
    );
  }),
];
