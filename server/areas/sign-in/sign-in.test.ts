/*
 * Runs the /auth operations over HTTP against a real server, including the detour through the
 * gateway that verifies a person. Each test gets a server of its own, so passwords, accounts and
 * sent messages of one test don't reach the next. Most steps go through ask, and verify plays the
 * visitor at the gateway and brings back the proof that the sign-up tests need. Time limits are
 * tested by moving the clock instead of waiting.
 */
import assert from 'node:assert/strict';
import { afterEach, beforeEach, mock, test } from 'node:test';
import { start, type RunningServer } from '../../server.ts';
import { elif, emre, zehra } from '../../test-people.ts';

let server: RunningServer;
beforeEach(async () => {
  server = await start();
});
// The clock is reset here too, because a test may leave it moved, or fail before its own reset.
afterEach(() => {
  mock.timers.reset();
  server.close();
});

const ask = async (operation: string, body: object, headers = {}) => {
  const response = await fetch(`${server.url}/auth/${operation}`, {
    method: 'POST',
    headers,
    body: JSON.stringify(body),
  });
  return (await response.json()) as Record<string, unknown>;
};

/**
 * Walks through the gateway: loginredirect gives the address of its page, the person is chosen
 * there by posting the id, and the redirect back carries the token. The result can be sent as the
 * body of getCheckSignupToken as it is.
 */
const verify = async (name: string, portal: string) => {
  const person = server.state.world.table('people').find((row) => row.ad === name);
  const { data } = await ask('loginredirect', { tcKimlikNo: '', portal });
  // The redirect isn't followed, since the token has to be read from its location header.
  const response = await fetch(String(data), {
    method: 'POST',
    body: new URLSearchParams({ kisi: String(person?.id) }),
    redirect: 'manual',
  });
  // The route stands behind the '#', and so do its parameters. URL.searchParams wouldn't see them
  // there, hence the split at '?'.
  const [route, answer] = response.headers.get('location')?.split('?') ?? [];
  assert.equal(route, `${server.url}/#/${portal.toLowerCase()}-edevlet`);
  const { token: signuptoken = '', state } = Object.fromEntries(new URLSearchParams(answer));
  // The state has to come back unchanged, which ties the answer to the request that began the
  // visit.
  assert.equal(state, new URL(String(data)).searchParams.get('state'));
  return { signuptoken, portal };
};

test('takes a token of the gateway once, in its portal, for a few minutes', async () => {
  const enter = async (body: object) => Boolean((await ask('getCheckSignupToken', body))['token']);

  const proof = await verify('Belgin', 'Kurum');
  // The order counts: the attempt in the wrong portal must not use the token up, as the next line
  // still succeeds with it. The third attempt then fails because the second has spent it.
  assert.equal(await enter({ ...proof, portal: 'Vatandas' }), false);
  assert.equal(await enter(proof), true);
  assert.equal(await enter(proof), false);

  const old = await verify('Belgin', 'Kurum');
  // Only Date is replaced, so the real timers that fetch and the server may need go on running.
  // Six minutes is past the life of an unused token.
  mock.timers.enable({ apis: ['Date'], now: Date.now() + 6 * 60_000 });
  assert.equal(await enter(old), false);
});

test('opens an account only for whom the gateway has verified', async () => {
  const proof = await verify('Emre', 'Vatandas');
  const form = {
    Adi: 'Emre',
    Soyadi: 'Sarıdal',
    email: 'emre@example.org',
    phone: '',
    gsm: '5321112233',
    Sifre: 'yeni12',
    tcKimlikNo: emre,
    EDKToken: proof.signuptoken,
  };
  const signUp = async (change: object = {}) =>
    (await ask('signupandauthenticate', { ...form, ...change }))['success'];

  // The token is checked in time first; after that, the sign-up an hour later still works. The
  // three refused attempts, without a token, with another identity number and with a password
  // containing 'ş', leave the proof usable.
  assert.deepEqual((await ask('getCheckSignupToken', proof))['success'], true);
  assert.equal(await signUp({ EDKToken: '' }), false);
  assert.equal(await signUp({ tcKimlikNo: '90000027312' }), false);
  assert.equal(await signUp({ Sifre: 'şifre12' }), false);
  // whoever takes his time to fill in the form isn't sent back to the gateway
  mock.timers.enable({ apis: ['Date'], now: Date.now() + 60 * 60_000 });
  assert.equal(await signUp(), true);
  // Back to the real time, before the same proof is refused a second sign-up and the new account
  // signs in.
  mock.timers.reset();
  assert.equal(await signUp(), false);

  const signIn = { tcKimlikNo: form.tcKimlikNo, sifre: form.Sifre, portal: 'Vatandas' };
  assert.equal((await ask('authenticate', signIn))['success'], true);
});

test('sends a new password by SMS, in place of the old one', async () => {
  const signIn = { tcKimlikNo: elif, portal: 'Vatandas' };
  const enter = async (sifre: string) =>
    (await ask('authenticate', { ...signIn, sifre }))['success'];

  assert.equal(await enter('Morvela1'), true);
  await ask('reset-password', { tcKimlikNo: signIn.tcKimlikNo });
  const [sms] = server.state.sent;
  assert.equal(sms?.to, '5990000105');
  assert.equal(await enter('Morvela1'), false);
  // The new password is the last word of the message, so this relies on the wording in
  // reset-password and on a password without spaces.
  assert.equal(await enter(sms.text.split(' ').at(-1) ?? ''), true);

  // no mobile number
  assert.equal((await ask('reset-password', { tcKimlikNo: zehra }))['success'], false);
  // Still one message: the refused reset has sent none.
  assert.equal(server.state.sent.length, 1);
});

test('sends the phone package to a gateway that answers it by a link', async () => {
  const body = { tcKimlikNo: elif, portal: 'Vatandas' };
  // The origin header is what marks the request as coming from the phone package. The page then
  // links to the app's own morvela: scheme, with the route of the portal.
  const { data } = await ask('loginredirect', body, { origin: 'https://localhost' });
  const page = await (await fetch(String(data))).text();
  assert.match(page, /href="morvela:\/\/vatandas-edevlet"/);
  assert.equal((await ask('loginredirect', { ...body, portal: 'Hatvox' }))['success'], false);
});
