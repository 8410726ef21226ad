// Who may ask what, across subjects. The tests of each area cover that area's own records.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { ApiCevabi, SonucCevabi } from '../src/app/core/api/records.ts';
import type { PasifTasinmazKaydi } from '../src/app/core/api/records-land.ts';
import type { TapuBilgisi } from '../src/app/core/api/records-title.ts';
import { baris, elif, irem, kerem, nurten, osman, riza, seda, tolga } from './test-people.ts';
import { testServer } from './test-server.ts';
import { midnight } from './world/calendar.ts';
import { documentStateOf, documentStates } from './world/document-requests.ts';
import { estateOf, placeOf } from './world/land.ts';
import { notify } from './world/notify.ts';
import { roles } from './world/roles.ts';

const paging = { sayfadakiKayitSayisi: 8, sayfaNo: 1, aramaMetni: '' };
const titleOf = (zeminID: number) => ({ zeminID, islemID: null, allTakyidat: false });
const readTitle = 'GetirTapuBilgiTasinmazIcinByTasinmazID';

/**
 * Each test calls this for itself, then changes table rows directly to set up its case. `userOf`
 * fails the test at once for an unknown person, so later lines need no check for undefined.
 */
async function setUp() {
  const { state, ask } = await testServer();
  const { world } = state;
  const userOf = (who: string) => world.userOf(who) ?? assert.fail(who);
  const succeeds = async (who: string, operation: string, body = {}) =>
    (await ask(who, operation, body)).success;
  return { state, world, ask, userOf, succeeds };
}

test('lets an institution’s user do what the roles allow, and a suspended one nothing for it', async () => {
  const { state, world, userOf, succeeds } = await setUp();
  const user = userOf(tolga);
  const member = world.table('memberships').find((row) => row.kullaniciId === user.id);
  assert.ok(member);
  // The expected lists below match these calls by position. The first concerns the user's own
  // account, the second needs a membership, and the last three depend on the member's roles.
  const calls: [operation: string, body: object][] = [
    ['GetirAktifKullaniciDetay', {}],
    ['/kurum/api/KurumaAitTasinmazlar', paging],
    [readTitle, titleOf(estateOf(world, 318506329).id)],
    ['GetirAktifKullanicininBasvurulari', {}],
    ['GetirDegerlemeTalepBasvuruDetayliBilgi', { BasvuranTckn: tolga, FiltreData: null }],
  ];
  // Repeats the same calls after every change to `member`. That row belongs to the server's own
  // table, so the next request already sees the change.
  const results = () => Promise.all(calls.map((call) => succeeds(tolga, ...call)));

  assert.deepEqual(await results(), [true, true, true, true, true]);
  // With only the documents role left, the membership still opens the institution's estates but no
  // longer the last three operations.
  member.roller = [roles.documents];
  assert.deepEqual(await results(), [true, true, false, false, false]);
  member.silindi = true;
  assert.deepEqual(await results(), [true, false, false, false, false]);

  // A notice to the institution must not reach a member whose membership is marked as deleted.
  notify(state, member.kurumId, 'Kuruma');
  assert.ok(
    !world.table('messages').some((row) => row.metin === 'Kuruma' && row.kullaniciId === user.id),
  );
});

test('gives contact data only to somebody who acts for callers and has found the person', async () => {
  const { world, succeeds } = await setUp();
  const { parcel, mahalle } = placeOf(world, estateOf(world, 318506263));
  // Names both the person and the parcel of one estate, which is how the search finds her.
  const search = {
    ...paging,
    SorguTip: 1,
    KimlikNo: elif,
    mahalleID: mahalle.id,
    adaNo: parcel.ada,
    parselNo: parcel.parsel,
    mersisNO: null,
    temsilciTCKN: null,
    bbNo: null,
  };
  const reads = (who: string, tckn: string) => succeeds(who, 'GetirGercekKisi', { tckn });

  // The order matters: the same read is refused before the search and allowed after it.
  assert.equal(await reads(irem, elif), false);
  assert.ok(await succeeds(irem, 'DegerlemeciTalepTasinmazSorgu', search));
  // One search opens one person to one searcher. Osman was not searched for, and the other two
  // users have made no search themselves.
  assert.deepEqual(
    await Promise.all([
      reads(irem, elif),
      reads(irem, osman),
      reads(baris, elif),
      reads(tolga, elif),
    ]),
    [true, false, false, false],
  );
});

test('tells about a share only its owner and who holds an authority on it', async () => {
  const { succeeds } = await setUp();
  const rizasShare = 318506329;
  // The three operations take the share in different forms: a plain id, an array written as text,
  // and a real array. Each has to reach the same decision.
  for (const [operation, body] of [
    ['GetirMalikBilgileribyHisseId', { hisse_id: rizasShare }],
    ['getSerhBeyanliHisseIds', { hisseIds: `[${rizasShare}]` }],
    ['getBasvusuVarmiControl', { hisseIds: [rizasShare] }],
  ] as const) {
    // The first two people must be let in and the last three refused. The operation's name is the
    // failure message, because the loop would otherwise hide which one went wrong.
    const results = [riza, elif, kerem, tolga, seda].map((who) => succeeds(who, operation, body));
    assert.deepEqual(await Promise.all(results), [true, true, false, false, false], operation);
  }
});

test('names the former owners of a closed record to no stranger', async () => {
  const { ask } = await setUp();
  // Gives one flag for each record, true if it names its former owners. A stranger still gets both
  // records, only without the names, so the expected list is two times false and not empty.
  const owners = async (who: string) => {
    const { result = [] } = await ask<SonucCevabi<PasifTasinmazKaydi[]>>(
      who,
      'getPassiveTasinmaz',
      { tasinmazId: 20404157 },
    );
    return result.map(({ MalikOzetBilgi }) => Boolean(MalikOzetBilgi));
  };
  assert.deepEqual(await owners(tolga), [true, true]);
  assert.deepEqual(await owners(kerem), [false, false]);
});

test('closes a record to an appraiser and to a former owner when their payment runs out', async () => {
  const { world, ask, userOf } = await setUp();
  const paid = world
    .table('document-requests')
    .find(
      (row) =>
        row.kullaniciId === userOf(nurten).id &&
        documentStateOf(world, row) === documentStates.paid,
    );
  assert.ok(paid);
  // Once the share belongs to somebody else, Nurten can no longer read the record as its owner,
  // and only her paid request is left to open it.
  world.row('shares', paid.hisseId).malikId = userOf(kerem).kisiId;
  // A refused answer without data and an answer with an empty list of owners both count as not
  // seeing them.
  const seesOwners = async (who: string, estateId: number) =>
    Boolean(
      (await ask<ApiCevabi<TapuBilgisi>>(who, readTitle, titleOf(estateId))).data?.Hissedar.length,
    );
  const results = () =>
    Promise.all([seesOwners(irem, 20406868), seesOwners(nurten, paid.tasinmazId)]);

  assert.deepEqual(await results(), [true, true]);
  // Moves every payment 31 days back. `&&=` leaves unpaid fees as they are, since giving them a
  // date would turn them into paid ones.
  for (const fee of world.table('fees')) fee.odeme &&= midnight(-31);
  assert.deepEqual(await results(), [false, false]);
});
