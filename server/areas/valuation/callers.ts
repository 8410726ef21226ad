// Appraisers and call-centre staff act for whomever they name. They get a caller's data only after
// a search in that caller's name, or they could read and change everybody's by trying numbers.
import type { SignedInCall } from '../../operation.ts';
import { partyOf } from '../../world/rights.ts';
import type { Valuation } from '../../world/tables.ts';
import { actsForCallers, holdersOf } from '../../world/valuations.ts';

const create = () => new Set<string>();

export function rememberCallers({ state, session }: SignedInCall, parties: number[]): void {
  for (const party of parties) state.memory(create).add(`${session.user.id} ${party}`);
}

export const isCaller = ({ state, session }: SignedInCall, party: number): boolean =>
  state.memory(create).has(`${session.user.id} ${party}`);

/** Finds a request by its number. To a user who may not see it, it doesn't exist. */
export function valuationFor(call: SignedInCall, talepNo: number): Valuation | undefined {
  const { world } = call.state;
  const { user } = call.session;
  const isInSight = (holder: number) =>
    holder === partyOf(user) || (actsForCallers(world, user) && isCaller(call, holder));
  return world
    .table('valuations')
    .find((row) => row.talepNo === talepNo && holdersOf(world, row).some(isInSight));
}
