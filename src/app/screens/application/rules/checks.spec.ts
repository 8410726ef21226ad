/*
 * Tests how the info boxes of a party change with its files and fields, and how the province,
 * district and office of an application are found.
 */
import { MudurlukKaydi } from '../../../core/api/records-land';
import { districtOf, kurumBilgileriOf, provinceOf } from './offices';
import { controlForm5, InfoCode } from './party-checks';

// Each row starts with the boxes that the row before ended with, so the four together follow one
// party from untouched to complete.
describe('the checks of a party', () => {
  it.each<[InfoCode[], number, boolean, boolean, InfoCode[]]>([
    // boxes before, files for two required documents, fields invalid, fields touched, boxes after
    [[], 0, true, false, [1, 3]],
    [[1, 3], 1, true, true, [2, 4]],
    [[2, 4], 1, false, true, [2]],
    [[2], 2, false, true, []],
  ])('turn %j with %i files into the right boxes', (before, files, invalid, touched, after) => {
    const facts = { requiredDocuments: 2, files, fields: { invalid, touched } };
    expect(controlForm5(before, facts)).toEqual(after);
  });
});

describe('the office of an application', () => {
  const provinces = [
    { ID: '57', Ad: 'İZMİR' },
    { ID: '25', Ad: 'AFYONKARAHİSAR' },
  ];
  const office = (Adi: string, IlceRef = 9): MudurlukKaydi => ({
    ID: 1,
    Adi,
    IlceRef,
    Adres: '',
    Telefon: null,
    KurumTip: '1',
  });

  // The whole name has to match apart from case: 'Afyon' doesn't find 'AFYONKARAHİSAR'.
  it('lies in the province that the share names', () => {
    expect(provinceOf({ ilId: null, il: 'İzmir' }, provinces)).toBe('57');
    expect(provinceOf({ ilId: null, il: 'Afyon' }, provinces)).toBeUndefined();
  });

  it.each([
    ['Konak', 2],
    ['Kon', 1],
    ['Merkez', 3],
  ])('of the district %s is number %i', (ilce, IlceRef) => {
    // The order matters: 'Konak 2' stands first, yet the exact 'KONAK' wins. 'Kon' takes the first
    // name that contains it, and 'Merkez' falls back to the office named like the province.
    const offices = [office('Konak 2', 1), office('KONAK', 2), office('İzmir', 3)];
    expect(districtOf({ il: 'İZMİR', ilce }, offices)).toBe(IlceRef);
  });

  // Only 'Kadastro' keeps the office's district, 9 by default here.
  it.each([
    ['Tapu', 'Konak', 'Konak Tapu Müdürlüğü ', 0],
    ['Kadastro', 'Konak', 'Konak Kadastro Müdürlüğü ', 9],
    ['Harita', 'Bölge', 'İZMİR Bölge', 0],
    ['Harita', 'İzmir Bölge', 'İzmir Bölge', 0],
  ])('of the kind %s named %s is "%s"', (kind, name, Adi, IlceRef) => {
    expect(kurumBilgileriOf(office(name), kind, 57, provinces)).toMatchObject({ Adi, IlceRef });
  });
});
