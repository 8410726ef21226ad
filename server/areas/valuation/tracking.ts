/*
 * Lists valuation requests, names their appraisers and cancels requests that still await payment.
 * A listing picks the valuations, remembers their holders for the call, and turns them into rows.
 * The other two operations get their valuation from `valuationFor`, which takes the same call, so
 * an appraiser has to list a caller's requests before cancelling one. They also require the
 * application id to match the request number.
 */
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import type {
  DegerlemeciBilgisi,
  DegerlemeTalepKaydi,
} from '../../../src/app/core/api/records-valuation.ts';
import { id, oneOf, orNull, text } from '../../body.ts';
import { refusal, signedIn, type Operations, type SignedInCall } from '../../operation.ts';
import { newestFirst } from '../../world/calendar.ts';
import { notify } from '../../world/notify.ts';
import { numberOf } from '../../world/parties.ts';
import { partyOf } from '../../world/rights.ts';
import { valuationCustomers } from '../../world/roles.ts';
import {
  actsForCallers,
  askingOrganisation,
  holdersOf,
  valuationStatus,
} from '../../world/valuations.ts';
import { rememberCallers, valuationFor } from './callers.ts';
import { heldBy, namedBy, requestFilter, type RequestFilter } from './request-filter.ts';
import { appraiserRows, valuationRows } from './request-rows.ts';

const query = { BasvuranTckn: text, FiltreData: orNull(requestFilter) };
const notFound = refusal('Değerleme talebi bulunamadı.');

/**
 * Serves both listing operations; `Durum` is undefined in the one that doesn't filter by status.
 */
function listRequests(
  {
    BasvuranTckn,
    FiltreData,
    Durum,
  }: { BasvuranTckn: string; FiltreData: RequestFilter | null; Durum?: string },
  call: SignedInCall,
): ApiCevabi<DegerlemeTalepKaydi[]> {
  const { world } = call.state;
  const { user } = call.session;
  // `BasvuranTckn` must be the user's own number even when the search is about somebody else. An
  // agent sends their own number there and describes the caller in `FiltreData`, which needs the
  // right to act for callers.
  if (BasvuranTckn !== numberOf(world, user.kisiId) || (FiltreData && !actsForCallers(world, user)))
    return refusal('Başkasının taleplerini görme yetkiniz yok.');
  const found = FiltreData ? namedBy(world, FiltreData) : heldBy(world, partyOf(user));
  // Holders are remembered before the filter by `Durum`, so a caller counts as listed even if none
  // of their rows has the wanted status.
  rememberCallers(
    call,
    found.flatMap((valuation) => holdersOf(world, valuation)),
  );
  // The status is compared on the finished rows, since one request can give several.
  const data = found
    .sort(newestFirst)
    .flatMap((valuation) => valuationRows(world, valuation))
    .filter((row) => Durum === undefined || row.Durum === Durum);
  return { success: true, data };
}

/** /genel/api: listing valuation requests, their appraisers, and cancelling one. */
export const operations: Operations = {
  '/genel/api/GetirDegerlemeTalepBasvuruDetayliBilgi': signedIn(
    query,
    listRequests,
    ...valuationCustomers,
  ),

  '/genel/api/GetirDegerlemeTalepbyDurum': signedIn(
    { ...query, Durum: text },
    listRequests,
    ...valuationCustomers,
  ),

  '/genel/api/GetirDegerlemeTalepDegerlemeciBilgileri': signedIn(
    { KullaniciID: orNull(id), DegerlemeTalepNo: id, BasvuruId: id },
    ({ DegerlemeTalepNo, BasvuruId }, call): ApiCevabi<DegerlemeciBilgisi[]> => {
      const valuation = valuationFor(call, DegerlemeTalepNo);
      // A request that isn't found gives undefined here, and so gets the same answer as a wrong
      // `BasvuruId`.
      if (valuation?.basvuruId !== BasvuruId) return notFound;
      const data = appraiserRows(call.state.world, valuation);
      return data.length ? { success: true, data } : refusal('Talebe henüz değerlemeci atanmadı.');
    },
    ...valuationCustomers,
  ),

  '/genel/api/DegerlemeTalepPasifEt': signedIn(
    {
      BasvuruID: id,
      DegerlemeDurumu: oneOf('İptal'),
      DegerlemeTalepNo: id,
      DurumKod: oneOf('İptal'),
    },
    ({ BasvuruID, DegerlemeTalepNo }, call): ApiCevabi => {
      const { world } = call.state;
      const valuation = valuationFor(call, DegerlemeTalepNo);
      if (valuation?.basvuruId !== BasvuruID) return notFound;
      // Uses the derived status and not the stored `durum`, because a request whose fee is overdue
      // has lapsed although its row may still say 'Ödeme Bekliyor'. A request with status 'Ek
      // Ödeme Bekliyor' can't be cancelled either.
      if (valuationStatus(world, valuation) !== 'Ödeme Bekliyor')
        return refusal('Yalnızca ödeme bekleyen talepler iptal edilebilir.');
      valuation.durum = 'İptal';
      // The organisation that asked is told, if there is one, and otherwise the applicant.
      notify(
        call.state,
        askingOrganisation(world, valuation) ?? valuation.basvuranId,
        `${valuation.talepNo} numaralı değerleme talebiniz iptal edildi.`,
      );
      return { success: true };
    },
    'Degerlemeci',
  ),
};
