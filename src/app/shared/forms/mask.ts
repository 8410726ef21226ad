import { Directive, inject } from '@angular/core';
import { DefaultValueAccessor } from '@angular/forms';
import type { MaskitoOptions } from '@maskito/core';

/** '(000) 000-0000': every 0 takes a digit, all else is written by itself. For `[maskito]`. */
export const mask = (pattern: string): MaskitoOptions => ({
  mask: Array.from(pattern, (letter) => (letter === '0' ? /\d/ : letter)),
});

/** The form keeps the digits alone while the field shows the mask. */
@Directive({ selector: 'input[appDigitsOnly]' })
export class DigitsOnly {
  constructor() {
    const accessor = inject(DefaultValueAccessor, { self: true });
    const register = accessor.registerOnChange.bind(accessor);
    accessor.registerOnChange = (notify: (text: string) => object) =>
      register((text: string) => notify(text.replace(/\D/g, '')));
  }
}
