/*
 * Lets agents find the shares that a caller may have valued, and then look up the people
 * concerned. A search resolves the applicant, derives the owners from the kind of query, and keeps
 * those of their shares that lie at the given place. It also remembers the applicant and the
 * owners for the call. The lookups by number answer only for a party that `isCaller` accepts, so a
 * search has to come before them.
 */
import type { ApiCevabi, SonucCevabi } from '../../../src/app/core/api/records.ts';
import type { KisiKaydi, TasinmazKaydi } from '../../../src/app/core/api/records-land.ts';
import { either, id, number, oneOf, orNull, record, text } from '../../body.ts';
import { refusal, signedIn, type Operations, type SignedInCall } from '../../operation.ts';
import { ownedBy, parcelOf, shareRow } from '../../world/land.ts';
import { partyRecord, partyWithNumber } from '../../world/parties.ts';
import { callerAgents } from '../../world/roles.ts';
import { pageOf } from '../../world/search.ts';
import type { Person, Share } from '../../world/tables.ts';
import type { World } from '../../world/world.ts';
import { isCaller, rememberCallers } from './callers.ts';

/**
 * `record` refuses a missing field, so those that a kind of query doesn't use must still be sent,
 * as null where that is allowed.
 */
const query = record({
  SorguTip: oneOf(1, 2, 3),
  mahalleID: id,
  adaNo: id,
  parselNo: id,
  KimlikNo: text,
  sayfaNo: number,
  sayfadakiKayitSayisi: number,
  mersisNO: orNull(text),
  aramaMetni: text,
  temsilciTCKN: orNull(text),
  bbNo: orNull(either(oneOf(''), id)),
});
type Query = ReturnType<typeof query>;

/** The owners whose shares the query may find, or the reason why it finds none. */
function ownersOf(
  world: World,
  person: Person,
  { SorguTip, KimlikNo, mersisNO }: Query,
): number[] | string {
  // The kinds are 1 for the person's own shares, 2 for those of a firm the person represents, and
  // 3 for those of owners who gave the person a proxy.
  if (SorguTip === 1) return [person.id];
  if (SorguTip === 3) {
    const proxies = world.table('proxies').filter(({ vekilId }) => vekilId === person.id);
    return proxies.length
      ? proxies.map(({ muvekkilId }) => muvekkilId)
      : 'Bu kişiye verilmiş bir vekâlet bulunamadı.';
  }
  // Here `KimlikNo` holds the firm's tax number, and both numbers must belong to the same firm.
  const firm = world
    .table('organisations')
    .find(({ vergiNo, mersisNo }) => vergiNo === KimlikNo && mersisNo === mersisNO);
  if (!firm) return 'Bu vergi ve MERSİS numarasıyla kayıtlı şirket bulunamadı.';
  return firm.temsilciler.includes(person.id) ? [firm.id] : 'Bu kişi şirketin temsilcisi değil.';
}

/** `bbNo` is the id of a unit. Without it, everything on the parcel counts. */
function liesAt(
  world: World,
  { tasinmazId }: Share,
  { mahalleID, adaNo, parselNo, bbNo }: Query,
): boolean {
  // The share may be in a unit, while the query gives the numbers of a parcel, so the parcel is
  // looked up first.
  const { mahalleId, ada, parsel } = parcelOf(world, world.row('estates', tasinmazId));
  // A parcel without an `ada` is searched for as 0: one with `ada` null and `parsel` 12 matches
  // `adaNo` 0 and `parselNo` 12.
  const onParcel = mahalleId === mahalleID && (ada ?? 0) === adaNo && parsel === parselNo;
  return onParcel && (!bbNo || tasinmazId === bbNo);
}

/**
 * An unknown number, a party not remembered for this call and a party of the other kind all get
 * the same refusal, because `data?.MalikTip` then differs from `kind`.
 */
function callerRecord(
  call: SignedInCall,
  number: string,
  kind: KisiKaydi['MalikTip'],
): ApiCevabi<KisiKaydi> {
  const { world } = call.state;
  const party = partyWithNumber(world, number);
  const data = party && isCaller(call, party) ? partyRecord(world, party) : undefined;
  return data?.MalikTip === kind
    ? { success: true, data }
    : refusal('Önce bu kişinin taşınmazını sorgulayın.');
}

const callerByIdentity = signedIn(
  { tckn: text },
  ({ tckn }, call) => callerRecord(call, tckn, 'GercekKisi'),
  ...callerAgents,
);

/** /genel/api: how appraisers and the call centre find the share that somebody wants valued, and its people. */
export const operations: Operations = {
  '/genel/api/GetirAdveSoyad': callerByIdentity,
  '/genel/api/GetirGercekKisi': callerByIdentity,
  '/genel/api/GetirTuzelKisi': signedIn(
    { vkn: text },
    ({ vkn }, call) => callerRecord(call, vkn, 'TuzelKisi'),
    ...callerAgents,
  ),

  '/genel/api/DegerlemeciTalepTasinmazSorgu': signedIn(
    query,
    (body, call): SonucCevabi<TasinmazKaydi[]> => {
      const { world } = call.state;
      // In a firm query `KimlikNo` identifies the firm, so the person comes from `temsilciTCKN`.
      const applicant = world.personOf(
        (body.SorguTip === 2 ? body.temsilciTCKN : body.KimlikNo) ?? '',
      );
      if (!applicant) return refusal('Bu kimlik numarasıyla kayıtlı kimse bulunamadı.', 'error');
      const owners = ownersOf(world, applicant, body);
      // A text is the reason why there are no owners; a list holds their ids.
      if (typeof owners === 'string') return refusal(owners, 'error');
      const shares = owners
        .flatMap((owner) => ownedBy(world, owner))
        .filter((share) => liesAt(world, share, body));
      // This runs over all the shares found, before paging, so owners on later pages are
      // remembered too. A search that finds no share remembers nobody, not even the applicant.
      for (const { malikId } of shares) rememberCallers(call, [applicant.id, malikId]);
      return {
        success: true,
        result: pageOf(shares, body.sayfaNo, body.sayfadakiKayitSayisi).map((share) =>
          shareRow(world, share),
        ),
      };
    },
    ...callerAgents,
  ),
};
