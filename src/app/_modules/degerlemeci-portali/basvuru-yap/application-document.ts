import type { Content, TDocumentDefinitions } from 'pdfmake/interfaces';
import type { AktifKullaniciModel } from '../../../core/aktif-kullanici.model';
import type { Id } from '../../../core/api/records';
import type { HisseKaydi } from '../../../core/api/records-land';
import { UtilityFunctions } from '../../../core/helpers/utility-functions';
import { columns, halves, pair, rule } from '../../../screens/application/rules/pdf-blocks';
import type { DegerlemeciTasinmazModel } from './degerlemeci-tasinmaz.model';

export interface ApplicationDocument {
  applicant: Pick<AktifKullaniciModel, 'Ad' | 'Soyad' | 'TcKimlikNo' | 'Telefon'>;
  estates: readonly DegerlemeciTasinmazModel[];
  agreement: { title: string; text: string };
}

/** The PDF that travels inside an application. It has no logos and no verification code. */
export const pdfOlustur = ({
  applicant,
  estates,
  agreement,
}: ApplicationDocument): TDocumentDefinitions => ({
  content: [
    {
      text: `Tarih: ${UtilityFunctions.formatDateJustDate(new Date())}`,
      alignment: 'right',
      margin: [0, -16, 0, 0],
    },
    { text: 'TAPU MÜDÜRLÜĞÜ', style: 'header' },
    rule([0, 0, 0, 20]),
    { text: officeLine(estates[0]), style: 'header' },
    rule(),
    ...heading('Başvuru Bilgileri', 20),
    applicantColumns(applicant),
    ...estateSection(tasinmazCardOlustur(estates)),
    ...heading(agreement.title, 20),
    { text: agreement.text },
  ] as Content,
  footer: (page, pages) => ({
    text: `${page} / ${pages}`,
    alignment: 'right',
    margin: [0, 0, 38, 0],
  }),
  styles: {
    header: { bold: true, fontSize: 15 },
    TarafBilgibaslikStyle: { bold: true, fontSize: 7, margin: [0, 0, 0, 2] },
    TarafBilgiStyle: { fontSize: 10, margin: [0, 0, 0, 6] },
    tableTarafStyle: { margin: [0, 0, 0, 10] },
  },
  defaultStyle: { fontSize: 12 },
});

const heading = (text: string, above: number): object[] => [
  { text, style: 'header', margin: [0, above, 0, 0], headlineLevel: 1 },
  rule([0, 0, 0, 10]),
];

const officeLine = (first: DegerlemeciTasinmazModel | undefined): string =>
  first?.kurum ? `${first.il}, ${first.ilce} Tapu Müdürlüğü` : '';

const labelled = (label: string, value: Id | null | undefined) => pair(label, String(value || ''));

const applicantColumns = ({ Ad, Soyad, TcKimlikNo, Telefon }: ApplicationDocument['applicant']) =>
  halves([
    { bilgiadi: 'BAŞVURAN KİŞİ ADI VE SOYADI', value: `${Ad} ${Soyad}` },
    { bilgiadi: 'BAŞVURAN KİŞİ T.C. KİMLİK NUMARASI', value: TcKimlikNo },
    { bilgiadi: 'BAŞVURAN KİŞİ CEP TELEFONU NUMARASI', value: Telefon ?? null },
  ]);

function estateSection(blocks: object[]): object[] {
  if (!blocks.length) return [];
  const table = { dontBreakRows: true, body: blocks.map((block) => [block]) };
  return [...heading('Taşınmaz Bilgileri', 8), { layout: 'noBorders', table }];
}

const tasinmazCardOlustur = (estates: ApplicationDocument['estates']): object[] =>
  estates.flatMap((estate) =>
    estate.hisseBilgi.map((share) => olusturPdfTarafTablo(share, estate)),
  );

/** A share may come without its owner, which must not cost the whole document. */
type Share = Omit<HisseKaydi, 'Malik'> & Partial<Pick<HisseKaydi, 'Malik'>>;

function olusturPdfTarafTablo(share: Share, estate: DegerlemeciTasinmazModel): object {
  const ratio = share.Pay && share.Payda ? `${share.Pay} \\ ${share.Payda}` : '';
  const left = [
    ...labelled('İL', estate.il),
    ...labelled('MAHALLE', estate.mahalle),
    columns(
      labelled('ADA', estate.ada),
      labelled('PARSEL', estate.parsel),
      labelled('B.B. NO', estate.bbNo),
    ),
  ];
  const right = [
    columns(labelled('İLÇE', estate.ilce), {
      stack: labelled('ZEMİN SİSTEM NO', share.TasinmazID),
      alignment: 'right',
      margin: [0, 0, 10, 0],
    }),
    ...labelled('NİTELİK', estate.nitelik),
    columns(
      labelled('YÜZOLÇÜM', estate.yuzolcum ? estate.yuzolcum.toFixed(2) : ''),
      labelled('HİSSE ORANI', ratio),
    ),
  ];
  return {
    style: 'tableTarafStyle',
    table: {
      widths: [505],
      body: [
        [columns(left, right)],
        [labelled('MALİK BİLGİSİ', share.Malik?.MalikOzetBilgi)],
        [{ columns: [[], []] }],
      ],
    },
  };
}
