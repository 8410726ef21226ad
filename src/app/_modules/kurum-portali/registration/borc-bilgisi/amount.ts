/** "1234,5" gives "1.234,5". Nothing is rounded or dropped, except commas after the first. */
export function ParaFormatinaCevir(text: string, group = '.', decimal = ','): string {
  if (!text) return '0';
  const [whole = '', ...decimals] = text.split(decimal);
  const grouped = whole.replaceAll(group, '').replace(/(?!^)(?=(.{3})+$)/g, group);
  return decimals.length ? grouped + decimal + decimals.join('') : grouped;
}

/** Points may only group thousands, and commas never. "1250.75" and "1,250,000" mean the opposite. */
const isGrouped = (text: string): boolean =>
  text.includes('.')
    ? /^\d{1,3}(\.\d{3})+(,[^.]*)?$/.test(text)
    : !/^\d{1,3}(,\d{3}){2,}$/.test(text);

/** The amount without its grouping points. Any other point or grouping comma stays, and makes it no number. */
export const heldAmount = (text: string): string =>
  text && isGrouped(text) ? ParaFormatinaCevir(text).replaceAll('.', '') : text;

/**
 * A held amount that is a number. Pasted letters, a lone comma and a point are not. Nor is "750,000",
 * since money has no thousandths: whoever groups by commas would file 750 lira.
 */
export const amountPattern = /^(?!\d{1,3},\d{3}$)(\d+(,\d*)?|,\d+)$/;

/** An empty text and 0 are no debt. */
export const isAboveZero = /[1-9]/;

/** Records carry a decimal point, and none behind a whole amount. */
export const sentAmount = (held: string): string => held.replace(/,$/, '').replace(',', '.');
