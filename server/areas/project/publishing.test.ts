/*
 * Checks that an approved drawing can be published on the map server and then drawn through the
 * WMS proxy, by the user who published it. The tests share one server and its in-memory world, so
 * they depend on their order: the first expects no published layer yet, and the second changes fee
 * payments for good. Requests to the proxy carry their WMS query enciphered, together with a
 * session token. The last test repeats the drawing through a second port made by mapPort and looks
 * into the returned image.
 */
import assert from 'node:assert/strict';
import { createCipheriv, createHash, randomBytes } from 'node:crypto';
import type { AddressInfo } from 'node:net';
import { test } from 'node:test';
import { mapPort } from '../../map-port.ts';
import { belgin, elif, irem } from '../../test-people.ts';
import { testServer } from '../../test-server.ts';
import { applicationsOf, appraiserFees } from '../../world/appraisals.ts';
import { projectBounds } from './drawing-page.ts';

const { state, ask, url } = await testServer();
const { world } = state;

/**
 * Belgin signs in through the institution portal, the others through their default one. With
 * ZeminId left null an appraiser has no real estate to show a payment for, so the appraiser test
 * passes the flat.
 */
const publishes = async (who: string, DosyaId: number, ZeminId: number | null = null) => {
  const element = JSON.stringify({ DosyaId, ZeminId, IslemId: null });
  const portal = who === belgin ? 'Kurum' : undefined;
  return (await ask(who, 'AddToGeoserver', { element }, portal)).success;
};

/**
 * Each call starts a new session for the user, so what is drawn depends on the user and not on the
 * session that published. The colon and commas are percent-encoded before the query is enciphered,
 * because the whole WMS query travels inside the single prm parameter.
 */
function askProxy(who: string, DosyaId: number, host = url): Promise<Response> {
  const user = world.userOf(who, who === belgin ? 'Kurum' : undefined);
  assert.ok(user);
  const { minx, miny, maxx, maxy } = projectBounds;
  const view = `WIDTH=200&HEIGHT=140&BBOX=${[minx, miny, maxx, maxy].join('%2C')}`;
  const query = `/wms?SERVICE=WMS&LAYERS=projeler%3Adosya_${DosyaId}&${view}`;
  return fetch(`${host}/proxy/wms?prm=${encipher(query)}`, {
    headers: {
      'x-access-token': state.sessions.start(user).token,
      origin: 'http://localhost:4200',
    },
  });
}

const draws = async (who: string, DosyaId: number) =>
  ((await (await askProxy(who, DosyaId)).json()) as { success: boolean }).success;

test('publishes approved drawings only, and draws them for that user alone', async () => {
  const [approved, waiting] = [171066, 171026];
  assert.equal(await draws(belgin, approved), false);
  assert.equal(await publishes(belgin, approved), true);
  assert.equal(await publishes(belgin, waiting), false);
  assert.equal(await publishes(elif, approved), false);
  assert.equal(await draws(belgin, approved), true);
  assert.equal(await draws(belgin, waiting), false);
  assert.equal(await draws(elif, approved), false);
});

test('publishes for an appraiser while the payment for that real estate is valid', async () => {
  const [flat, itsShare, itsDrawing, otherDrawing] = [20406868, 318506263, 171004, 171066];
  const user = world.userOf(irem);
  const [application] = user ? applicationsOf(world, user) : [];
  assert.ok(application);
  // The application is made to cover this share and its appraiser fees are paid as of now, so the
  // refusal of the other drawing can only come from the drawing belonging to a different parcel.
  application.hisseler = [itsShare];
  for (const fee of appraiserFees(world, application)) fee.odeme = new Date();
  assert.equal(await publishes(irem, itsDrawing, flat), true);
  assert.equal(await publishes(irem, otherDrawing, flat), false);
  assert.equal(await draws(irem, itsDrawing), true);

  // Payments moved back to 1970 are no longer valid. The layer published above is still recorded,
  // so the last assertion shows that permission is checked again at each drawing and not only at
  // publishing.
  for (const fee of world.table('fees')) fee.odeme = new Date(0);
  assert.equal(await publishes(irem, itsDrawing, flat), false);
  assert.equal(await draws(irem, itsDrawing), false);
});

test('draws on a port that pages of any address may ask', async (t) => {
  const port = mapPort(Number(new URL(url).port)).listen(0, '127.0.0.1');
  t.after(() => port.close().closeAllConnections());
  // Port 0 lets the system choose a free port, and address() has no port to give before the
  // listening event.
  await new Promise((ready) => port.once('listening', ready));
  const host = `http://127.0.0.1:${(port.address() as AddressInfo).port}`;

  await publishes(belgin, 171066);
  const response = await askProxy(belgin, 171066, host);
  assert.equal(response.headers.get('access-control-allow-origin'), '*');
  const { data = [] } = (await response.json()) as { data?: number[] };
  // A PNG starts with one non-text byte followed by the letters PNG. Its width fills bytes 16 to
  // 19 and its height bytes 20 to 23, highest byte first, so 200 and 140 stand in bytes 19 and 23
  // alone.
  assert.equal(Buffer.from(data).subarray(1, 4).toString(), 'PNG');
  assert.deepEqual([data[19], data[23]], [200, 140]);

  // A browser sends this preflight before a cross-origin request with a custom header such as
  // x-access-token.
  const asked = await fetch(`${host}/proxy/wms`, { method: 'OPTIONS' });
  assert.equal(asked.headers.get('access-control-allow-headers'), '*');
});

/** As the application does it. */
function encipher(text: string): string {
  // The result has the salted layout of OpenSSL: an 8-byte marker, the 8-byte salt, then the
  // ciphertext. Each MD5 round hashes the previous digest with the passphrase and salt. Two rounds
  // of 16 bytes make the 32-byte key and a third makes the IV, so the receiver can derive both
  // from the salt it reads.
  const salt = randomBytes(8);
  const md5 = (...parts: Buffer[]) =>
    createHash('md5')
      .update(Buffer.concat([...parts, Buffer.from('Morvela-10'), salt]))
      .digest();
  const [first, second] = [md5(), md5(md5())];
  const cipher = createCipheriv('aes-256-cbc', Buffer.concat([first, second]), md5(second));
  const marked = [Buffer.from('Salted__'), salt, cipher.update(text), cipher.final()];
  return Buffer.concat(marked).toString('base64');
}
