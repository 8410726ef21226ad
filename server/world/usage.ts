/*
 * Keeps one row of query counts per user and day, created at the first query and incremented in
 * place afterwards.
 */
import { midnight } from './calendar.ts';
import type { Estate, User } from './tables.ts';
import type { World } from './world.ts';

/** Counts a query in the user's usage row for today. */
export function logQuery(world: World, user: User, found: Estate[]): void {
  const today = midnight();
  const usage = world.table('usage');
  let row = usage.find(
    ({ kullaniciId, tarih }) => kullaniciId === user.id && tarih.getTime() === today.getTime(),
  );
  if (!row) {
    row = {
      kullaniciId: user.id,
      tarih: today,
      ucretli: false,
      anaTasinmaz: 0,
      bagimsizBolum: 0,
      daimiHak: 0,
      basarili: 0,
      tasinmazYok: 0,
      basarisiz: 0,
    };
    // The table holds this same object, so the increments below reach it.
    usage.push(row);
  }
  // Counts the query once, then each estate by type: one parcel with two units adds 1, 1 and 2.
  if (found.length) row.basarili++;
  else row.tasinmazYok++;
  for (const { tip } of found) {
    if (tip === 'AnaTasinmaz') row.anaTasinmaz++;
    else if (tip === 'BagimsizBolum') row.bagimsizBolum++;
    else row.daimiHak++;
  }
}
