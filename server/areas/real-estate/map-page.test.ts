/*
 * Fetches map tiles from a started server and checks format, size, access and refusals.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { start } from '../../server.ts';

test('draws the land around parcels, for pages of any address, and nothing beyond the map', async (t) => {
  const server = await start();
  t.after(() => server.close());
  const tile = async (address: string) => {
    const response = await fetch(`${server.url}/harita/${address}`);
    return { response, bytes: Buffer.from(await response.arrayBuffer()) };
  };
  // Selvili Tepe in Ankara, and the open land east of it
  const [town, land] = [await tile('16/38750/24843.png'), await tile('16/38850/24843.png')];
  assert.equal(town.response.headers.get('content-type'), 'image/png');
  assert.equal(town.response.headers.get('access-control-allow-origin'), '*');
  // A PNG holds its width at byte 16 and its height at byte 20.
  assert.deepEqual([town.bytes.readUInt32BE(16), town.bytes.readUInt32BE(20)], [256, 256]);
  // Streets and houses compress worse than open land.
  assert.ok(town.bytes.length > 10 * land.bytes.length);
  // Zoom 16 ends at column 65535; the others exceed the zoom, lack a part or have another ending.
  for (const address of ['16/65536/1.png', '20/1/1.png', '16/1.png', '16/1/1.jpg']) {
    assert.equal((await tile(address)).response.status, 404, address);
  }
});
