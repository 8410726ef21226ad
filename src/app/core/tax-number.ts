/** Whether the check digit of a 10-digit tax number fits. */
export function isTaxNumber(text: string): boolean {
  if (!/^\d{10}$/.test(text)) return false;
  const digits = Array.from(text, Number);
  const last = digits.pop();
  const sum = digits.reduce((total, digit, at) => {
    const shifted = (digit + 9 - at) % 10;
    return total + (shifted && ((shifted * 2 ** (9 - at)) % 9 || 9));
  }, 0);
  return last === (10 - (sum % 10)) % 10;
}
