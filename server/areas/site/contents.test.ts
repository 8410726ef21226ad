/*
 * Checks the public contents as a visitor who isn't signed in sees them: the list with its window
 * and search, and the pictures in both ways of delivery. Both tests share one server, which works
 * because they only read.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { IcerikCevabi } from '../../../src/app/core/api/records-site.ts';
import { testServer } from '../../test-server.ts';

const { url, ask } = await testServer();

/**
 * Fills in a complete body, since the operation expects all fields; a test names only what it
 * changes.
 */
const contents = (query: object) =>
  ask<IcerikCevabi>(null, '/yonetim/api/IcerikGetir', {
    ...{ IcerikTurID: 3, Offset: 0, Limit: 0, Search: '', Aktif: true, Pinned: false },
    ...query,
  });
const ids = ({ result }: IcerikCevabi) => result?.map(({ ID }) => ID);

test('gives a window of the news, all of them without a limit, and finds Turkish words in either case', async () => {
  const all = await contents({});
  assert.equal(all.total, all.result?.length);
  // Offset 1 and Limit 2 must give the second and third row, while total still counts all of them.
  const window = await contents({ Offset: 1, Limit: 2 });
  assert.deepEqual(ids(window), ids(all)?.slice(1, 3));
  assert.equal(window.total, all.total);
  // The capital İ has to match a small i, which plain toLowerCase doesn't give.
  assert.deepEqual(ids(await contents({ Search: 'İNGİLİZCE' })), [41]);
});

test('sends pictures as bytes, by name or not at all, and streams every one that is named', async () => {
  // Asks for several kinds of contents, so that rows with embedded bytes, rows with a file name
  // and rows without a picture are all among them.
  const records = await Promise.all([1, 2, 3, 4, 7].map((kind) => contents({ IcerikTurID: kind })));
  const rows = records.flatMap(({ result }) => result ?? []);
  const inside = rows.filter((row) => row.GorselData);
  // A PNG file starts with one byte that isn't a letter, followed by the letters PNG, hence the
  // slice from 1 to 4.
  assert.deepEqual(inside[0]?.GorselData?.data.slice(1, 4), [...Buffer.from('PNG')]);
  assert.ok(rows.some((row) => !row.GorselUrl));

  const stream = (fileName: string) =>
    fetch(`${url}/yonetim/api/GetImageStream?fileName=${fileName}`);
  for (const { GorselUrl } of rows) {
    if (!GorselUrl) continue;
    const { status, headers } = await stream(GorselUrl);
    assert.deepEqual([status, headers.get('content-security-policy')], [200, 'sandbox']);
  }
  // A name that leads out of the folder must not be found. It stands in the query, where fetch
  // leaves the dots as they are.
  assert.equal((await stream('../../../package.json')).status, 404);
});
