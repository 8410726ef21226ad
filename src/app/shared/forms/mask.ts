import { Directive, inject } from '@angular/core';
import { DefaultValueAccessor } from '@angular/forms';
import type { MaskitoOptions } from '@maskito/core';

/** '(000) 000-0000': every 0 takes a digit, all else is written by itself. For `[maskito]`. */
export const mask = (pattern: string): MaskitoOptions => ({
  mask: Array.from(pattern, (letter) => (letter === '0' ? /\d/ : letter)),
});

/** Pasted numbers, and those of address books, often begin with a 0 or the country's code. */
const tenDigits = (text: string): string => {
  const digits = text.replace(/\D/g, '');
  return digits.length > 10 ? digits.replace(/^(00)?90|^0/, '') : text;
};

/** For Turkish phone numbers. */
export const phoneMask: MaskitoOptions = {
  ...mask('(000) 000-0000'),
  preprocessors: [
    ({ elementState, data }) => ({
      elementState: { ...elementState, value: tenDigits(elementState.value) },
      data: tenDigits(data),
    }),
  ],
};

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
