import type { MaskitoOptions } from '@maskito/core';

/** Turkish keyboards offer a decimal comma. Dropping it would turn 12,5 into 125. */
const withPoint = (text: string): string =>
  text.includes(',') ? text.replaceAll('.', '').replace(',', '.') : text;

const decimalMask = (mask: RegExp): MaskitoOptions => ({
  mask,
  preprocessors: [({ elementState, data }) => ({ elementState, data: withPoint(data) })],
});

export const numberMask = decimalMask(/^-?\d*\.?\d*$/);
export const moneyMask = decimalMask(/^(\d+(\.\d{0,2})?)?$/);

/** Drops what is left of a number that wasn't typed to its end: a lone sign, a last point. */
export const finishedNumber = (text: string): string =>
  /\d/.test(text) ? text.replace(/\.$/, '') : '';
