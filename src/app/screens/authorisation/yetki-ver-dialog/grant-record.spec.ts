import { AktifKullaniciModel } from '../../../core/aktif-kullanici.model';
import { AyniTCKNControl, lastEndDate } from './grant-record';

it.each([
  [new Date(2025, 4, 15, 17, 30), new Date(2025, 5, 15)],
  [new Date(2025, 0, 31), new Date(2025, 2, 3)],
  [new Date(2024, 0, 31), new Date(2024, 2, 2)],
  [new Date(2025, 11, 31), new Date(2026, 0, 31)],
])('opened on %s, the last end date is %s', (opened, last) => {
  expect(lastEndDate(opened)).toEqual(last);
});

it.each([
  ['Vatandas', '12', false],
  ['Vatandas', '20', true],
  ['Sirket', '20', false],
  ['Sirket', '12', true],
] as const)('in %s, kind %s may go to the user’s own number: %s', (portal, kind, allowed) => {
  const user = new AktifKullaniciModel(7, 'Elif', 'Sarıdal', '90000010178', portal);
  expect(AyniTCKNControl(user, kind, '90000010178')).toBe(allowed);
  expect(AyniTCKNControl(user, kind, '90000026490')).toBe(true);
});
