import { shareSearch } from './share-search';

const rows = [
  { ID: 7, Ada: 12, Parsel: null, Il: 'Isparta', Tarih: '12/05/2024' },
  { ID: 77, Ada: '12', Parsel: 5, Il: 'Şanlıurfa', Tarih: null },
  { ID: 8, Ada: 1, Parsel: 1, Il: 'İzmir', Tarih: null },
  { ID: 9, Ada: 1, Parsel: 1, Il: 'Irmak', Tarih: null },
];
type Row = (typeof rows)[number];

const shares = shareSearch<Row>({ numbers: ['ID'], words: ['Il'], block: ['Ada', 'Parsel'] });
const documents = shareSearch<Row>({ words: ['Tarih', 'ID'] });

it.each([
  ['URFA', shares, [77]],
  ['7', shares, [7]],
  ['12', shares, []],
  ['12/', shares, [7]],
  ['12/5', shares, [77]],
  ['  ', shares, [7, 77, 8, 9]],
  // Not every keyboard writes Turkish letters. An exact hit isn't joined by lookalikes.
  ['Izmir', shares, [8]],
  ['sanliurfa ', shares, [77]],
  ['ı', shares, [7, 77, 9]],
  // Without block and parcel a slash is a character like any other.
  ['12/05', documents, [7]],
  ['7', documents, [7, 77]],
  ['null', documents, []],
])('finds "%s" in the fields it was given', (text, find, ids) => {
  expect(find(rows, text).map(({ ID }) => ID)).toEqual(ids);
});
