/*
 * Answers signed-in requests about a real estate's title record, its mortgages, the annotations
 * and open applications on its shares, and its map outline. Each handler finds its rows in the
 * world, checks what the operation demands of the user, and leaves the shaping of records to the
 * title record helpers. How much a title record shows depends on the portal: appraisers need a
 * valid payment, others the right sight of the estate. The two mortgage operations share one sight
 * check, and the two share operations refuse the whole request if the user may not act on one of
 * the shares. None of the handlers changes a row itself.
 */
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import type { CbsCevabi } from '../../../src/app/core/api/records-land.ts';
import type {
  RehinKaydi,
  RehinVeTasinmazCevabi,
  TapuBilgisi,
} from '../../../src/app/core/api/records-title.ts';
import { either, flag, id, json, list, oneOf, orNull } from '../../body.ts';
import {
  notAllowed,
  refusal,
  signedIn,
  type Operations,
  type SignedInCall,
} from '../../operation.ts';
import { applicationsFor, isValid } from '../../world/appraisals.ts';
import { isActive, ownerSummary, parcelOf, sharesOf } from '../../world/land.ts';
import { actsOn, sightOf } from '../../world/rights.ts';
import { documentCustomers } from '../../world/roles.ts';
import {
  mortgagedEstate,
  mortgageRow,
  mortgagesOf,
  paymentOf,
  titleRecord,
} from '../../world/title-record.ts';
import { hasOpenApplication } from '../../world/tracking.ts';

/**
 * The map operation reuses only the message, because its failures have a shape of their own.
 */
const notFound = refusal('Taşınmaz bulunamadı.');

/**
 * The mortgage operations also give this answer for an id that doesn't exist, since estateInSight
 * returns undefined in both cases.
 */
const outOfSight = refusal('Bu taşınmazın kaydını görme yetkiniz yok.');

/** Mortgages are encumbrances, which an authority doesn't always let its holder see. */
function estateInSight({ state: { world }, session: { user } }: SignedInCall, estateId: number) {
  // Partial sight isn't enough here: whatever sightOf returns other than 'all' ends as undefined,
  // so a caller has one case to refuse.
  const estate = world.find('estates', estateId);
  return estate && sightOf(world, user, estate.id) === 'all' ? estate : undefined;
}

/** /genel/api, /cbs/api: what the register and the map hold of a real estate, and what stands in a share's way. */
export const operations: Operations = {
  '/genel/api/GetirTapuBilgiTasinmazIcinByTasinmazID': signedIn(
    // A row that is offered for selection has the empty text where it has no transaction.
    { zeminID: id, islemID: orNull(either(oneOf(''), id)), allTakyidat: flag },
    (
      { zeminID, islemID, allTakyidat },
      { state: { world }, session: { user } },
    ): ApiCevabi<TapuBilgisi> => {
      const estate = world.find('estates', zeminID);
      if (!estate) return notFound;
      if (user.portal === 'Degerlemeci') {
        // Appraisers see owners and encumbrances while a payment is valid. The payments tell them why not.
        const applications = applicationsFor(world, user, estate.id).filter(
          ({ islemNo }) => !islemID || islemNo === islemID,
        );
        // One valid application among those left is enough. If 7 has lapsed and 9 is valid, a
        // request that names 7 shows no owners, while one with an empty or null islemID considers
        // both and does.
        const paid = applications.some((application) => isValid(world, application));
        // The history flag follows the request alone. Payment decides about owners and
        // encumbrances.
        const shows = { owners: paid, encumbrances: paid, history: allTakyidat };
        const DegerlemeciOdemeBilgisi = applications.map((one) => paymentOf(world, one));
        return {
          success: true,
          data: { ...titleRecord(world, estate, shows), DegerlemeciOdemeBilgisi },
        };
      }
      // There are three outcomes: 'nothing' is refused, 'all' shows owners and encumbrances, and a
      // sight in between shows the owners without the encumbrances.
      const sight = sightOf(world, user, estate.id);
      if (sight === 'nothing') return outOfSight;
      const shows = { owners: true, encumbrances: sight === 'all', history: allTakyidat };
      return { success: true, data: titleRecord(world, estate, shows) };
    },
  ),

  '/genel/api/GetirRehinHisseIDDen': signedIn(
    { ZeminId: id },
    ({ ZeminId }, call): ApiCevabi<RehinKaydi[]> => {
      const { world } = call.state;
      const estate = estateInSight(call, ZeminId);
      if (!estate) return outOfSight;
      // Ended mortgages are dropped before the rows are built, so an estate with none in force
      // gives a successful answer with an empty list.
      const mortgages = mortgagesOf(world, estate).filter(isActive);
      return { success: true, data: mortgages.map((row) => mortgageRow(world, row)) };
    },
    ...documentCustomers,
  ),

  // A paid document certifies what is in force today, so a mortgage that has ended is left out.
  '/genel/api/GetirRehinVeTasinmazIDDen': signedIn(
    { ZeminId: id },
    ({ ZeminId }, call): RehinVeTasinmazCevabi => {
      const { world } = call.state;
      const estate = estateInSight(call, ZeminId);
      if (!estate) return outOfSight;
      // The mortgages, the estate and its shareholders go out side by side. The shares are listed
      // even if no mortgage is left after the filter.
      return {
        success: true,
        data: mortgagesOf(world, estate)
          .filter(isActive)
          .map((row) => mortgageRow(world, row)),
        tasinmaz: mortgagedEstate(world, estate),
        hissedar: sharesOf(world, estate).map((share) => ({
          ID: share.id,
          Malik: { MalikOzetBilgi: ownerSummary(world, share) },
        })),
      };
    },
    ...documentCustomers,
  ),

  '/genel/api/getSerhBeyanliHisseIds': signedIn(
    { hisseIds: json(list(id)) },
    (
      { hisseIds },
      { state: { world }, session: { user } },
    ): ApiCevabi<{ serhBeyanli: number[]; serhBeyansiz: number[] }> => {
      // One share out of the user's reach refuses the whole list, so the answer never covers only
      // a part. An empty list passes and gives two empty lists.
      if (!hisseIds.every((one) => actsOn(world, user, one))) return notAllowed;
      // Collects the shares that carry an active annotation once, so that both filters below only
      // need a lookup.
      const annotated = new Set(
        world
          .table('annotations')
          .filter(isActive)
          .map(({ hisseId }) => hisseId),
      );
      // The two filters are each other's opposite, so each requested share lands in exactly one
      // list, in the order of the request. For shares 1, 2, 3 with an annotation on 2, the lists
      // are [2] and [1, 3].
      return {
        success: true,
        data: {
          serhBeyanli: hisseIds.filter((one) => annotated.has(one)),
          serhBeyansiz: hisseIds.filter((one) => !annotated.has(one)),
        },
      };
    },
  ),

  '/genel/api/getBasvusuVarmiControl': signedIn(
    { hisseIds: list(id) },
    (
      { hisseIds },
      { state: { world }, session: { user } },
    ): ApiCevabi<{ success: boolean; basvuru: boolean; hisseId: number }[]> => {
      if (!hisseIds.every((one) => actsOn(world, user, one))) return notAllowed;
      // Gives one row per requested id, in the same order, so a repeated id gets a repeated row.
      // The outer success is about the request, and the inner one is the same for each row.
      return {
        success: true,
        data: hisseIds.map((hisseId) => ({
          success: true,
          basvuru: hasOpenApplication(world, hisseId),
          hisseId,
        })),
      };
    },
  ),

  '/cbs/api/GetirTasinmazCbsData': signedIn(
    { zeminId: id },
    ({ zeminId }, { state: { world } }): CbsCevabi => {
      const estate = world.find('estates', zeminId);
      // This answer type reports a failure with err and message, so the shared refusal can't be
      // returned as it is.
      if (!estate) return { success: false, err: true, message: notFound.message };
      const parcel = parcelOf(world, estate);
      // Outlines are looked up by the parcel's id, not by the requested one. If there is no
      // outline, the answer still succeeds, with an empty list of corners.
      const outline = world.table('outlines').find(({ tasinmazId }) => tasinmazId === parcel.id);
      return {
        success: true,
        cbs_data: outline?.sinir ?? [],
        tasinmaz_data: titleRecord(world, estate),
      };
    },
  ),
};
