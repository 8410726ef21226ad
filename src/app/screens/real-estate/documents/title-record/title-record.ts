import type { Content, Margins, TableCell } from 'pdfmake/interfaces';
import type { TapuBilgisi, TapuSerhi } from '../../../../core/api/records-title';
import { isReadable, readDayFirst } from '../../../../core/text/dates';
import { withKurus } from '../document-texts';
import { heading } from '../page-frame';
import { cell, headerCell } from '../tables';
import { mortgages } from './mortgages';
import { recordTable } from './record-table';
import { entryRow, section } from './section';
import { placeName, share, shareOfArea, transaction, withDecimals } from './values';

/** What differs between the documents that show a title record. */
export interface TitleRecordOptions {
  /** The user who requested the record. It is printed when an appraiser has paid for it. */
  madeBy: string;
  /** Whether annotations, annexes and mortgages are shown. */
  encumbrances: boolean;
  /**
   * Set where it isn't known whether the user may see them. The register leaves out what he may not
   * see, so a record without any must not read as if there were none.
   */
  rightUnknown?: boolean;
  /** Whether the name of the place is shown, or "-". */
  locality: boolean;
  /** Formats an owner's summary. */
  owner: (summary: string) => string;
  /** Formats the summary of an owner whose share is mortgaged. */
  debtor: (summary: string) => string;
  /** The column that describes the share in the table of annotations on shares. */
  annotatedShare: {
    header: string;
    text: (share: { ID: string; MalikOzetBilgi: string }) => string;
  };
}

/** Builds the document content for a real estate's whole title record. */
export function titleRecord(answer: TapuBilgisi, options: TitleRecordOptions): Content[] {
  const record = {
    ...answer,
    Mahalle: placeName(answer.Mahalle),
    Yuzolcum: withDecimals(answer.Yuzolcum),
  };
  return [
    ...payments(record, options.madeBy),
    { text: 'TAPU KAYIT BİLGİSİ', margin: [0, 8, 0, 0] },
    recordTable(record, options.locality),
    ...remark(record, options),
    ...(options.encumbrances ? ofEstate(record) : []),
    ...owners(record, options),
    ...(options.encumbrances ? [...ofShares(record, options), ...mortgages(record, options)] : []),
  ];
}

/** A section without entries is left out, so the document would read as if there were none. */
function remark(
  record: TapuBilgisi,
  { encumbrances, rightUnknown }: TitleRecordOptions,
): Content[] {
  const margin: Margins = [0, 8, 0, 0];
  if (!encumbrances) {
    const text = 'Bu belge takyidat (şerh, beyan, irtifak, ipotek) bilgilerini içermez.';
    return [{ text, margin }];
  }
  if (!rightUnknown || hasEncumbrances(record)) return [];
  const text =
    'Bu belge yalnızca belgeyi alanın görme yetkisi olan takyidat (şerh, beyan, irtifak, ipotek) bilgilerini içerir.';
  return [{ text, margin }];
}

const hasEncumbrances = (record: TapuBilgisi): boolean =>
  [record.TasinmazSerhBeyanlar, record.HisseSerh, record.HisseRehin].some(({ length }) => length);

const founding = 'Tesis Kurum Tarih-Yevmiye';
const ending = 'Terkin Sebebi-Tarih-Yevmiye';

function payments({ DegerlemeciOdemeBilgisi }: TapuBilgisi, madeBy: string): Content[] {
  if (!DegerlemeciOdemeBilgisi?.length) return [];
  const rows = DegerlemeciOdemeBilgisi.map(({ EOdemeSeriNo, OdemeBilgi, BasvuruSiraNo }) =>
    [EOdemeSeriNo, OdemeBilgi?.[0]?.DekontNo, BasvuruSiraNo].map((text) => cell(text)),
  );
  const headers = ['Makbuz No', 'Dekont No', 'Başvuru No'].map((text) => headerCell(text));
  return [
    ...heading(`Kaydı Oluşturan: ${madeBy}`, 16),
    { table: { widths: ['*', '*', '*'], headerRows: 1, body: [headers, ...rows] } },
  ];
}

const ofEstate = (record: TapuBilgisi): Content[] => [
  ...section(
    'TAŞINMAZA AİT ŞERH BEYAN İRTİFAK BİLGİLERİ',
    8,
    [60, 390, 100, 100, 60],
    ['Ş/B/İ', 'Açıklama', 'Malik/Lehtar', founding, ending],
    newestFirst(record.TasinmazSerhBeyanlar).map((entry) => annotation(entry)),
  ),
  ...section(
    'EKLENTİ BİLGİLERİ',
    8,
    [60, 80, 400, 180],
    ['Sistem No', 'Tip', 'Tanım', founding],
    record.TasinmazEklenti.map((entry) =>
      entryRow(entry, [entry.ID, entry.Tip, entry.Tanim, entry.Tesis]),
    ),
  ),
  ...section(
    'MUHDESAT BİLGİLERİ',
    8,
    [70, 80, 400, 100, 60],
    ['Sistem No', 'Tip', 'Tanım', founding, ending],
    record.TasinmazMuhdesat.map((entry) =>
      entryRow(entry, [entry.ID, entry.Tip, entry.Tanim, entry.Tesis, entry.Terkin], {
        ends: true,
      }),
    ),
  ),
  ...section(
    'TEFERRUAT BİLGİLERİ',
    8,
    [60, 290, 100, 100, 60, 100],
    ['Sistem No', 'Tip', 'Tanım', 'Adet', 'Deger', founding],
    record.TasinmazTeferruat.map((entry) => {
      const { ID, Aciklama, Adet, Deger, DegerBirim, Tesis } = entry;
      const worth = `${withKurus(Deger) ?? ''} ${DegerBirim ?? ''}`;
      return entryRow(entry, [ID, Aciklama, Aciklama, Adet, worth, Tesis]);
    }),
  ),
];

const owners = (record: TapuBilgisi, { owner }: TitleRecordOptions): Content[] =>
  section(
    'MÜLKİYET BİLGİLERİ',
    16,
    [80, 210, 60, 60, 60, 60, 80, 80],
    [
      '(Hisse) Sistem No',
      'Malik',
      'El Birliği No',
      'Hisse Pay/Payda',
      'Metrekare',
      'Toplam Metrekare',
      'Edinme Sebebi-Tarih-Yevmiye',
      ending,
    ],
    record.Hissedar.map((entry) => {
      const { ID, MalikOzetBilgi, ElbirligiNo, HissePay, HissePayda } = entry;
      const texts = [
        ID,
        owner(MalikOzetBilgi),
        ElbirligiNo,
        share(HissePay, HissePayda),
        shareOfArea(record.Yuzolcum, HissePay, HissePayda),
        record.Yuzolcum,
        transaction(entry.TesisIslem, '-'),
        transaction(entry.TerkinIslem, '.'),
      ];
      return entryRow(entry, texts, { ends: true });
    }),
  );

const ofShares = (record: TapuBilgisi, { annotatedShare }: TitleRecordOptions): Content[] =>
  section(
    'MÜLKİYETE AİT ŞERH BEYAN İRTİFAK BİLGİLERİ',
    16,
    [40, 230, 70, 220, 100, 50],
    ['Ş/B/İ', 'Açıklama', annotatedShare.header, 'Malik/Lehtar', founding, ending],
    record.HisseSerh.flatMap((entry) => {
      const own = annotatedShare.text(entry.Hissedar);
      if (!entry.UstSerhBeyanlar?.length) return [annotation(entry, own)];
      // An annotation and its parent annotations share one box.
      const above = entry.UstSerhBeyanlar.map((upper) => {
        const [kind, ...rest] = annotation(upper, entry.Hissedar.ID, [true, false, true, true]);
        return [{ ...(kind as object), alignment: 'right' } as TableCell, ...rest];
      });
      return [annotation(entry, own, [true, true, true, false]), ...above];
    }),
  );

/** Pass `annotatedShare` only in the table of annotations on shares. */
function annotation(entry: TapuSerhi, annotatedShare?: string, border?: boolean[]): TableCell[] {
  const { Tip, Aciklama, MalikLehtar, Tesis, Terkin } = entry;
  const between = annotatedShare === undefined ? [] : [annotatedShare];
  const texts = [Tip, Aciklama, ...between, MalikLehtar, Tesis, Terkin];
  return entryRow(entry, texts, { ends: true, ...(border && { border }) });
}

/** Entries without a date come last. */
function newestFirst(entries: TapuSerhi[]): TapuSerhi[] {
  const time = ({ Tesis }: Partial<TapuSerhi>) => {
    const date = readDayFirst(Tesis?.split(' - ')[1] ?? '', '-');
    return isReadable(date) ? date.getTime() : -Infinity;
  };
  return entries
    .map((entry) => ({ entry, time: time(entry) }))
    .sort((a, b) => (a.time === b.time ? 0 : b.time - a.time))
    .map(({ entry }) => entry);
}
