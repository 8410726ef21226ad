import { forRole, type InstitutionCall } from '../../operation.ts';
import { dayLength } from '../../world/calendar.ts';
import { roles, rolesOf } from '../../world/roles.ts';
import { read } from '../../world/world.ts';

interface RoleTable {
  roller: { ID: number; Aciklama: string }[];
  kurumTurleri: Record<string, { roller: number[] } | undefined>;
}

export const roleTable = () => read<RoleTable>('contents/roles.json');

export const forAdministrators = forRole(roles.users);

export function holdsAll({ state, session }: InstitutionCall, wanted: number[]): boolean {
  const held = rolesOf(state.world, session.user);
  return wanted.every((role) => held.includes(role));
}

/** A period lasts two years at most. The extra day allows for the phone's time zone and leap days. */
export function isTooLong(start: Date, end: Date): boolean {
  const last = new Date(start);
  last.setFullYear(last.getFullYear() + 2);
  return end.getTime() > last.getTime() + dayLength;
}
