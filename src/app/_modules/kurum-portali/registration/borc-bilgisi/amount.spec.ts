import { lira } from '../letter';
import { amountPattern, heldAmount, ParaFormatinaCevir, sentAmount } from './amount';

it.each([
  ['', '0', '', false],
  ['123', '123', '123', true],
  ['1234567', '1.234.567', '1234567', true],
  ['1000000,75', '1.000.000,75', '1000000,75', true],
  ['1.234,56', '1.234,56', '1234,56', true],
  ['750.000', '750.000', '750000', true],
  ['1250.75', '125.075', '1250.75', false],
  ['1.25', '125', '1.25', false],
  ['1.250,75.5', '1.250,75.5', '1.250,75.5', false],
  ['12,3,4', '12,34', '12,34', true],
  ['1,250,000', '1,250000', '1,250,000', false],
  ['750,000', '750,000', '750,000', false],
  ['1250,125', '1.250,125', '1250,125', true],
  [',5', ',5', ',5', true],
  ['12,', '12,', '12,', true],
  ['0012', '0.012', '0012', true],
  [',', ',', ',', false],
  ['5TL', '5TL', '5TL', false],
])('shows "%s" as "%s" and holds "%s"', (typed, shown, held, isNumber) => {
  expect(ParaFormatinaCevir(typed)).toBe(shown);
  expect(heldAmount(typed)).toBe(held);
  expect(amountPattern.test(held)).toBe(isNumber);
});

it.each([
  ['1250,', '1250', '1250 ₺'],
  ['1250,75', '1250.75', '1250,75 ₺'],
  ['1250000,5', '1250000.5', '1250000,50 ₺'],
  [',5', '.5', '0,50 ₺'],
])('sends "%s" as %s, and writes it as "%s"', (held, sent, written) => {
  expect([sentAmount(held), lira(held), lira(sentAmount(held))]).toEqual([sent, written, written]);
});
