import type { RehinVeTasinmazCevabi } from '../../../core/api/records-title';
import { createIpotekBelgesi } from './mortgage-document';

function printed(terms: object): string {
  const mortgage = { ID: 9, RehinTip: 'Ipotek', RehinAlacaklilar: { RehinAlacakli: [] }, ...terms };
  const answer = { success: true, tasinmaz: {}, data: [mortgage] };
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

it('certifies the rights that a mortgage has', () => {
  const rights = { Muteselsil: true, SerbestDerecedenFaydalanmaHakki: 'true' };
  expect(printed(rights)).toMatch(/"Evet".*"Var"/);
});
