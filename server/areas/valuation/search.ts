import type { ApiCevabi, SonucCevabi } from '../../../src/app/core/api/records.ts';
import type { KisiKaydi, TasinmazKaydi } from '../../../src/app/core/api/records-land.ts';
import { either, id, number, oneOf, orNull, record, text } from '../../body.ts';
import { refusal, signedIn, type Operations, type SignedInCall } from '../../operation.ts';
import { ownedBy, parcelOf, shareRow } from '../../world/land.ts';
import { numberOf, partyRecord, partyWithNumber } from '../../world/parties.ts';
import { callerAgents } from '../../world/roles.ts';
import { pageOf } from '../../world/search.ts';
import type { Share } from '../../world/tables.ts';
import type { World } from '../../world/world.ts';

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
  { SorguTip, KimlikNo, mersisNO, temsilciTCKN }: Query,
): number[] | string {
  const number = SorguTip === 2 ? temsilciTCKN : KimlikNo;
  const person = number && world.personOf(number);
  if (!person) return 'Bu kimlik numarasıyla kayıtlı kimse bulunamadı.';
  if (SorguTip === 1) return [person.id];
  if (SorguTip === 3) {
    const proxies = world.table('proxies').filter(({ vekilId }) => vekilId === person.id);
    return proxies.length
      ? proxies.map(({ muvekkilId }) => muvekkilId)
      : 'Bu kişiye verilmiş bir vekâlet bulunamadı.';
  }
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
  const { mahalleId, ada, parsel } = parcelOf(world, world.row('estates', tasinmazId));
  const onParcel = mahalleId === mahalleID && (ada ?? 0) === adaNo && parsel === parselNo;
  return onParcel && (!bbNo || tasinmazId === bbNo);
}

/** The user's id with the number of each applicant and owner for whom a search has found a share. */
const foundParties = () => new Set<string>();

/** Contact data are given only after a search, or anybody's could be read by trying numbers. */
function foundParty(
  { state, session }: SignedInCall,
  number: string,
  kind: KisiKaydi['MalikTip'],
): ApiCevabi<KisiKaydi> {
  const isFound = state.memory(foundParties).has(`${session.user.id} ${number}`);
  const party = isFound ? partyWithNumber(state.world, number) : undefined;
  const data = party === undefined ? undefined : partyRecord(state.world, party);
  return data?.MalikTip === kind
    ? { success: true, data }
    : refusal('Önce bu kişinin taşınmazını sorgulayın.');
}

const foundPerson = signedIn(
  { tckn: text },
  ({ tckn }, call) => foundParty(call, tckn, 'GercekKisi'),
  ...callerAgents,
);

/** /genel/api: how appraisers and the call centre find the share that somebody wants valued, and its people. */
export const operations: Operations = {
  '/genel/api/GetirAdveSoyad': foundPerson,
  '/genel/api/GetirGercekKisi': foundPerson,
  '/genel/api/GetirTuzelKisi': signedIn(
    { vkn: text },
    ({ vkn }, call) => foundParty(call, vkn, 'TuzelKisi'),
    ...callerAgents,
  ),

  '/genel/api/DegerlemeciTalepTasinmazSorgu': signedIn(
    query,
    (body, { state, session: { user } }): SonucCevabi<TasinmazKaydi[]> => {
      const { world } = state;
      const owners = ownersOf(world, body);
      if (typeof owners === 'string') return refusal(owners, 'error');
      const shares = owners
        .flatMap((owner) => ownedBy(world, owner))
        .filter((share) => liesAt(world, share, body));
      for (const { malikId } of shares) {
        state
          .memory(foundParties)
          .add(`${user.id} ${numberOf(world, malikId)}`)
          .add(`${user.id} ${body.SorguTip === 2 ? body.temsilciTCKN : body.KimlikNo}`);
      }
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
