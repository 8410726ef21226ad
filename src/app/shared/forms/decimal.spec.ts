import { readDecimal, UnreadNumber } from './decimal';

const read = (typed: string, limits = {}) => {
  const number = readDecimal(typed, limits);
  return number instanceof UnreadNumber ? number.reason : number;
};

it.each([
  ['0', '0'],
  ['750000', '750000'],
  ['1.250.000', '1250000'],
  ['1,250,000', '1250000'],
  ['750 000', '750000'],
  ["1'250'000,5", '1250000.5'],
  ['\u00a01\u202f250\u202f000 ', '1250000'],
  ['92,5', '92.5'],
  ['92.5', '92.5'],
  ['750000,50', '750000.50'],
  ['750.000,50', '750000.50'],
  ['1,250.75', '1250.75'],
  ['1.250,750', '1250.750'],
  ['0,125', '0.125'],
  ['1250,125', '1250.125'],
  ['1,1250', '1.1250'],
  ['00,5', '0.5'],
  ['007', '7'],
  [',5', '0.5'],
  ['750.000', 'ambiguous'],
  ['1,250', 'ambiguous'],
  ['1.25.0', 'unreadable'],
  ['1.250,750.000', 'unreadable'],
  ['1,250,75', 'unreadable'],
  ['0.250.000', 'unreadable'],
  ['12,', 'unreadable'],
  ['12-', 'unreadable'],
  ['-', 'unreadable'],
  ['+5', 'unreadable'],
  ['1e5', 'unreadable'],
  ['92,5 m²', 'unreadable'],
  ['1234567890123456', 'unreadable'],
  ['-1', 'negative'],
])('reads %j as %j', (typed, number) => {
  expect(read(typed)).toBe(number);
});

it.each([
  ['-1', '-1'],
  ['−1.250,5', '-1250.5'],
  ['92,50', '92.50'],
  ['92,505', 'ambiguous'],
  ['1250,505', 'decimals'],
])('reads %j as %j where a sign and two decimals are allowed', (typed, number) => {
  expect(read(typed, { negative: true, decimals: 2 })).toBe(number);
});

it.each([
  ['1,250', {}, '1250', '1,2500'],
  ['-750.000', { negative: true }, '-750000', '-750,0000'],
  ['750.000', { decimals: 2 }, '750000', '750,00'],
])('names both readings of %j', (typed, limits, whole, decimal) => {
  const { readings } = readDecimal(typed, limits) as UnreadNumber;
  expect(readings?.whole).toBe(whole);
  expect(`${readings?.units},${readings?.fraction}`).toBe(decimal);
  expect([whole, decimal].map((text) => read(text, limits))).not.toContain('ambiguous');
});
