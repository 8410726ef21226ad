/** "1234,5" gives "1.234,5". Nothing is rounded or dropped, except commas after the first. */
export function ParaFormatinaCevir(text: string, group = '.', decimal = ','): string {
  if (!text) return '0';
  const [whole = '', ...decimals] = text.split(decimal);
  const grouped = whole.replaceAll(group, '').replace(/(?!^)(?=(.{3})+$)/g, group);
  return decimals.length ? grouped + decimal + decimals.join('') : grouped;
}

/** The amount that the field shows for this text, without its grouping points. */
export const heldAmount = (text: string): string =>
  text && ParaFormatinaCevir(text).replace(/^[^,]*/, (whole) => whole.replaceAll('.', ''));

/** A held amount that is a number. Pasted letters and a lone comma are not. */
export const amountPattern = /^(\d+(,\d*)?|,\d+)$/;

/** Records carry a decimal point. */
export const sentAmount = (held: string): string => held.replace(',', '.');
