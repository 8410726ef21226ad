export const shortestPassword = 6;

/** What the content of a new password must not lack or hold; null when it will do. Its length is another rule. */
export function passwordFaults(text: string) {
  const Num = !/\d/.test(text);
  const Letter = !/[a-z]/i.test(text);
  const Tr = /[ığüşöçĞÜŞÖÇİ]/.test(text);
  return Num || Letter || Tr ? { Num, Letter, Tr } : null;
}
