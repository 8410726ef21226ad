// It imports nothing, so that the development server can search by the same rule.

export type Letters = (text: string) => string;

const asTyped: Letters = (text) => text.toLocaleLowerCase('tr');
/** Splits each letter from its marks and drops those: ç is c, and İ, I and ı are all i. */
const withoutMarks: Letters = (text) =>
  asTyped(text).normalize('NFD').replace(/\p{M}/gu, '').replaceAll('ı', 'i');

/**
 * Runs a search with `letters`, which writes both the typed and the compared texts alike. An English
 * keyboard writes Izmir and Cankaya, so when nothing fits as typed, the letters' marks don't count. An
 * exact hit is never joined by lookalikes.
 */
export function search<Row>(find: (letters: Letters) => Row[]): Row[] {
  const found = find(asTyped);
  return found.length ? found : find(withoutMarks);
}
