// Who may call what: portals, and the roles of institutions' users. rights.ts says whose a record is.
import { isOver } from './calendar.ts';
import type { Portal, User } from './tables.ts';
import type { World } from './world.ts';

/** The roles of institutions' users, by their ids in contents/roles.json. */
export const roles = {
  search: 1,
  applications: 2,
  documents: 3,
  seizures: 4,
  declarations: 5,
  projects: 6,
  valuation: 7,
  callCentre: 8,
  users: 9,
  log: 10,
} as const;
export type Role = (typeof roles)[keyof typeof roles];

/** The roles that an institution's user has today. A role lasts through its last day. */
export const rolesOf = (world: World, user: User): number[] =>
  world
    .table('memberships')
    .filter((row) => row.kullaniciId === user.id && !row.silindi)
    .filter(({ baslangic, bitis }) => baslangic <= new Date() && !isOver(bitis))
    .flatMap((row) => row.roller);

/** Whom an operation admits: everybody in a portal, or an institution's users with a role. */
export type Admitted = Portal | Role;

export const isAmong = (world: World, user: User, admitted: readonly Admitted[]): boolean =>
  [user.portal, ...rolesOf(world, user)].some((held) => admitted.some((one) => one === held));

/** An institution's user who is switched off, or whose period is over, no longer acts for it. */
export const isSuspended = (world: World, user: User): boolean =>
  user.portal === 'Kurum' && !rolesOf(world, user).length;

/** The wizards for seizures and declarations begin with a search too. */
export const searchRoles = [roles.search, roles.seizures, roles.declarations];
/** Appraisers, and an institution's call-centre staff, act for whomever they name. */
export const callerAgents = ['Degerlemeci', roles.callCentre] as const;
export const applicants = ['Vatandas', 'Sirket', 'Emlakci', roles.applications] as const;
export const documentCustomers = ['Vatandas', 'Sirket', roles.documents] as const;
export const valuationCustomers = ['Vatandas', 'Sirket', roles.valuation, ...callerAgents] as const;
export const formAuthors = ['Degerlemeci', roles.valuation] as const;
export const projectViewers = ['Degerlemeci', roles.projects, ...searchRoles] as const;
