import { UtilityFunctions } from './utility-functions';

const sorted = (values: unknown[], path: string[] = [], order?: string) =>
  [...values].sort(UtilityFunctions.compareValues(path, order));

it('sorts names by their first letter as Turkish does, and keeps the order of the rest', () => {
  const names = (text: string) => text.split(' ').map((Ad) => ({ il: { Ad } }));
  expect(sorted(names('Ankara Adana Bursa Çorum Aydın'), ['il', 'Ad'])).toEqual(
    names('Ankara Adana Aydın Bursa Çorum'),
  );
  const letters = 'A a B C Ç ç G Ğ H I ı İ i O Ö S Ş T t U u Ü ü V v Z z'.split(' ');
  const reversed = [...letters].reverse();
  expect(sorted(reversed)).toEqual(letters);
  expect(sorted(letters, [], 'desc')).toEqual(reversed);
  expect(sorted(letters, [], 'DESC')).toEqual(letters);
});

it.each([
  [
    ['12', '9', 101, ' 10 '],
    ['9', ' 10 ', '12', 101],
  ],
  [
    ['12', 'Ankara', 'Qars'],
    ['Ankara', '12', 'Qars'],
  ],
  [
    ['1', null, -1],
    [-1, null, '1'],
  ],
  [
    ['b', null, {}, 'a'],
    ['b', null, {}, 'a'],
  ],
])('sorts numbers as numbers, and leaves what cannot be compared: %j', (values, result) => {
  expect(sorted(values)).toEqual(result);
});

const march = new Date(2021, 2, 5, 9, 5, 33);
const iso = '2021-03-05T14:07:33';

it.each([
  [UtilityFunctions.formatDateJustDate(march), '05-03-2021'],
  [UtilityFunctions.formatDateJustDate(march, '.', true), '05.03.2021.09:05'],
  [UtilityFunctions.formatDateJustDate('—'), '—'],
  [UtilityFunctions.formatDateJustDate(null), ''],
  [UtilityFunctions.tarihFormatlandir(iso), '05-03-2021 14:07'],
  [UtilityFunctions.tarihFormatlandir(iso, '.', 'ggaayyyy', false), '05.03.2021'],
  [UtilityFunctions.tarihFormatlandir(iso, '-', 'yyyyaagg'), '2021-03-05 14:07'],
  [dayFirst('31-12-2020 23:59'), '2020-12-31 23:59'],
  [dayFirst('31-12-2020'), '2020-12-31 00:00'],
  [dayFirst('2021'), '2021'],
  [dayFirst('--'), '--'],
  [dayFirst(undefined), ''],
  [UtilityFunctions.isoStrToCurrentTime(march.toISOString()), '2021-03-05 09:05:33'],
])('writes dates, and gives back what is none: %s', (text, expected) => {
  expect(text).toBe(expected);
});

function dayFirst(text?: string) {
  return UtilityFunctions.tarihFormatlandir(text, '-', 'yyyyaagg', true, true);
}

it.each([
  ['MALİK (SATICI)', 'Malik (Satıcı)'],
  ['VEKİL', 'Vekil'],
  ['ÜST  HAKKI', 'Üst  Hakkı'],
  ['(', ''],
  [null, ''],
])('writes the kind of an applicant in small letters: %s', (text, expected) => {
  expect(UtilityFunctions.capitalLetterForBasvuruYap(text)).toBe(expected);
});

it('prints one cell under each title, whatever a record lacks or has besides', () => {
  const texts = (...table: Parameters<typeof UtilityFunctions.setPrint>) =>
    UtilityFunctions.setPrint(...table).map((row) => row.map(({ text }) => text));
  const columns = [
    { key: 'ad', value: 'Ad' },
    { key: 'pay', value: 'Pay' },
  ];
  const rows = [
    { guid: 'x', pay: 0, ad: 'Elif' },
    { guid: 'y', ad: null, pay: '', il: 'Bursa' },
  ];
  expect(texts(rows, columns)).toEqual([
    ['Ad', 'Pay'],
    ['Elif', 0],
    ['', ''],
  ]);
  expect(texts(rows)).toEqual([
    ['pay', 'ad'],
    [0, 'Elif'],
    ['', ''],
  ]);
  expect(texts([], columns)).toEqual([['Ad', 'Pay']]);
  expect(texts([])).toEqual([]);
  expect(UtilityFunctions.setPrint(rows, columns)[1]?.[0]).toEqual({
    text: 'Elif',
    alignment: 'center',
    fillColor: '#dddddd',
  });
});

it('generates unique names', () => {
  const names = Array.from({ length: 50 }, UtilityFunctions.guid);
  for (const name of names) expect(name).toMatch(/^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/);
  expect(new Set(names).size).toBe(50);
});

it.each([
  ['Mozilla/5.0 (compatible; MSIE 10.0; Windows NT 6.2; Trident/6.0)', 10],
  ['Mozilla/5.0 (Windows NT 6.3; Trident/7.0; rv:11.0) like Gecko', 11],
  ['Mozilla/5.0 Chrome/46.0 Safari/537.36 Edge/13.10586', 13],
  ['Mozilla/5.0 Chrome/156.0 Safari/537.36 Edg/156.0', false],
])('knows the old browsers, for which a document is downloaded: %s', (agent, version) => {
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(agent);
  const pdf = { download: vi.fn(), open: vi.fn() };
  expect(UtilityFunctions.detectIE()).toBe(version);
  expect(UtilityFunctions.createPdf({ createPdf: () => pdf }, window, {})).toBe(pdf);
  expect(version ? pdf.download : pdf.open).toHaveBeenCalled();
  expect(version ? pdf.open : pdf.download).not.toHaveBeenCalled();
});
