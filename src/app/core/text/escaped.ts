// In a file of its own: with `markup.ts` it would join the first download.

/** A plain text as markup, for a value that is put into a text of the dictionary with markup. */
export const escaped = (text: string): string =>
  text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;');
