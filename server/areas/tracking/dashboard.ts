/*
 * Answers the requests behind a portal's first page: its land and application figures, and the
 * user's one-time rating of the portal. The dashboard handler turns the user's applications into a
 * list of progress values and counts that list per value, while the two land figures come from
 * separate lookups that branch on the portal. The figures are worked out afresh from the world on
 * each call. Just the rating is written, onto the session's user, and the read operation reports
 * it back.
 */
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import type { DashboardCevabi, PortalPuani } from '../../../src/app/core/api/records-site.ts';
import { number, oneOf } from '../../body.ts';
import { ownAccount, refusal, type Operations, type SignedInCall } from '../../operation.ts';
import {
  applicationsOf,
  appraiserFees,
  estatesOf,
  grantsAmong,
  passedOnTo,
  standingOf,
  type Standing,
} from '../../world/appraisals.ts';
import { beneficiaryRows } from '../../world/beneficiaries.ts';
import { dayLength } from '../../world/calendar.ts';
import { paidOn } from '../../world/fees.ts';
import { ownedBy } from '../../world/land.ts';
import { authoritiesOf, partyOf } from '../../world/rights.ts';
import { applicants, isAmong, isSuspended } from '../../world/roles.ts';
import { progressOf, trackedBy, type Progress } from '../../world/tracking.ts';

/** Appraisers count what they paid for and may still see. */
function ownEstates({ state: { world }, session: { user } }: SignedInCall, validDays: number) {
  // The day limit matters to appraisers alone; for other portals the count is simply the land
  // their party owns.
  if (user.portal !== 'Degerlemeci') return ownedBy(world, partyOf(user)).length;
  // With validDays 30, a fee paid 29 days ago still counts. The comparison is strict, so one paid
  // exactly at the cut-off doesn't.
  const since = Date.now() - validDays * dayLength;
  // An unpaid application gets time 0, which lies before the cut-off and so drops out. The estates
  // of the remaining applications are joined without removing repeats.
  return applicationsOf(world, user)
    .filter((one) => (paidOn(appraiserFees(world, one))?.getTime() ?? 0) > since)
    .flatMap((one) => estatesOf(world, one)).length;
}

/**
 * The same figure has another source in each portal: grants passed on for appraisers, beneficiary
 * rows for institutions, and authorities held for the rest.
 */
function othersEstates({ state: { world }, session: { user } }: SignedInCall): number {
  switch (user.portal) {
    case 'Degerlemeci':
      return grantsAmong(world, passedOnTo(world, user)).length;
    case 'Kurum':
      return beneficiaryRows(world, partyOf(user), 0).length;
    default:
      return authoritiesOf(world, partyOf(user)).length;
  }
}

/**
 * Record<Standing, …> makes the type checker ask for an entry when a new standing is added. An
 * application that goes from paid to runOut stays in the completed figure.
 */
const appraisersProgress: Record<Standing, Progress> = {
  open: 'inProgress',
  paid: 'completed',
  runOut: 'completed',
  overdue: 'cancelled',
  withdrawn: 'cancelled',
};

/** How far each application is that the portal's tracking page lists. */
function progressOfAll({ state: { world }, session: { user } }: SignedInCall): Progress[] {
  // A user who isn't among the applicants gets an empty list, so the three application figures
  // become 0 rather than an error.
  if (user.portal !== 'Degerlemeci') {
    return isAmong(world, user, applicants) ? trackedBy(world, user).map(progressOf) : [];
  }
  return world
    .table('appraiser-applications')
    .filter(({ kullaniciId }) => kullaniciId === user.id)
    .map((one) => appraisersProgress[standingOf(world, one)]);
}

/** /genel/api: the figures of a portal's first page, and how the user likes the portal. */
export const operations: Operations = {
  '/genel/api/GetirDashboardData': ownAccount(
    { OdemeGecerlilikGunSayisi: number },
    ({ OdemeGecerlilikGunSayisi }, call): DashboardCevabi => {
      const states = progressOfAll(call);
      // Suspension sets both land figures to 0 but leaves the application counts as they are.
      const actsForOwner = !isSuspended(call.state.world, call.session.user);
      const count = (progress: Progress) => states.filter((one) => one === progress).length;
      return {
        success: true,
        DashboardData: {
          TasinmazData: {
            ToplamTasinmaz: actsForOwner ? ownEstates(call, OdemeGecerlilikGunSayisi) : 0,
            ToplamYetki: actsForOwner ? othersEstates(call) : 0,
          },
          BasvuruData: {
            islemde: count('inProgress'),
            tamamlandi: count('completed'),
            iptal: count('cancelled'),
          },
        },
      };
    },
  ),

  '/genel/api/GetirPortalDegerlendir': ownAccount(
    {},
    (
      _,
      { session: { user } },
    ): ApiCevabi<{ enable: boolean; degerlendirmeSonucu: PortalPuani | null }> => ({
      success: true,
      data: { enable: user.portalPuani === null, degerlendirmeSonucu: user.portalPuani },
    }),
  ),

  // A user can rate the portal only once.
  '/genel/api/PortalDegerlendir': ownAccount(
    { val: oneOf(0, 1, 2) },
    ({ val }, { session: { user } }): ApiCevabi => {
      // The test is against null because 0 is a valid rating; a truthiness test would let a user
      // who gave 0 rate again.
      if (user.portalPuani !== null) return refusal('Portalı daha önce değerlendirdiniz.');
      user.portalPuani = val;
      return { success: true };
    },
  ),
};
