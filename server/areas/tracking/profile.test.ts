/*
 * Checks the account operations through a test server: proving a mobile number by code, changing a
 * password and switching to a citizen's session. Each test starts its own server, sends requests
 * as a named person and judges by the reply, the stored row or a later sign-in. The order of the
 * steps matters, because codes are used up and a changed password stays changed for the rest of
 * the test.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { OturumCevabi } from '../../../src/app/core/api/records.ts';
import { elif, emre, kerem, seda } from '../../test-people.ts';
import { testServer } from '../../test-server.ts';

test('changes a mobile number only with the code sent to it, which serves once', async () => {
  const { state, ask } = await testServer();
  // Looks the row up anew on each call, so the assertions see its present state.
  const person = () => state.world.table('people').find((row) => row.tcKimlikNo === elif);
  const profile = { Adi: 'Başka', Soyadi: 'Biri', gsm: '5321112233', phone: '', email: 'e@x.tr' };
  const profileData = JSON.stringify(profile);
  const save = async (verifictionCode: string) =>
    (await ask(elif, 'UpdateProfileNoGSM', { profileData, verifictionCode })).success;
  // Requests a code, checks that the message went to that number and reads the code from the last
  // six characters of the text. The message must therefore end with the code.
  const code = async (gsm: string) => {
    const tarih = new Date().toISOString();
    const body = { gsm, verificationType: 1, verifictionCode: '', tarih };
    assert.equal((await ask(elif, 'SmsVerification', body)).success, true);
    const { to, text } = state.sent.at(-1) ?? {};
    assert.equal(to, gsm);
    return text?.slice(-6) ?? '';
  };

  // The number differs from the stored one, so the operation without a code has to refuse.
  assert.equal((await ask(elif, 'UpdateProfile', { profileData })).success, false);
  // This code is genuine but was sent to another number, so it doesn't prove the one in the
  // profile.
  assert.equal(await save(await code('5321112244')), false);
  const right = await code(profile.gsm);
  // A wrong try uses the code up, which is why the right one fails on the next line.
  assert.equal(await save('000000x'), false);
  assert.equal(await save(right), false);
  assert.notEqual(person()?.cep, profile.gsm);

  const next = await code(profile.gsm);
  assert.equal(await save(next), true);
  // The same code has already served. The sent names weren't saved either: the row still says
  // Elif.
  assert.equal(await save(next), false);
  assert.partialDeepStrictEqual(person(), { ad: 'Elif', cep: profile.gsm, eposta: 'e@x.tr' });
  // The stored number now equals the sent one, so no code is needed.
  assert.equal((await ask(elif, 'UpdateProfile', { profileData })).success, true);
});

test('takes a new password for the next sign-in, from who knows the old one', async () => {
  const { ask } = await testServer();
  const change = async (eskiSifre: string, Sifre: string) => {
    const passwordData = JSON.stringify({ eskiSifre, Sifre });
    return (await ask(elif, 'ChangePassword', { passwordData })).success;
  };
  const enter = async (sifre: string) =>
    (await ask(elif, '/auth/authenticate', { tcKimlikNo: elif, sifre, portal: 'Vatandas' }))
      .success;

  assert.equal(await change('Morvela2', 'yeni12'), false);
  // Here the old password is right but the new one is too short and has no digit. The sign-in that
  // follows shows that neither refusal changed anything.
  assert.equal(await change('Morvela1', 'yeni'), false);
  assert.equal(await enter('Morvela1'), true);
  assert.equal(await change('Morvela1', 'yeni12'), true);
  assert.equal(await enter('Morvela1'), false);
  assert.equal(await enter('yeni12'), true);
});

test("gives a citizen's session to call-centre agents, and to nobody else", async () => {
  const body = { vekaletKullaniciTcKimlikNo: elif, vekaletKullaniciPortal: 'Vatandas' };
  const { state, ask } = await testServer();
  const change = (who: string, given = body) => ask<OturumCevabi>(who, '/auth/changeToken', given);
  const agent = seda;
  const session = state.sessions.of((await change(agent)).token ?? '');
  // An expired session makes the left side false, which isn't equal to the portal, so the
  // assertion fails in that case too.
  assert.equal(session !== 'expired' && session?.user.portal, 'Vatandas');

  const nobody = { ...body, vekaletKullaniciTcKimlikNo: emre };
  assert.equal((await change(agent, nobody)).token, undefined);
  assert.equal((await change(kerem)).token, undefined);
});
