import type { DegerlemeciOdemesi } from '../../../core/api/records-title';

const day = 24 * 60 * 60 * 1000;

/** Whether an appraiser has paid for a record within the last `validDays` days. */
export const isPaidFor = (
  payments: DegerlemeciOdemesi[] | null | undefined,
  validDays: number,
): boolean =>
  (payments ?? []).some(({ OdemeBilgi }) => {
    const state = OdemeBilgi?.[0];
    if (state?.TahakkukDurum !== 'Odendi') return false;
    const elapsed = Date.now() - new Date(state.OdemeTarihi ?? NaN).getTime();
    // A phone whose clock is behind gives a negative time, which must not open a period of no days.
    return validDays > 0 && elapsed < validDays * day;
  });
