/*
 * Tests uploads and documents against a running test server, through its requests, and looks into
 * the server's own state to see what was really kept. The server and its world are shared by all
 * the tests here, so what one test changes stays for the next. Within a test the order of steps
 * matters too: several checks build on the bytes or the application that an earlier step left
 * behind.
 */
import assert from 'node:assert/strict';
import { randomBytes } from 'node:crypto';
import { test } from 'node:test';
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import type {
  BasvuruBelgeleri,
  EklenmisBelge,
} from '../../../src/app/core/api/records-applications.ts';
import { elif, nurten, pinar, yusuf } from '../../test-people.ts';
import { captchas } from '../site/captcha.ts';
import { files } from '../../files.ts';
import { testServer } from '../../test-server.ts';

const { state, url, ask } = await testServer();

/**
 * The file store is asked by user and not by name, and a person missing from the world should fail
 * here, not later.
 */
const userOf = (who: string) => {
  const user = state.world.userOf(who);
  assert.ok(user);
  return user;
};
/**
 * Reads the store directly, so a test can compare the bytes and not just the server's answer.
 */
const kept = (name: string, who = elif) => state.memory(files).of(userOf(who), name);
/**
 * The form upload goes through plain `fetch` and not `ask`, so it needs a session token of its
 * own.
 */
const headers = () => ({ 'x-access-token': state.sessions.start(userOf(elif)).token });

test('keeps a file that comes in pieces, and says where to go on', async () => {
  const content = randomBytes(5000);
  const status = (totalSize = 5000, who = elif) =>
    ask(who, '/resumable/status', { totalSize, name: 'a.pdf' });
  const send = async (from: number, to: number) => {
    // Pieces travel as JSON, so the bytes are sent as an array of numbers.
    const arr = [...content.subarray(from, to)];
    const piece = { name: 'a.pdf', uploadedBytes: from, arr };
    return (await ask<{ uploadedBytes: number }>(elif, '/resumable/upload', piece)).uploadedBytes;
  };
  assert.equal(await send(0, 1000), 1000);
  // Only 1000 bytes are held, so a piece that starts at 2000 is not added. The answer repeats
  // 1000, the place from which to go on.
  assert.equal(await send(2000, 3000), 1000, 'a gap');
  assert.equal(await send(1000, 3000), 3000);
  // The piece from 1000 to 3000 is already held. Sending it again must not make the file 5000
  // bytes long.
  assert.equal(await send(1000, 3000), 3000, 'a piece that comes twice');
  assert.deepEqual(await status(), { success: true, uploadSucc: false, uploadedBytes: 3000 });
  assert.equal(await send(3000, 5000), 5000);
  assert.deepEqual(kept('a.pdf'), content);
  assert.partialDeepStrictEqual(await status(), { uploadSucc: true, uploadedBytes: 5000 });
  // The same file name under another person is another file.
  assert.partialDeepStrictEqual(await status(5000, nurten), { uploadedBytes: 0 });
  // All 5000 bytes are held, but a total of 4000 announces a different file, so the count starts
  // again at 0.
  assert.partialDeepStrictEqual(await status(4000), { uploadSucc: false, uploadedBytes: 0 });
  // Gives `remove` something to remove, since the status call before it left nothing held.
  await send(0, 1000);
  await ask(elif, '/resumable/remove', { fileName: 'a.pdf' });
  assert.equal(kept('a.pdf'), undefined);
});

test('keeps a file that comes as a form, under a name of its own', async () => {
  // Exactly the largest size allowed, 20971520 bytes, so that one more byte must be refused below.
  const content = randomBytes(20 * 1024 * 1024);
  const send = (bytes: Buffer<ArrayBuffer>, who: Record<string, string> = headers()) => {
    const form = new FormData();
    form.append('file', new File([bytes], 'tapu-örneği ğüşıöç.pdf', { type: 'application/pdf' }));
    return fetch(`${url}/upload/file/`, { method: 'POST', headers: who, body: form });
  };
  for (const bytes of [content, content.subarray(0, 1)]) {
    const answer = (await (await send(bytes)).json()) as Record<string, string>;
    assert.partialDeepStrictEqual(answer, {
      originalname: 'tapu-örneği ğüşıöç.pdf',
      mimetype: 'application/pdf',
      size: bytes.length,
    });
    // The file is kept under the name from the answer, not under the one that was sent.
    assert.ok(kept(answer['filename'] ?? '')?.equals(bytes));
  }
  assert.equal((await send(Buffer.concat([content, Buffer.alloc(1)]))).status, 413);
  assert.equal((await send(Buffer.alloc(0))).status, 400);
  // The same empty file gives 403 and not 400 without a token: the session is checked before the
  // file.
  assert.equal((await send(Buffer.alloc(0), {})).status, 403);
});

test('adds uploaded documents to an application in progress, and to no other', async () => {
  // The test needs an application of this person with `durum` 11, which is the state in which
  // documents can be added.
  const application = state.world
    .table('applications')
    .find(({ basvuranId, durum }) => basvuranId === userOf(elif).kisiId && durum === 11);
  assert.ok(application);
  const load = async (who = elif) => {
    const body = { islemtipi: null, BasvuruId: application.id };
    const operation = 'GetirBelgeListesiForBelgeEkle';
    const { data } = await ask<ApiCevabi<BasvuruBelgeleri>>(who, operation, body);
    // The list of documents is itself a JSON string within the answer. Without `data`, as after a
    // refusal, this gives undefined.
    return data && (JSON.parse(data.eklenmisBelgeler) as EklenmisBelge[]);
  };
  const before = await load();
  assert.equal(await load(nurten), undefined);

  // By default describes a file that fits 'abc', 3 bytes long. Each check changes just the part
  // that should make it fail.
  const save = (change: object = {}, who = elif) => {
    const document = {
      BasvuruID: application.id,
      Boyut: 3,
      BelgeAdi: '1_belge.pdf',
      BelgeTip: 0,
      Duzenleyen: 'morvela',
      DuzenlemeTarihi: new Date(),
      Sayi: 1,
      ...change,
    };
    return ask(who, 'KaydetWebBasvuruBelge', { belge_data: JSON.stringify([document]) });
  };
  assert.equal((await save()).success, false, 'not uploaded');
  // Both people get the file, so that the later refusal of the second one cannot come from a
  // missing upload.
  for (const who of [elif, nurten]) {
    state.memory(files).keep(userOf(who), '1_belge.pdf', Buffer.from('abc'));
  }
  // The document claims 4 bytes while 3 are kept.
  assert.equal((await save({ Boyut: 4 })).success, false, 'not whole');
  // The refused save also dropped the upload, which is why the next line has to keep it again.
  assert.equal(kept('1_belge.pdf'), undefined);
  state.memory(files).keep(userOf(elif), '1_belge.pdf', Buffer.from('abc'));
  assert.equal((await save({}, nurten)).success, false, 'another person');
  assert.equal((await save()).success, true);
  // The new document comes after those that were there before.
  assert.partialDeepStrictEqual(await load(), [
    ...(before ?? []),
    { Adi: 'belge_30_belgeadi', BelgeAdi: '1_belge.pdf', Boyut: 3 },
  ]);
  // Changes the row in the world itself, so from here on the application is closed for the whole
  // file.
  application.durum = 32;
  assert.equal((await save()).success, false, 'closed');
  assert.equal(kept('1_belge.pdf'), undefined);
});

test('opens a document to who reads the picture, once', async () => {
  const { uuid, svg } = await ask<{ uuid: string; svg: string }>(null, '/api/captcha', {
    refresh: 'x',
  });
  assert.match(svg, /^<svg xmlns=.*<\/svg>$/);
  const open = (refresh: string, answer = '') =>
    ask(null, '/api/get_file_data', { file_code: '48172036', refresh, answer });
  // The answer cannot be read from the SVG by a test, so it is taken from the server's memory. In
  // lower case it also shows that capitals do not matter.
  const answer = state.memory(captchas).get(uuid)?.toLowerCase();
  const { data } = await open(uuid, answer);
  assert.match(JSON.stringify(data), new RegExp(url));
  // The right answer works once: the same picture is refused the second time.
  assert.equal((await open(uuid, answer)).success, false);
  assert.equal((await open('unknown')).success, false);
});

test('shows an application’s documents to its owner and to the agent who filed it', async () => {
  const body = { islemtipi: null, BasvuruId: 2261471 };
  // The same person is allowed as an agent and refused as a citizen, so the right depends on the
  // portal of the session and not on the person alone.
  for (const [who, portal, allowed] of [
    [yusuf, 'Vatandas', true],
    [pinar, 'Emlakci', true],
    [pinar, 'Vatandas', false],
  ] as const) {
    assert.equal((await ask(who, 'GetirBelgeListesiForBelgeEkle', body, portal)).success, allowed);
  }
});
