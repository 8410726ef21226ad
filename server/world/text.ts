/** Trims a text and lower-cases it by Turkish rules, for searching and comparing. */
export const fold = (text: string): string => text.trim().toLocaleLowerCase('tr');

/** Compares names without case. Not every keyboard has İ, so ELIF and ELİF both match Elif. */
export const isSameName = (a: string, b: string): boolean => {
  const letters = (name: string) => fold(name).replaceAll('ı', 'i');
  return letters(a) === letters(b);
};

/** Compares company titles without points and commas, which can't be typed: "A.Ş." is AŞ and A Ş. */
export const isSameTitle = (a: string, b: string): boolean => {
  const letters = (title: string) => title.replace(/[.,\s]/g, '');
  return isSameName(letters(a), letters(b));
};

export const byName =
  <T>(nameOf: (row: T) => string) =>
  (a: T, b: T): number =>
    nameOf(a).localeCompare(nameOf(b), 'tr');

/** 1.234,50 */
export const decimalText = (value: number): string =>
  value.toLocaleString('tr', { minimumFractionDigits: 2 });
