// Which applications a user can follow. The tracking page and the dashboard's counts share this rule.
import { isOwnApplication } from './rights.ts';
import type { Application, User } from './tables.ts';
import type { World } from './world.ts';

export type Progress = 'inProgress' | 'completed' | 'cancelled';

/** An application that waits for missing documents (20) is still in progress. */
export function progressOf({ durum }: Application): Progress {
  if (durum === 32) return 'completed';
  return durum === 30 || durum === 33 ? 'cancelled' : 'inProgress';
}

/** Newest first, without those that the user removed and the finished ones of the LUMO channel. */
export const trackedBy = (world: World, user: User): Application[] =>
  world
    .table('applications')
    .filter((one) => isOwnApplication(user, one) && !one.kaldiranlar?.includes(user.id))
    .filter((one) => one.kanal !== 'LUMO' || progressOf(one) === 'inProgress')
    .sort((a, b) => b.tarih.getTime() - a.tarih.getTime() || b.id - a.id);
