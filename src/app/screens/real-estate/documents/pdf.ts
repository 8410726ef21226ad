// The PDF builder weighs more than the rest of the application: import this file on first use only.
import pdfMake from 'pdfmake';
import type { TDocumentDefinitions } from 'pdfmake/interfaces';
import { encode } from 'uqr';
import { pdfPicture } from '../../../core/export/pdf-picture';
import { safeDefinition } from './safe-definition';

/** Without `cache`, which the builder's types don't know, it fetches the fonts for every document. */
const font = (style: string) =>
  ({
    url: new URL(`fonts/Roboto-${style}.ttf`, document.baseURI).href,
    cache: true,
  }) as unknown as string;

pdfMake.addFonts({ Roboto: { normal: font('Regular'), bold: font('Medium') } });
pdfMake.setUrlAccessPolicy((url) => url.startsWith(new URL('fonts/', document.baseURI).href));

/** The definition may come from outside. It isn't changed: the builder works on a safe copy. */
export const renderPdf = (definition: TDocumentDefinitions): Promise<Blob> =>
  pdfMake
    .createPdf({
      // A heading is never left alone at the end of a page. One of level 2 stands above a table
      // that breaks anywhere, and needs room for the header row and the first lines too.
      pageBreakBefore: ({ headlineLevel, startPosition }, nodes) =>
        headlineLevel === 2
          ? startPosition.verticalRatio > 0.7
          : headlineLevel === 1 && nodes.getFollowingNodesOnPage().every((node) => node.canvas),
      ...safeDefinition(definition),
    })
    .getBlob();

let warmedUp = false;

/** The first PDF costs far more than later ones: the fonts are fetched, and the builder is compiled. */
export async function warmUp(): Promise<void> {
  if (warmedUp) return;
  warmedUp = true;
  await renderPdf({ content: { table: { body: [['Taşınmaz', { text: 'İl', bold: true }]] } } });
}

/** A QR code as the data address of a picture, large enough to be printed. */
export function qrCode(text: string): string {
  const { data } = encode(text, { ecc: 'M', border: 4 });
  // JPEG works in blocks of eight pixels, so dots of this size stay sharp.
  const dot = 8;
  return pdfPicture(data.length * dot, data.length * dot, (context) => {
    context.fillStyle = '#000';
    data.forEach((row, y) =>
      row.forEach((isDark, x) => {
        if (isDark) context.fillRect(x * dot, y * dot, dot, dot);
      }),
    );
  });
}
