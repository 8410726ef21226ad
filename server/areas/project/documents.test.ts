/*
 * Sends a file, registers it and removes it again through the server's operations, acting as users
 * of two institutions. All tests share one server and one file name, so the order of the uploads
 * matters: a transfer left over from one step is still there for the next. Where an answer doesn't
 * show the effect, the row is read from the state.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { belgin, tolga } from '../../test-people.ts';
import { testServer } from '../../test-server.ts';

const { state, ask } = await testServer();
const post = (operation: string, body: object, who = belgin) => ask(who, operation, body, 'Kurum');

const name = 'plan.tif';
/**
 * More than a query: asking with another total size drops what was sent under the name.
 */
const status = (totalSize: number) => post('/resumable/status', { totalSize, name });
const upload = (arr: number[]) => post('/resumable/upload', { name, uploadedBytes: 0, arr });

/**
 * The size is fixed at 3, so only a transfer of exactly three bytes can be registered. The
 * references choose the record or document that the file joins.
 */
function register(references: object, who = belgin) {
  const file = { name, mime: 'image/tiff', size: 3, type: 1 };
  const kayit = {
    form: {
      DuzenleyenTipi: 3,
      BelgeTipiRef: 117,
      BelgeTipi: 'Tadilat Projesi',
      Tarih: String(new Date()),
      Sayi: '1',
      Aciklama: 'a',
      Konu: 'k',
    },
    orjinalDosya: file,
    aktarilanDosya: { ...file, path: `uploads\\${name}`, destination: './uploads/' },
    tasinmaz: {},
    ...references,
  };
  return post('kaydetMimariProje', { kayit: JSON.stringify(kayit) }, who);
}

test('a transfer is dropped when a file of another size takes its name', async () => {
  await status(5);
  await upload([1, 2, 3]);
  assert.partialDeepStrictEqual(await status(5), { uploadedBytes: 3 });
  assert.partialDeepStrictEqual(await status(9), { uploadedBytes: 0 });
  await upload([1, 2, 3]);
  // Three bytes are there and three are asked for, yet they don't count as the whole file, because
  // they were sent while the size was 9.
  assert.partialDeepStrictEqual(await status(3), { uploadSucc: false, uploadedBytes: 0 });
});

test('a whole file is registered once, under an own record that is not approved', async () => {
  const waiting = { BelgeKarsilamaRef: 161009 };
  await upload([1, 2]);
  // Two of three bytes fail the size check, before the record is looked at.
  assert.equal((await register(waiting)).success, false, 'a part of the file');
  for (const [references, why] of [
    [{ BelgeKarsilamaRef: 161001 }, 'approved'],
    [{ BelgeRef: 166027 }, 'rejected'],
  ] as const) {
    // A refusal at the record or document uses up the transfer, so each round needs an upload of
    // its own.
    await upload([1, 2, 3]);
    assert.equal((await register(references)).success, false, why);
    assert.partialDeepStrictEqual(await status(3), { uploadSucc: false, uploadedBytes: 0 }, why);
  }
  await upload([1, 2, 3]);
  assert.equal((await register(waiting, tolga)).success, false, 'another institution');

  // Transfers are kept per user, so the bytes belgin sent are still there after the attempt by
  // tolga.
  assert.deepEqual((await register(waiting)).data, { BelgeKarsilamaId: 161009 });
  assert.partialDeepStrictEqual(await status(3), { uploadSucc: false, uploadedBytes: 0 });
  await upload([4, 5, 6]);
  // The bytes differ, but the same kind and number on the same record are enough for a repeat.
  assert.equal((await register(waiting)).error, 'TekrarMsg');
  assert.partialDeepStrictEqual(await status(3), { uploadSucc: false, uploadedBytes: 0 });
});

test('a file is removed only while its record waits or is rejected', async () => {
  for (const [BelgeRef, removed] of [
    [166014, true],
    [166018, false],
    [166001, false],
    [166027, true],
  ] as const) {
    await post('KaldirMimariProjeDosyaBaglanti', { BelgeRef });
    // Removing empties dosya and keeps the document's row.
    assert.equal(state.world.row('project-documents', BelgeRef).dosya === null, removed);
  }
});

test('a file that is not approved yet is found by its own institution only', async () => {
  const element = JSON.stringify({
    DosyaId: state.world.row('project-documents', 166018).dosya?.id,
  });
  const found = async (who: string) =>
    (await post('GetirMimariProjeDegerleme', { element }, who)).data;
  // The own institution sees the file along with its record's state; the other gets an empty list,
  // not a refusal.
  assert.partialDeepStrictEqual(await found(belgin), [{ Durumu: 1 }]);
  assert.deepEqual(await found(tolga), []);
});
