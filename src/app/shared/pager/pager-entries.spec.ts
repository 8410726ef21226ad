import { pagerEntries } from './pager-entries';

it.each([
  [1, 1, 5, '[1]'],
  [2, 5, 5, '1 [2] 3 4 5'],
  [1, 20, 5, '[1] 2 3 …12 20'],
  [3, 20, 5, '1 2 [3] …12 20'],
  [4, 20, 5, '1 …3 [4] …12 20'],
  [18, 20, 5, '1 …10 [18] 19 20'],
  [20, 20, 5, '1 …10 18 19 [20]'],
  [5, 6, 5, '1 …3 4 [5] 6'],
  [10, 20, 7, '1 …5 9 [10] 11 …16 20'],
  [10, 20, 10, '1 …4 7 8 9 [10] 11 12 …16 20'],
])('offers from page %i of %i, at most %i: %s', (current, last, most, offered) => {
  const entries = pagerEntries(current, last, most).map(({ label, value }) =>
    value === current ? `[${label}]` : label === '…' ? label + String(value) : label,
  );
  expect(entries.join(' ')).toBe(offered);
});
