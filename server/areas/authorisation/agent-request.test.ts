/*
 * Drives an estate agent's requests for authority through the HTTP operations of a test server,
 * then checks the replies and the rows left in the world's tables. The agent asks for shares, the
 * owner finds the requests by the code in a link or by signing in, and an answer closes each one.
 * Tables are compared with a count taken beforehand, so rows already there don't matter.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import type { TalepSonucu, YetkiTalebi } from '../../../src/app/core/api/records-authorities.ts';
import type { TasinmazListesiCevabi } from '../../../src/app/core/api/records-land.ts';
import { pinar, riza, yusuf } from '../../test-people.ts';
import { testServer } from '../../test-server.ts';

/**
 * All three shares belong to Riza. The third already has an authority in force, so asking for it
 * has to fail.
 */
const [plot, field, granted] = [318503658, 318503729, 318506329];
/**
 * The size has to match the decoded content: 8 base64 characters with 2 of padding make 8 / 4 * 3
 * - 2 = 4 bytes.
 */
const contract = { Ad: 'a.pdf', Boyut: '4', Belge: 'data:application/pdf;base64,JVBERg==' };
const share = (zeminHisseId: number, yetkiliUserTcNo = riza, belgeList = [contract]) => ({
  zeminHisseId,
  yetkiliUserTcNo,
  belgeList,
});

async function agency() {
  const { ask, state, url } = await testServer();
  const request = (...selectedItemList: object[]) => {
    // `apihost` names a foreign site on purpose, so a link built from it would fail the test of
    // the message below.
    const body = { selectedItemList, apihost: 'https://elsewhere.example' };
    return ask<TalepSonucu[]>(pinar, '/emlakci/api/YetkiTalepEt', body, 'Emlakci');
  };
  // A refused call carries no data and reads as an empty list. Without a code the list holds only
  // requests still waiting.
  const listed = async (who: string, guid: string | null = null) =>
    (await ask<ApiCevabi<YetkiTalebi[]>>(who, '/emlakci/api/GetirEmlakciYetkiTalep', { guid }))
      .data ?? [];
  const answer = async (who: string, operation: string, TableID: unknown) =>
    (await ask(who, `/emlakci/api/${operation}`, { item: { TableID } })).success;
  return { ask, world: state.world, url, request, listed, answer };
}

test("a search finds only that owner's shares in the real estate", async () => {
  const { ask } = await agency();
  const found = async (tcKimlikNo: string) => {
    const body = { tcKimlikNo, tasinmazID: 20404344 };
    const { data } = await ask<TasinmazListesiCevabi>(
      pinar,
      '/emlakci/api/TasinmazAra',
      body,
      'Emlakci',
    );
    return data?.TasinmazList?.Tasinmaz.map(({ ZeminHisseID }) => ZeminHisseID);
  };
  assert.deepEqual(await found(yusuf), [318506383]);
  assert.equal(await found('11111111110'), undefined);
});

test("an owner gets one link to the server's own address, which serves nobody else", async () => {
  const { world, url, request, listed } = await agency();
  const before = world.table('messages').length;
  assert.deepEqual(await request(share(plot), share(field)), [
    { success: true },
    { success: true },
  ]);

  const [sms, ...others] = world.table('messages').slice(before);
  // The link ends the message, so splitting at the server's own address leaves the code as the
  // second part. With any other address there is no second part and `guid` is undefined.
  const [, guid] = sms?.metin.split(`${url}/#/vatandas/yetki-talep-onay/`) ?? [];
  assert.ok(guid);
  assert.deepEqual(others, []);
  assert.equal((await listed(riza, guid)).length, 2);
  assert.deepEqual(await listed(yusuf, guid), []);
});

test('a share that cannot be requested is refused by name, and not filed', async () => {
  const { world, request } = await agency();
  await request(share(plot));
  const before = world.table('authority-requests').length;
  // In order: already waiting, already granted, not this person's share, no document, and a stated
  // size of 5 for a file of 4 bytes.
  for (const asked of [
    share(plot),
    share(granted),
    share(field, yusuf),
    share(field, riza, []),
    share(field, riza, [{ ...contract, Boyut: '5' }]),
  ]) {
    const [result] = await request(asked);
    assert.equal(result?.success, false);
    assert.match(result.message ?? '', new RegExp(String(asked.zeminHisseId)));
  }
  assert.equal(world.table('authority-requests').length, before);
});

test('only the owner answers, only once, and only an approval makes an authority', async () => {
  const { world, listed, answer } = await agency();
  const [first, second] = await listed(yusuf);
  const before = world.table('authorities').length;
  // Riza's failed attempts must leave the request open, or Yusuf's refusal of it two lines on
  // couldn't succeed.
  assert.equal(await answer(riza, 'TalepOnayla', first?.ID), false);
  assert.equal(await answer(riza, 'TalepReddet', first?.ID), false);
  assert.equal(await answer(yusuf, 'TalepReddet', first?.ID), true);
  assert.equal(await answer(yusuf, 'TalepOnayla', first?.ID), false);
  assert.equal(await answer(yusuf, 'TalepOnayla', second?.ID), true);
  assert.equal(await answer(yusuf, 'TalepReddet', second?.ID), false);

  const made = world.table('authorities').slice(before);
  assert.deepEqual(
    made.map(({ tip, hisseId, alanId }) => [tip, hisseId, alanId]),
    [['14', second?.TasinmazBilgi.ZeminHisseID, second?.EmlakciID]],
  );
  assert.deepEqual(await listed(yusuf), []);
  // Asking by code also returns answered requests, unlike the list without one.
  const answered = await listed(yusuf, 'b7c1f0aa-2d35-4e61-9a0c-5f1de2a90417');
  assert.deepEqual(
    answered.map(({ Red, Onay }) => [Red, Onay]),
    [
      [1, 0],
      [0, 1],
    ],
  );
});
