import type { MaskitoOptions } from '@maskito/core';

export interface NumberFormat {
  mask: MaskitoOptions;
  /** Whether the mask would drop a part of this text and so show another number. */
  cuts(text: string): boolean;
}

/** Turkish keyboards offer a decimal comma. Dropping it would turn 12,5 into 125. */
const withPoint = (text: string): string =>
  (/,[^.]*$/.test(text) ? text.replaceAll('.', '') : text).replaceAll(',', '.');

const decimalFormat = (mask: RegExp, tooMuch: RegExp): NumberFormat => ({
  mask: {
    mask,
    preprocessors: [({ elementState, data }) => ({ elementState, data: withPoint(data) })],
  },
  cuts: (text) => tooMuch.test(text),
});

export const numberFormat = decimalFormat(/^-?\d*\.?\d*$/, /\.\d+\./);
export const moneyFormat = decimalFormat(/^(\d+(\.\d{0,2})?)?$/, /^\.|\.\d+\.|\.\d{3}/);

/** The text that an input would hold if its mask took everything that is typed or pasted. */
export const typedText = (box: HTMLInputElement, data: string): string =>
  box.value.slice(0, box.selectionStart ?? 0) +
  withPoint(data) +
  box.value.slice(box.selectionEnd ?? 0);

/** Drops what is left of a number that wasn't typed to its end: a lone sign, a last point. */
export const finishedNumber = (text: string): string =>
  /\d/.test(text) ? text.replace(/\.$/, '') : '';
