/*
 * Takes orders for title deeds, register records and mortgage documents, lists a user's requests
 * and cancels them. An order runs through subjectOf, which decides item by item what the user may
 * have, and then through order, which stores the requests and charges their fees. A request's
 * payment state is not stored with it but derived by documentStateOf, so listing and cancelling
 * both work it out afresh.
 */
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import type {
  BelgeSiparisi,
  BelgeTalebiKaydi,
  BelgeTalepleri,
} from '../../../src/app/core/api/records-applications.ts';
import { id, json, list, number, oneOf, optional, record, text } from '../../body.ts';
import { refusal, signedIn, type Operations } from '../../operation.ts';
import { newestFirst } from '../../world/calendar.ts';
import { documentStateOf, documentStates } from '../../world/document-requests.ts';
import { charge, daysLeft, feesOf, totalOf } from '../../world/fees.ts';
import { isActive, placeOf, sharesOf } from '../../world/land.ts';
import { nextNumber } from '../../world/numbers.ts';
import { documentPrices } from '../../world/prices.ts';
import { partyOf } from '../../world/rights.ts';
import { documentCustomers } from '../../world/roles.ts';
import type { DocumentRequest, Fee, FeeKind, User } from '../../world/tables.ts';
import { mortgagesOf } from '../../world/title-record.ts';
import type { World } from '../../world/world.ts';

const [titleDeed, mortgageDocument] = [1, 3];
/**
 * Indexed by the request's tip, which starts at 1; the empty first entry only fills place 0.
 */
const kindNames = ['', 'Tapu senedi', 'Tapu kaydı', 'İpotek belgesi'];

const { soleFeeOpen, bothFeesOpen, revolvingFundOpen, deedFeeOpen } = documentStates;
/**
 * Typed as plain numbers so that includes accepts any state and not just these.
 */
const unpaid: number[] = [soleFeeOpen, bothFeesOpen, revolvingFundOpen, deedFeeOpen];
/** A request can be cancelled until its deed fee is paid. */
const cancellable: number[] = [soleFeeOpen, bothFeesOpen, deedFeeOpen];

/**
 * A new item has no numbers and no payment yet, so those fields admit only 0 or false. The client
 * sends them all the same.
 */
const item = record({
  Tip: oneOf(1, 2, 3),
  BasvuruId: oneOf(0),
  IslemId: oneOf(0),
  eOdemeSeriNo: oneOf(0),
  BasvuruSiraNo: oneOf(0),
  ZeminId: id,
  ZeminHisseId: id,
  OdendiMi: oneOf(false),
  Silindi: oneOf(false),
  KurumID: id,
  KurumAdi: text,
  RehinID: optional(id),
});
type Subject = Pick<DocumentRequest, 'tip' | 'tasinmazId' | 'hisseId' | 'rehinId'>;

/** /genel/api: requests for title deeds, land-register records and mortgage documents. */
export const operations: Operations = {
  '/genel/api/BelgeEkle': signedIn(
    { belgeler: json(list(item)) },
    ({ belgeler }, { state: { world }, session: { user } }): BelgeSiparisi => {
      // Refused items stay in the array as undefined, keeping it in step with belgeler. The next
      // step finds the failed items by index, so filtering must wait until after it.
      const subjects = belgeler.map((one) => subjectOf(world, user, one));
      const failed = belgeler.filter((_, index) => !subjects[index]).map(({ ZeminId }) => ZeminId);
      // Several refused items for one real estate name it once: failures for 7, 7 and 9 give 7 and
      // 9.
      const bozukTasinmazlar = [...new Set(failed)];
      const accepted = subjects.filter((subject) => subject !== undefined);
      // One accepted item is enough for success; the refused ones are reported beside it and are
      // not charged.
      return accepted.length
        ? { success: true, ...order(world, user, accepted), bozukTasinmazlar }
        : { success: false, error: 'Belge başvurusu yapılamadı.', bozukTasinmazlar };
    },
    ...documentCustomers,
  ),

  // Answers every match whatever the page and the search text: the application pages and searches.
  '/genel/api/BelgeSorgula': signedIn(
    {
      belgeTip: oneOf(0, 1, 2, 3),
      odemeDurum: oneOf(0, 1, 2, 3),
      page: number,
      pageSize: number,
      aramaMetni: text,
      VKN: id,
    },
    ({ belgeTip, odemeDurum }, { state: { world }, session: { user } }): BelgeTalepleri => {
      // In the request 3 stands for all four unpaid states, 0 for no filter, and 1 or 2 for
      // exactly that state.
      const states = odemeDurum === 3 ? unpaid : [odemeDurum];
      // A belgeTip of 0 is found in [0, tip] for every request, while 2 is found only where tip is
      // 2. The payment filter comes after the rows are built because the state is known only then.
      const data = world
        .table('document-requests')
        .filter(({ kullaniciId, tip }) => kullaniciId === user.id && [0, tip].includes(belgeTip))
        .sort(newestFirst)
        .map((request) => requestRow(world, request))
        .filter(({ OdenmeDurumu }) => odemeDurum === 0 || states.includes(OdenmeDurumu));
      return { data, KayitSayisi: data.length };
    },
    ...documentCustomers,
  ),

  '/genel/api/BelgeBasvurusuIptal': signedIn(
    { BelgeIslemID: id },
    ({ BelgeIslemID }, { state: { world }, session: { user } }): ApiCevabi => {
      const request = world.find('document-requests', BelgeIslemID);
      // An unknown number gives undefined, which equals no user's id, so it is refused just like
      // somebody else's request.
      if (request?.kullaniciId !== user.id) return refusal('Başvuru bulunamadı.');
      if (!cancellable.includes(documentStateOf(world, request))) {
        return refusal('Bu başvuru artık iptal edilemez.');
      }
      // The request stays in the table with its cancellation date.
      request.iptal = new Date();
      return { success: true };
    },
    ...documentCustomers,
  ),
};

/** What an item asks for, if the user may order it: as its owner, or as the mortgage's creditor. */
function subjectOf(
  world: World,
  user: User,
  { Tip: tip, ZeminId, ZeminHisseId, RehinID }: ReturnType<typeof item>,
): Subject | undefined {
  const estate = world.find('estates', ZeminId);
  if (!estate || !isActive(estate)) return undefined;
  const party = partyOf(user);
  // The share must both lie in this estate and belong to the user, so a share owned elsewhere does
  // not help.
  const owns = sharesOf(world, estate).some(
    (share) => share.id === ZeminHisseId && share.malikId === party,
  );
  if (tip === mortgageDocument) {
    // The mortgage is sought only among those of this estate and must still be active. The share
    // stored with the request is the mortgage's own, not the one the client sent.
    const mortgage = mortgagesOf(world, estate).find((one) => one.id === RehinID && isActive(one));
    if (!mortgage || !(owns || mortgage.alacaklilar.includes(party))) return undefined;
    return { tip, tasinmazId: estate.id, hisseId: mortgage.hisseId, rehinId: mortgage.id };
  }
  // There is no deed form for a permanent right, so nobody should pay for one.
  if (!owns || (tip === titleDeed && estate.tip === 'DaimiMustakilHak')) return undefined;
  return { tip, tasinmazId: estate.id, hisseId: ZeminHisseId, rehinId: null };
}

/** The requests of one order share their sequence number and their e-collection number. */
function order(world: World, user: User, subjects: Subject[]) {
  // Made once, before the loop: nextNumber looks at the table the loop adds to, so asking for it
  // per request would break up the order.
  const shared = {
    kullaniciId: user.id,
    tarih: new Date(),
    basvuruId: world.newId(),
    siraNo: nextNumber(world.table('document-requests'), 'siraNo'),
    iptal: null,
  };
  const fees: Fee[] = [];
  for (const subject of subjects) {
    const request = { id: world.newId(), islemNo: world.newId(), ...shared, ...subject };
    world.table('document-requests').push(request);
    for (const price of documentPrices(request.tip)) {
      // The first fee is charged without a number and takes the one charge gives it. Later fees,
      // also those of further requests, copy that number, so the whole order can be collected at
      // once. Spreading undefined adds nothing.
      const number = fees[0] && { eTahsilatNo: fees[0].eTahsilatNo };
      fees.push(
        charge(world, { kaynak: 'belgeTalebi', kaynakId: request.id, ...price, ...number }),
      );
    }
  }
  return {
    BasvuruSiraNo: shared.siraNo,
    eTahsilatNumarasi: fees[0]?.eTahsilatNo ?? '',
    ToplamUcret: totalOf(fees),
  };
}

function requestRow(world: World, request: DocumentRequest): BelgeTalebiKaydi {
  const fees = feesOf(world, 'belgeTalebi', request.id);
  // Gives undefined both for a fee the request does not have and for one not yet paid; the row
  // shows null for either.
  const paidAt = (kind: FeeKind) => fees.find(({ tur }) => tur === kind)?.odeme?.toISOString();
  const state = documentStateOf(world, request);
  return {
    ID: request.id,
    Aciklama: kindNames[request.tip] ?? '',
    IlkKayitTarihi: request.tarih.toISOString(),
    BasvuruId: request.basvuruId,
    BasvuruSiraNumarasi: request.siraNo,
    IslemId: request.islemNo,
    Tip: request.tip,
    ZeminId: request.tasinmazId,
    ZeminHisseId: request.hisseId,
    DonerSermayeOdemeTarihi: paidAt('DonerSermaye') ?? null,
    TapuHarciOdemeTarihi: paidAt('TapuHarci') ?? null,
    OdenmeDurumu: state,
    ETahsilatNo: fees[0]?.eTahsilatNo ?? null,
    KurumAdi: placeOf(world, world.row('estates', request.tasinmazId)).kurum.ad,
    RehinID: request.rehinId,
    KalanGunSayisi: state === documentStates.paid ? daysLeft(fees) : null,
  };
}
