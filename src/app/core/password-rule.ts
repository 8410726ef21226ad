export const shortestPassword = 6;

/** The faults of a new password's content, or null. Its length is checked elsewhere. */
export function passwordFaults(text: string) {
  const Num = !/\d/.test(text);
  const Letter = !/[a-z]/i.test(text);
  const Tr = /[ığüşöçĞÜŞÖÇİ]/.test(text);
  return Num || Letter || Tr ? { Num, Letter, Tr } : null;
}
