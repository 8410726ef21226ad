import { Directive, inject } from '@angular/core';
import { DefaultValueAccessor } from '@angular/forms';
import type { MaskitoOptions, MaskitoPreprocessor } from '@maskito/core';
import { maskitoTransform } from '@maskito/core';

/**
 * Makes the options for `[maskito]` from a pattern such as '(000) 000-0000'. Each 0 accepts a
 * digit, and every other character is inserted automatically.
 */
export const mask = (pattern: string): MaskitoOptions => ({
  mask: Array.from(pattern, (letter) => (letter === '0' ? /\d/ : letter)),
});

/** Drops the leading 0 or country code that pasted and autofilled numbers often have. */
const tenDigits = (text: string): string => {
  const digits = text.replace(/\D/g, '');
  return digits.length > 10 ? digits.replace(/^(00)?90|^0/, '') : text;
};

/** A typed 0 or country code makes way for the last digit, which would otherwise be lost unnoticed. */
const makeRoom: MaskitoPreprocessor = ({ elementState, data }) => {
  const { value, selection } = elementState;
  const typed = (value + data).replace(/\D/g, '');
  const number = tenDigits(typed);
  return data && selection[0] === value.length && number !== typed
    ? { elementState: { value: '', selection: [0, 0] }, data: number }
    : { elementState, data };
};

/** For Turkish phone numbers. */
export const phoneMask: MaskitoOptions = {
  ...mask('(000) 000-0000'),
  preprocessors: [
    ({ elementState, data }) => ({
      elementState: { ...elementState, value: tenDigits(elementState.value) },
      data: tenDigits(data),
    }),
    makeRoom,
  ],
};

/** A whole number that is pasted or autofilled gets its leading 0, in place of a country code. */
const elevenDigits = (text: string): string => {
  const digits = tenDigits(text).replace(/\D/g, '');
  return /^[1-9]\d{9}$/.test(digits) ? `0${digits}` : text;
};

/** For Turkish phone numbers that are written with their leading 0. */
export const phoneMaskWithZero: MaskitoOptions = {
  ...mask('0(000)-000 00-00'),
  preprocessors: [({ elementState, data }) => ({ elementState, data: elevenDigits(data) })],
};

/** Gives the form control only the digits, while the input shows the masked text. */
@Directive({ selector: 'input[appDigitsOnly]' })
export class DigitsOnly {
  constructor() {
    const accessor = inject(DefaultValueAccessor, { self: true });
    const register = accessor.registerOnChange.bind(accessor);
    accessor.registerOnChange = (notify: (text: string) => object) =>
      register((text: string) => notify(text.replace(/\D/g, '')));
  }
}

/** The digits that a phone field shows for a stored number, so that no other number is sent than the one on screen. */
export const phoneDigits = (number: string | null | undefined): string =>
  maskitoTransform(number ?? '', phoneMask).replace(/\D/g, '');
