/*
 * Answers requests about real estates and the shares in them, by looking up rows in the world's
 * tables and shaping them for the client. Each operation goes through signedIn, which gets a
 * description of the body, the handler and, for some, the roles that may ask. Handlers start from
 * a party and collect its shares, from an estate's ID, or from a neighbourhood with block and
 * parcel, which parcelsAt resolves. The helpers of land.ts then build the rows, and searchedPage
 * cuts the long lists into pages. Where the body sets logla, the estates found are handed to
 * logQuery before the answer is built.
 */
import type { ApiCevabi, SonucCevabi } from '../../../src/app/core/api/records.ts';
import type {
  ArananTasinmazKaydi,
  BagimsizBolumSatiri,
  HisseKaydi,
  HisseSorguCevabi,
  ParselKaydi,
  ParselTasinmazi,
  PasifTasinmazKaydi,
  SorgulananTasinmazKaydi,
  TapuTasinmazKaydi,
  TasinmazFiltreCevaplari,
  TasinmazFiltreTipi,
  TasinmazKaydi,
  TasinmazListesiCevabi,
  TasinmazVeHisseler,
} from '../../../src/app/core/api/records-land.ts';
import { either, flag, id, number, oneOf, text } from '../../body.ts';
import { refusal, signedIn, type Operations } from '../../operation.ts';
import { beneficiaryRows } from '../../world/beneficiaries.ts';
import {
  barOn,
  flatRow,
  isActive,
  ownShareRow,
  ownedBy,
  ownerSummary,
  shareRow,
  sharesOf,
  titleRow,
  titleShareRow,
  unitRecord,
} from '../../world/land.ts';
import { nameOf, numberOf, partyWithNumber } from '../../world/parties.ts';
import { partyOf, sightOf, worksForOthers } from '../../world/rights.ts';
import { searchRoles } from '../../world/roles.ts';
import { searchedPage } from '../../world/search.ts';
import type { Estate, Share } from '../../world/tables.ts';
import { isSameName, isSameTitle } from '../../world/text.ts';
import { logQuery } from '../../world/usage.ts';
import type { World } from '../../world/world.ts';

/**
 * Several handlers return this very object, so nothing may change it. Two others take only its
 * message and build their own refusal with 'error' as second argument.
 */
const notFound = refusal('Taşınmaz bulunamadı.');
/**
 * The fields that searchedPage needs; a list that pages must spread them into its body
 * description.
 */
const paging = { sayfadakiKayitSayisi: number, sayfaNo: number, aramaMetni: text };

/** The institutions' lists say why they are empty only when the answer has no list at all. */
const institutionsPage: typeof searchedPage = (rows, body) => {
  // A count of zero drops the rest of the page, so the answer is just { KayitSayisi: 0 } without
  // TasinmazList. A page past the end still has its count, and passes unchanged.
  const page = searchedPage(rows, body);
  return page.KayitSayisi ? page : { KayitSayisi: 0 };
};

/** Block and parcel are texts where the user types them, and numbers where they are chosen. */
const typed = either(text, number);
const parcel = { mahalleID: id, adaNo: typed, parselNo: typed };
/**
 * The neighbourhood can be '' because one form asks before anything is chosen. It then equals no
 * estate's number, so parcelsAt finds nothing.
 */
type Parcel = Record<'adaNo' | 'parselNo', string | number> & { mahalleID: number | '' };

/**
 * Estates without a block count as block 0, so '0' finds them, and so does an empty text, since
 * Number('') is 0. The block is compared as a number and the parcel as trimmed text: ' 1' finds
 * parcel 1, but '01' does not. Passive estates are included, so callers must filter by state.
 */
const parcelsAt = (world: World, { mahalleID, adaNo, parselNo }: Parcel): Estate[] =>
  world
    .table('estates')
    .filter(
      ({ mahalleId, ada, parsel }) =>
        mahalleId === mahalleID &&
        (ada ?? 0) === Number(adaNo) &&
        String(parsel) === String(parselNo).trim(),
    );

/**
 * The shape of a share in both operations that answer with HisseKaydi rows. The owner appears only
 * as the summary text.
 */
const holding = (world: World, share: Share): HisseKaydi => ({
  ID: share.id,
  TasinmazID: share.tasinmazId,
  Pay: share.pay,
  Payda: share.payda,
  Malik: { MalikOzetBilgi: ownerSummary(world, share) },
});

/** The declaration that nothing may be done with a share. */
function freeze(world: World, { id }: Share): { ID: number; Aciklama: string } | null {
  // Null means that no declaration bars the share. The first operation uses the result both as a
  // yes or no and as the record that it sends.
  const found = barOn(world, id);
  return found ? { ID: found.id, Aciklama: found.aciklama } : null;
}

/** /genel/api, /kurum/api: real estates and their shares. */
export const operations: Operations = {
  '/genel/api/AktifKullanicininTasinmazlari': signedIn(
    { ...paging, filter_type: oneOf('', 'basvuru', 'yetkiver', 'beyantesis', 'beyanterkin') },
    (
      body,
      { state: { world }, session: { user } },
    ): TasinmazFiltreCevaplari[TasinmazFiltreTipi] => {
      const own = ownedBy(world, partyOf(user));
      // The two kinds that start with 'beyan' get a plain array of all matching shares, without
      // paging or search. The other three, '' included, share one paged list.
      if (!body.filter_type.startsWith('beyan')) {
        return {
          success: true,
          data: searchedPage(
            own.map((share) => ownShareRow(world, share)),
            body,
          ),
        };
      }
      // 'beyanterkin' keeps the shares that have a barring declaration and 'beyantesis' those that
      // have none, so each own share is in exactly one of the two lists.
      const frozen = body.filter_type === 'beyanterkin';
      return {
        success: true,
        data: own
          .filter((share) => Boolean(freeze(world, share)) === frozen)
          .map((share) => ({
            ...titleShareRow(world, share),
            Hisse: {
              TasinmazID: share.tasinmazId,
              IslemYapilamazBeyanBilgileri: freeze(world, share),
            },
          })),
      };
    },
  ),

  '/kurum/api/KurumaAitTasinmazlar': signedIn(
    paging,
    (body, { state: { world }, session: { user } }): TasinmazListesiCevabi => ({
      success: true,
      data: institutionsPage(
        ownedBy(world, partyOf(user)).map((share) => shareRow(world, share)),
        body,
      ),
    }),
    'Kurum',
    'Sirket',
    'Vatandas',
  ),

  '/kurum/api/KurumaAitLehtariOlduguTasinmazlar': signedIn(
    { ...paging, lehtarTipi: id },
    (body, { state: { world }, session: { user } }): TasinmazListesiCevabi => ({
      success: true,
      data: institutionsPage(beneficiaryRows(world, partyOf(user), body.lehtarTipi), body),
    }),
    'Kurum',
    'Sirket',
  ),

  '/genel/api/VatandasIpotekliTasinmazlar': signedIn(
    {},
    (_, { state: { world }, session: { user } }): ApiCevabi<TasinmazKaydi[]> => {
      // Collecting the share IDs in a set first lists a share once, even if several active
      // mortgages lie on it.
      const burdened = new Set(
        world
          .table('mortgages')
          .filter(isActive)
          .map(({ hisseId }) => hisseId),
      );
      return {
        success: true,
        data: ownedBy(world, partyOf(user))
          .filter(({ id }) => burdened.has(id))
          .map((share) => shareRow(world, share)),
      };
    },
  ),

  '/genel/api/GetirTasinmazByKimlikNo': signedIn(
    {
      KimlikNo: text,
      ...paging,
      hacizTesisMi: flag,
      logla: flag,
      tapuBolumDurum: oneOf('Aktif', 'Pasif', 'Hepsi'),
    },
    (body, { state: { world }, session: { user } }): TasinmazListesiCevabi<ArananTasinmazKaydi> => {
      const owner = partyWithNumber(world, body.KimlikNo.trim());
      // The filter's values 'Aktif' and 'Pasif' are compared directly with the state of the share;
      // 'Hepsi' lets both through.
      const shares = world
        .table('shares')
        .filter(({ malikId }) => malikId === owner)
        .filter(({ durum }) => body.tapuBolumDurum === 'Hepsi' || durum === body.tapuBolumDurum);
      // Logs the estates of all shares that passed the state filter, not just those on the page
      // sent. Two shares in one estate put that estate in the list twice.
      if (body.logla) {
        logQuery(
          world,
          user,
          shares.map(({ tasinmazId }) => world.row('estates', tasinmazId)),
        );
      }
      // With 'Hepsi' the list mixes both states, so each row must say which one its share has.
      const rows = shares.map((share) => ({
        ...shareRow(world, share),
        TapuBolumDurum: share.durum,
      }));
      return { success: true, data: searchedPage(rows, body) };
    },
    ...searchRoles,
  ),

  '/genel/api/GetirTasinmazIDDen': signedIn(
    { zeminId: id, logla: flag },
    (
      { zeminId, logla },
      { state: { world }, session: { user } },
    ): TasinmazListesiCevabi<SorgulananTasinmazKaydi> => {
      const estate = world.find('estates', zeminId);
      // Comes before the refusal, so a query for an unknown ID is logged too, with an empty list.
      if (logla) logQuery(world, user, estate ? [estate] : []);
      if (!estate) return refusal(notFound.message, 'error');
      const shares = sharesOf(world, estate);
      // There is one row for each share, so the count is of shares and not of estates: an estate
      // with three shares gives KayitSayisi 3 and three rows with the same estate data. Nothing is
      // paged here.
      return {
        success: true,
        data: {
          KayitSayisi: shares.length,
          TasinmazList: {
            Tasinmaz: shares.map((share) => ({
              ...flatRow(world, estate, share),
              TapuBolumDurum: share.durum,
              hisseID: share.id,
              Yuzolcum: estate.yuzolcum ?? null,
              BagimsizBolum: unitRecord(estate),
            })),
          },
        },
      };
    },
    ...searchRoles,
  ),

  '/genel/api/GetirTasinmazAndHisseInfoTasinmazIDDen': signedIn(
    { tasinmazID: id, logla: flag },
    (
      { tasinmazID, logla },
      { state: { world }, session: { user } },
    ): ApiCevabi<TasinmazVeHisseler> => {
      const estate = world.find('estates', tasinmazID);
      if (logla) logQuery(world, user, estate ? [estate] : []);
      if (!estate) return notFound;
      // Two parts told apart by their type: the estate as a single row, then its shares as a list.
      return {
        success: true,
        data: [
          { type: 'tasinmaz', data: titleRow(world, estate) },
          { type: 'hisse', data: sharesOf(world, estate).map((one) => holding(world, one)) },
        ],
      };
    },
    'Degerlemeci',
  ),

  '/genel/api/GetirHisseTasinmazIDDen': signedIn(
    { tasinmazID: id },
    ({ tasinmazID }, { state: { world } }): ApiCevabi<HisseKaydi[]> => {
      const estate = world.find('estates', tasinmazID);
      return estate
        ? { success: true, data: sharesOf(world, estate).map((one) => holding(world, one)) }
        : notFound;
    },
    'Degerlemeci',
  ),

  '/genel/api/GetirBagimsizBolumDmhveAnatasinmaz': signedIn(
    // An appraiser's form also asks while it is still empty.
    { logla: flag, ...parcel, mahalleID: either(id, oneOf('')), aktif: flag, pasif: flag },
    (body, { state: { world }, session: { user } }): ApiCevabi<ParselKaydi> => {
      // Decides by the state of each estate which of the two flags counts. It is applied to the
      // parcels and again to what stands on them, so an active parcel can show its passive units
      // only if both flags are set. With neither flag nothing passes, and the request is refused.
      const wanted = (estate: Estate) => (isActive(estate) ? body.aktif : body.pasif);
      const parcels = parcelsAt(world, body).filter(wanted);
      // Only the parcels are logged, not the units upon them, and this happens even when none was
      // found.
      if (body.logla) logQuery(world, user, parcels);
      if (!parcels.length) return refusal('Bu ada ve parselde taşınmaz bulunamadı.');
      // Only users who work for others get the owners.
      const row = (estate: Estate): ParselTasinmazi => ({
        ...flatRow(world, estate),
        ...titleRow(world, estate),
        ...(!worksForOthers(world, user) && { MalikOzetBilgi: '' }),
      });
      // The estates whose parent is one of the parcels found. The search goes one level down, not
      // to children of children.
      const upon = world
        .table('estates')
        .filter((estate) => parcels.some(({ id }) => id === estate.ustId) && wanted(estate));
      // The estates upon the parcels are sorted by what they carry: a unit record puts them in bb,
      // a daimiMustakilHak in dmh. Returning an empty array inside flatMap leaves an estate out of
      // that list.
      return {
        success: true,
        data: {
          bb: upon.flatMap((estate) => {
            const BagimsizBolum = unitRecord(estate);
            return BagimsizBolum ? [{ ...row(estate), BagimsizBolum }] : [];
          }),
          dmh: upon.flatMap((estate) => {
            const right = estate.daimiMustakilHak;
            if (!right) return [];
            const DaimiMustakilHak = {
              ID: right.id,
              BaslamaTarihi: right.baslangic.toISOString(),
              BitisTarihi: right.bitis.toISOString(),
              SureAciklama: right.sureAciklama,
            };
            return [{ ...row(estate), DaimiMustakilHak }];
          }),
          anatasinmaz: parcels.map(row),
        },
      };
    },
  ),

  '/genel/api/GetirBagimsizBolum': signedIn(
    parcel,
    (body, { state: { world } }): ApiCevabi<BagimsizBolumSatiri[]> => {
      // Both the parcel and the unit must be active. An unknown parcel gives success with an empty
      // list here, whereas the operation before refuses it.
      const parcels = parcelsAt(world, body).filter(isActive);
      return {
        success: true,
        data: world
          .table('estates')
          .filter((estate) => parcels.some(({ id }) => id === estate.ustId) && isActive(estate))
          .flatMap((estate) => {
            const BagimsizBolum = unitRecord(estate);
            return BagimsizBolum ? [{ ID: estate.id, BagimsizBolum }] : [];
          }),
      };
    },
  ),

  '/genel/api/GetirAnaTasinmaz': signedIn(
    parcel,
    (body, { state: { world } }): ApiCevabi<TapuTasinmazKaydi[]> => {
      const found = parcelsAt(world, body).filter(isActive);
      return found.length
        ? { success: true, data: found.map((estate) => titleRow(world, estate)) }
        : notFound;
    },
  ),

  '/genel/api/getPassiveTasinmaz': signedIn(
    { tasinmazId: id },
    (
      { tasinmazId },
      { state: { world }, session: { user } },
    ): SonucCevabi<PasifTasinmazKaydi[]> => {
      const estate = world.find('estates', tasinmazId);
      if (!estate) return notFound;
      // The right to see owners is judged once, on the estate asked for, and then holds for all
      // its earlier estates.
      const seesOwners = sightOf(world, user, estate.id) !== 'nothing';
      // An estate that names no earlier ones gives an empty result, not a refusal.
      const earlier = (estate.oncekiIds ?? []).map((one) => world.row('estates', one));
      // The empty MalikOzetBilgi must come after both rows in the spread, or their owner summary
      // would overwrite it. Spreading false adds nothing, so users who see owners keep the
      // summary.
      return {
        success: true,
        result: earlier.map((one) => ({
          ...flatRow(world, one),
          ...titleRow(world, one),
          ...(!seesOwners && { MalikOzetBilgi: '' }),
          AltTasinmazID: one.ustId,
          TapuBolumDurum: one.durum,
          seciliMi: false,
        })),
      };
    },
  ),

  '/genel/api/GetiHisseBilgileriZeminIDDen': signedIn(
    { tasinmazID: id, MalikTip: oneOf('GercekKisi', 'TuzelKisi'), MalikAdi: text },
    (
      { tasinmazID, MalikTip, MalikAdi },
      { state: { world }, session: { user } },
    ): HisseSorguCevabi => {
      const estate = world.find('estates', tasinmazID);
      if (!estate) return refusal(notFound.message, 'error');
      // Shares store the owner's type as '1' or '2', so the word in the body must be translated
      // before comparing.
      const kind = MalikTip === 'GercekKisi' ? '1' : '2';
      const isSame = MalikTip === 'GercekKisi' ? isSameName : isSameTitle;
      // Type and name must both fit, and the first share that fits is taken if several do.
      const share = sharesOf(world, estate).find(
        ({ malikTip, malikId }) => malikTip === kind && isSame(nameOf(world, malikId), MalikAdi),
      );
      // No such owner is a successful answer with hisseKontrol false. Only an unknown estate is
      // refused.
      if (!share) return { success: true, hisseKontrol: false };
      // The guid joins the owner's number, the user's ID and the share's ID without separators:
      // 123, 7 and 45 give '123745'. An owner without a number adds nothing in front. The same
      // user gets the same text for the same share each time.
      return {
        success: true,
        hisseKontrol: true,
        ID: share.id,
        MalikTamAdi: nameOf(world, share.malikId),
        guid: `${numberOf(world, share.malikId) ?? ''}${user.id}${share.id}`,
      };
    },
    ...searchRoles,
  ),

  '/emlakci/api/TasinmazAra': signedIn(
    { tcKimlikNo: text, tasinmazID: id },
    ({ tcKimlikNo, tasinmazID }, { state: { world } }): TasinmazListesiCevabi => {
      const owner = partyWithNumber(world, tcKimlikNo);
      // One person can hold several active shares in the same estate, so this collects a list. Its
      // length serves as the count, and there is no paging.
      const found = world
        .table('shares')
        .filter((share) => share.tasinmazId === tasinmazID && share.malikId === owner)
        .filter(isActive)
        .map((share) => shareRow(world, share));
      return found.length
        ? { success: true, data: { KayitSayisi: found.length, TasinmazList: { Tasinmaz: found } } }
        : refusal('Bu kişinin bu taşınmazda hissesi yok.');
    },
    'Emlakci',
  ),
};
