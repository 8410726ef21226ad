import { GelenVeriIcindeAramaYap } from './estate-search';

const estates = {
  flat: { zeminId: 20404344, ada: '2310', parsel: 4, bbNo: '12', yuzolcum: 125.5, il: 'İzmir' },
  field: {
    zeminId: '125',
    ada: 0,
    parsel: null,
    nitelik: null,
    il: 'Isparta',
    mahalle: 'Karaağaç',
  },
  garden: { ada: 12, parsel: 5, nitelik: '12 ağaçlı bahçe', ilce: 'Ankaraönü', guid: 'kara12' },
};

it.each([
  ['', 'flat field garden'],
  [' ', 'flat field garden'],
  ['12/5', 'garden'],
  ['12/5/7', 'garden'],
  ['2310/04', 'flat'],
  // no block and no parcel; where they aren't known at all, nothing is
  ['/', 'field'],
  ['12', 'flat garden'],
  ['125.5', 'flat'],
  ['0x7d', ''],
  ['kara', 'field'],
  ['ıspar', 'field'],
  ['İZM', 'flat'],
  ['izmir', 'flat'],
  ['yok', ''],
])('finds for "%s": %s', (text, found) => {
  const names = new Map(Object.entries(estates).map(([name, row]) => [row as object, name]));
  const rows = GelenVeriIcindeAramaYap(Object.values(estates), text);
  expect(rows.map((row) => names.get(row)).join(' ')).toBe(found);
});
