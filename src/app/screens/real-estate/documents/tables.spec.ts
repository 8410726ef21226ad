import { cell, withHeaderRow } from './tables';

it.each([
  ['a sentence', 'Kat irtifakı kurulmuştur.', true],
  ['a page of words', 'Kat irtifakı kurulmuştur. '.repeat(80), undefined],
  ['a page of short lines', 'Şerh\n'.repeat(40), undefined],
  ['one endless word', 'A'.repeat(2000), undefined],
])('keeps rows whole unless the first one would leave its heading behind: %s', (_, text, whole) => {
  const table = withHeaderRow([390], [[cell('Açıklama')], [cell(text)]]);
  expect(table.dontBreakRows).toBe(whole);
});
