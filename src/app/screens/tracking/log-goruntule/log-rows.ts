import { LogCevabi, LogSorgusu } from '../../../core/api/records-institutions';
import { search } from '../../../core/text/search';
import { Translate } from '../../../core/translation/text';

/** A row of the usage log, with every value as text. */
export type LogRow = Record<string, string>;

export interface LogColumn {
  key: string;
  value: string;
  showOnCardView: true;
}

const titles = new Map([
  ['KullaniciAdi', 'app_log_goruntule_ts_5'],
  ['Adi', 'app_log_goruntule_ts_6'],
  ['KurulusUnvan', 'app_log_goruntule_ts_7'],
  ['UcretliMi', 'app_log_goruntule_ts_8'],
  ['ToplamAnaTasinmazSayi', 'app_log_goruntule_ts_9'],
  ['ToplamBagimsizSayi', 'app_log_goruntule_ts_10'],
  ['ToplamDmhSayi', 'app_log_goruntule_ts_11'],
  ['BasariliIStekSayisi', 'app_log_goruntule_ts_12'],
  ['BasarisizIStekSayisi', 'app_log_goruntule_ts_13'],
  ['BasariliTasinmazYok', 'app_log_goruntule_ts_21'],
  ['Tarih', 'app_log_goruntule_ts_14'],
]);

export const asTexts = (
  row: Record<string, string | number | null>,
  monthName: (value: string | number | null) => string,
): LogRow =>
  Object.fromEntries(
    Object.entries(row).map(([key, value]) => [
      key,
      key === 'Tarih' ? monthName(value) : String(value ?? ''),
    ]),
  );

/** The grouping decides which fields the server sends, so the columns follow the first row. */
export const setColumnsDynamic = (first: object, text: Translate): LogColumn[] =>
  Object.keys(first).flatMap((key) => {
    const title = titles.get(key);
    return title ? [{ key, value: text(title), showOnCardView: true as const }] : [];
  });

/** Searches all fields of the server, shown or not, but not the random `guid` that the list adds. */
export function searchLog(rows: readonly LogRow[], searchText: string): readonly LogRow[] {
  if (searchText === '' || searchText === ' ') return rows;
  return search((letters) =>
    rows.filter((row) =>
      Object.entries(row).some(
        ([key, value]) => key !== 'guid' && letters(value).includes(letters(searchText)),
      ),
    ),
  );
}

/** Keeps the fields that have a column, under the column's title. */
export const formatDataForDownload = (
  rows: readonly LogRow[],
  columns: readonly LogColumn[],
): LogRow[] =>
  rows.map((row) =>
    Object.fromEntries(columns.map(({ key, value: title }) => [title, row[key] ?? ''])),
  );

/** What a query left out, under the names of its fields: other users and days. */
export function limitsOf(
  { user, startDate, endDate }: Pick<LogSorgusu, 'user' | 'startDate' | 'endDate'>,
  allUsers: number,
  text: Translate,
): string[] {
  const chosen = Array.isArray(user) && user.length < allUsers ? user : [];
  const day = (date: Date | string | null) => date && new Date(date).toLocaleDateString('tr-TR');
  const limits = [
    ['app_log_goruntule_html_1', chosen.map(({ KullaniciAdi }) => KullaniciAdi).join(', ')],
    ['app_log_goruntule_html_2', day(startDate)],
    ['app_log_goruntule_html_3', day(endDate)],
  ] as const;
  return limits.flatMap(([name, value]) => (value ? [`${text(name)}: ${value}`] : []));
}

export const queryFailure = (
  { errno, code }: NonNullable<LogCevabi['error']>,
  text: Translate,
): string =>
  text('app_log_goruntule_ts_17') +
  (errno ? `${text('app_log_goruntule_ts_18')}${errno}` : '') +
  (code ? `${text('app_log_goruntule_ts_19')}${code}` : '');
