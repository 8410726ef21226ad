/*
 * Follows one share through being barred and freed again, as its owner, the holder of an authority
 * over it and the application wizard see it. The steps share one server and build on each other,
 * so their order matters.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import type { TasinmazHisseKaydi } from '../../../src/app/core/api/records-land.ts';
import { elif, riza } from '../../test-people.ts';
import { testServer } from '../../test-server.ts';

const share = 318506329;
const { ask } = await testServer();

async function listed(filter_type: string) {
  // The search reads one page of 8, and `undefined` means that the share isn't on it.
  const body = { sayfadakiKayitSayisi: 8, sayfaNo: 1, aramaMetni: '', filter_type };
  const answer = await ask<ApiCevabi<TasinmazHisseKaydi[]>>(
    riza,
    'AktifKullanicininTasinmazlari',
    body,
  );
  return answer.data?.find(({ hisseID }) => hisseID === share);
}

async function save(who: string, operation: string, IslemYapilamazBeyanBilgileri: unknown) {
  // The operations expect `tasinmaz_data` as JSON text inside the body, not as a nested object.
  const tasinmaz_data = JSON.stringify({ hisseID: share, IslemYapilamazBeyanBilgileri });
  return (await ask(who, operation, { tasinmaz_data })).success;
}

/** The application wizard asks this before it lets a share be selected. */
async function isRefusedByWizard() {
  const hisseIds = JSON.stringify([share]);
  const { data } = await ask<ApiCevabi<{ serhBeyanli: number[] }>>(elif, 'getSerhBeyanliHisseIds', {
    hisseIds,
  });
  return data?.serhBeyanli.includes(share);
}

test('only the owner bars a share and lifts the bar, not even the holder of an authority', async () => {
  assert.equal(await save(elif, 'KaydetWebBeyan', null), false);
  assert.equal(await save(riza, 'KaydetWebBeyan', null), true);
  // A second bar on the same share is refused while the first one stands.
  assert.equal(await save(riza, 'KaydetWebBeyan', null), false);
  assert.equal(await listed('beyantesis'), undefined);
  assert.equal(await isRefusedByWizard(), true);

  // Lifting needs the ID of the bar, which the owner gets from this list.
  const bar = (await listed('beyanterkin'))?.Hisse?.IslemYapilamazBeyanBilgileri;
  assert.equal(await save(elif, 'KaydetWebBeyanTerkin', bar), false);
  // Even the owner is refused when the ID isn't that of the bar in place.
  assert.equal(await save(riza, 'KaydetWebBeyanTerkin', { ID: 53704 }), false);
  assert.equal(await save(riza, 'KaydetWebBeyanTerkin', bar), true);
  assert.equal(await listed('beyanterkin'), undefined);
  // Once freed, the share is back among those that can be barred.
  assert.ok(await listed('beyantesis'));
  assert.equal(await isRefusedByWizard(), false);
});
