/*
 * Shows an appraiser their applications by payment state, with the fees and estates behind them,
 * and withdraws unpaid ones. The state isn't stored: it is worked out from the application and its
 * fees at each request, and both the choice of list and the shown text follow from it. Rows are
 * selected, sorted, searched and then paged in that order, so the totals cover all matches and not
 * just one page. A withdrawal only sets a date, which is why withdrawn applications can still be
 * listed.
 */
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import type {
  DegerlemeciBasvurulari,
  DegerlemeciBasvurusu,
  DegerlemeciTasinmazi,
  DegerlemeTasinmazi,
} from '../../../src/app/core/api/records-valuation.ts';
import { search } from '../../../src/app/core/text/search.ts';
import { flag, id, number, oneOf, optional, text } from '../../body.ts';
import { refusal, signedIn, type Operations, type SignedInCall } from '../../operation.ts';
import {
  applicationsOf,
  appraiserFees,
  estatesOf,
  isSearched,
  placeFields,
  standingOf,
  type Standing,
} from '../../world/appraisals.ts';
import { newestFirst } from '../../world/calendar.ts';
import { daysLeft, paidOn } from '../../world/fees.ts';
import { estateOf, flatRow, titleRow } from '../../world/land.ts';
import { pageOf, rowsWith } from '../../world/search.ts';
import type { AppraiserApplication, FeeKind } from '../../world/tables.ts';
import type { World } from '../../world/world.ts';

const notFound = refusal('Başvuru bulunamadı.', 'error');

/**
 * Translation keys, not texts. The Record type makes the compiler ask for a key whenever a new
 * standing is added.
 */
const standingTexts: Record<Standing, string> = {
  paid: 'app_basvuru_takip_degerlemeci_ts_31',
  open: 'app_basvuru_takip_degerlemeci_ts_32',
  overdue: 'app_basvuru_takip_degerlemeci_ts_33',
  runOut: 'app_basvuru_takip_degerlemeci_ts_34',
  withdrawn: 'app_basvuru_takip_degerlemeci_ts_35',
};

/**
 * The numbers are those the page sends as odemeDurum, and the body check of the list operation
 * names the same five. A change here has to be made there too.
 */
const filters = { all: 0, expired: 1, paid: 2, deedFee: 3, serviceFee: 4 } as const;
/**
 * The union 0 | 1 | 2 | 3 | 4, which lets the compiler check that isSelected covers each filter.
 */
type Filter = (typeof filters)[keyof typeof filters];

/** With the withdrawn ones, which stay in the list of unpaid applications. */
const everyApplication = ({ state: { world }, session: { user } }: SignedInCall) =>
  world.table('appraiser-applications').filter(({ kullaniciId }) => kullaniciId === user.id);

function isSelected(world: World, application: AppraiserApplication, filter: Filter): boolean {
  const standing = standingOf(world, application);
  // Only an open application owes anything: once it is overdue, run out or withdrawn, its unpaid
  // fees no longer put it under a fee. Each kind is judged by itself, so with the service fee paid
  // and the deed fee open it appears under 3 but not under 4. With both open it appears under
  // both.
  const owes = (kind: FeeKind) =>
    standing === 'open' &&
    appraiserFees(world, application).some(({ tur, odeme }) => tur === kind && !odeme);
  // Works out the answer for all five filters and picks one. The lists may overlap, and a
  // withdrawn application shows up under 0 and 4 only.
  return {
    [filters.all]: true,
    [filters.expired]: standing === 'overdue' || standing === 'runOut',
    [filters.paid]: standing === 'paid',
    [filters.deedFee]: owes('TapuHarci'),
    [filters.serviceFee]: owes('DonerSermaye') || standing === 'withdrawn',
  }[filter];
}

function applicationRow(world: World, application: AppraiserApplication, filter: Filter) {
  const fees = appraiserFees(world, application);
  // Every list except that of the deed fees shows the number of the service fee. An application
  // without a fee of the wanted kind gets an empty number.
  const kind: FeeKind = filter === filters.deedFee ? 'TapuHarci' : 'DonerSermaye';
  const feeNumber = fees.find(({ tur }) => tur === kind)?.eTahsilatNo ?? '';
  const row = {
    ID: application.id,
    BasvuruId: application.basvuruId,
    IslemId: application.islemNo,
    KurumAdi: world.row('offices', application.mudurlukId).ad,
    BasvuruTarihi: application.tarih.toISOString(),
    BasvuruSiraNo: application.siraNo,
    OdemeDurum: standingTexts[standingOf(world, application)],
    MakbuzNo: feeNumber,
    Silindi: application.iptal ? 1 : 0,
    // Any payment counts here: tracking offers to withdraw a row without this date.
    OdemeTarihi: paidOn(fees.filter(({ odeme }) => odeme))?.toISOString() ?? null,
  } satisfies DegerlemeciBasvurusu;
  // The list of open deed fees expects a richer row, so the common one is returned as it is for
  // the other filters.
  if (filter !== filters.deedFee) return row;

  const { KurumAdi, BasvuruTarihi, BasvuruSiraNo } = row;
  // Repeats the same values under the names that this list reads. OdemeBilgi has one entry for
  // each fee of the application, paid or not, whatever its kind.
  return {
    ...row,
    Durumu: 3,
    EOdemeSeriNo: feeNumber,
    BasvuruBilgileri: { KurumAdi, BasvuruTarihi, SiraNo: BasvuruSiraNo, EOdemeSeriNo: feeNumber },
    OdemeBilgi: fees.map(({ odeme }) => ({
      TahakkukDurum: odeme ? 'Odendi' : 'Odenmedi',
      OdemeTarihi: odeme?.toISOString() ?? null,
    })),
  };
}

/**
 * Merges two views of the estate with the share. The title's fields are spread later, so they win
 * where both have the same name, and the share's id comes last.
 */
function shareRow(world: World, shareId: number): DegerlemeTasinmazi {
  const estate = estateOf(world, shareId);
  const row = flatRow(world, estate, world.row('shares', shareId));
  return { ...row, ...titleRow(world, estate), zeminHisseId: shareId };
}

/** /degerlemeci/api, /genel/api: an appraiser's applications, their fees and their real estates. */
export const operations: Operations = {
  '/degerlemeci/api/GetirBasvuruListDegerlemeci': signedIn(
    {
      odemeDurum: oneOf(0, 1, 2, 3, 4),
      page: number,
      pageSize: optional(number),
      aramaMetni: optional(text),
    },
    ({ odemeDurum, page, pageSize = null, aramaMetni = '' }, call): DegerlemeciBasvurulari => {
      const { world } = call.state;
      // Sorting comes before the mapping because it works on the application's own date, which the
      // finished row holds only as a string under another name.
      const selected = everyApplication(call)
        .filter((one) => isSelected(world, one, odemeDurum))
        .sort(newestFirst)
        .map((one) => applicationRow(world, one, odemeDurum));
      // The office is searched under its full title, so typing the words after the name finds it
      // as well. The other two fields are the numbers that a user may have at hand.
      const rows = rowsWith(selected, aramaMetni, (row) => [
        `${row.KurumAdi} Tapu Müdürlüğü`,
        row.BasvuruSiraNo,
        row.MakbuzNo,
      ]);
      // The total counts the rows after the search but before paging. Without a pageSize, null is
      // handed on to pageOf. KayitSayisi is added for the deed fees alone, as spreading false adds
      // nothing.
      return {
        success: true,
        data: pageOf(rows, page, pageSize),
        ToplamKayitSayisi: rows.length,
        ...(odemeDurum === filters.deedFee && { KayitSayisi: rows.length }),
      };
    },
    'Degerlemeci',
  ),

  '/degerlemeci/api/BasvuruKaldir': signedIn(
    { tablo_id: id, basvuru_id: id, islem_id: id },
    ({ tablo_id, basvuru_id, islem_id }, { state: { world }, session: { user } }): ApiCevabi => {
      // All three numbers must belong to the same application of this user. One that doesn't fit
      // gives the same answer as an application that isn't there.
      const application = applicationsOf(world, user).find(
        (one) => one.id === tablo_id && one.basvuruId === basvuru_id && one.islemNo === islem_id,
      );
      if (!application) return notFound;
      // One paid fee is enough to block the withdrawal, even while another is still open.
      if (appraiserFees(world, application).some(({ odeme }) => odeme)) {
        return refusal('Ödemesi yapılmış başvuru iptal edilemez.', 'error');
      }
      // The record and its fees stay in their tables. From here on the row is sent with Silindi 1.
      application.iptal = new Date();
      return { success: true };
    },
    'Degerlemeci',
  ),

  '/genel/api/GetirTasinmazBilgiByTasinmazList': signedIn(
    { DegerlemeBasvuruId: id },
    ({ DegerlemeBasvuruId }, call): ApiCevabi<DegerlemeTasinmazi[]> => {
      // Looks among the withdrawn applications too, since these remain in the list and their
      // estates can still be opened from it.
      const application = everyApplication(call).find((one) => one.id === DegerlemeBasvuruId);
      if (!application) return notFound;
      // One row per share, so an estate with two of the shares appears twice, with different
      // zeminHisseId values.
      const data = application.hisseler.map((share) => shareRow(call.state.world, share));
      return { success: true, data };
    },
    'Degerlemeci',
  ),

  '/degerlemeci/api/GetirDegerlemeciTasinmazSorgula': signedIn(
    { OdemesiYapilanlar: flag, sayfaNo: number, sayfadakiKayitSayisi: number, AramaMetni: text },
    (
      { OdemesiYapilanlar, sayfaNo, sayfadakiKayitSayisi, AramaMetni },
      { state: { world }, session: { user } },
    ): ApiCevabi<DegerlemeciTasinmazi[]> & { ToplamKayitSayisi: number } => {
      const applications = applicationsOf(world, user).sort(newestFirst);
      const rows = search((letters) =>
        applications
          .flatMap((application) => {
            // Read once for each application, as all its estates share the same payment. Where no
            // days can be told, KalanGunSayisi is 0.
            const fees = appraiserFees(world, application);
            // Typing an application's exact number brings up all its estates, wherever they lie.
            // With 57 as the number, " 57 " matches but "5" doesn't, and then the estate's own
            // fields decide.
            const isMeant = String(application.siraNo) === AramaMetni.trim();
            return estatesOf(world, application)
              .filter((estate) => isMeant || isSearched(world, estate, AramaMetni, letters))
              .map((estate) => ({
                ...placeFields(world, estate),
                BasvuruSiraNo: application.siraNo,
                BasvuruTarihi: application.tarih.toISOString(),
                OdemeTarihi: paidOn(fees)?.toISOString() ?? null,
                KalanGunSayisi: daysLeft(fees) ?? 0,
                IslemId: application.islemNo,
              }));
          })
          .filter(({ OdemeTarihi }) => OdemeTarihi || !OdemesiYapilanlar),
      );
      // Rows are estates, not applications: one application with three estates fills three places
      // on a page. If only paid ones are wanted, the others are already gone, so they don't count
      // in the total.
      const data = pageOf(rows, sayfaNo, sayfadakiKayitSayisi);
      return { success: true, data, ToplamKayitSayisi: rows.length };
    },
    'Degerlemeci',
  ),
};
