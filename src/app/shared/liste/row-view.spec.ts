import { estateColumns } from './columns';
import { ListeKolonu } from './descriptors';
import { rowName } from './row-view';

const estates = estateColumns({
  zeminId: 'Taşınmaz No',
  Nitelik: 'Nitelik',
  Mahalle: 'Mahalle',
  Ada: 'Ada',
  Parsel: 'Parsel',
  bbNo: 'BB No',
});
const applications: ListeKolonu[] = [
  { key: 'No', value: 'No', names: true },
  { key: 'Tarih', value: 'Tarih', names: true, isDate: true },
  { key: 'Kurum', value: 'Kurum' },
  { key: 'Islem', value: 'İşlem', names: true },
];
const flat = { zeminId: 20407308, Nitelik: 'Mesken', Mahalle: 'Cumhuriyet Mahallesi', Ada: 12 };

it.each<[object, ListeKolonu[], string]>([
  [
    { ...flat, Parsel: 4, bbNo: '3' },
    estates,
    'Cumhuriyet Mahallesi, Ada 12, Parsel 4, BB No 3, Taşınmaz No 20407308',
  ],
  [{ ...flat, Parsel: 5 }, estates, 'Cumhuriyet Mahallesi, Ada 12, Parsel 5, Taşınmaz No 20407308'],
  [
    { No: 2024001234, Tarih: '2026-03-05T09:07:00', Kurum: 'Urla', Islem: 'satis' },
    applications,
    'Satış, Tarih 05.03.2026 09:07, No 2024001234',
  ],
  [{ Ad: null, Soyad: 'Acar' }, [{ key: 'Ad' }, { key: 'Soyad' }, { key: 'x' }], 'Acar'],
  [{}, estates, ''],
  [{ Islem: 'satis', Konu: 'Satış' }, [...applications, { key: 'Konu', names: true }], 'Satış'],
  [
    { Ad: 'Emine', Soyad: 'Acar', Birim: 'İmar', TC: '90000010178' },
    [
      { key: 'TC', value: 'TC', names: true },
      { key: 'Ad', names: true },
      { key: 'Soyad', names: 'surname' },
      { key: 'Birim', names: true },
    ],
    'Emine Acar, İmar, TC 90000010178',
  ],
  [
    { Ad: 'Emine', Soyad: '', Birim: 'İmar' },
    [
      { key: 'Ad', names: true },
      { key: 'Soyad', names: 'surname' },
      { key: 'Birim', names: true },
    ],
    'Emine, İmar',
  ],
])('tells a row from its neighbours in words (%#)', (row, columns, name) => {
  const text = (key: string) => (key === 'satis' ? 'Satış' : key);
  expect(rowName(row, columns, text).replaceAll('\u00a0', ' ')).toBe(name);
});
