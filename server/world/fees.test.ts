/*
 * Follows fees from charging through payment to expiry, and checks the states and prices that
 * depend on them. The tests use the records of a new World, so a payment in one test doesn't reach
 * the others. Only the first test mocks the clock, because it checks exact limits.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { dayLength } from './calendar.ts';
import { documentStateOf } from './document-requests.ts';
import { charge, daysLeft, feesOf, pay, stateOf, totalOf } from './fees.ts';
import { applicationPrices, appraiserPrices, documentPrices, valuationPrices } from './prices.ts';
import type { FeeSource } from './tables.ts';
import { paymentOf } from './title-record.ts';
import { World } from './world.ts';

test('a new fee is open through its last day, and its payment is valid for thirty days', (t) => {
  t.mock.timers.enable({ apis: ['Date'], now: new Date(2027, 0, 4, 10) });
  const world = new World();
  const price = { kaynak: 'belgeTalebi', kaynakId: 118032, tur: 'TapuHarci', tutar: 1 } as const;
  // Two equal charges still get different collection numbers, because each number is made from the
  // new fee's own id.
  const [paid, forgotten] = [charge(world, price), charge(world, price)];
  assert.notEqual(paid.eTahsilatNo, forgotten.eTahsilatNo);

  // The fee was charged on 4 January with seven days to pay, so it is due on 11 January at 23:59,
  // a minute from now.
  t.mock.timers.setTime(new Date(2027, 0, 11, 23, 58).getTime());
  assert.deepEqual([stateOf(paid), daysLeft([paid])], ['open', null]);
  pay(world, paid);
  // A single unpaid fee makes the result null for the whole group.
  assert.deepEqual([daysLeft([paid]), daysLeft([paid, forgotten])], [30, null]);

  // One millisecond of the thirty days remains, and it is rounded up to a whole day. The next tick
  // leaves exactly zero, which is reported as -1.
  t.mock.timers.tick(30 * dayLength - 1);
  assert.deepEqual([stateOf(paid), stateOf(forgotten), daysLeft([paid])], ['paid', 'expired', 1]);
  t.mock.timers.tick(1);
  assert.equal(daysLeft([paid]), -1);
});

test('a document request has the state of its fees, unless it was cancelled', () => {
  const world = new World();
  for (const [id, state, why] of [
    [118024, 2, 'both paid'],
    [118032, 3, 'its only fee is open'],
    [118038, 4, 'both open'],
    [118046, 5, 'the revolving-fund fee is open'],
    [118049, 6, 'the deed fee is open'],
    [118058, 1, 'not paid in time'],
    [118065, 1, 'paid three months ago'],
    [118066, 7, 'cancelled'],
  ] as const) {
    // The numbers are the values of `documentStates`. Request 118065 was paid, but counts as
    // expired because its payment has run out.
    assert.equal(documentStateOf(world, world.row('document-requests', id)), state, why);
  }
});

test('an appraiser’s application counts as paid only when both of its fees are', () => {
  const world = new World();
  // A function, so that the payment details are worked out again after `pay` has changed the fee.
  const first = () => paymentOf(world, world.row('appraiser-applications', 142015)).OdemeBilgi?.[0];
  assert.equal(first()?.TahakkukDurum, 'Odenmedi');
  const open = world.row('fees', 101091);
  pay(world, open);
  assert.deepEqual([first()?.TahakkukDurum, first()?.DekontNo], ['Odendi', open.dekontNo]);
});

test('new requests cost what those in the world did', () => {
  const world = new World();
  const charged = (kaynak: FeeSource, id: number) =>
    feesOf(world, kaynak, id).map(({ tur, tutar }) => ({ tur, tutar }));
  for (const { id, tip } of world.table('document-requests')) {
    assert.deepEqual(documentPrices(tip), charged('belgeTalebi', id));
  }
  // The second fee of a valuation or of an appraiser's application is an extra one.
  for (const { id, hisseler } of world.table('appraiser-applications')) {
    assert.deepEqual(appraiserPrices(hisseler), charged('degerlemeciBasvurusu', id).slice(0, 1));
  }
  for (const { id, kalemler } of world.table('valuations')) {
    const tariffs = kalemler.map(({ tarifeId }) => tarifeId);
    assert.deepEqual(valuationPrices(world, tariffs), charged('degerlemeTalebi', id).slice(0, 1));
  }
  assert.deepEqual(applicationPrices('0101'), charged('basvuru', 2260678));
  assert.deepEqual(applicationPrices('0108'), []);
  // One such request costs 380.4, so three make 114120 kuruş, or exactly 1141.2.
  assert.equal(totalOf([1, 2, 3].flatMap(() => documentPrices(1))), 1141.2);
});
