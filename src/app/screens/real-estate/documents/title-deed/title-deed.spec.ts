/*
 * Tests the deed values and the layout made from them together. A record built here passes through
 * `red` or `blue`, and the resulting deed is checked directly or after `tablesOf` has laid it out
 * as pdfmake tables. The layout tests find tables by position: the first holds the place, the last
 * the verification sentence.
 */
import type { ContentTable } from 'pdfmake/interfaces';
import { settings } from '../../../../../environments/settings';
import { TapuBilgisi } from '../../../../core/api/records-title';
import {
  createTapuSenetBelgesiWithBagimsizBolum as red,
  createTapuSenetBelgesiWithoutBagimsizBolum as blue,
  Deed,
} from './deed-values';
import { titleDeed } from './title-deed';

const owner = (HissePay?: string, HissePayda?: string, name = 'Elif') => ({
  MalikOzetBilgi: `1/1) ${name} KN:123`,
  HissePay,
  HissePayda,
});
const record = (changes: object = {}) =>
  ({
    zeminID: '7',
    MahalleID: '5',
    Ada: '12',
    Parsel: '3',
    Yuzolcum: '1440',
    ...changes,
  }) as TapuBilgisi;
const tablesOf = (deed: Deed) => titleDeed(deed, ['a', 'b'], '1').content as ContentTable[];

// Leading zeros go, 1 of 1 reads as "Tam", and a share of 0 is printed without an area. Of 1440,
// 12/144 is 120,00. Red prints the bare name and share, blue the whole summary and the area too.
it.each([
  ['1', '1', ' - Tam', ' - 1.440,00'],
  ['12', '144', ' - 12/144', ' - 120,00'],
  ['012', '0144', ' - 12/144', ' - 120,00'],
  ['1', '0', ' - 1/0', ''],
  [undefined, undefined, '', ''],
])('prints the share %s of %s as "%s"', (part, of, share, size) => {
  const owned = record({ Hissedar: [owner(part, of)] });
  expect(red(owned, false).owners).toEqual([` Elif${share}`]);
  expect(blue(owned, true).owners).toEqual([`1/1) Elif KN:123${share}${size}`]);
});

it.each([red, blue])('certifies no area without one, and the entry of its own share', (colour) => {
  const TesisIslem = (day: number) => ({
    ID: '1',
    Yevmiye: { Tarih: `2026-08-0${day}T12:00:00`, YevmiyeNo: day },
  });
  const Hissedar = [1, 2].map((day) => ({
    ...owner('1', '2'),
    ID: String(day),
    TesisIslem: TesisIslem(day),
  }));
  // The last argument, 1, leads to the first owner's entry, of day 1. The second owner and the
  // record itself both carry day 2, so a mix-up would show.
  const deed = colour(record({ Yuzolcum: null, Hissedar, TesisIslem: TesisIslem(2) }), false, 1);
  expect(deed.journal).toBe('01.08.2026 - 1');
  expect(JSON.stringify(deed)).not.toContain('0,00');
  expect(deed.place.flat().join()).not.toContain('m2');
});

// The counts sit on the edges of the forms. Red has room for 5 owners on its first page, so 41
// leave 36, split into 35 and 1. Blue has room for 8.
it.each([
  { colour: red, count: 0, later: [] },
  { colour: red, count: 5, later: [] },
  { colour: red, count: 41, later: [35, 1] },
  { colour: blue, count: 8, later: [] },
  { colour: blue, count: 9, later: [1] },
])('puts $later of $count owners on later pages', ({ colour, count, later }) => {
  const Hissedar = Array.from({ length: count }, (_, n) => owner('1', '99', `Malik${n}`));
  const tables = tablesOf(colour(record({ Hissedar }), false));
  const pages = tables.filter(({ pageBreak }) => pageBreak === 'before');
  // The header row of each later table isn't an owner.
  expect(pages.map(({ table }) => table.body.length - 1)).toEqual(later);
  // Distinct names are counted, so a lost owner shows. For no owners the match is null, which
  // makes an empty set.
  expect(new Set(JSON.stringify(tables).match(/Malik\d+ /g)).size).toBe(count);
  expect(JSON.stringify(tables.at(-1))).toContain('adresinden) 1 kodunu');
});

it('sets a long value smaller and whole, in a row of the usual height', () => {
  const Mahalle = 'Yukarı Hacıabdurrahmanoğulları Organize Sanayi Bölgesi';
  const [usual] = tablesOf(red(record({ Mahalle: 'Ovacık' }), false));
  const [long] = tablesOf(red(record({ Mahalle }), false));
  const cell = long?.table.body[2]?.[0] as { text: string; fontSize: number };
  expect(usual?.table.body[2]?.[0]).toMatchObject({ fontSize: 10, margin: [55, 4, 0, 0] });
  expect(cell.text).toBe(Mahalle);
  expect(cell.fontSize).toBeLessThan(8);
  // Row heights come from the usual font size, so the shrunken value must not change them.
  expect(long?.table.heights).toEqual(usual?.table.heights);
});

it('leads its QR code to the parcel, or to the bare page when the place is incomplete', () => {
  // Removing the page's address leaves the fragment, so an empty rest means the bare page.
  const link = ({ qrContent }: Deed) => qrContent.replace(settings.parcelQueryPage, '');
  expect(link(red(record(), false))).toMatch(/^#5\/12\/3\/0\d+$/);
  expect(link(red(record({ Ada: null }), false))).toBe('');
  expect(link(blue(record(), false))).toMatch(/^#ara\/id\/7\/0\d+$/);
});
