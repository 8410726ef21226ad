import type { Content, TableCell, TDocumentDefinitions } from 'pdfmake/interfaces';
import type { Id } from '../../core/api/records';
import { UtilityFunctions } from '../../core/helpers/utility-functions';

export interface LetterParty {
  /** The identity number, or the tax number of a legal person. */
  number: string | null;
  /** The whole name. */
  name: string;
  gsm: string | null;
  email: string | null;
}

export type LetterEstate = Partial<
  Record<'il' | 'ilce' | 'mahalle' | 'ada' | 'parsel' | 'bbNo' | 'nitelik', Id | null>
>;

type Labelled = [label: string, value: string | null];

export interface ValuationLetter {
  islemAdi: 'Değerleme Talebi' | 'Değerleme İtirazı';
  /** What is objected to, and why. */
  objection?: Labelled[];
  applicant: LetterParty;
  owner: LetterParty & { isLegalPerson: boolean };
  /** The signed-in user. */
  signer: { Ad: string; Soyad: string } | null | undefined;
  estates: EstateList;
}

/** The columns behind the running number, and their cells in each row. */
interface EstateList {
  headings: [TableCell, TableCell, TableCell, TableCell];
  rows: string[][];
}

/** The letter that goes with a valuation request or an objection. Its logos are filled in later. */
export const valuationLetter = ({
  islemAdi,
  objection,
  applicant,
  owner,
  signer,
  estates,
}: ValuationLetter): TDocumentDefinitions => ({
  pageMargins: [65, 50, 65, 50],
  content: [
    logos(),
    { text: 'T.C.', style: 'header' },
    { text: 'T.C. BAŞBAKANLIK TOPLU KONUT İDARESİ BAŞKANLIĞI', style: 'header' },
    dateLine(),
    { text: '', alignment: 'center', margin: [0, 30, 0, 30] },
    { text: requestSentence(islemAdi, estates.rows.length), style: 'content' },
    { text: 'Bilgi ve gereğini rica ederim.', style: 'content' },
    ...(objection ? [labelled(objection)] : []),
    { text: `${islemAdi} Yapılan Taşınmaz ve Başvuran Bilgileri:`, margin: [0, 20, 0, 20] },
    labelled(partyRows(applicant, false)),
    signature(signer ? `${signer.Ad} ${signer.Soyad}` : ''),
    { text: `${islemAdi} Yapılan Taşınmaz ve Malik Bilgileri:`, margin: [0, 20, 0, 20] },
    labelled([...partyRows(owner, owner.isLegalPerson), ['Taşınmaz Bilgileri', '']]),
    estateTable(estates),
  ],
  images: { veno_img: '', morvela_img: '' },
  styles: {
    images: { alignment: 'justify' },
    header: { alignment: 'center', margin: [0, 10, 0, 10] },
    subHeader: { alignment: 'left', margin: [0, 5, 0, 10] },
    content: { alignment: 'justify', margin: [0, 0, 0, 10] },
  },
  defaultStyle: { fontSize: 11 },
});

const logos = (): Content => ({
  style: 'images',
  columns: [
    [{ image: 'morvela_img', width: 127, height: 35, alignment: 'left' }, { text: '' }],
    [{ image: 'veno_img', width: 27, height: 35, alignment: 'right' }, { text: '' }],
  ],
});

function dateLine(): Content {
  const [today] = UtilityFunctions.tarihFormatlandir(new Date()).split(' ');
  return {
    columns: [{ text: `Tarih: ${today}`, style: 'subHeader', alignment: 'right' }],
    margin: [0, 20, 0, 0],
  };
}

function requestSentence(islemAdi: string, count: number): string {
  const [estate, record] = count === 1 ? ['taşınmazı', 'kayıt'] : ['taşınmazları', 'kayıtlar'];
  return `Aşağıda kimliği ve ${estate} bildirilen ${record} üzerine, yukarıda belirtilen kişi/kurum tarafından ${islemAdi} işleminin yapılması hususunda;`;
}

const partyRows = (party: LetterParty, isLegalPerson: boolean): Labelled[] => [
  [isLegalPerson ? 'Vergi Kimlik No' : 'Tc Kimlik No', party.number],
  [isLegalPerson ? 'Kurum Adı' : 'Adı Soyadı', party.name],
  ['Telefon', party.gsm],
  ['E-Posta', party.email],
];

const labelled = (rows: Labelled[]): Content => ({
  layout: 'noBorders',
  margin: [0, 0, 0, 20],
  table: {
    widths: [100, 5, '*'],
    dontBreakRows: true,
    body: rows.map(([label, value]) => [label, ':', value ?? '']),
  },
});

const signature = (name: string): Content => ({
  layout: 'noBorders',
  table: { widths: ['*', 'auto'], body: [['', { text: name, alignment: 'center' }]] },
});

const estateTable = ({ headings, rows }: EstateList): Content => ({
  alignment: 'justify',
  table: {
    // With '*' one long word would widen all five columns, and push the table off the page.
    widths: ['20%', '20%', '20%', '20%', '20%'],
    headerRows: 1,
    dontBreakRows: true,
    body: [['Sıra No', ...headings], ...rows.map((cells, index) => [String(index + 1), ...cells])],
  },
});

export const estatesByPlace = (estates: readonly LetterEstate[]): EstateList => ({
  headings: [
    // Justified, the long heading would be torn apart at its hyphens.
    { text: 'İl-İlçe-Mahalle-Köy', alignment: 'left' },
    'Ada-Parsel',
    'BB No',
    'Nitelik',
  ],
  rows: estates.map(({ il, ilce, mahalle, ada, parsel, bbNo, nitelik }) =>
    [[il, ilce, mahalle], [ada || 0, parsel], [bbNo], [nitelik]].map((parts) =>
      parts.map((part) => part ?? '').join(' / '),
    ),
  ),
});
