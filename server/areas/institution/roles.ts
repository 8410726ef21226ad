import { forRole, type InstitutionCall } from '../../operation.ts';
import { dayLength } from '../../world/calendar.ts';
import { rolesOf } from '../../world/rights.ts';
import { read } from '../../world/world.ts';

interface RoleTable {
  roller: { ID: number; Aciklama: string }[];
  kurumTurleri: Record<string, { roller: number[] } | undefined>;
}

export const roleTable = () => read<RoleTable>('contents/roles.json');

/** For users with the role "Kullanıcı yönetimi". */
export const forAdministrators = forRole(9);

export function holdsAll({ state, session }: InstitutionCall, roles: number[]): boolean {
  const held = rolesOf(state.world, session.user);
  return roles.every((role) => held.includes(role));
}

/** A period lasts two years at most. The extra day allows for the phone's time zone and leap days. */
export function isTooLong(start: Date, end: Date): boolean {
  const last = new Date(start);
  last.setFullYear(last.getFullYear() + 2);
  return end.getTime() > last.getTime() + dayLength;
}
