import { ticked } from './ticked';

it('ticks the kept rows, however their identifier is written, and unticks the rest', () => {
  const rows = [
    { ID: 1, zeminHisseId: 10, seciliMi: false },
    { ID: 2, zeminHisseId: 20, seciliMi: true },
    { ID: 3, zeminHisseId: null, seciliMi: false },
  ];
  const kept = [
    { ID: '2', zeminHisseId: '10' },
    { ID: 4, zeminHisseId: null },
  ];
  expect(ticked(rows, kept).map((row) => row.seciliMi)).toEqual([true, false, false]);
  expect(ticked(rows, kept, 'ID').map((row) => row.seciliMi)).toEqual([false, true, false]);
});
