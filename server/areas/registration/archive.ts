/*
 * Produces the PDF that an institution downloads for one of its journalled operations, either an
 * answer letter or a result document. The handler looks the operation up among those the user may
 * see, picks the opening by document type, and puts it into a common layout of facts and shares.
 * The shared renderer turns that definition into bytes, which go out as base64. Nothing is stored,
 * so each request builds its document again.
 */
import type { Content, TDocumentDefinitions } from 'pdfmake/interfaces.js';
import type { ArsivBelgesi } from '../../../src/app/core/api/records-institutions.ts';
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import { id, oneOf, orNull } from '../../body.ts';
import { refusal, signedIn, type Operations } from '../../operation.ts';
import { renderPdf } from '../../pdf.ts';
import { dayAndTime, dayText } from '../../world/calendar.ts';
import { estateOf } from '../../world/land.ts';
import { nameOf } from '../../world/parties.ts';
import type { Registration, Yevmiye } from '../../world/tables.ts';
import { decimalText } from '../../world/text.ts';
import type { World } from '../../world/world.ts';
import { estateRecord } from './rows.ts';
import { kindNames, operationsOf } from './registry.ts';

/**
 * The request check admits only these two types, so a type that isn't the answer letter must be
 * the result document.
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
      // Both numbers have to match. A null islemID finds only an operation whose own islemNo is
      // null; it doesn't mean any.
      const found = operationsOf(world, user).find(
        ({ basvuruId, islemNo }) => basvuruId === BasvuruID && islemNo === islemID,
      );
      // An operation that isn't in the journal yet has no number or date to print, so it gets the
      // same refusal as an unknown one. The journal entry is passed on separately below because
      // the helpers' types require it to be present.
      if (!found?.yevmiye) return refusal('Belge bulunamadı.', 'error');
      const opening =
        BelgeTipID === answerLetter
          ? answer(world, found, found.yevmiye)
          : [heading('İşlem Sonuç Belgesi')];
      const pdf = await renderPdf(officeDocument(world, found, found.yevmiye, opening));
      return {
        success: true,
        data: { BelgeData: pdf.toString('base64'), BelgeID: `${BasvuruID}-${BelgeTipID}` },
      };
    },
    'Kurum',
  ),
};

/**
 * These constants stand below the handler that uses them. That works because the handler runs on a
 * request, after the module has loaded; a call during loading would throw.
 */
const heading = (text: string): Content => ({
  text,
  bold: true,
  alignment: 'center',
  margin: [0, 24, 0, 16],
});

/**
 * Two dates appear here: the application date identifies the institution's own letter, and the
 * journal date tells when the office acted. An operation other than 'Tesis' is worded as a
 * removal.
 */
const answer = (
  world: World,
  operation: Registration,
  { tarih, yevmiyeNo }: Yevmiye,
): Content[] => [
  heading(nameOf(world, operation.kurumId)),
  `İlgi: ${dayText(operation.basvuruTarihi)} tarihli ve ${operation.dosyaNo} sayılı yazınız.`,
  {
    text:
      `İlgi yazınızla istenen kayıt, aşağıdaki hisseler için ${dayText(tarih)} tarihinde ` +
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
  // Each row has two cells, to match the two widths of the borderless table below. The heir's row
  // is spread in only if there is a name, and a kind without a display name is printed as its
  // code.
  const facts = [
    ['İşlem', `${kindNames[operation.tip] ?? operation.tip} (${operation.islem})`],
    ['Alacaklı', nameOf(world, operation.kurumId)],
    ['Borçlu', nameOf(world, operation.borcluId)],
    ...(operation.mirasciAdi ? [['Mirasçı', operation.mirasciAdi]] : []),
    ['Borç miktarı', `${decimalText(operation.borc)} TL`],
    ['Dosya no', operation.dosyaNo],
    ['Başvuru no', String(operation.basvuruId)],
    ['Yevmiye tarihi', dayAndTime(yevmiye.tarih)],
    ['Yevmiye no', String(yevmiye.yevmiyeNo)],
  ];
  // Each share becomes one row, even if several belong to the same estate. A row needs four cells,
  // like the header and the widths.
  const shares = operation.hisseler.map((shareId) => {
    const { Il, Ilce, Mahalle, Ada, Parsel, BagimsizBolum } = estateRecord(
      world,
      estateOf(world, shareId),
    );
    // A missing block prints as 0, so parcel 12 without one reads "0 / 12". An estate without a
    // unit number leaves the last cell empty.
    return [
      String(shareId),
      `${Il} / ${Ilce} / ${Mahalle}`,
      `${Ada ?? 0} / ${Parsel ?? ''}`,
      BagimsizBolum?.No ?? '',
    ];
  });
  // The opening stands between the office's title and the facts, so both document types share the
  // rest. The share table repeats its header on each page and keeps a row from splitting across
  // two.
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
