import { breakable, cellText, text_to_Class } from './cells';
import { ListeTarihPipe } from './liste-tarih.pipe';

it.each([
  ['Arsa', 15, 'Arsa'],
  ['Kargir apartman ve arsası', 8, 'Kargir a...'],
  ['Kargir apartman ve arsası', 7, 'Kargir...'],
  ['anahtar', 4, 'çevi...'],
  [1250, undefined, '1250'],
  [0, 15, ' '],
  [undefined, 15, ' '],
])('shows %j, cut at %s, as "%s"', (value, maxLength, shown) => {
  const translate = (key: string) => (key === 'anahtar' ? 'çeviri' : key);
  expect(cellText({ key: 'a', maxLength }, { a: value }, translate)).toBe(shown);
});

it.each([
  [new Date(2021, 2, 5, 9, 7, 30), '05.03.2021 09:07'],
  ['2021-03-05T00:07:30', '05.03.2021 00:07'],
  [null, ''],
  ['dün', 'dün'],
])('shows the date %s as "%s"', (value, shown) => {
  expect(new ListeTarihPipe().transform(value)).toBe(shown);
});

it('makes a class name of a heading', () => {
  expect(text_to_Class('İşlem Türü & Ağırlığı ')).toBe('Islem-Turu---Agirligi-');
});

it.each([
  ['318507171,318507248', '318507171,\u200b318507248'],
  ['Ada 12,5', 'Ada 12,5'],
])('breaks %s only between numbers', (text, shown) => {
  expect(breakable(text)).toBe(shown);
});
