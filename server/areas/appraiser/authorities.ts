/*
 * Lets an appraiser hand a paid application's estate to another appraiser for a limited time, and
 * lets either side look at that authority or end it. An authority is stored per share, but the
 * user deals with whole estates: giving writes one record for each share, the lists fold them into
 * one row, and removing ends them together. The id in a listed row therefore stands for its whole
 * group. Giving depends on a valid payment, while looking and removing depend on being one of the
 * two parties.
 */
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import type {
  DegerlemeciYetkiAyrintisi,
  DegerlemeciYetkisi,
  YetkiVerilebilecekBasvuru,
} from '../../../src/app/core/api/records-valuation.ts';
import { search } from '../../../src/app/core/text/search.ts';
import { id, json, number, optional, orNull, record, text } from '../../body.ts';
import { refusal, signedIn, type Operations, type SignedInCall } from '../../operation.ts';
import {
  applicationsOf,
  appraiserFees,
  estatesOf,
  grantsAmong,
  isSameGrant,
  isSearched,
  isValid,
  passedOnTo,
  placeFields,
} from '../../world/appraisals.ts';
import { dayLength, endOf, newestFirst } from '../../world/calendar.ts';
import { paidOn } from '../../world/fees.ts';
import { estateOf, flatRow } from '../../world/land.ts';
import { notify } from '../../world/notify.ts';
import { nameOf, numberOf, phoneOf } from '../../world/parties.ts';
import { inForce } from '../../world/rights.ts';
import { pageOf } from '../../world/search.ts';
import type { AppraiserAuthority, User } from '../../world/tables.ts';
import type { World } from '../../world/world.ts';

/** A month from today, with room for the rest of the last day and for the device's time zone. */
const longestTerm = 34 * dayLength;

/**
 * One answer for an id that doesn't exist, has ended or belongs to others, so the caller learns
 * nothing about foreign authorities.
 */
const noAuthority = refusal('Yetki bulunamadı. İptal edilmiş veya süresi dolmuş olabilir.');

/**
 * The receiver is described by three numbers and not by a user id, because the giver knows the
 * person only from outside the system.
 */
const grant = record({
  tc: text,
  mersisno: text,
  yetkiBitisTarihi: text,
  tel: text,
  BasvuruId: id,
  ZeminId: id,
});

/** A row of either list, which comes back whole. */
const listedRow = json(
  record({
    ID: id,
    IslemId: id,
    ZeminId: id,
    Nitelik: text,
    Il: text,
    Ilce: text,
    Mahalle: text,
    Ada: orNull(id),
    Parsel: orNull(id),
    bbNo: orNull(text),
    YetkiBaslangicTarihi: text,
    YetkiBitisTarihi: text,
    _IslemId: optional(id),
    guid: optional(text),
  }),
);

/**
 * Filters the table without copying its records, so setting a field on one of them changes the
 * world itself. The removal relies on this.
 */
const givenBy = (world: World, user: User): AppraiserAuthority[] =>
  world
    .table('appraiser-authorities')
    .filter((authority) => authority.verenKullaniciId === user.id && inForce(authority));

/** The authorities in force that the user has given or received. */
const ownAuthorities = ({ state: { world }, session: { user } }: SignedInCall) => [
  ...givenBy(world, user),
  ...passedOnTo(world, user),
];

/**
 * Builds the handler for both lists, which differ only in the side that the user is on. The
 * function passed in decides whose authorities are read.
 */
const listOf = (authoritiesOf: typeof givenBy) =>
  signedIn(
    { page: number, pageSize: number, aramaMetni: text },
    (body, { state: { world }, session: { user } }): ApiCevabi<DegerlemeciYetkisi[]> => {
      // Folds the records per share into grants before searching and paging. A grant for two
      // shares is one row and counts once in totalCount.
      const grants = grantsAmong(world, authoritiesOf(world, user));
      const found = search((letters) =>
        grants.filter(({ hisseId }) =>
          isSearched(world, estateOf(world, hisseId), body.aramaMetni, letters),
        ),
      ).sort((a, b) => b.baslangic.getTime() - a.baslangic.getTime());
      // Only the rows of the asked page are filled with application and place. The total comes
      // from everything found, so the pager knows how many pages there are.
      const data = pageOf(found, body.page, body.pageSize).map((authority) => ({
        ID: authority.id,
        IslemId: world.row('appraiser-applications', authority.basvuruId).islemNo,
        ...placeFields(world, estateOf(world, authority.hisseId)),
        YetkiBaslangicTarihi: authority.baslangic.toISOString(),
        YetkiBitisTarihi: authority.bitis.toISOString(),
      }));
      return { success: true, data, totalCount: found.length };
    },
    'Degerlemeci',
  );

/** All three numbers must fit, so that a typing error gives nobody else the authority. */
function findReceiver(world: World, { tc, mersisno, tel }: ReturnType<typeof grant>) {
  // An unknown identity number, or one without this role, leaves user undefined, and the later
  // steps then end in undefined as well.
  const user = world.userOf(tc, 'Degerlemeci');
  const firm = world.find('organisations', user?.tuzelKisiId);
  // Users type the number in groups, so "0999 0004 1610 0001" is compared as "0999000416100001".
  // Only the typed side is stripped, which means that the stored number must be kept without
  // spaces. The phone number gets no such treatment and must match exactly.
  const fits = user && firm?.mersisNo === mersisno.replaceAll(' ', '');
  return fits && phoneOf(world, user.kisiId) === tel ? user : undefined;
}

/**
 * Goes from the user to the person, who holds the name and the identity number. A missing number
 * becomes an empty string.
 */
function partyRecord(world: World, userId: number) {
  const { id, ad, soyad } = world.row('people', world.row('users', userId).kisiId);
  return { Kullanici: { tcKimlikNo: numberOf(world, id) ?? '', Adi: ad, Soyadi: soyad } };
}

/** /degerlemeci/api: appraisers pass on what they have paid for, and take it back or give it up. */
export const operations: Operations = {
  '/degerlemeci/api/GetirYetkiVerilebilecekBasvurular': signedIn(
    {},
    (_, { state: { world }, session: { user } }): ApiCevabi<YetkiVerilebilecekBasvuru[]> => ({
      success: true,
      data: applicationsOf(world, user)
        .filter((application) => isValid(world, application))
        .sort(newestFirst)
        .flatMap((application) =>
          estatesOf(world, application).map((estate) => ({
            ID: application.id,
            IslemId: application.islemNo,
            ...placeFields(world, estate),
            BasvuruTarihi: application.tarih.toISOString(),
            OdemeTarihi: paidOn(appraiserFees(world, application))?.toISOString() ?? '',
            YetkiBaslangicTarihi: null,
            YetkiBitisTarihi: null,
          })),
        ),
    }),
    'Degerlemeci',
  ),

  '/degerlemeci/api/YetkiVer': signedIn(
    { yetkiData: grant },
    ({ yetkiData }, { state, session: { user } }): ApiCevabi => {
      const { world } = state;
      const { BasvuruId, ZeminId } = yetkiData;
      const application = applicationsOf(world, user).find(({ id }) => id === BasvuruId);
      // An application may span several estates, so only its shares in the chosen one are passed
      // on. If shares 1 and 2 lie in estate 10 and share 3 in estate 11, a grant for 10 covers 1
      // and 2. An estate outside the application leaves no shares and is refused like an unknown
      // application.
      const shareIds = application?.hisseler.filter((one) => estateOf(world, one).id === ZeminId);
      if (!application || !shareIds?.length) return refusal('Başvuru bulunamadı.');
      if (!isValid(world, application))
        return refusal('Bu taşınmaz için geçerli bir ödemeniz yok.');

      const receiver = findReceiver(world, yetkiData);
      if (!receiver) {
        return refusal(
          'Bu bilgilere uyan bir değerlemeci bulunamadı. Kimlik, MERSİS ve cep telefonu numaralarını kontrol edin.',
        );
      }
      // Can only be asked once the receiver is found, since the body doesn't contain a user id.
      if (receiver.id === user.id) return refusal('Kendinize yetki veremezsiniz.');
      // A single share already held is enough to refuse. Without this, a double click would write
      // a second set of records.
      const hasIt = passedOnTo(world, receiver).some(
        ({ basvuruId, hisseId }) => basvuruId === BasvuruId && shareIds.includes(hisseId),
      );
      if (hasIt) return refusal('Bu kişiye bu taşınmaz için zaten yetki verdiniz.');

      // The chosen day counts in full, so the term is measured to its end and not to the moment
      // sent.
      const bitis = endOf(new Date(yetkiData.yetkiBitisTarihi));
      const term = bitis.getTime() - Date.now();
      // Both bounds are exclusive. A NaN term fails the comparisons too, and the negation turns
      // that into a refusal.
      if (!(term > 0 && term < longestTerm)) {
        return refusal('Bitiş tarihi bugün ile bir ay sonrası arasında olmalıdır.');
      }

      // Built once outside the loop, so that all records of a grant carry the same application,
      // start and end. A null kaldirma means that nobody has ended it.
      const terms = { basvuruId: BasvuruId, baslangic: new Date(), bitis, kaldirma: null };
      const parties = { verenKullaniciId: user.id, alanKullaniciId: receiver.id };
      for (const hisseId of shareIds) {
        world
          .table('appraiser-authorities')
          .push({ id: world.newId(), hisseId, ...parties, ...terms });
      }
      const giver = nameOf(world, user.kisiId);
      notify(state, receiver, `${giver}, ${ZeminId} numaralı taşınmaz için size yetki verdi.`);
      return { success: true };
    },
    'Degerlemeci',
  ),

  '/degerlemeci/api/GetirYetkiVerdigimTasinmazlar': listOf(givenBy),
  '/degerlemeci/api/GetirYetkilendirildigimTasinmazlar': listOf(passedOnTo),

  '/degerlemeci/api/GetirYetkiDetayBilgisi': signedIn(
    { yetki: listedRow },
    ({ yetki }, call): ApiCevabi<DegerlemeciYetkiAyrintisi> => {
      const { world } = call.state;
      // Of the whole row sent back, only the ID is used. The details are read afresh from the
      // world, so altered or outdated fields in the row have no effect.
      const authority = ownAuthorities(call).find(({ id }) => id === yetki.ID);
      if (!authority) return noAuthority;
      const application = world.row('appraiser-applications', authority.basvuruId);
      const estate = estateOf(world, authority.hisseId);
      const { Il, Ilce, Mahalle, Nitelik } = placeFields(world, estate);
      const Tip = flatRow(world, estate).ZeminTipAciklama;
      return {
        success: true,
        data: {
          Basvuru: {
            BasvuruSiraNo: application.siraNo,
            BasvuruTarihi: application.tarih.toISOString(),
            IslemId: application.islemNo,
            OdemeTarihi: paidOn(appraiserFees(world, application))?.toISOString() ?? null,
          },
          YetkiVeren: partyRecord(world, authority.verenKullaniciId),
          YetkiVerilen: partyRecord(world, authority.alanKullaniciId),
          Tasinmaz: { ID: estate.id, Il, Ilce, Mahalle, Nitelik, Tip },
        },
      };
    },
    'Degerlemeci',
  ),

  '/degerlemeci/api/YetkiKaldirDegerlemeBasvuru': signedIn(
    { yetki: listedRow },
    ({ yetki }, call): ApiCevabi => {
      // Collected before anything is changed, so ending the first share can't drop the others from
      // the loop.
      const own = ownAuthorities(call);
      const named = own.find(({ id }) => id === yetki.ID);
      if (!named) return noAuthority;
      for (const authority of own) {
        // Ends the records by date instead of deleting them. The loop stays within the user's own
        // authorities, given or received, so nobody else's are touched.
        if (isSameGrant(call.state.world, authority, named)) authority.kaldirma = new Date();
      }
      return { success: true };
    },
    'Degerlemeci',
  ),
};
