/*
 * Reports how much the users of one organisation queried, and lists those users for the screen's
 * filter. Each request names organisations, which maySee compares with the session user's own
 * before anything is read. The log then narrows the usage table to the chosen colleagues and
 * dates, groups the days under a heading and sums each group. The data follows from the session
 * user's party, not from the numbers sent, and nothing is stored.
 */
import type { SonucCevabi } from '../../../src/app/core/api/records.ts';
import type {
  KullaniciAdiKaydi,
  LogCevabi,
} from '../../../src/app/core/api/records-institutions.ts';
import { either, flag, id, list, moment, oneOf, orNull, record, row, text } from '../../body.ts';
import { refusal, signedIn, type Operations, type SignedInCall } from '../../operation.ts';
import { dayOf, isBetween, newestFirst } from '../../world/calendar.ts';
import { nameOf } from '../../world/parties.ts';
import { partyOf } from '../../world/rights.ts';
import { roles } from '../../world/roles.ts';
import type { Usage } from '../../world/tables.ts';
import { byName } from '../../world/text.ts';

/**
 * A limit may come as null, an empty string or a moment. logOf turns the empty string into null,
 * so both mean no limit on that side.
 */
const limit = orNull(either(oneOf(''), moment));
/**
 * For groupDate, false and the empty string both mean no grouping by date.
 */
const query = record({
  portal: oneOf('Kurum', 'Degerlemeci'),
  institution: list(row({ ID: id })),
  user: orNull(either(oneOf(''), list(record({ ID: id, KullaniciAdi: text })))),
  startDate: limit,
  endDate: limit,
  groupInstitution: flag,
  groupUser: flag,
  groupDate: oneOf(false, '', 'year', 'month'),
});
type Query = ReturnType<typeof query>;

/**
 * An empty list passes, since every() holds for no elements. That reveals nothing more, because
 * colleagues() goes by the session and ignores the list.
 */
const maySee = ({ session: { user } }: SignedInCall, organisations: number[]): boolean =>
  organisations.every((one) => one === user.tuzelKisiId);

/**
 * Both portal and party must match, so an account of the same party in another portal is left out.
 * filter() makes a new array, so sorting doesn't reorder the table.
 */
const colleagues = ({ state: { world }, session: { user } }: SignedInCall) =>
  world
    .table('users')
    .filter((one) => one.portal === user.portal && partyOf(one) === partyOf(user))
    .map((one) => ({ ID: one.id, KullaniciAdi: nameOf(world, one.kisiId) }))
    .sort(byName(({ KullaniciAdi }) => KullaniciAdi));

const usersOf = (organisations: number[], call: SignedInCall): SonucCevabi<KullaniciAdiKaydi[]> =>
  maySee(call, organisations)
    ? { success: true, result: colleagues(call) }
    : refusal('Bu kuruluşun kullanıcılarını görme yetkiniz yok.', 'error');

/** The screen names a month's number. Where that wouldn't say which year, the month reads "2021-03". */
function periodOf(day: Date, grouping: 'year' | 'month', severalYears: boolean): number | string {
  // getMonth() counts from 0, hence the added 1: March gives 3.
  const [year, month] = [day.getFullYear(), day.getMonth() + 1];
  if (grouping === 'year') return year;
  return severalYears ? dayOf(day).slice(0, 7) : month;
}

function totals(days: Usage[]) {
  const sum = (count: (day: Usage) => number) => days.reduce((all, day) => all + count(day), 0);
  return {
    ToplamAnaTasinmazSayi: sum((day) => day.anaTasinmaz),
    ToplamBagimsizSayi: sum((day) => day.bagimsizBolum),
    ToplamDmhSayi: sum((day) => day.daimiHak),
    BasariliIStekSayisi: sum((day) => day.basarili),
    BasarisizIStekSayisi: sum((day) => day.basarisiz),
    BasariliTasinmazYok: sum((day) => day.tasinmazYok),
  };
}

/** No chosen user means all users. Paid and free queries are always counted apart. */
function logOf(asked: Query, call: SignedInCall): LogCevabi['result'] {
  const { world } = call.state;
  // Null, an empty string and an empty list all end as no choice, which selects every colleague.
  // IDs of strangers only are still a choice, but match no colleague, so the log comes back empty.
  const chosen = Array.isArray(asked.user) ? asked.user.map(({ ID }) => ID) : [];
  const users = colleagues(call).filter(({ ID }) => !chosen.length || chosen.includes(ID));
  const days = world
    .table('usage')
    .filter(({ kullaniciId }) => users.some(({ ID }) => ID === kullaniciId))
    .filter(({ tarih }) => isBetween(tarih, asked.startDate || null, asked.endDate || null))
    .sort(newestFirst);
  // This looks at the days found, not at the dates asked for: a range over two years with usage in
  // just one of them still shows plain month numbers.
  const severalYears = new Set(days.map(({ tarih }) => tarih.getFullYear())).size > 1;

  // A Map keeps insertion order, so the rows come out by their newest day, as the days were sorted
  // before.
  const groups = new Map<string, { heading: Record<string, string | number>; days: Usage[] }>();
  for (const day of days) {
    const user = world.row('users', day.kullaniciId);
    // Spreading false or an empty string adds no property, so Tarih and KullaniciAdi appear only
    // when asked for.
    const heading = {
      ...(asked.groupDate && { Tarih: periodOf(day.tarih, asked.groupDate, severalYears) }),
      ...(asked.groupUser && { KullaniciAdi: nameOf(world, user.kisiId) }),
      KurulusUnvan: nameOf(world, partyOf(user)),
      UcretliMi: day.ucretli ? 'Evet' : 'Hayır',
    };
    // Two users may have the same name.
    const key = JSON.stringify([heading, asked.groupUser && user.id]);
    // Grouped by month and user, two paid days of one user in March share a key and become one
    // row; a free day in that March differs in UcretliMi and starts a second. Without groupUser
    // the key ends in false, so colleagues are added together.
    const group = groups.get(key) ?? { heading, days: [] as Usage[] };
    group.days.push(day);
    groups.set(key, group);
  }
  return [...groups.values()].map((group) => ({ ...group.heading, ...totals(group.days) }));
}

/** The usage log of an institution or an appraisal firm, and the users to choose from. */
export const operations: Operations = {
  '/yonetim/GetirKurumKullaniciListe': signedIn(
    { kurumIDs: list(id) },
    ({ kurumIDs }, call) => usersOf(kurumIDs, call),
    roles.log,
  ),

  '/degerlemeci/api/GetirDegerlemeciKullaniciListe': signedIn(
    { degerlemeciIDs: list(id) },
    ({ degerlemeciIDs }, call) => usersOf(degerlemeciIDs, call),
    'Degerlemeci',
  ),

  '/genel/api/getLogKurum': signedIn(
    { LogData: query },
    ({ LogData }, call): LogCevabi => {
      const organisations = LogData.institution.map(({ ID }) => ID);
      return maySee(call, organisations)
        ? { success: true, result: logOf(LogData, call) }
        : { success: false, error: { code: 'YETKISIZ' } };
    },
    roles.log,
    'Degerlemeci',
  ),
};
