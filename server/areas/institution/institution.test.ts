/*
 * Checks how an institution grants roles, what this does to the person's account, contacts and
 * password, and who may edit or switch off a user. Most tests start from a helper whose default
 * grant is valid, so each case changes only what it is about. Many checks hold a live table row
 * and watch it change, and where a row must stay as it was, a copy is taken first.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { ApiCevabi, KullaniciKaydi, SonucCevabi } from '../../../src/app/core/api/records.ts';
import { passwords } from '../../passwords.ts';
import { belgin, tolga, zehra } from '../../test-people.ts';
import { testServer } from '../../test-server.ts';
import { midnight } from '../../world/calendar.ts';
import { rolesOf } from '../../world/roles.ts';

async function institution() {
  const { state, ask } = await testServer();
  // Belgin is the granter throughout, and the changes are spread last so that they replace the
  // defaults. The whole answer is returned, not just its success, so callers that expect a refusal
  // have to look at that field.
  const grant = (change: object) => {
    const Kullanici = JSON.stringify({
      ...{ ad: 'Zehra', soyad: 'Otlu', kullaniciAdi: 'zehraotlu', tc: zehra, kurumID: 620006 },
      ...{ email: 'z@example.org', sabitTel: null, gsm: '5990000001', unvan: 'Şef', birim: 'İmar' },
      ...{ yetkiBaslangic: midnight(0), yetkiBitis: midnight(0), tipi: 0, roller: [6] },
      ...change,
    });
    return ask<SonucCevabi<string>>(
      belgin,
      '/kurum/api/KurumKullaniciYetkiVer',
      { Kullanici },
      'Kurum',
    );
  };
  return { state, ask, grant };
}

test('a grant makes the account and lasts through its last day, within the granter’s own roles', async () => {
  const { state, ask, grant } = await institution();
  // Each entry breaks one rule: a role beyond the granter's own, no role at all, another
  // institution, a surname that doesn't fit the number, a different person, a start in the past,
  // and an end 735 days ahead, just over two years.
  for (const wrong of [
    { roller: [6, 4] },
    { roller: [] },
    { kurumID: 620007 },
    { soyad: 'Başka' },
    { tc: tolga, ad: 'Tolga', soyad: 'Semerci' },
    { yetkiBaslangic: midnight(-2) },
    { yetkiBitis: midnight(735) },
  ]) {
    assert.equal((await grant(wrong)).success, false, JSON.stringify(wrong));
  }
  // None of the refused grants may have left an account behind.
  assert.equal(state.world.userOf(zehra, 'Kurum'), undefined);

  await grant({});
  // The second grant names only role 1, and the check below expects 6 before it, since new roles
  // are added after those still held.
  await grant({ roller: [1] });
  const user = state.world.userOf(zehra, 'Kurum');
  assert.ok(user);
  assert.deepEqual(rolesOf(state.world, user), [6, 1]);
  const asZehra = await ask(
    zehra,
    '/yonetim/GetirKurumKullanici',
    { Silindi: 0, Yetki: 0 },
    'Kurum',
  );
  // The roles just granted don't include the right to list the institution's users.
  assert.equal(asZehra.success, false);

  // Written straight into the table, because a grant can't be made to end in the past. Zehra's
  // membership was the last one added, so it is the last row.
  Object.assign(state.world.table('memberships').at(-1) ?? {}, { bitis: midnight(-2) });
  assert.deepEqual(rolesOf(state.world, user), []);
});

test('a second grant extends the period of the roles already held, and never shortens it', async () => {
  const { state, grant } = await institution();
  // This is the live row. A grant writes into it, so later checks see the new values without
  // fetching it again.
  const member = state.world.row('memberships', 9106);
  // A grant puts a new date in the row and doesn't alter the old one, so this still holds the
  // original end.
  const end = member.bitis;
  const ozge = { tc: '90000080928', ad: 'Özge', soyad: 'Elmacı', roller: [3] };
  const grantFrom = async (first: number, last: number) =>
    (await grant({ ...ozge, yetkiBaslangic: midnight(first), yetkiBitis: midnight(last) })).success;

  // The held roles end in 165 days and have already begun. One day less at the end, or a start
  // tomorrow, would take a day from them.
  assert.equal(await grantFrom(0, 164), false, 'an earlier end');
  assert.equal(await grantFrom(1, 165), false, 'a later start');
  assert.partialDeepStrictEqual(member, { bitis: end, roller: [1, 6] });
  assert.equal(await grantFrom(0, 165), true);
  assert.equal(await grantFrom(0, 200), true);
  assert.partialDeepStrictEqual(member, { bitis: midnight(200), roller: [1, 6, 3] });

  // With a start in five days, the latest allowed start moves from today to that day, so 6 fails
  // and 5 passes.
  member.baslangic = midnight(5);
  assert.equal(await grantFrom(6, 200), false, 'later than roles that are yet to begin');
  assert.equal(await grantFrom(0, 10), false, 'over before they end');
  assert.equal(await grantFrom(5, 200), true);
  // Once the membership is switched off its dates no longer bind, and a much shorter period is
  // accepted.
  member.silindi = true;
  assert.equal(await grantFrom(0, 1), true, 'nothing is held');
});

test('contacts that an institution types reach its user, and never become the person’s own', async () => {
  const { state, ask, grant } = await institution();
  const person = state.world.personOf(zehra);
  // The person is a live row as well. Without a copy, the comparison at the end would set the row
  // against itself and couldn't fail.
  const before = structuredClone(person);
  await grant({});
  // The message about the grant itself already goes to the number that the institution typed.
  assert.equal(state.sent.at(-1)?.to, '5990000001');

  const details = (portal: 'Kurum' | 'Vatandas') =>
    ask<ApiCevabi<KullaniciKaydi>>(zehra, 'GetirAktifKullaniciDetay', {}, portal);
  assert.equal((await details('Kurum')).data?.telefon, '5990000001');
  assert.equal((await details('Vatandas')).data?.telefon, null);
  // The profile page sends what it shows.
  const profileData = JSON.stringify({
    ...{ Adi: 'Zehra', Soyadi: 'Otlu' },
    ...{ gsm: '5990000001', phone: '4620000449', email: 'z@example.org' },
  });
  // The same body is accepted in the institution's session and refused in the citizen's. The
  // comparison that follows shows that neither call touched the person's own row.
  assert.equal((await ask(zehra, 'UpdateProfile', { profileData }, 'Kurum')).success, true);
  assert.equal((await ask(zehra, 'UpdateProfile', { profileData }, 'Vatandas')).success, false);
  assert.deepEqual(person, before);

  // Nobody is signed in here. The reset must fail and no message may mention a password, because
  // the only mobile number known for her is the one the institution typed.
  assert.equal((await ask(null, '/auth/reset-password', { tcKimlikNo: zehra })).success, false);
  assert.doesNotMatch(JSON.stringify(state.sent), /şifreniz/);
});

test('a new user’s password is the person’s own, and none that the institution knows', async () => {
  const { state, ask, grant } = await institution();
  const citizen = state.world.userOf(zehra, 'Vatandas');
  assert.ok(citizen);
  // This has to come before the grant, since the password is copied at the moment the new account
  // is made.
  passwords(state).change(citizen.id, 'Otlu1907');
  await grant({});
  const signIn = async (sifre: string) =>
    (await ask(null, '/auth/authenticate', { tcKimlikNo: zehra, sifre, portal: 'Kurum' })).success;
  assert.deepEqual([await signIn('Morvela1'), await signIn('Otlu1907')], [false, true]);
});

test('only a user’s own institution edits and switches them', async () => {
  const { state, ask } = await testServer();
  const member = state.world.row('memberships', 9106);
  // Added and removed roles travel as JSON text and the dates as strings. The defaults describe a
  // valid edit of membership 9106, so a case needs to name only what differs.
  const edit = (who: string, change: object) =>
    ask(
      who,
      '/yonetim/KurumKullaniciYetkiGuncelle',
      {
        ...{ KullaniciID: 7384, ID: 9106, kurumID: 620006, unvan: 'Şef', birim: 'İmar' },
        ...{ email: null, gsm: null, phone: null, eklenenRoller: '[3]', silinenRoller: '[1]' },
        ...{ yetkiBaslangic: String(member.baslangic), yetkiBitis: String(midnight(5)) },
        ...change,
      },
      'Kurum',
    );
  const switchOff = (who: string, KullaniciID = 7384, KurumKullaniciID = 9106) =>
    ask(
      who,
      '/yonetim/KurumKullaniciAktifDegis',
      { KullaniciID, KurumKullaniciID, Aktif: false },
      'Kurum',
    );
  // Five calls follow that must all fail. Comparing the whole table with this copy shows that they
  // changed no membership, neither the one aimed at nor another.
  const before = structuredClone(state.world.table('memberships'));
  await edit(tolga, {});
  await edit(tolga, { kurumID: 620007 });
  await edit(belgin, { eklenenRoller: '[4]' });
  await switchOff(tolga);
  await switchOff(belgin, 7345, 9101);
  assert.deepEqual(state.world.table('memberships'), before);

  await edit(belgin, {});
  await switchOff(belgin);
  // Roles 1 and 6, with 3 added and 1 removed, leave 6 and 3. Switching off only sets the mark and
  // keeps the roles and the new end.
  assert.partialDeepStrictEqual(member, { roller: [6, 3], bitis: midnight(5), silindi: true });
});
