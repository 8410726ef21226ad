/*
 * Checks who may look up the people behind an authority, and what they are shown. The tests only
 * read, so they can share one server. A refusal carries no result, which is why `undefined` stands
 * for "not found" throughout.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { SonucCevabi } from '../../../src/app/core/api/records.ts';
import type { YetkiAyrintisi } from '../../../src/app/core/api/records-authorities.ts';
import { elif, halil, irem, nurten, pinar, riza, yusuf } from '../../test-people.ts';
import { testServer } from '../../test-server.ts';
import type { Portal } from '../../world/tables.ts';

const { ask } = await testServer();
const details = async (who: string, operation: string, body: object, portal?: Portal) =>
  (await ask<SonucCevabi<YetkiAyrintisi>>(who, operation, body, portal)).result;
/**
 * `YetkiVerenMi` picks the side: true asks for the grantor, and false or the text "false" for the
 * holder.
 */
const onShare = (who: string, hisse_id: number, YetkiVerenMi: boolean | string) =>
  details(who, 'AktifYetkiBilgiSatiriniGetir', { hisse_id, YetkiVerenMi });

test('each party of an authority in force sees the other, and nobody else sees either', async () => {
  // Riza granted the first to Elif. The other two have no authority in force, so even a former
  // party finds nothing.
  const [rizasShare, expired, withdrawn] = [318506329, 318507075, 318508005];
  assert.equal((await onShare(elif, rizasShare, true))?.TcKimlikNo, riza);
  assert.equal((await onShare(riza, rizasShare, 'false'))?.TcKimlikNo, elif);
  // The holder may ask for the holder's side too, and then sees her own details.
  assert.equal((await onShare(elif, rizasShare, 'false'))?.TcKimlikNo, elif);
  assert.equal(await onShare(yusuf, rizasShare, true), undefined);
  assert.equal(await onShare(yusuf, rizasShare, false), undefined);
  assert.equal(await onShare(elif, expired, true), undefined);
  assert.equal(await onShare(nurten, withdrawn, true), undefined);
});

test('an authorised estate agent comes with the rights that were granted', async () => {
  // The number shown is that of the agent, a person, although the firm holds the authority.
  const agent = await onShare(nurten, 318506975, false);
  assert.deepEqual(
    [agent?.emlakciMi, agent?.TcKimlikNo, agent?.takyidat_gorebilir, agent?.basvuru_yapabilir],
    [true, pinar, 'Evet', 'Hayır'],
  );
});

test('only an owner who was asked sees the agent, and what approval would grant', async () => {
  const agent = (who: string, EmlakciTcKimlikNo: string) =>
    details(who, 'GetirAktifYetkiBilgiForYetkiOnay', { EmlakciID: 620012, EmlakciTcKimlikNo });
  // Yusuf still has an open request, so he sees the terms an approval would give.
  assert.equal((await agent(yusuf, pinar))?.basvuru_yapabilir, 'Evet');
  // Nurten has approved her request already, without this right.
  assert.equal((await agent(nurten, pinar))?.basvuru_yapabilir, 'Hayır');
  // The first call pairs the firm with a number that isn't its agent's, and the second comes from
  // someone who was never asked.
  assert.equal(await agent(yusuf, elif), undefined);
  assert.equal(await agent(elif, pinar), undefined);
});

test('an appraiser sees only colleagues with whom an authority is shared', async () => {
  // Irem shares an authority with user 7372 and Halil doesn't, though both sign in as appraisers.
  const baris = (who: string) =>
    details(
      who,
      'GetirAktifYetkiBilgiDegerlemeci',
      { degerlemeciKullaniciId: 7372 },
      'Degerlemeci',
    );
  assert.equal((await baris(irem))?.Ad, 'Barış');
  assert.equal(await baris(halil), undefined);
});
