// The PDF builder weighs more than the rest of the application: import this file on first use only.
import pdfMake from 'pdfmake';
import type { TDocumentDefinitions } from 'pdfmake/interfaces';
import { encode } from 'uqr';

const font = (style: string) => new URL(`fonts/Roboto-${style}.ttf`, document.baseURI).href;

pdfMake.addFonts({ Roboto: { normal: font('Regular'), bold: font('Medium') } });

/** Writes into the definition: what is to be stored of it has to be turned into text before. */
export const renderPdf = (definition: TDocumentDefinitions): Promise<Blob> =>
  pdfMake
    .createPdf({
      // a heading is never left alone at the end of a page
      pageBreakBefore: ({ headlineLevel }, nodes) =>
        headlineLevel === 1 && nodes.getFollowingNodesOnPage().every((node) => node.canvas),
      ...definition,
    })
    .getBlob();

/** A QR code as the data address of a picture, large enough to be printed. */
export function qrCode(text: string): string {
  const { data } = encode(text, { ecc: 'M', border: 4 });
  const dot = 8;
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = data.length * dot;
  const context = canvas.getContext('2d');
  if (!context) throw new Error('Nothing can be drawn here');
  context.fillStyle = '#fff';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.fillStyle = '#000';
  data.forEach((row, y) =>
    row.forEach((isDark, x) => {
      if (isDark) context.fillRect(x * dot, y * dot, dot, dot);
    }),
  );
  return canvas.toDataURL();
}
