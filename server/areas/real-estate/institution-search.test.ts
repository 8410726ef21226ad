/*
 * Checks the searches for other people's real estates through requests to a test server, asked as
 * one user, sevgi. Each test starts a server of its own, because the tests change roles and states
 * of shares directly in its world. The requests that follow such a change must already reflect it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type {
  ArananTasinmazKaydi,
  HisseSorguCevabi,
  TasinmazListesiCevabi,
} from '../../../src/app/core/api/records-land.ts';
import { elif, sevgi } from '../../test-people.ts';
import { testServer } from '../../test-server.ts';
import { isActive } from '../../world/land.ts';

/**
 * A valid body for the search by number; tests send it as it is or replace single fields.
 */
const byNumber = {
  KimlikNo: elif,
  sayfadakiKayitSayisi: 8,
  sayfaNo: 1,
  aramaMetni: '',
  hacizTesisMi: false,
  logla: true,
  tapuBolumDurum: 'Aktif',
};

test('only the roles for searching, seizures and declarations may search', async () => {
  const { state, ask } = await testServer();
  const membership = state.world.row('memberships', 9103);
  const searches = {
    GetirTasinmazByKimlikNo: byNumber,
    GetirTasinmazIDDen: { zeminId: 20404344, logla: true },
    GetiHisseBilgileriZeminIDDen: { tasinmazID: 20404344, MalikTip: 'GercekKisi', MalikAdi: 'A B' },
  };
  // Roles 1, 4 and 5 must each be enough alone, while the seven others must not suffice even
  // together. The length of the list therefore tells whether success is expected.
  for (const roles of [[1], [4], [5], [2, 3, 6, 7, 8, 9, 10]]) {
    membership.roller = roles;
    for (const [operation, body] of Object.entries(searches)) {
      const { success, error } = await ask(sevgi, operation, body);
      const allowed = roles.length === 1;
      // A refusal must also carry an error, and a success must not. The name 'A B' needs no
      // matching owner, since finding none still counts as success.
      assert.deepEqual([success, !error], [allowed, allowed], `${operation} with ${roles.join()}`);
    }
  }
});

test('tells a share that was sold from those that the owner still holds', async () => {
  const { state, ask } = await testServer();
  const find = async (tapuBolumDurum: string) => {
    const { data } = await ask<TasinmazListesiCevabi<ArananTasinmazKaydi>>(
      sevgi,
      'GetirTasinmazByKimlikNo',
      { ...byNumber, tapuBolumDurum },
    );
    return data?.TasinmazList?.Tasinmaz ?? [];
  };
  // Takes a share that is active at first and then makes it passive, so that the search with
  // 'Hepsi' has to return it with its new state.
  const sold = Number((await find('Aktif'))[0]?.ZeminHisseID);
  state.world.row('shares', sold).durum = 'Pasif';
  const row = (await find('Hepsi')).find(({ ZeminHisseID }) => ZeminHisseID === sold);
  assert.equal(row?.TapuBolumDurum, 'Pasif');
});

test('finds a company by its title without points and commas', async () => {
  const { state, ask } = await testServer();
  const company = state.world.table('organisations').find(({ unvan }) => unvan.startsWith('Kump'));
  const share = state.world
    .table('shares')
    .find((row) => row.malikId === company?.id && isActive(row));
  const find = async (MalikAdi: string) => {
    const body = { tasinmazID: share?.tasinmazId, MalikTip: 'TuzelKisi', MalikAdi };
    return (await ask<HisseSorguCevabi>(sevgi, 'GetiHisseBilgileriZeminIDDen', body)).ID;
  };
  // Case, the dotted and dotless I, and the space in 'A Ş' must make no difference.
  assert.equal(await find('KUMPINARI TARIM ÜRÜNLERI SANAYI VE TICARET AŞ'), share?.id);
  assert.equal(await find('KUMPINARI TARIM ÜRÜNLERİ SANAYİ VE TİCARET A Ş'), share?.id);
  // The beginning of a title is not a match. The answer then has no ID, hence undefined.
  assert.equal(await find('KUMPINARI TARIM'), undefined);
});
