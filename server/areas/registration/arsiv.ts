/*
 * Builds an institution's answer letter or result document as a PDF and returns it in base64. A
 * request is matched to a journalled operation of the user, its type selects the opening, and the
 * layout function adds the facts and the table of shares. The last step loads pdfmake, gives it
 * two Roboto fonts from the installed package and limits what it may read before the document is
 * created. The world is only read along the way.
 */
import { fileURLToPath } from 'node:url';
import type { Content, TDocumentDefinitions } from 'pdfmake/interfaces.js';
import type { ArsivBelgesi } from '../../../src/app/core/api/records-institutions.ts';
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import { id, oneOf, orNull } from '../../body.ts';
import { signedIn, type Operations } from '../../operation.ts';
import { nameOf } from '../../world/parties.ts';
import type { Registration, Yevmiye } from '../../world/tables.ts';
import { dayAndTime } from '../../world/text.ts';
import type { World } from '../../world/world.ts';
import { dayOf, estateOf, estateRecord } from './records.ts';
import { kindNames, operationsOf, refused } from './registry.ts';

/**
 * BelgeTipID carries one of these two numbers, and it also ends the returned BelgeID: application
 * 12 with this type gives "12-197".
 */
const answerLetter = 197;
const resultDocument = 37;

/** /genel/api: the office's answer letter and result document of a journalled operation. */
export const operations: Operations = {
  '/genel/api/GetirArsivBelge': signedIn(
    { BasvuruID: id, islemID: orNull(id), BelgeTipID: oneOf(answerLetter, resultDocument) },
    async (
      { BasvuruID, islemID, BelgeTipID },
      { state: { world }, session: { user } },
    ): Promise<ApiCevabi<ArsivBelgesi>> => {
      // The search starts from the operations of this user, so a correct pair of numbers from
      // elsewhere finds nothing. Null in islemID is compared like a value and matches only null.
      const found = operationsOf(world, user).find(
        ({ basvuruId, islemNo }) => basvuruId === BasvuruID && islemNo === islemID,
      );
      // Both an unknown operation and one without a journal entry stop here, before the PDF
      // library is loaded.
      if (!found?.yevmiye) return refused('Belge bulunamadı.');
      const opening =
        BelgeTipID === answerLetter
          ? answer(world, found, found.yevmiye)
          : [heading('İşlem Sonuç Belgesi')];
      // The renderer already returns base64 text, so it goes into the answer without another
      // conversion.
      const pdf = await render(officeDocument(world, found, found.yevmiye, opening));
      return { success: true, data: { BelgeData: pdf, BelgeID: `${BasvuruID}-${BelgeTipID}` } };
    },
    'Kurum',
  ),
};

/**
 * Returns a new object on each call, so two headings never share one node of the document.
 */
const heading = (text: string): Content => ({
  text,
  bold: true,
  alignment: 'center',
  margin: [0, 24, 0, 16],
});

/**
 * The result is a list because officeDocument spreads it into the content. The result document
 * passes a list with just a heading in the same place.
 */
const answer = (
  world: World,
  operation: Registration,
  { tarih, yevmiyeNo }: Yevmiye,
): Content[] => [
  heading(nameOf(world, operation.kurumId)),
  `İlgi: ${dayOf(operation.basvuruTarihi)} tarihli ve ${operation.dosyaNo} sayılı yazınız.`,
  {
    text:
      `İlgi yazınızla istenen kayıt, aşağıdaki hisseler için ${dayOf(tarih)} tarihinde ` +
      `${yevmiyeNo} yevmiye numarasıyla ${operation.islem === 'Tesis' ? 'tesis' : 'terkin'} edilmiştir. Bilgilerinize sunulur.`,
    margin: [0, 10, 0, 16],
  },
];

function officeDocument(
  world: World,
  operation: Registration,
  yevmiye: Yevmiye,
  opening: Content[],
): TDocumentDefinitions {
  // The table is laid out in two columns, so each entry must be a pair. The amount is written the
  // Turkish way with at least two decimals: 1234.5 becomes "1.234,50".
  const facts = [
    ['İşlem', `${kindNames[operation.tip] ?? operation.tip} (${operation.islem})`],
    ['Alacaklı', nameOf(world, operation.kurumId)],
    ['Borçlu', nameOf(world, operation.borcluId)],
    ...(operation.mirasciAdi ? [['Mirasçı', operation.mirasciAdi]] : []),
    ['Borç miktarı', `${operation.borc.toLocaleString('tr', { minimumFractionDigits: 2 })} TL`],
    ['Dosya no', operation.dosyaNo],
    ['Başvuru no', String(operation.basvuruId)],
    ['Yevmiye tarihi', dayAndTime(yevmiye.tarih)],
    ['Yevmiye no', String(yevmiye.yevmiyeNo)],
  ];
  // The operation stores only share ids, so the place and parcel numbers are read through each
  // share's estate. The order of the shares is kept.
  const shares = operation.hisseler.map((shareId) => {
    const { Il, Ilce, Mahalle, Ada, Parsel, BagimsizBolum } = estateRecord(
      world,
      estateOf(world, shareId),
    );
    // The fallbacks replace only null and undefined, so an empty text in the record stays empty.
    // Without a block the cell starts with 0.
    return [
      String(shareId),
      `${Il} / ${Ilce} / ${Mahalle}`,
      `${Ada ?? 0} / ${Parsel ?? ''}`,
      BagimsizBolum?.No ?? '',
    ];
  });
  // The footer marks each page as a sample. Keep the four widths, the four header cells and the
  // cells of each share row in step, since the table needs equal rows.
  return {
    pageMargins: [65, 50, 65, 50],
    defaultStyle: { fontSize: 11, lineHeight: 1.15 },
    footer: { text: 'Geliştirme sunucusunun örnek belgesi', alignment: 'center', color: 'gray' },
    content: [
      { text: `T.C.\n${world.row('offices', operation.mudurlukId).unvan}`, alignment: 'center' },
      ...opening,
      { layout: 'noBorders', table: { widths: [100, '*'], body: facts }, margin: [0, 0, 0, 16] },
      {
        table: {
          headerRows: 1,
          dontBreakRows: true,
          widths: ['auto', '*', 'auto', 'auto'],
          body: [['Hisse no', 'İl / İlçe / Mahalle', 'Ada / Parsel', 'BB no'], ...shares],
        },
      },
    ],
  };
}

/** Loads the PDF builder on first use, so that it doesn't slow down every server's start. */
async function render(definition: TDocumentDefinitions): Promise<string> {
  // Later calls get the module that is already loaded. The setup below then runs again on the same
  // object with the same values, so repeating it changes nothing.
  const { default: pdfMake } = await import('pdfmake');
  // The Medium face is registered as the bold one. Italic faces aren't registered, so a document
  // that asks for italics would have no font for them.
  const [normal, bold] = [font('Regular'), font('Medium')];
  pdfMake.addFonts({ Roboto: { normal, bold } });
  // Both policies have to be in place before createPdf. No URL may be fetched, and from the disk
  // only the two font files may be read.
  pdfMake.setUrlAccessPolicy(() => false);
  pdfMake.setLocalAccessPolicy((path) => [normal, bold].includes(path));
  return pdfMake.createPdf(definition).getBase64();
}

/**
 * Resolves the font through the package, wherever it is installed, and turns the file URL into a
 * plain path. The local policy compares such paths, so a URL here would no longer match.
 */
const font = (style: string): string =>
  fileURLToPath(import.meta.resolve(`pdfmake/fonts/Roboto/Roboto-${style}.ttf`));
