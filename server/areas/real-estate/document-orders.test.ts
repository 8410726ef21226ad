/*
 * Tests ordering, listing and cancelling land-register documents, and who may see mortgages,
 * through the same operations the client calls. The tests share one world and change it by
 * ordering, paying and cancelling, so they use different users or records where results could mix.
 * The expected numbers belong to the test data and the price list.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type {
  BelgeSiparisi,
  BelgeTalepleri,
} from '../../../src/app/core/api/records-applications.ts';
import { cem, elif, gonul, irem, kerem, nurten } from '../../test-people.ts';
import { testServer } from '../../test-server.ts';
import { feesOf, pay } from '../../world/fees.ts';
import { ownedBy } from '../../world/land.ts';
import { partyOf, termsOnApproval } from '../../world/rights.ts';

const { state, ask, url } = await testServer();
const { world } = state;

/**
 * The zero and false fields are required by the server's check of each item. ZeminId is looked up
 * from the share, so share and real estate always fit together. An undefined RehinID vanishes when
 * the item is turned into JSON.
 */
const item = (Tip: number, ZeminHisseId: number, RehinID?: number) => ({
  ...{
    BasvuruId: 0,
    IslemId: 0,
    eOdemeSeriNo: 0,
    BasvuruSiraNo: 0,
    OdendiMi: false,
    Silindi: false,
  },
  ...{ Tip, ZeminId: world.row('shares', ZeminHisseId).tasinmazId, ZeminHisseId, RehinID },
  ...{ KurumID: 1, KurumAdi: 'Çankaya' },
});
const order = (who: string, ...items: object[]) =>
  ask<BelgeSiparisi>(who, 'BelgeEkle', { belgeler: JSON.stringify(items) });

/**
 * The far page, the page size of 1 and the search text are there on purpose: the server must
 * ignore them and still answer every match.
 */
async function requestsOf(who: string, belgeTip = 0, odemeDurum = 0) {
  const body = { belgeTip, odemeDurum, page: 9, pageSize: 1, aramaMetni: 'yok', VKN: 0 };
  return (await ask<BelgeTalepleri>(who, 'BelgeSorgula', body)).data ?? [];
}

test('charges one order under one number, without the deed of a permanent right', async () => {
  const user = world.userOf(gonul);
  assert.ok(user);
  const shares = ownedBy(world, partyOf(user));
  const rights = shares
    .map(({ tasinmazId }) => world.row('estates', tasinmazId))
    .filter(({ tip }) => tip === 'DaimiMustakilHak');
  // Each share is ordered twice, as deed and as record. Only the deeds of permanent rights should
  // come back as failed, while the rest of the order goes through.
  const answer = await order(gonul, ...shares.flatMap(({ id }) => [item(1, id), item(2, id)]));
  assert.deepEqual(
    answer.bozukTasinmazlar,
    rights.map(({ id }) => id),
  );
  assert.equal(answer.ToplamUcret, 845.2);
  const rows = await requestsOf(gonul);
  assert.deepEqual(rows.map(({ OdenmeDurumu }) => OdenmeDurumu).sort(), [3, 3, 4]);
  // Holds only while this user has no earlier requests, because those would carry other collection
  // numbers.
  assert.ok(rows.every(({ ETahsilatNo }) => ETahsilatNo === answer.eTahsilatNumarasi));
});

test('lets only an owner or a creditor order', async () => {
  const [elifsFlat, hasansFlat] = [318506263, 318507153];
  // Mortgage 41215 is refused to Elif for her flat but granted to Cem for the other one: the
  // mortgage must lie on the named estate, and its creditor may order it without owning the flat.
  // Cem still gets no deed of that flat.
  for (const [who, wanted, allowed] of [
    [kerem, item(2, elifsFlat), false],
    [elif, item(3, elifsFlat, 41204), true],
    [elif, item(3, elifsFlat, 41215), false],
    [cem, item(3, hasansFlat, 41206), false],
    [cem, item(1, hasansFlat), false],
    [cem, item(3, hasansFlat, 41215), true],
  ] as const) {
    assert.equal((await order(who, wanted)).success, allowed, `${who} ${JSON.stringify(wanted)}`);
  }
});

test('shows mortgages only to those who may see encumbrances', async () => {
  const [hasansFlat, hasansShare] = [20407308, 318507153];
  const [authority, holder] = [world.table('authorities')[0], world.userOf(kerem)];
  assert.ok(authority && holder);
  const sees = async (who: string) => {
    const operations = ['GetirRehinHisseIDDen', 'GetirRehinVeTasinmazIDDen'];
    const answers = operations.map((name) => ask(who, name, { ZeminId: hasansFlat }));
    return (await Promise.all(answers)).map(({ success }) => success);
  };
  assert.deepEqual(await sees(irem), [false, false]);
  // The same authority is rewritten in each round with only takyidatGorebilir changed, so the
  // differing answers can come from nothing else. The given fields follow the general terms in
  // order to override them.
  for (const takyidatGorebilir of [false, true]) {
    const given = { alanId: partyOf(holder), hisseId: hasansShare, kaldirma: null };
    Object.assign(authority, termsOnApproval(), given, { takyidatGorebilir });
    assert.deepEqual(await sees(kerem), [takyidatGorebilir, takyidatGorebilir]);
  }
});

test('filters by kind and state, and cancels own requests until the deed fee is paid', async () => {
  // State 3 asks for all unpaid requests, not only those whose own state is 3, which is why four
  // different states come back.
  const states = async (kind: number, state: number) =>
    (await requestsOf(nurten, kind, state)).map(({ OdenmeDurumu }) => OdenmeDurumu).sort();
  assert.deepEqual(await states(0, 3), [3, 4, 5, 6]);
  assert.deepEqual(await states(2, 1), [1]);

  const cancel = async (who: string, BelgeIslemID: number) =>
    (await ask(who, 'BelgeBasvurusuIptal', { BelgeIslemID })).success;
  const [bothOpen, soleOpen] = [118038, 118032];
  // Once all its fees are paid, the request can no longer be cancelled and leaves the unpaid list.
  // Cancelling the other one removes it too, so 3, 4, 5, 6 shrinks to 5, 6.
  for (const fee of feesOf(world, 'belgeTalebi', soleOpen)) pay(world, fee);
  assert.equal(await cancel(nurten, soleOpen), false);
  assert.equal(await cancel(elif, bothOpen), false);
  assert.equal(await cancel(nurten, bothOpen), true);
  assert.deepEqual(await states(0, 3), [5, 6]);
});

test('says so when the link of a deed names no parcel', async () => {
  const page = await fetch(`${url}/disari/parsel-sorgu/?yer=ara/id/1/05`);
  assert.match(await page.text(), /parsel bulunamadı/);
});
