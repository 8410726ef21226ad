/*
 * Tests the register of documents that the application has made: who can store one, read it by
 * code or number, and attach it to a paid order. The public check is asked without a session but
 * with a solved captcha, which the helper reads from the server's memory. The codes used in the
 * second test are plain letters, since the server takes whatever code the client sends.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import { elif, nurten } from '../../test-people.ts';
import { captchas } from '../site/captcha.ts';
import { testServer } from '../../test-server.ts';

const { state, ask } = await testServer();

async function check(file_code: string) {
  const { uuid } = await ask<{ uuid: string }>(null, '/api/captcha', { refresh: 'x' });
  const answer = state.memory(captchas).get(uuid);
  return ask(null, '/api/get_file_data', { file_code, refresh: uuid, answer });
}

test('keeps a large document for everybody who has its code, and lets nobody replace it', async () => {
  const { data: uuid = '' } = await ask<ApiCevabi<string>>(elif, 'GenereteIDforFile');
  // The 20 MiB image and the Turkish letters show that size and encoding survive the way through
  // JSON and back.
  const belge = { content: ['ğüşıöç'], images: { a: 'x'.repeat(20 * 1024 * 1024) } };
  const register = (who: string, document: object) =>
    ask(who, 'GenerateFile', { file_data: JSON.stringify(document), uuid });
  assert.equal((await register(elif, belge)).success, true);
  // Nurten uses the code that Elif has already registered. The check that follows must still
  // return Elif's document, so the refusal has to leave it untouched.
  assert.equal((await register(nurten, {})).success, false);
  assert.deepEqual((await check(uuid)).data, belge);
  assert.equal((await check('1')).success, false);

  const { data: id } = await ask<ApiCevabi<number>>(elif, 'GetFileIDByUUID', { uuid });
  // The number works only for the user who registered the document, unlike the code, which anyone
  // may check.
  const read = (who: string) => ask<ApiCevabi<{ uuid: string }>>(who, 'GetFileByID', { id });
  assert.equal((await read(elif)).data?.uuid, uuid);
  assert.equal((await read(nurten)).success, false);
});

test('registers an ordered document for who has paid for it', async () => {
  const register = (who: string, uuid: string, BelgeIslemleriRef: number) =>
    ask(who, 'GenerateUcretliFile', { file_data: '{}', qrURL: null, uuid, BelgeIslemleriRef });
  // All three belong to Nurten's side of the test and differ in payment state. Elif's attempt uses
  // the paid one, so it can fail only because the request is not hers.
  const [paid, partlyPaid, runOut] = [118024, 118046, 118065];

  assert.equal((await register(nurten, 'a', partlyPaid)).success, false);
  assert.equal((await register(nurten, 'a', runOut)).success, false);
  assert.equal((await register(elif, 'b', paid)).success, false);
  assert.equal((await register(nurten, 'c', paid)).success, true);
  const { data } = await ask(nurten, 'UcretliBelgeVarMi', { BelgeIslemleriRef: paid });
  // Only the accepted code may be listed; an entry for a or b would mean that a refused call had
  // stored something.
  assert.deepEqual(data, [{ uuid: 'c', qrURL: null }]);
});
