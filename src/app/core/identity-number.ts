/** Whether the check digits of an 11-digit national identity number fit. */
export function checkDigitsFit(text: string): boolean {
  if (!/^\d{11}$/.test(text)) return false;
  const digits = Array.from(text, Number);
  const sum = (from: number) =>
    digits.slice(0, 9).reduce((total, digit, at) => (at % 2 === from ? total + digit : total), 0);
  const [odd, even] = [sum(0), sum(1)];
  const tenth = (((7 * odd - even) % 10) + 10) % 10;
  return digits[9] === tenth && digits[10] === (odd + even + tenth) % 10;
}

/** Eleven zeros have fitting check digits too, but are nobody's number. */
export const isIdentityNumber = (text: string): boolean =>
  checkDigitsFit(text) && Number(text) !== 0;
