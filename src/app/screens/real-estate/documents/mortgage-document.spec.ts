import type { RehinVeTasinmazCevabi } from '../../../core/api/records-title';
import { createIpotekBelgesi } from './mortgage-document';

function printed(terms: object): string {
  const mortgage = { ID: 9, RehinTip: 'Ipotek', RehinAlacaklilar: { RehinAlacakli: [] }, ...terms };
  const Malik = { MalikOzetBilgi: '1/2) Osman Atlas KN:1' };
  const answer = { success: true, tasinmaz: {}, data: [mortgage], hissedar: [{ ID: 4, Malik }] };
  return JSON.stringify(createIpotekBelgesi(answer as unknown as RehinVeTasinmazCevabi, 9, false));
}

it.each([
  [{}, /NaN|undefined/],
  [{ Miktar: null, MiktarBirim: 'TL' }, /0\.00/],
  [{ Miktar: 12, MiktarBirim: null }, /12\.00 null/],
  [{ TesisIslem: { Yevmiye: { Tarih: null } } }, /1970|1969/],
  [{ Muteselsil: 'false', SerbestDerecedenFaydalanmaHakki: 'false' }, /"Evet"|"Var"/],
])('certifies nothing that the mortgage %j does not say', (terms, invented) => {
  expect(printed(terms)).not.toMatch(invented);
});

it('says which share is mortgaged, and dates as the register does', () => {
  const text = printed({
    HisseID: 4,
    TesisIslem: { Yevmiye: { Tarih: '2023-08-07T12:00:00', YevmiyeNo: 5 } },
  });
  expect(text).toContain('" Osman Atlas (1/2 hisse)"');
  expect(text).toContain('"07.08.2023"');
});

it('certifies the rights that a mortgage has', () => {
  const rights = { Muteselsil: true, SerbestDerecedenFaydalanmaHakki: 'true' };
  expect(printed(rights)).toMatch(/"Evet".*"Var"/);
});
