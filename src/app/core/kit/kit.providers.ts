import { LOCALE_ID, Provider, Sanitizer } from '@angular/core';
import { MarkupSanitizer } from '../text/markup-sanitizer';
import { kitDefaults } from './kit-defaults';

/** Sets up the whole application: the locale, Material's defaults, and harmless markup. */
export const kitProviders: Provider[] = [
  ...kitDefaults,
  { provide: LOCALE_ID, useValue: 'tr-TR' },
  { provide: Sanitizer, useClass: MarkupSanitizer },
];
