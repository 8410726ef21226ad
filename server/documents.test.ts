/*
 * Starts one server for the whole file and talks to it over HTTP as citizens of the sample data.
 * Captcha answers, sessions and table rows are read straight from the server's state, which works
 * because it runs in the same process. The tests share that server, so a document registered by
 * one is still there for the next.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { ApiCevabi } from '../src/app/core/api/records.ts';
import { captchas } from './areas/captcha.ts';
import { start, type RunningServer } from './server.ts';

let server: RunningServer;
before(async () => {
  server = await start();
});
after(() => {
  server.close();
});

const elif = '90000010178';
const nurten = '90000010550';

/**
 * Starts a new session for each call with a user. With `who` null, or a person without a citizen
 * account, the request goes out without a token. Refusals also have status 200, so callers must
 * look at `success`.
 */
async function ask<T>(who: string | null, address: string, body: object) {
  const user = who && server.state.world.userOf(who, 'Vatandas');
  const response = await fetch(server.url + address, {
    method: 'POST',
    headers: user ? { 'x-access-token': server.state.sessions.start(user).token } : {},
    body: JSON.stringify(body),
  });
  assert.equal(response.status, 200);
  return (await response.json()) as ApiCevabi<T>;
}
const general = <T>(who: string, operation: string, body: object = {}) =>
  ask<T>(who, `/genel/api/${operation}`, body);

/**
 * Requests a fresh captcha for each check and takes its answer from the server's memory, since a
 * test cannot read the picture.
 */
async function check(file_code: string) {
  const refresh = ((await ask(null, '/api/captcha', { refresh: 'x' })) as { uuid?: string }).uuid;
  const answer = server.state.memory(captchas).get(refresh ?? '');
  return ask<object>(null, '/api/get_file_data', { file_code, refresh, answer });
}

test('keeps a large document for everybody who has its code, and lets nobody replace it', async () => {
  const { data: uuid = '' } = await general<string>(elif, 'GenereteIDforFile');
  // Letters outside ASCII and a string of 20,971,520 characters show whether a large body comes
  // back unchanged.
  const belge = { content: ['ğüşıöç'], images: { a: 'x'.repeat(20 * 1024 * 1024) } };
  const register = (who: string, document: object) =>
    general(who, 'GenerateFile', { file_data: JSON.stringify(document), uuid });
  assert.equal((await register(elif, belge)).success, true);
  // The same uuid from another user is refused, and the read that follows must still find the
  // first content.
  assert.equal((await register(nurten, {})).success, false);
  assert.deepEqual((await check(uuid)).data, belge);
  assert.equal((await check('1')).success, false);

  const { data: id } = await general<number>(elif, 'GetFileIDByUUID', { uuid });
  const read = (who: string) => general<{ uuid: string }>(who, 'GetFileByID', { id });
  assert.equal((await read(elif)).data?.uuid, uuid);
  assert.equal((await read(nurten)).success, false);
});

test('registers an ordered document for who has paid for it', async () => {
  const { world } = server.state;
  // A request is open while it has a fee without `odeme`. One without any fee row counts as paid.
  const isOpen = (requestId: number) =>
    world
      .table('fees')
      .some(
        ({ kaynak, kaynakId, odeme }) =>
          kaynak === 'belgeTalebi' && kaynakId === requestId && !odeme,
      );
  const user = world.userOf(nurten, 'Vatandas');
  const requests = world.table('document-requests').filter((one) => one.kullaniciId === user?.id);
  const register = (who: string, uuid: string, BelgeIslemleriRef?: number) =>
    general(who, 'GenerateUcretliFile', { file_data: '{}', qrURL: null, uuid, BelgeIslemleriRef });
  const paid = requests.find(({ id }) => !isOpen(id))?.id;
  const unpaid = requests.find(({ id }) => isOpen(id))?.id;

  // The refused calls use uuids of their own, so the final list, which holds only 'c', also proves
  // that they stored nothing.
  assert.equal((await register(nurten, 'a', unpaid)).success, false);
  assert.equal((await register(elif, 'b', paid)).success, false);
  assert.equal((await register(nurten, 'c', paid)).success, true);
  const { data } = await general(nurten, 'UcretliBelgeVarMi', { BelgeIslemleriRef: paid });
  assert.deepEqual(data, [{ uuid: 'c', qrURL: null }]);
});
