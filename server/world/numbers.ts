// Running numbers and codes. A row's id comes from `world.newId()`.
import { randomInt } from 'node:crypto';
import type { Yevmiye } from './tables.ts';
import type { World } from './world.ts';

/** One more than the highest number that these rows have in the field. */
export const nextNumber = <Field extends string>(
  rows: Record<Field, number | null>[],
  field: Field,
): number => Math.max(0, ...rows.map((row) => row[field] ?? 0)) + 1;

/** A random code of eight digits that isn't taken yet. */
export function newCode(taken: (string | undefined)[]): string {
  const code = String(randomInt(10_000_000, 100_000_000));
  return taken.includes(code) ? newCode(taken) : code;
}

export function newJournalEntry(world: World): Yevmiye {
  const entries = world
    .table('annotations')
    .flatMap(({ tesis, terkin }) => [tesis, terkin].filter((entry) => entry !== null));
  return { tarih: new Date(), yevmiyeNo: nextNumber(entries, 'yevmiyeNo') };
}
