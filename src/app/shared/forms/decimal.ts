import { ValidatorFn } from '@angular/forms';

export interface DecimalLimits {
  negative?: boolean;
  /** The most digits after the separator. */
  decimals?: number;
}

/** A control holds this for a text that is no number, so that the text is neither sent nor lost. */
export class UnreadNumber {
  constructor(
    readonly text: string,
    readonly reason: 'unreadable' | 'ambiguous' | 'negative' | 'decimals',
    /** How to write either reading of an ambiguous text. */
    readonly readings?: { whole: string; units: string; fraction: string },
  ) {}
}

export const isReadNumber: ValidatorFn = ({ value }) =>
  value instanceof UnreadNumber ? { unreadNumber: value } : null;

const groups = /[1-9]\d{0,2}(?<mark>[.,\s'’])\d{3}(?:\k<mark>\d{3})*/.source;
const grouped = new RegExp(`^${groups}$`);
const withFraction = new RegExp(`^(?:\\d*|${groups}(?!\\k<mark>))[.,](?<fraction>\\d+)$`);
/** More digits than this don't survive as a number. */
const mostDigits = 15;

/**
 * Reads a typed number, whichever of point and comma separates its decimals: "1.250,5" gives
 * "1250.5". What can be read in two ways, such as "1.250", is not guessed.
 */
export function readDecimal(typed: string, limits: DecimalLimits = {}): string | UnreadNumber {
  const { negative = false, decimals = Infinity } = limits;
  const [, sign = '', number = ''] = /^([-−]?)(.*)$/.exec(typed.trim()) ?? [];
  const fraction = withFraction.exec(number)?.groups?.['fraction'] ?? '';
  const isGrouped = grouped.test(number);
  if (!isGrouped && !fraction && !/^\d+$/.test(number))
    return new UnreadNumber(typed, 'unreadable');

  const whole = (fraction ? number.slice(0, -fraction.length - 1) : number).replace(/\D/g, '');
  if (isGrouped && fraction) {
    return new UnreadNumber(typed, 'ambiguous', {
      whole: `${sign}${whole}${fraction}`,
      // Each language joins them by its own sign.
      units: `${sign}${whole}`,
      fraction: `${fraction}0`.slice(0, decimals),
    });
  }
  if (sign && !negative) return new UnreadNumber(typed, 'negative');
  if (fraction.length > decimals) return new UnreadNumber(typed, 'decimals');
  const digits = whole.replace(/^0+(?=\d)/, '') || '0';
  if (digits.length + fraction.length > mostDigits) return new UnreadNumber(typed, 'unreadable');
  return (sign && '-') + digits + (fraction && `.${fraction}`);
}

/** Writes 1.125 as "1.1250", which nobody takes for 1125. */
export function writeDecimal(value: unknown): unknown {
  const read = readDecimal(String(value), { negative: true });
  return read instanceof UnreadNumber && read.reason === 'ambiguous' ? `${String(value)}0` : value;
}
