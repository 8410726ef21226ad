// How far applications are, and whose they are. The wizard, tracking and the dashboard share these rules.
import { newestFirst } from './calendar.ts';
import { partyOf } from './rights.ts';
import type { Application, User } from './tables.ts';
import type { World } from './world.ts';

/** The values of an application's `durum`. */
export const applicationStates = {
  received: 10,
  inProgress: 11,
  documentsMissing: 20,
  withdrawn: 30,
  completed: 32,
  cancelled: 33,
};

export type Progress = 'inProgress' | 'completed' | 'cancelled';

export function progressOf({ durum }: Application): Progress {
  const { completed, withdrawn, cancelled } = applicationStates;
  if (durum === completed) return 'completed';
  return [withdrawn, cancelled].includes(durum) ? 'cancelled' : 'inProgress';
}

/** An application is a user's own when it is in their name, or when they filed it for somebody else. */
export const isOwnApplication = (user: User, { basvuranId, kullaniciId }: Application): boolean =>
  basvuranId === partyOf(user) || kullaniciId === user.id;

/** A share can be the subject of one unfinished application at a time. */
export const hasOpenApplication = (world: World, shareId: number): boolean =>
  world
    .table('applications')
    .some((one) => progressOf(one) === 'inProgress' && one.hisseler.includes(shareId));

/** Newest first, without those that the user removed and the finished ones of the LUMO channel. */
export const trackedBy = (world: World, user: User): Application[] =>
  world
    .table('applications')
    .filter((one) => isOwnApplication(user, one) && !one.kaldiranlar?.includes(user.id))
    .filter((one) => one.kanal !== 'LUMO' || progressOf(one) === 'inProgress')
    .sort((a, b) => newestFirst(a, b) || b.id - a.id);
