import type { DegerlemeciYeri } from '../../src/app/core/api/records-valuation.ts';
import type { Letters } from '../../src/app/core/text/search.ts';
import { daysLeft, feesOf, stateOf } from './fees.ts';
import { estateOf, flatRow } from './land.ts';
import { inForce } from './rights.ts';
import type { AppraiserApplication, AppraiserAuthority, Estate, Fee, User } from './tables.ts';
import { matches } from './search.ts';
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
    ...grantsAmong(world, passedOn).map(({ basvuruId }) =>
      world.row('appraiser-applications', basvuruId),
    ),
  ];
}

/** "overdue" was never paid in full; "runOut" was, but its days have passed. */
export type Standing = 'open' | 'overdue' | 'paid' | 'runOut' | 'withdrawn';

export function standingOf(world: World, application: AppraiserApplication): Standing {
  if (application.iptal) return 'withdrawn';
  const fees = appraiserFees(world, application);
  const days = daysLeft(fees);
  if (days !== null) return days > 0 ? 'paid' : 'runOut';
  return fees.some((fee) => stateOf(fee) === 'expired') ? 'overdue' : 'open';
}

export const isValid = (world: World, application: AppraiserApplication): boolean =>
  standingOf(world, application) === 'paid';

/** Returns each real estate of an application once, however many shares it has. */
export const estatesOf = (world: World, { hisseler }: AppraiserApplication): Estate[] => [
  ...new Set(hisseler.map((shareId) => estateOf(world, shareId))),
];

/** One grant is stored as a row for each share of its real estate. */
export const isSameGrant = (world: World, a: AppraiserAuthority, b: AppraiserAuthority): boolean =>
  a.basvuruId === b.basvuruId &&
  a.alanKullaniciId === b.alanKullaniciId &&
  estateOf(world, a.hisseId) === estateOf(world, b.hisseId);

/** Keeps the first row of each grant. */
export const grantsAmong = (world: World, rows: AppraiserAuthority[]): AppraiserAuthority[] =>
  rows.filter((row) => rows.find((other) => isSameGrant(world, row, other)) === row);

/** The fields with which all of an appraiser's lists name a real estate. */
export function placeFields(world: World, estate: Estate): DegerlemeciYeri {
  const row = flatRow(world, estate);
  return {
    ZeminId: estate.id,
    Nitelik: row.Nitelik,
    Il: row.IlAdi,
    Ilce: row.IlceAdi,
    Mahalle: row.MahalleAdi,
    Ada: row.AdaNo,
    Parsel: row.ParselNo,
    bbNo: row.BagimsizBolumNo,
  };
}

export const isSearched = (
  world: World,
  estate: Estate,
  searched: string,
  letters: Letters,
): boolean => matches(flatRow(world, estate), searched, letters);
