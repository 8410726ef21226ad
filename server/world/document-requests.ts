import { daysLeft, feesOf, stateOf } from './fees.ts';
import type { DocumentRequest } from './tables.ts';
import type { World } from './world.ts';

/** The values of `OdenmeDurumu`. */
export const documentStates = {
  expired: 1,
  paid: 2,
  /** A land-register record has only one fee, the deed fee. */
  soleFeeOpen: 3,
  bothFeesOpen: 4,
  revolvingFundOpen: 5,
  deedFeeOpen: 6,
  cancelled: 7,
} as const;

type DocumentState = (typeof documentStates)[keyof typeof documentStates];

/** A request expires when a fee isn't paid in time, and again when its payment runs out. */
export function documentStateOf(world: World, { id, iptal }: DocumentRequest): DocumentState {
  if (iptal) return documentStates.cancelled;
  const fees = feesOf(world, 'belgeTalebi', id);
  if (!fees.length) throw new Error(`Document request ${id} was never charged`);
  if (fees.some((fee) => stateOf(fee) === 'expired')) return documentStates.expired;

  const left = daysLeft(fees);
  if (left !== null) return left > 0 ? documentStates.paid : documentStates.expired;

  if (fees.length === 1) return documentStates.soleFeeOpen;
  const open = fees.filter((fee) => stateOf(fee) === 'open');
  if (open.length > 1) return documentStates.bothFeesOpen;
  return open[0]?.tur === 'TapuHarci'
    ? documentStates.deedFeeOpen
    : documentStates.revolvingFundOpen;
}
