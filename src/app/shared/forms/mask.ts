import { Directive, inject } from '@angular/core';
import { DefaultValueAccessor, Validators } from '@angular/forms';
import type { MaskitoOptions, MaskitoPreprocessor } from '@maskito/core';
import { maskitoTransform } from '@maskito/core';

/**
 * Makes the options for `[maskito]` from a pattern such as '(000) 000-0000'. Each 0 accepts a
 * digit, and every other character is inserted automatically.
 */
export const mask = (pattern: string): MaskitoOptions => ({
  mask: Array.from(pattern, (letter) => (letter === '0' ? /\d/ : letter)),
});

/**
 * Rewrites the digits of a phone number, however they come in: key by key, pasted or filled in. An
 * edit in the middle leaves the rest as it is.
 */
const phoneNumber =
  (read: (digits: string) => string): MaskitoPreprocessor =>
  ({ elementState, data }, action) => {
    const { value, selection } = elementState;
    const isFilledIn = action === 'validation';
    const isTypedOn = action === 'insert' && selection[1] === value.length;
    const typed = (isTypedOn ? value.slice(0, selection[0]) + data : value).replace(/\D/g, '');
    const number = read(typed);
    if ((!isFilledIn && !isTypedOn) || number === typed) return { elementState, data };
    const end = number.length;
    return isTypedOn
      ? { elementState: { value: '', selection: [0, 0] }, data: number }
      : { elementState: { value: number, selection: [end, end] }, data };
  };

/** For Turkish phone numbers. A leading 0 or country code makes way for the last digits. */
export const phoneMask: MaskitoOptions = {
  ...mask('(000) 000-0000'),
  preprocessors: [
    phoneNumber((digits) => (digits.length > 10 ? digits.replace(/^0*(90)?0*/, '') : digits)),
  ],
};

/** For Turkish phone numbers that are written with their leading 0, which a country code becomes. */
export const phoneMaskWithZero: MaskitoOptions = {
  ...mask('0(000)-000 00-00'),
  preprocessors: [phoneNumber((digits) => digits.replace(/^0*(90)?0*(?=[1-8]|9[1-9])/, '0'))],
};

/** A number that still has its leading 0 or country code lacks its last digits. */
export const wholePhone = Validators.pattern(/^(?!90)[1-9]\d{9}$/);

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
