/*
 * Checks rules that hold for the server as a whole: how bodies are validated, how long sessions
 * last, which host links carry, and whether the texts are complete. Most requests go to one server
 * shared by the file. The tests for restarts and for links start another one and close it
 * themselves, and the last test compares dictionaries and source files without any request.
 */
import assert from 'node:assert/strict';
import { once } from 'node:events';
import { readdirSync, readFileSync } from 'node:fs';
import { request, type IncomingMessage } from 'node:http';
import { text } from 'node:stream/consumers';
import { after, before, test } from 'node:test';
import { captchas } from './areas/site/captcha.ts';
import { start, type RunningServer } from './server.ts';
import { elif, pinar, riza } from './test-people.ts';
import { dictionary } from './world/dictionary.ts';

let server: RunningServer;
before(async () => {
  server = await start();
});
after(() => {
  server.close();
});

/**
 * Returns the status too, because the tests here also expect 400 and 401. Without a token the
 * header is sent empty, which must count as having no session.
 */
const ask = async (address: string, body: unknown = {}, token = '') => {
  const response = await fetch(server.url + address, {
    method: 'POST',
    headers: { 'x-access-token': token },
    body: JSON.stringify(body),
  });
  return { status: response.status, body: (await response.json()) as Record<string, unknown> };
};

test('refuses a body with a missing, an unknown or a wrongly typed field, and says why', async () => {
  const language = '/translate/api/GetirDilIcerikByDilKulturKodu';
  // The reason names the path of the faulty field, or just `body` when the fault concerns the
  // whole, as with an unknown field or null.
  for (const [body, reason] of [
    [{}, 'body.dilKulturKodu: string expected, got nothing'],
    [{ dilKulturKodu: 1 }, 'body.dilKulturKodu: string expected, got number'],
    [{ dilKulturKodu: 'tr', dil: 'tr' }, 'body: unknown dil'],
    [null, 'body: record expected, got null'],
  ] as const) {
    assert.deepEqual(await ask(language, body), {
      status: 400,
      body: { message: `${language}: ${reason}` },
    });
  }
});

test('knows a session by its token, after a restart too, and lets it run out', async () => {
  const who = '/genel/api/GetirAktifKullaniciDetay';
  assert.equal((await ask(who)).body['success'], false);

  const signIn = { tcKimlikNo: elif, sifre: 'Morvela1', portal: 'Vatandas' };
  // Differs from the right password only in the case of its first letter.
  const wrong = await ask('/auth/authenticate', { ...signIn, sifre: 'morvela1' });
  assert.equal(wrong.body['success'], false);
  const { token, refreshToken } = (await ask('/auth/authenticate', signIn)).body as {
    token: string;
    refreshToken: string;
  };
  // The second server did not handle the sign-in, so it must recognise the token without having
  // issued it.
  const restarted = await start();
  assert.ok(restarted.state.sessions.of(token));
  restarted.close();

  const found = await ask(who, {}, token);
  assert.equal((found.body['data'] as { adi: string }).adi, 'Elif');

  const claims = JSON.parse(Buffer.from(token, 'base64url').toString()) as object;
  // Only `until` changes and the other claims stay, so the refusal is about time. An expired token
  // gets status 401, which tells it apart from a session that has not run out.
  const old = Buffer.from(JSON.stringify({ ...claims, until: 0 })).toString('base64url');
  assert.equal((await ask(who, {}, old)).status, 401);
  // The refresh token travels in a header of its own, and the new access token must work like the
  // first.
  const renewed = await fetch(`${server.url}/auth/access-token`, {
    headers: { 'x-refresh-token': refreshToken },
  });
  const pair = (await renewed.json()) as { token: string };
  assert.equal((await ask(who, {}, pair.token)).body['success'], true);
});

test('builds links from its settings, whatever the request says about its host', async () => {
  const address = 'http://localhost:4321';
  // `url` is where this server listens, and `address` is what its links must show. They differ on
  // purpose, so a link built from the wrong one is noticed.
  const { state, url, close } = await start({ address });
  const elsewhere = 'elsewhere.example';
  // Unlike fetch, this can send a false host.
  const post = async (path: string, body: object, session = {}) => {
    // Both headers name the false host. The session's header is added last and only where a call
    // needs it.
    const headers = { host: elsewhere, origin: `https://${elsewhere}`, ...session };
    const sent = request(url + path, { method: 'POST', headers }).end(JSON.stringify(body));
    const [response] = (await once(sent, 'response')) as [IncomingMessage];
    // Joins the redirect target and the body, so a link is found in whichever of them the server
    // puts it.
    return (response.headers.location ?? '') + (await text(response));
  };

  const agent = state.world.userOf(pinar, 'Emlakci');
  assert.ok(agent);
  const contract = { Ad: 'a.pdf', Boyut: '4', Belge: 'data:application/pdf;base64,JVBERg==' };
  const asked = { zeminHisseId: 318503658, yetkiliUserTcNo: riza, belgeList: [contract] };
  // The body names the false host as well. The answer is ignored here, because the link is in the
  // message that the server sends, read below from `state.sent`.
  await post(
    '/emlakci/api/YetkiTalepEt',
    { selectedItemList: [asked], apihost: `https://${elsewhere}` },
    { 'x-access-token': state.sessions.start(agent).token },
  );
  // Stores a known answer under 'x', which the request for file data below sends as its `refresh`.
  state.memory(captchas).set('x', 'A');
  const links = [
    state.sent.at(-1)?.text,
    await post('/auth/loginredirect', { tcKimlikNo: '', portal: 'Vatandas' }),
    await post('/api/get_file_data', { file_code: '48172036', refresh: 'x', answer: 'a' }),
    await post('/disari/e-devlet?portal=Vatandas', {}),
  ];
  // Closing before the assertions keeps a failed one from leaving this server open.
  close();
  // A link that is missing becomes an empty text and fails here, so the check for the false host
  // cannot pass for lack of links.
  for (const link of links) assert.match(link ?? '', new RegExp(address));
  assert.doesNotMatch(links.join(), new RegExp(elsewhere));
});

test('has every text in both languages, with the same values to put in, and all that the code asks for', () => {
  const [tr, en] = [dictionary('tr'), dictionary('en')];
  assert.deepEqual(Object.keys(tr).sort(), Object.keys(en).sort());
  // Collects the placeholders of a text, such as `{{count}}`. Sorting allows each language its own
  // word order, but a placeholder used twice in one and once in the other still fails.
  const values = (text = '') => [...text.matchAll(/{{\s*\w+\s*}}/g)].map(String).sort();
  for (const key of Object.keys(tr)) assert.deepEqual(values(tr[key]), values(en[key]), key);

  // Searches the application's and the areas' sources for text keys, leaving out names that end in
  // `.spec.ts` or `.test.ts`. A file without keys gives null, hence the empty list. The result
  // holds the keys themselves, so a failure shows which texts to add.
  const missing = ['../src/', 'areas/']
    .map((folder) => new URL(folder, import.meta.url))
    .flatMap((folder) =>
      readdirSync(folder, { recursive: true, encoding: 'utf8' })
        .filter((file) => /(?<!\.spec|\.test)\.(ts|html)$/.test(file))
        .flatMap((file) => readFileSync(new URL(file, folder), 'utf8').match(keys) ?? []),
    )
    .filter((key) => !(key in tr));
  assert.deepEqual(missing, []);
});

/** Matches whatever begins like a text key in the code. Keys built from a record's id are not checked. */
const keys = /\b(?:app|yonetim|node_apptools)_\w+/g;
