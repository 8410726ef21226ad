import { feesOf } from './fees.ts';
import { inForce } from './rights.ts';
import type { AppraiserApplication, Fee, User } from './tables.ts';
import type { World } from './world.ts';

export const appraiserFees = (world: World, { id }: AppraiserApplication): Fee[] =>
  feesOf(world, 'degerlemeciBasvurusu', id);

/** An appraiser's own applications for title information. */
export const applicationsOf = (world: World, { id }: User): AppraiserApplication[] =>
  world
    .table('appraiser-applications')
    .filter(({ kullaniciId, iptal }) => kullaniciId === id && !iptal);

/** The shares whose information others passed on to an appraiser, and by which application. */
export const passedOnTo = (world: World, { id }: User) =>
  world
    .table('appraiser-authorities')
    .filter((authority) => authority.alanKullaniciId === id && inForce(authority));

/** The applications by which an appraiser may see a real estate, if they are paid. */
export function applicationsFor(world: World, user: User, estateId: number) {
  const isThere = (shareId: number) => world.row('shares', shareId).tasinmazId === estateId;
  const passedOn = passedOnTo(world, user).filter(({ hisseId }) => isThere(hisseId));
  return [
    ...applicationsOf(world, user).filter(({ hisseler }) => hisseler.some(isThere)),
    ...passedOn.map(({ basvuruId }) => world.row('appraiser-applications', basvuruId)),
  ];
}
