/*
 * Pins the calendar to Turkey's time, whatever zone the machine or a sending device is in.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { dayAndTime, isBetween, midnight } from './calendar.ts';

test('keeps Turkey’s time on any machine', (t) => {
  t.mock.timers.enable({ apis: ['Date'], now: new Date('2026-12-31T21:30Z') });
  assert.equal(dayAndTime(new Date()), '01-01-2027 00:30');
  // The clock already reads 1 January in Turkey, so seven days on is 8 January 00:00, which is
  // 21:00Z on the 7th.
  assert.equal(midnight(7).toISOString(), '2027-01-07T21:00:00.000Z');
});

test('reads a chosen day as the same date from any device', () => {
  for (const zone of ['-10:00', '-08:00', 'Z', '+03:00', '+13:00']) {
    const day = new Date(`2027-01-01T00:00${zone}`);
    const moments = [
      '2026-12-31T23:59',
      '2027-01-01T00:00',
      '2027-01-01T23:59',
      '2027-01-02T00:00',
    ];
    // These moments name no zone, so they are read as Turkey's time, while `day` keeps the
    // device's offset.
    const inside = moments.map((digits) => isBetween(new Date(digits), day, day));
    assert.deepEqual(inside, [false, true, true, false], zone);
  }
});
