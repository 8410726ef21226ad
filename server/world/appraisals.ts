import { feesOf } from './fees.ts';
import { inForce } from './rights.ts';
import type { AppraiserApplication, Fee, User } from './tables.ts';
import type { World } from './world.ts';

export const appraiserFees = (world: World, { id }: AppraiserApplication): Fee[] =>
  feesOf(world, 'degerlemeciBasvurusu', id);

/** Returns an appraiser's applications for title information, without the withdrawn ones. */
export const applicationsOf = (world: World, { id }: User): AppraiserApplication[] =>
  world
    .table('appraiser-applications')
    .filter(({ kullaniciId, iptal }) => kullaniciId === id && !iptal);

/** Returns the authorities in force that other appraisers have granted to this one. */
export const passedOnTo = (world: World, { id }: User) =>
  world
    .table('appraiser-authorities')
    .filter((authority) => authority.alanKullaniciId === id && inForce(authority));

/** Returns the own and passed-on applications that cover a real estate, paid or not. */
export function applicationsFor(world: World, user: User, estateId: number) {
  const isThere = (shareId: number) => world.row('shares', shareId).tasinmazId === estateId;
  const passedOn = passedOnTo(world, user).filter(({ hisseId }) => isThere(hisseId));
  return [
    ...applicationsOf(world, user).filter(({ hisseler }) => hisseler.some(isThere)),
    ...passedOn.map(({ basvuruId }) => world.row('appraiser-applications', basvuruId)),
  ];
}
