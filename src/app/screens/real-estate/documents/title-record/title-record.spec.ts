/*
 * Tests the title record through its printed texts. `textsOf` merges changes into a plain record
 * and plain options, builds the document and flattens it into a list in reading order, in which
 * tildes mark what is struck through. Most tests look up texts or positions in that list; the last
 * one calls the formatting helpers directly.
 */
import type { TapuBilgisi, TapuSerhi } from '../../../../core/api/records-title';
import { titleRecord, TitleRecordOptions } from './title-record';
import { placeName, rowHeight, share, shareOfArea, transaction, withDecimals } from './values';

/**
 * Active and without a date unless `more` says otherwise, as "-" holds no date to sort by.
 */
const annotation = (Aciklama: string, more: Partial<TapuSerhi> = {}): TapuSerhi => ({
  Tip: 'Şerh',
  Aciklama,
  MalikLehtar: null,
  Tesis: '-',
  Terkin: '-',
  TapuBolumDurum: 'Aktif',
  ...more,
});

/**
 * All lists but the owners are empty, so a section appears only in a test that fills its list.
 */
const record: TapuBilgisi = {
  Tip: 'AnaTasinmaz',
  zeminID: '7',
  Il: 'Ankara',
  Ilce: 'Çankaya',
  Kurum: 'Çankaya',
  Mahalle: 'SELVİLİ K',
  MahalleID: '1',
  Mevkii: null,
  Ada: null,
  Parsel: '4',
  Nitelik: 'Arsa',
  Yuzolcum: '1250.5',
  CiltNo: '1',
  SayfaNo: '2',
  ZeminTip: 'AnaTasinmaz',
  TapuBolumDurum: 'Aktif',
  Hissedar: [
    {
      ID: '71',
      MalikOzetBilgi: '1/4) Elif Sarıdal KN:1',
      ElbirligiNo: null,
      HissePay: '1',
      HissePayda: '4',
      TapuBolumDurum: 'Aktif',
    },
  ],
  TasinmazSerhBeyanlar: [],
  TasinmazEklenti: [],
  TasinmazMuhdesat: [],
  TasinmazTeferruat: [],
  HisseSerh: [],
  HisseRehin: [],
};

const options: TitleRecordOptions = {
  madeBy: 'İrem Çamdalı',
  encumbrances: true,
  locality: true,
  owner: (summary) => summary,
  // Cuts the five characters of "1/4) ", so the result shows whether `debtor` or `owner` formatted
  // a summary.
  debtor: (summary) => summary.slice(5),
  annotatedShare: { header: 'Kısıtlı Malik', text: ({ ID }) => ID },
};

/** All texts of a document in their order, those struck through between tildes. */
function textsOf(change: Partial<TapuBilgisi>, more: Partial<TitleRecordOptions> = {}): string[] {
  const read = (node: unknown, struck = false): string[] => {
    // Widths, margins and bare strings are skipped; only a string under `text` counts.
    if (typeof node !== 'object' || node === null) return [];
    const { text, decoration, ...rest } = node as { text?: unknown; decoration?: string };
    // Mirrors how pdfmake inherits a decoration: a node without one takes that of its parent, and
    // an empty one ends the strike-through.
    const isStruck = decoration === undefined ? struck : decoration === 'lineThrough';
    if (typeof text === 'string') return [isStruck ? `~${text}~` : text];
    return Object.values(rest).flatMap((child) => read(child, isStruck));
  };
  return read(titleRecord({ ...record, ...change }, { ...options, ...more }));
}

it('shows what identifies the real estate, its owners with their part of the area, and no empty section', () => {
  const texts = textsOf({});
  // Works because each label cell is directly followed by its value cell.
  const valueOf = (label: string) => texts[texts.indexOf(label) + 1];
  expect(valueOf('Mahalle/Köy Adı:')).toBe('SELVİLİ Köyü');
  expect(valueOf('Mevkii:')).toBe('-');
  expect(valueOf('Ada/Parsel:')).toBe('0/4');
  expect(valueOf('AT Yüzölçüm(m2):')).toBe('1250.50');
  // The owners come last here, so the final eight texts are the eight columns of the one owner. A
  // quarter of 1250.50 is 312.625, written as 312.63.
  expect(texts.slice(-8)).toEqual([
    '71',
    '1/4) Elif Sarıdal KN:1',
    '',
    '1/4',
    '312.63',
    '1250.50',
    '-',
    '-',
  ]);
  // Only headings of sections end in this word, so a heading above an empty section would show up
  // here.
  expect(texts.filter((text) => text.endsWith('BİLGİLERİ'))).toEqual(['MÜLKİYET BİLGİLERİ']);
});

it('shows annotations newest first, those without a date last, and strikes through what has ended', () => {
  const at = (date: string) => ({ Tesis: `Çankaya - ${date} - 12` });
  // The estate's annotations are given in the reverse of the expected order. Those on shares
  // aren't sorted; a parent annotation follows its own entry.
  const change = {
    TasinmazSerhBeyanlar: [
      annotation('none', { Tesis: null as unknown as string }),
      annotation('old', at('01-02-2020 10:00')),
      annotation('new', { ...at('15-01-2021 09:00'), TapuBolumDurum: 'Pasif' }),
    ],
    HisseSerh: [
      {
        ...annotation('lower'),
        Hissedar: { ID: '71', MalikOzetBilgi: '' },
        UstSerhBeyanlar: [annotation('upper', { TapuBolumDurum: 'Pasif' })],
      },
    ],
  };
  // The tildes are part of the names looked for, so an entry with the wrong strike-through is
  // missing from the order.
  const shown = ['none', 'old', '~new~', 'lower', '~upper~'];
  const order = (more?: Partial<TitleRecordOptions>) =>
    textsOf(change, more).filter((text) => shown.includes(text));
  expect(order()).toEqual(['~new~', 'old', 'none', 'lower', '~upper~']);
  expect(order({ encumbrances: false })).toEqual([]);
});

// One annotation is enough to show that the user may see them, so the last case carries no remark
// even though the right is unknown.
it.each([
  ['says that it has no encumbrances', 'içermez', {}, { encumbrances: false }],
  ['is whole', undefined, {}, {}],
  ['may lack what the user may not see', 'görme yetkisi olan', {}, { rightUnknown: true }],
  [
    'has some, so it has all',
    undefined,
    { TasinmazSerhBeyanlar: [annotation('x')] },
    { rightUnknown: true },
  ],
])('tells what a record leaves out: %s', (_, told, change, more) => {
  // Both remarks contain this word, so a wrong or second remark would be caught as well.
  const remarks = textsOf(change, more).filter((text) => text.includes('takyidat'));
  expect(remarks).toEqual(told ? [expect.stringContaining(told)] : []);
});

// A zero area counts as unknown. Neither the area nor the owner's quarter of it may be printed as
// 0.00.
it('leaves the area of a flat and of its owners empty', () => {
  const texts = textsOf({ Yuzolcum: '0', AnaTasinmaz: { Yuzolcum: null } as never });
  expect(texts.filter((text) => text.includes('0.00'))).toEqual([]);
});

it('shows each mortgage with its share, if it names one', () => {
  const mortgage = {
    Tip: 'İpotek',
    MalikLehtar: 'Banka',
    MusterekMi: 'Hayır',
    Borc: '100 TL',
    Faiz: null,
    Derece: '1',
    SiraNo: null,
    Vade: 'FBK',
    Tesis: 'T',
    TapuBolumDurum: 'Pasif',
  };
  const Hissedar = {
    HissePay: '1',
    HissePayda: 'x',
    MalikOzetBilgi: '1/4) Elif KN:1',
    rehinSBIs: [{ Tip: 'Şerh', Cumle: 'C', Tesis: '', Terkin: '', TapuBolumDurum: 'Aktif' }],
  };
  // The first mortgage names no share and the second does, which covers both shapes of the table.
  const texts = textsOf({ HisseRehin: [mortgage, { ...mortgage, Hissedar }] });
  const values = ['~Banka~', '~Hayır~', '~100 TL~', '~ ~', '~ ~', '~FBK~', '~T~'];
  const first = texts.indexOf('~Banka~');
  // The title of the second mortgage comes right after the seven values, so nothing was printed
  // for a missing share.
  expect(texts.slice(first, first + 8)).toEqual([...values, 'İpotek']);
  // The denominator "x" is no number, so the share is blank. "Pasif" alone escapes the
  // strike-through of the mortgage around it.
  const share = texts.indexOf('~Çankaya - SELVİLİ Köyü - (Aktif) - 4 Parsel~');
  expect(texts.slice(share + 1, share + 6)).toEqual([
    '~ ~',
    '~Elif KN:1~',
    '~100 TL~',
    '~T~',
    'Pasif',
  ]);
  // The annotation is active, but inherits the strike-through of its passive mortgage.
  expect(texts).toContain('~C~');
});

// Only an amount with a fraction is regrouped and given two decimals; a whole one keeps its digits
// as they came.
it.each([
  ['1265000.75', '1.265.000,75 TL'],
  ['0.5', '0,50 TL'],
  ['840000', '840000 TL'],
])('writes the worth %s of an accessory as "%s"', (Deger, written) => {
  const accessory = { ID: '5', Aciklama: 'Hat', Adet: '1', DegerBirim: 'TL', Tesis: '-' };
  const TasinmazTeferruat = [{ ...accessory, Deger, TapuBolumDurum: 'Aktif' }];
  expect(textsOf({ TasinmazTeferruat })).toContain(written);
});

it('shows what appraisers have paid', () => {
  const OdemeBilgi = [{ DekontNo: 'D1', TahakkukDurum: 'Odendi', OdemeTarihi: null }];
  const texts = textsOf({
    DegerlemeciOdemeBilgisi: [
      { EOdemeSeriNo: '1', BasvuruSiraNo: '2', OdemeBilgi },
      { EOdemeSeriNo: '3', BasvuruSiraNo: '4' },
    ],
  });
  expect(texts[0]).toBe('Kaydı Oluşturan: İrem Çamdalı');
  // The name and three headers take the first four places. The two payments follow, the second
  // with an empty cell because it has no receipt.
  expect(texts.slice(4, 10)).toEqual(['1', 'D1', '2', '3', '', '4']);
});

it('writes numbers, names and dates as the register does', () => {
  // Zero is treated like a missing number.
  expect(['', null, '0', '523.4'].map(withDecimals)).toEqual(['', '', '', '523.40']);
  // The parts of a share are rounded to whole numbers, here 1250.6 to 1251.
  expect(share('1250.6', '2000')).toBe('1251/2000');
  expect(share('1', '')).toBe(' ');
  expect(share('x', '4')).toBe(' ');
  // Twenty digits are more than a JavaScript number holds exactly, so they must come through
  // unchanged.
  expect(share('1', '12345678901234567891')).toBe('1/12345678901234567891');
  // A zero denominator, an unreadable part or a missing area gives an empty text rather than NaN
  // or Infinity.
  expect([
    shareOfArea('200', '1', '0'),
    shareOfArea('200', 'x', '4'),
    shareOfArea('200', '1', 'x'),
    shareOfArea('', '1', '4'),
  ]).toEqual(['', '', '', '']);
  // The ending is written out after a name of one word, while the name of two words stays as it
  // is.
  expect(['Selvili M', 'Yukarı Bağlar M', 'Kale'].map(placeName)).toEqual([
    'Selvili Mah.',
    'Yukarı Bağlar M',
    'Kale',
  ]);
  // The lengths lie around multiples of 28. Past the first 28, the height is four points for each
  // character beyond the last full multiple: 40 gives 12 times 4, or 48, and 57 gives 4. An exact
  // multiple gives "*".
  const lengths = [0, 27, 28, 29, 40, 55, 56, 57];
  expect(lengths.map((length) => rowHeight(null, 'x'.repeat(length)))).toEqual([
    '*',
    '*',
    '*',
    4,
    48,
    108,
    '*',
    4,
  ]);
  const sale = { IslemTanimAd: 'Satış', Yevmiye: { Tarih: '2021-03-05T09:07:30', YevmiyeNo: 12 } };
  expect(transaction({ ID: '1', ...sale }, '-')).toBe('Satış 05-03-2021 12');
  // An ID of "0" stands for no transaction, even if the other fields are filled.
  expect(transaction({ ID: '0', ...sale }, '-')).toBe('-');
});
