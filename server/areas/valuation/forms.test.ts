/*
 * Runs the valuation form operations against a test server and checks who may read, save or change
 * a form. The tests share one server and one `form` row, and they read results straight from that
 * row after a request. Their order matters, because the access test changes the form's documents
 * and the update test then drops one of its answers.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { baris, belgin, irem, sevgi } from '../../test-people.ts';
import { testServer } from '../../test-server.ts';

const { ask, state } = await testServer();
const form = state.world.row('valuation-forms', 152001);

/**
 * The portal follows from the caller: irem and baris call through 'Degerlemeci', others such as
 * belgin and sevgi through 'Kurum'.
 */
const succeeds = async (who: string, operation: string, body: object) => {
  const portal = [irem, baris].includes(who) ? 'Degerlemeci' : 'Kurum';
  return (await ask(who, `/degerlemeci/api/${operation}`, body, portal)).success;
};
/**
 * Builds the JSON text that the form operations take. An undefined value drops its pair, so { A:
 * '1', B: undefined } gives [{"Key":"A","Value":"1"}]. That is how a test leaves a field out.
 */
const pairs = (answers: object) =>
  JSON.stringify(
    Object.entries(answers).flatMap(([Key, Value]: [string, unknown]) =>
      Value === undefined ? [] : [{ Key, Value }],
    ),
  );
/**
 * Sends the stored answers back with `changes` on top. The changes are spread last, so they can
 * replace even TasinmazId.
 */
const update = (who: string, changes: object) =>
  succeeds(who, 'GuncelleTasinmazDegerlemeForm', {
    ID: form.id,
    KaydetDegerlemeFormID: form.formId,
    form: pairs({ ...form.yanitlar, TasinmazId: form.tasinmazId, ...changes }),
  });

test('another firm can neither read nor change a form or its documents', async () => {
  const added = { BelgeAdi: 'a.pdf', Boyut: '1', Belge: { data: [1] }, DegerlemeFormID: form.id };
  // Baris tries each body before Irem does. Her success shows that the body was sound, so his
  // refusal can only come from who he is.
  for (const [operation, body] of [
    ['GetirTasinmazDegerlemeFormveSurec', { islemKodu: '1020', DegerlemeFormID: form.formId }],
    ['GetirTasinmazDegerlemeBelge', { ID: form.id }],
    ['DegerlemeFormBelgeEkleSil', { silinenBelgelerIDs: [1520011], eklenenBelgeler: [] }],
    ['DegerlemeFormBelgeEkleSil', { silinenBelgelerIDs: [], eklenenBelgeler: [added] }],
  ] as const) {
    assert.equal(await succeeds(baris, operation, body), false, operation);
    assert.equal(await succeeds(irem, operation, body), true, operation);
  }
  assert.equal(await update(baris, {}), false);
  // Irem removed document 1520011 and added a.pdf once. Had one of the calls by Baris got through,
  // the list would differ.
  assert.deepEqual(
    form.belgeler.map(({ ad }) => ad),
    ['salon.jpg', 'a.pdf'],
  );
});

test('an update empties the fields without a pair, and refuses unsound answers', async () => {
  // Each case spoils one thing in answers that are otherwise the stored ones. The last names
  // another property, which the server refuses before it checks the answers.
  for (const wrong of [
    { BrutAlan: undefined },
    { BrutAlan: 'çok' },
    { Isitma: 9 },
    { Yok: 1 },
    { TasinmazId: 1 },
  ]) {
    assert.equal(await update(irem, wrong), false, JSON.stringify(wrong));
  }
  const { KiradaMi, ...rest } = form.yanitlar;
  assert.equal(KiradaMi, '1');
  assert.equal(await update(irem, { KiradaMi: undefined }), true);
  assert.deepEqual(form.yanitlar, rest);
});

test("an institution's user needs the role for valuations", async () => {
  const { yanitlar, tasinmazId } = state.world.row('valuation-forms', 152004);
  for (const [operation, body] of [
    ['GetirTasinmazDegerlemeFormSurec', { islemKodu: 2000, istenecekBolum: 2 }],
    ['KaydetTasinmazDegerlemeForm', { form: pairs(yanitlar), files: null, TasinmazID: tasinmazId }],
    ['GetirTasinmazDegerlemeListesi', {}],
  ] as const) {
    assert.equal(await succeeds(sevgi, operation, body), false, operation);
    assert.equal(await succeeds(belgin, operation, body), true, operation);
  }
});
