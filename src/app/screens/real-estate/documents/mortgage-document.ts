import type {
  Content,
  TableCell,
  TableCellProperties,
  TDocumentDefinitions,
} from 'pdfmake/interfaces';
import type { Id } from '../../../core/api/records';
import type {
  RehinKaydi,
  RehinliTasinmazKaydi,
  RehinVeTasinmazCevabi,
} from '../../../core/api/records-title';
import { amountText, shortDate, verificationSentence } from './document-texts';
import { nameWithShare, ownerName } from './owner-summary';
import { across, fitted } from './tables';

type Value = Id | null | undefined;

/** The mortgage as the register has it today. Undefined when it has ended. */
export const mortgageOf = (
  { data }: RehinVeTasinmazCevabi,
  RehinID: Id | null,
): RehinKaydi | undefined =>
  data?.find(({ RehinTip, ID }) => RehinTip === 'Ipotek' && isSame(ID, RehinID));

/**
 * The certificate of one mortgage. Throws when the answer lacks that mortgage or its creditors.
 * `wholeSummaries`: institutions see the identity numbers of debtors and creditors.
 */
export function createIpotekBelgesi(
  answer: RehinVeTasinmazCevabi,
  RehinID: Id | null,
  wholeSummaries: boolean,
): TDocumentDefinitions {
  const { tasinmaz, hissedar } = answer;
  const mortgage = mortgageOf(answer, RehinID);
  const lenders = mortgage?.RehinAlacaklilar?.RehinAlacakli;
  if (!lenders || !tasinmaz) throw new Error(`The answer lacks mortgage ${RehinID}`);

  const names = (parties: { Malik: { MalikOzetBilgi: string } }[], name = ownerName) =>
    parties
      .map(({ Malik }) => (wholeSummaries ? Malik.MalikOzetBilgi : name(Malik.MalikOzetBilgi)))
      .join(',');
  const burdened = (hissedar ?? []).filter(({ ID }) => isSame(ID, mortgage.HisseID));
  const debtors = names(burdened, nameWithShare);
  const creditors = names(lenders);
  return {
    content: [
      logos(),
      { text: 'İPOTEK BELGESİ', alignment: 'center', fontSize: 14 },
      registerTable(tasinmaz),
      unitTable(tasinmaz),
      {
        margin: [0, 5, 0, 15],
        table: fitted(
          [100, 0, 34, 38, 34, 30, '*', '*', 30, 30, 30],
          [...termRows(mortgage), ...detailRows(mortgage, debtors, creditors), ...closingRows()],
        ),
      },
    ],
  };
}

/** Ends a mortgage document with the sentence that tells how to check it by its code. */
export const withVerification = (
  { content }: TDocumentDefinitions,
  code: string,
): TDocumentDefinitions => ({
  content: [
    ...[content].flat(),
    { layout: 'noBorders', table: { body: [[verificationSentence(code)]] } },
  ],
  images: { barcode_img: '' },
});

const isSame = (one: Value, other: Value): boolean => String(one) === String(other);
/** The register sends many values as texts, and the text "false" must not certify a right. */
const isTrue = (flag: boolean | string): boolean => String(flag) === 'true';
const orDash = (text: Value): string => String(text ?? '') || '-';

const centred = { alignment: 'center' } as const;
const noBorder: TableCellProperties = { border: [false, false, false, false] };
const label = (text: string, more: object = {}) => ({ text, fillColor: '#eeeeee', ...more });
const value = (text: Value, more: object = {}) => ({
  text: orDash(text),
  fillColor: '#ffffff',
  ...more,
});
const titleRow = (columns: number, text: string) =>
  across(columns, label(text, { bold: true, ...centred }));

const logos = (): Content => ({
  layout: 'noBorders',
  table: {
    widths: ['*', '*'],
    body: [
      [
        { image: 'morvela_img', width: 70, alignment: 'left' },
        { image: 'veno_img', width: 20, alignment: 'right' },
      ],
    ],
  },
});

function registerTable(estate: RehinliTasinmazKaydi): Content {
  const parcel = `${estate.Ada || '0'}/${orDash(estate.Parsel)}`;
  const page = `${orDash(estate.CiltNo)}/${orDash(estate.SayfaNo)}`;
  return {
    margin: [0, 5, 0, 3],
    table: {
      widths: ['*', '*', '*', '*'],
      body: [
        titleRow(4, 'Tapu Kaydı'),
        [label('İl'), value(estate.Il), label('İlçe'), value(estate.Ilce)],
        [
          label('Mahalle/Köy/Bucağı'),
          value(estate.Mahalle),
          label('Nitelik'),
          value(estate.Nitelik),
        ],
        [label('Pafta No'), value(estate.Pafta), label('Ada/Parsel'), value(parcel)],
        [label('Cilt/Sayfa'), value(page), label('Mevkii'), value(estate.Mevkii)],
      ],
    },
  };
}

function unitTable({ BagimsizBolum: unit }: RehinliTasinmazKaydi): Content {
  const columns: [heading: string, text: Value][] = [
    ['Niteliği', unit?.Nitelik],
    ['Pay/Payda', `${orDash(unit?.ArsaPay)}/${orDash(unit?.ArsaPayda)}`],
    ['Kat', unit?.Kat],
    ['Blok', unit?.Blok],
    ['Giriş', unit?.Giris],
    ['BB No', unit?.No],
    ['Cilt/Sayfa', unit?.SiraNo],
  ];
  return {
    margin: [0, 5, 0, 15],
    table: {
      widths: ['*', '*', '*', 30, 30, 30, '*'],
      body: [
        titleRow(7, 'Bağımsız Bölüm'),
        columns.map(([heading]) => label(heading, centred)),
        columns.map(([, text]) => value(text, { fontSize: 9, ...centred })),
      ],
    },
  };
}

function termRows(mortgage: RehinKaydi): TableCell[][] {
  const entry = mortgage.TesisIslem?.Yevmiye;
  const amount = amountText(mortgage.Miktar);
  const columns: [heading: string, span: number, text: Value][] = [
    ['Bedeli', 2, amount && [amount, mortgage.MiktarBirim].join(' ')],
    ['Süresi', 1, mortgage.Vade],
    ['Derece', 1, mortgage.Derece],
    ['Sıra', 1, mortgage.SiraNo],
    ['Faiz', 1, mortgage.Faiz],
    ['Kayıt Tarihi', 2, entry?.Tarih && shortDate(entry.Tarih)],
    ['Yevmiye No', 3, entry?.YevmiyeNo],
  ];
  const spanning = (span: number, one: object) =>
    span > 1 ? across(span, one) : [one as TableCell];
  return [
    titleRow(11, 'İpotek Bilgileri'),
    // With a size of its own a heading isn't set smaller, which only long values need.
    columns.flatMap(([text, span]) => spanning(span, label(text, { fontSize: 12, ...centred }))),
    columns.flatMap(([, span, text]) => spanning(span, value(text, centred))),
  ];
}

function detailRows(mortgage: RehinKaydi, debtors: string, creditors: string): TableCell[][] {
  const rows: [heading: string, text: Value][] = [
    ['Mahiyeti', 'İpotek'],
    ['Muteselsil Mi', isTrue(mortgage.Muteselsil) ? 'Evet' : 'Hayır'],
    [
      'Serbest Dereceden Faydalanma Hakki',
      isTrue(mortgage.SerbestDerecedenFaydalanmaHakki) ? 'Var' : 'Yok',
    ],
    ['Borçlu', debtors],
    ['Alacaklılar', creditors],
    ['Düşünceler', mortgage.Aciklama],
  ];
  return rows.map(([heading, text]) => [
    ...across(2, label(heading, centred)),
    ...across(9, value(text)),
  ]);
}

function closingRows(): TableCell[][] {
  const today = shortDate(new Date());
  const sides = { border: [true, false, true, false] };
  const note =
    'Not: Kat Mülkiyeti Kanununa tabi olmayan taşınmaz mallar için bağımsız bölüm sütunu doldurulmayacaktır.';
  const issued = `Veriliş Tarihi : ${today} Morvela Sisteminden üretilmiştir.Resmi Belgedir.`;
  return [
    across(11, value(`Sicil kaydı uyğunluğu onanır. ${today}`, sides)),
    across(11, label(note, { fontSize: 10 })),
    across(11, { text: ' ', ...noBorder }),
    across(11, { text: ' ', ...noBorder }),
    [
      { image: 'barcode_img', width: 90, ...noBorder },
      ...across(10, { text: issued, fontSize: 11, ...noBorder }),
    ],
  ];
}
