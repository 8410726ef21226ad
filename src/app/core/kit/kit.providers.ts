import {
  EnvironmentProviders,
  inject,
  LOCALE_ID,
  provideAppInitializer,
  Provider,
  Sanitizer,
} from '@angular/core';
import { MatIconRegistry } from '@angular/material/icon';
import { DomSanitizer } from '@angular/platform-browser';
import { MarkupSanitizer } from '../text/markup-sanitizer';
import icons from './icons.svg' with { loader: 'text' };
import { kitDefaults } from './kit-defaults';

/** Sets up the whole application: the locale, Material's icons and defaults, and harmless markup. */
export const kitProviders: (Provider | EnvironmentProviders)[] = [
  ...kitDefaults,
  { provide: LOCALE_ID, useValue: 'tr-TR' },
  { provide: Sanitizer, useClass: MarkupSanitizer },
  provideAppInitializer(() => {
    inject(MatIconRegistry).addSvgIconSetLiteral(
      inject(DomSanitizer).bypassSecurityTrustHtml(icons),
    );
  }),
];
