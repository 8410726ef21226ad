/*
 * Drives the payment page over HTTP and checks both the returned page and the fee rows behind it.
 * The tests share the server's world, so they can charge fees directly and see at once what a
 * visit changed.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { testServer } from '../../test-server.ts';
import { charge } from '../../world/fees.ts';

const { url, state } = await testServer();
const { world } = state;

/**
 * With fee ids it posts them as the page's button does; without, it opens the page. fetch follows
 * redirects, so a post also ends in the text of a page.
 */
async function visit(no: string, ...feeIds: number[]): Promise<string> {
  const response = await fetch(
    `${url}/disari/harc-odeme?no=${encodeURIComponent(no)}`,
    feeIds.length ? { method: 'POST', body: new URLSearchParams({ ucretler: feeIds.join() }) } : {},
  );
  return response.text();
}

test('takes no payment for a fee that is paid, expired or cancelled, and says why', async () => {
  for (const [id, reason] of [
    [101039, 'Ödendi'],
    [101052, 'Ödeme süresi doldu'],
    [101055, 'iptal edildiği için'],
    [101095, 'iptal edildiği için'],
  ] as const) {
    // A copy, because comparing a live row with itself would prove nothing.
    const before = { ...world.row('fees', id) };
    const page = await visit(before.eTahsilatNo, id);
    assert.ok(page.includes(reason) && !page.includes('<button'), String(id));
    assert.deepEqual(world.row('fees', id), before);
  }
});

test('pays the fees of one order under its number, and no fee of another', async () => {
  const price = { kaynak: 'belgeTalebi', tur: 'TapuHarci', tutar: 1 } as const;
  const first = charge(world, { ...price, kaynakId: 118032 });
  const second = charge(world, { ...price, kaynakId: 118094, eTahsilatNo: first.eTahsilatNo });
  const other = charge(world, { ...price, kaynakId: 118015 });
  // All three ids go out under the first number, and the fee of the other order must be ignored.
  await visit(first.eTahsilatNo, first.id, second.id, other.id);
  assert.deepEqual(
    [first, second, other].map(({ odeme, dekontNo }) => Boolean(odeme && dekontNo)),
    [true, true, false],
  );
});

test('shows an unknown number again as text, never as markup', async () => {
  const page = await visit('"><script>');
  assert.match(page, /bulunamadı/);
  assert.doesNotMatch(page, /<script/);
});
