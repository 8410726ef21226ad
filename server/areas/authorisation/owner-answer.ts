/*
 * Shows owners the requests that estate agents made for their shares, and records the answers.
 * Both answers go through one wrapper, which finds the request among the user's own and turns away
 * one that was already answered; only then does the approving or rejecting step run. Approval
 * creates an authority through the same function as a direct grant, while rejection only marks the
 * request and tells the agent.
 */
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import type { YetkiTalebi } from '../../../src/app/core/api/records-authorities.ts';
import { id, orNull, row, text } from '../../body.ts';
import { refusal, signedIn, type Operations, type SignedInCall } from '../../operation.ts';
import { ownShare, titleShareRow } from '../../world/land.ts';
import { notify } from '../../world/notify.ts';
import { nameOf, numberOf } from '../../world/parties.ts';
import { partyOf, termsOnApproval } from '../../world/rights.ts';
import type { AuthorityRequest, User } from '../../world/tables.ts';
import type { World } from '../../world/world.ts';
import { grantAuthority, placeText } from './grant.ts';

/**
 * Both fields stay unset until an answer writes a date into one of them, so a request with either
 * date is closed.
 */
export const isOpen = ({ onay, red }: AuthorityRequest): boolean => !onay && !red;

/** The requests for the shares that this user owns now. To everybody else they don't exist. */
const requestsTo = (world: World, user: User): AuthorityRequest[] =>
  world
    .table('authority-requests')
    .filter(({ hisseId }) => ownShare(world, partyOf(user), hisseId));

/**
 * Renames the title row's fields to those of the request page. ID is the request's own and is what
 * an answer sends back as TableID, while the share's id goes into ZeminHisseID. The dates of the
 * answers are reduced to 1 or 0.
 */
function requestRow(world: World, request: AuthorityRequest): YetkiTalebi {
  const share = titleShareRow(world, world.row('shares', request.hisseId));
  return {
    ID: request.id,
    Red: request.red ? 1 : 0,
    Onay: request.onay ? 1 : 0,
    YetkiliUserTcNo: numberOf(world, world.row('users', request.kullaniciId).kisiId) ?? '',
    EmlakciID: request.emlakciId,
    TasinmazBilgi: {
      ZeminID: share.ID,
      AltTasinmazID: share.AltTasinmazID,
      Tip: share.Tip,
      IlAdi: share.Il,
      IlceAdi: share.Ilce,
      KurumAdi: share.Kurum,
      MahalleAdi: share.Mahalle,
      MahalleID: share.MahalleID,
      KurumID: share.KurumID,
      Mevkii: share.Mevkii,
      Nitelik: share.Nitelik,
      ZeminCilt: share.CiltNo,
      ZeminSayfa: share.SayfaNo,
      YuzOlcum: share.Yuzolcum,
      Pafta: share.Pafta,
      AdaNo: share.Ada,
      ParselNo: share.Parsel,
      Eklenti: share.Eklenti,
      Teferruat: share.Teferruat,
      Muhdesat: share.Muhdesat,
      ZeminTapuBolumDurum: share.TapuBolumDurum,
      malikID: share.malikID,
      MalikOzetBilgi: share.MalikOzetBilgi,
      ZeminHisseID: share.hisseID,
      malikTip: share.malikTip,
      Pay: share.Pay,
      Payda: share.Payda,
      BagimsizBolumNo: share.BagimsizBolum?.No ?? null,
    },
  };
}

/** Takes an owner's first answer to a request. Share and agent come from the table, not the body. */
const answering = (save: (request: AuthorityRequest, call: SignedInCall) => ApiCevabi) =>
  signedIn(
    { item: row({ TableID: id }) },
    ({ item }, call): ApiCevabi => {
      // The search covers only requests for shares that the user owns, so an id that belongs to
      // somebody else's share gets the same answer as one that doesn't exist.
      const requests = requestsTo(call.state.world, call.session.user);
      const request = requests.find((one) => one.id === item.TableID);
      if (!request) return refusal('Yetki talebi bulunamadı.');
      // These two checks make an answer final. Without them a second approval would try to grant
      // again, and a rejection could follow an approval whose authority is already in force.
      if (request.onay) return refusal('Bu talebi daha önce onayladınız.');
      if (request.red) return refusal('Bu talebi daha önce reddettiniz.');
      return save(request, call);
    },
    'Vatandas',
  );

/** An owner reads estate agents' requests, and approves or rejects each share. */
export const operations: Operations = {
  '/emlakci/api/GetirEmlakciYetkiTalep': signedIn(
    { guid: orNull(text) },
    ({ guid }, { state: { world }, session: { user } }): ApiCevabi<YetkiTalebi[]> => {
      // Without a guid only open requests are listed. With one, everything under that guid is
      // returned, answered requests included, so the page can show which shares were approved or
      // rejected.
      const requests = requestsTo(world, user).filter((request) =>
        guid === null ? isOpen(request) : request.guid === guid,
      );
      return { success: true, data: requests.map((request) => requestRow(world, request)) };
    },
    'Vatandas',
  ),

  '/emlakci/api/TalepOnayla': answering((request, { state, session: { user } }) => {
    // The giver is the party now signed in and the grantee is the firm stored in the request, so
    // the body can't redirect the authority.
    const parties = { hisseId: request.hisseId, verenId: partyOf(user), alanId: request.emlakciId };
    const result = grantAuthority(state, { tip: '14', ...parties, ...termsOnApproval() });
    // The grant can be refused. The request is marked only after a success, so a refused one stays
    // open and can still be answered.
    if (result.success) request.onay = new Date();
    return result;
  }),

  '/emlakci/api/TalepReddet': answering((request, { state, session: { user } }) => {
    request.red = new Date();
    const owner = nameOf(state.world, partyOf(user));
    const place = placeText(state.world, request.hisseId);
    // Only the firm that asked is told. No authority exists at this point, so there is nothing to
    // withdraw.
    notify(state, request.emlakciId, `${owner}, ${place} için yetki talebinizi reddetti.`);
    return { success: true };
  }),
};
