import { Directive, inject } from '@angular/core';
import { DefaultValueAccessor, Validators } from '@angular/forms';
import type { MaskitoOptions, MaskitoPreprocessor } from '@maskito/core';
import { maskitoTransform } from '@maskito/core';

/** Each 0 of the pattern accepts a digit, and every other character is inserted automatically. */
const placesOf = (pattern: string): (string | RegExp)[] =>
  Array.from(pattern, (letter) => (letter === '0' ? /\d/ : letter));

const countDigits = (text: string): number => text.replace(/\D/g, '').length;

/**
 * Makes the options for `[maskito]` from a pattern such as '0000 0000'. No more digits can be typed,
 * but a number that is pasted or filled in is never cut to fit, because the rest of it may be
 * somebody else's. Whole, it fails the field's validator.
 */
export const mask = (pattern: string): MaskitoOptions => {
  const places = placesOf(pattern);
  const most = countDigits(pattern);
  return {
    mask: ({ value }) => [
      ...places,
      ...Array.from({ length: Math.max(0, countDigits(value) - most) }, () => /\d/),
    ],
    preprocessors: [
      ({ elementState, data }) => {
        const { value, selection } = elementState;
        const kept = value.slice(0, selection[0]) + value.slice(selection[1]);
        const isTyped = data.length === 1;
        return { elementState, data: isTyped && countDigits(kept) >= most ? '' : data };
      },
    ],
  };
};

/** The digits, and the + that marks a foreign number. */
const unmasked = (text: string): string => text.replace(/[^\d+]/g, '');

/** "+49170…" or "0049170…". A second 0 before a 5 is rather a slip in a mobile number. */
const foreign = /^0*(?:\+(?!90)|00(?=[1-46-8]))/;

/**
 * Rewrites the digits of a phone number, however they come in: key by key, pasted or filled in. An
 * edit in the middle leaves the rest as it is. No more digits can be typed than a Turkish number has,
 * but a longer one that is pasted or stored stays whole, as a foreign one does: cut, it would be
 * somebody else's.
 */
const phoneNumber = (pattern: string, read: (digits: string) => string): MaskitoOptions => {
  const turkish = placesOf(pattern);
  const most = countDigits(pattern);
  const fits = (digits: string) =>
    digits.length <= 10 || (digits.length === most && digits.startsWith('0'));
  const rewrite: MaskitoPreprocessor = ({ elementState, data }, action) => {
    const { value, selection } = elementState;
    const isTyped = action === 'insert';
    const [before, after] = [value.slice(0, selection[0]), value.slice(selection[1])];
    const typed = unmasked(isTyped ? before + data + after : value);
    const digits = typed.replaceAll('+', '');
    const isForeign = foreign.test(typed);
    const number = isForeign ? `+${digits.replace(/^0+/, '')}` : read(digits);
    const isTooLong = !isForeign && !fits(number);
    if (isTyped && data.length === 1 && isTooLong) return { elementState, data: '' };
    const hasPrefix = !isForeign && !isTooLong && !fits(digits);
    const isWhole = action === 'validation' || (isTyped && (!after || hasPrefix));
    if (!isWhole || number === typed) return { elementState, data };
    const end = number.length;
    return isTyped
      ? { elementState: { value: '', selection: [0, 0] }, data: number }
      : { elementState: { value: number, selection: [end, end] }, data };
  };
  return {
    mask: ({ value }) => {
      if (value.startsWith('+')) return /^\+\d*$/;
      return fits(unmasked(value)) ? turkish : /^\d*$/;
    },
    preprocessors: [rewrite],
  };
};

/** The digits without a leading 0 or country code, which may come before a whole number only. */
const withoutPrefix = (digits: string): string => {
  const number = digits.replace(/^0*(90)?0*/, '');
  return number.length > 10 ? digits : number;
};

/** For Turkish phone numbers. A leading 0 or country code makes way for the last digits. */
export const phoneMask = phoneNumber('(000) 000-0000', (digits) =>
  digits.length > 10 ? withoutPrefix(digits) : digits,
);

/** For Turkish phone numbers that are written with their leading 0, which a country code becomes. */
export const phoneMaskWithZero = phoneNumber('0(000)-000 00-00', (digits) =>
  withoutPrefix(digits) === digits && digits.length > 10
    ? digits
    : digits.replace(/^0*(90)?0*(?=[1-8]|9[1-9])/, '0'),
);

/** A number that still has its leading 0 or country code lacks its last digits. */
export const wholePhone = Validators.pattern(/^(?!90)[1-9]\d{9}$/);

/** Gives the form control only the digits, while the input shows the masked text. */
@Directive({ selector: 'input[appDigitsOnly]' })
export class DigitsOnly {
  constructor() {
    const accessor = inject(DefaultValueAccessor, { self: true });
    const register = accessor.registerOnChange.bind(accessor);
    accessor.registerOnChange = (notify: (text: string) => object) =>
      register((text: string) => notify(unmasked(text)));
  }
}

/** The digits that a phone field shows for a stored number, so that no other number is sent than the one on screen. */
export const phoneDigits = (number: string | null | undefined): string =>
  unmasked(maskitoTransform(number ?? '', phoneMask));
