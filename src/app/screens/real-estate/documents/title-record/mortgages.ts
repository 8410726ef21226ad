/*
 * Lays out mortgages as tables nested up to three deep: the mortgage, the share it lies on, and
 * the annotations on it. An inner table is a single cell spanning its outer table, so the spans of
 * 7 and 6 must match the column counts of the tables around them. A row above an inner table
 * leaves its bottom line open, so that both read as one frame.
 */
import type { Content, TableCell } from 'pdfmake/interfaces';
import type { TapuBilgisi, TapuRehinSerhi, TapuRehni } from '../../../../core/api/records-title';
import { heading } from '../page-frame';
import { across, cell, fitted, headerCell } from '../tables';
import { struckIfPassive } from './section';
import type { TitleRecordOptions } from './title-record';
import { describe, share } from './values';

type Border = [left: boolean, top: boolean, right: boolean, bottom: boolean];

const none: Border = [false, false, false, false];
/**
 * Has no top line, because it continues the frame of the row above or follows that row's bottom
 * line.
 */
const box: Border = [true, false, true, true];

/** Cells in one frame, without lines between them. */
const framed = (cells: TableCell[], closed: boolean): TableCell[] =>
  cells.map((one, column) => {
    // Of three cells in an open row, the first has left and top lines, the second only top, and
    // the third top and right.
    const border: Border = [column === 0, true, column === cells.length - 1, closed];
    // The cells must be objects. Spreading a plain string would give numbered characters instead
    // of a text.
    return { ...(one as object), border } as TableCell;
  });

/** The title row of a nested table. The title spans the first `span` columns. */
const innerTitle = (text: string, columns: number, span = 1): TableCell[] => [
  ...across(span, { text, bold: true, fontSize: 11, border: none }),
  ...Array.from({ length: columns - span }, () => ({ text: '', border: none })),
];

/** The mortgages on shares, each on a page of its own. */
export const mortgages = (record: TapuBilgisi, { debtor }: TitleRecordOptions): Content[] =>
  record.HisseRehin.length
    ? [
        // The first mortgage shares its page with the heading.
        ...heading('MÜLKİYETE AİT REHİN BİLGİLERİ', 16, { pageBreak: 'before' }),
        ...record.HisseRehin.map((mortgage, place): Content => {
          // Seven widths for the seven cells in each row of `mortgageRows`.
          const widths = [210, 60, 100, 60, 40, 40, 190];
          const table = fitted(widths, mortgageRows(record, mortgage, debtor));
          return place ? { table, pageBreak: 'before' } : { table };
        }),
      ]
    : [];

function mortgageRows(
  record: TapuBilgisi,
  mortgage: TapuRehni,
  debtor: TitleRecordOptions['debtor'],
): TableCell[][] {
  const { Tip, MalikLehtar, MusterekMi, Borc, Faiz, Derece, SiraNo, Vade, Tesis } = mortgage;
  const title: TableCell = { text: Tip, bold: true, fontSize: 14, margin: [0, 0, 0, 8] };
  // A degree without its order number, or the reverse, is not printed: 1 and 2 give "1/2", 1 and
  // null give a blank.
  const degree = Derece && SiraNo ? `${Derece}/${SiraNo}` : ' ';
  const values = [MalikLehtar, MusterekMi, Borc || ' ', Faiz || ' ', degree, Vade || ' ', Tesis];
  // The value row closes the frame only if no share follows; otherwise the cell of the share draws
  // the bottom line.
  return [
    framed([title, ...Array.from({ length: 6 }, () => cell(''))], false),
    ['Alacaklı', 'Müşterek Mi?', 'Borç', 'Faiz', 'Derece Sıra', 'Süre', 'Tesis Tarih - Yev'].map(
      (text) => headerCell(text),
    ),
    framed(
      values.map((text) => cell(text, struckIfPassive(mortgage))),
      !mortgage.Hissedar,
    ),
    ...(mortgage.Hissedar ? [mortgagedShare(record, mortgage, mortgage.Hissedar, debtor)] : []),
  ];
}

function mortgagedShare(
  record: TapuBilgisi,
  mortgage: TapuRehni,
  { HissePay, HissePayda, MalikOzetBilgi, rehinSBIs }: NonNullable<TapuRehni['Hissedar']>,
  debtor: TitleRecordOptions['debtor'],
): TableCell[] {
  // Without annotations the list is empty, and the row of the share closes its own frame.
  const annotations = rehinSBIs ?? [];
  // The record has no date for the end of a mortgage, only the state.
  const end = mortgage.TapuBolumDurum === 'Pasif' ? 'Pasif' : '-';
  const texts = [
    describe(record),
    share(HissePay, HissePayda),
    debtor(MalikOzetBilgi),
    mortgage.Borc || ' ',
    mortgage.Tesis,
  ];
  // Six columns: the five texts and the end. The empty decoration on the end cell overrides the
  // strike-through inherited from the outer cell, so "Pasif" stays readable.
  const table = fitted(
    [180, 60, 200, 80, 100, 60],
    [
      innerTitle('İpoteğin Konulduğu Hisse Bilgisi', 6),
      [
        'Taşınmaz',
        'Hisse Pay/ Payda',
        'Borçlu Malik',
        'Malik Borç',
        'Tescil Tarih - Yev',
        'Terkin Sebebi Tarih Yev',
      ].map((text) => headerCell(text)),
      framed(
        [...texts.map((text) => cell(text)), cell(end, { color: 'red', decoration: '' })],
        !annotations.length,
      ),
      ...annotations.map(mortgageAnnotation),
    ],
  );
  // The look is set on the outer cell and inherited by everything nested in it, so a passive
  // mortgage also strikes through annotations that are still active.
  return across(7, { table, margin: [10, 10, 10, 10], border: box, ...struckIfPassive(mortgage) });
}

function mortgageAnnotation(entry: TapuRehinSerhi): TableCell[] {
  const headers = ['Ş/B/İ', 'Açıklama', 'Malik', 'Tarih - Yevmiye ', 'Terkin Sebebi - Tarih - Yev'];
  // An active entry sets no decoration of its own and so takes on that of the mortgage around it.
  const look = struckIfPassive(entry);
  // The title spans two columns, as the first alone is only 50 points wide.
  const table = fitted(
    [50, '*', 50, 50, 50],
    [
      innerTitle('Rehine Ait Şerh Beyan Bilgisi', 5, 2),
      headers.map((text) => headerCell(text, { fontSize: 10 })),
      framed(
        [
          ...[entry.Tip, entry.Cumle, '', entry.Tesis].map((text) => cell(text, look)),
          cell(entry.Terkin, { ...look, color: 'red' }),
        ],
        true,
      ),
    ],
  );
  return across(6, { table, margin: [10, 10, 10, 10], border: box });
}
