// The development server builds its sample letters with this file, so it may import only types.
import type { Content, TDocumentDefinitions } from 'pdfmake/interfaces.js';

/** What differs between the letters to a land registry office. They are always in Turkish. */
export interface Letter {
  creditor: string;
  /** The signer's unit. */
  unit: string;
  fileNumber: string;
  date: string;
  subject: string;
  addressee: string;
  /** The word for a single real estate in the request. */
  oneEstate?: string;
  signature: Content[];
  heading: string;
  details: [label: string, value: string][];
  unitHeading: string;
  estates: [place: string, parcel: string, unit: string][];
  justifiesEstates?: boolean;
  /** Puts an empty line below the two logos. */
  spacedLogos?: boolean;
}

type Part = string | number | null | undefined;

/** Joins the parts of a cell. A missing part stays empty. */
export const slashed = (...parts: Part[]): string => parts.map((part) => part ?? '').join(' / ');

/** `fallback` stands in for a missing value, an empty text and 0. */
export const or = (value: Part, fallback: string): string => (value ? String(value) : fallback);

export const addresseeOf = (office: Part): string => (office ? `${office} Tapu Müdürlüğüne` : '');

/** As "1250,50 ₺". Records carry a decimal point, and a typed amount may end with its comma. */
export const lira = (amount: Part): string =>
  amount
    ? `${String(amount).replace('.', ',').replace(/,$/, '').replace(/^,/, '0,').replace(/,\d$/, '$&0')} ₺`
    : '';

/**
 * Names the debtor with the number behind it. A search gives the owner of a share as
 * "1/4) Elif Sarıdal KN:90000010178". Without a name, `missing` is the whole cell.
 */
export const debtorOf = (name: Part, number: Part, missing = ''): string =>
  name ? slashed(String(name).replace(/^\d+\/\d+\) | KN:\d*$/g, ''), or(number, missing)) : missing;

/** The signer's name with the title centred below it, at the right margin. */
export const signatureOf = (name: string, title: Part): Content[] => [
  {
    layout: 'noBorders',
    table: {
      widths: ['*', 'auto'],
      body: [name, or(title, '')].map((text) => ['', { text, alignment: 'center' }]),
    },
  },
];

export const buildLetter = (letter: Letter): TDocumentDefinitions => ({
  pageMargins: [65, 50, 65, 50],
  defaultStyle: { fontSize: 11 },
  images: { veno_img: '', morvela_img: '' },
  styles: {
    images: { alignment: 'justify' },
    header: { alignment: 'center', margin: [0, 10, 0, 10] },
    subHeader: { alignment: 'left', margin: [0, 5, 0, 10] },
    content: { alignment: 'justify', margin: [0, 0, 0, 10] },
  },
  content: [
    ...letterhead(letter),
    { text: letter.addressee, alignment: 'center', margin: [0, 30, 0, 30] },
    { text: request(letter), style: 'content' },
    { text: 'Bilgi ve gereğini rica ederim.', style: 'content' },
    ...letter.signature,
    { text: letter.heading, margin: [0, 20, 0, 20] },
    detailsTable(letter),
    estateTable(letter),
  ],
});

const letterhead = ({
  creditor,
  unit,
  fileNumber,
  date,
  subject,
  spacedLogos,
}: Letter): Content[] => [
  {
    style: 'images',
    columns: [
      [
        { image: 'morvela_img', width: 127, height: 35, alignment: 'left' },
        ...(spacedLogos ? [{ text: '', style: 'leftLogo' }] : []),
      ],
      [
        { image: 'veno_img', width: 27, height: 35, alignment: 'right' },
        ...(spacedLogos ? [{ text: '', style: 'rightLogo' }] : []),
      ],
    ],
  },
  ...['T.C.', creditor, unit].map((text) => ({ text, style: 'header' })),
  {
    alignment: 'justify',
    margin: [0, 20, 0, 0],
    columns: [
      { text: `Sayı/Dosya No: ${fileNumber}`, style: 'subHeader' },
      { text: `Tarih: ${date}`, style: 'subHeader', alignment: 'right' },
    ],
  },
  { text: `Konu: ${subject}`, style: 'subHeader' },
];

function request({ estates, oneEstate = 'taşınmazı', subject }: Letter): string {
  const [estate, record] =
    estates.length === 1 ? [oneEstate, 'kayıt'] : ['taşınmazları', 'kayıtlar'];
  return (
    `Aşağıda kimliği ve ${estate} bildirilen ${record} üzerine, yukarıda belirtilen dosya/borç ` +
    `kapsamında ${subject} işleminin yapılması hususunda;`
  );
}

const detailsTable = ({ details }: Letter): Content => ({
  layout: 'noBorders',
  margin: [0, 0, 0, 20],
  table: {
    dontBreakRows: true,
    widths: [100, 5, '*'],
    body: [
      ...details.map(([label, value]) => [label, ':', value]),
      ['Taşınmaz Bilgileri', ':', ''],
    ],
  },
});

const estateTable = ({ unitHeading, estates, justifiesEstates }: Letter): Content => ({
  ...(justifiesEstates && { alignment: 'justify' }),
  table: {
    dontBreakRows: true,
    headerRows: 1,
    // Without this the header can stand alone at the foot of the first page.
    keepWithHeaderRows: estates.length ? 1 : 0,
    widths: ['*', '*', '*', '*'],
    body: [
      ['Sıra No', 'İl-İlçe-Mahalle-Köy', 'Ada-Parsel', unitHeading],
      ...estates.map((cells, index) => [String(index + 1), ...cells]),
    ],
  },
});
