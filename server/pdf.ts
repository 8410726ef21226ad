import { fileURLToPath } from 'node:url';
import type { TDocumentDefinitions } from 'pdfmake/interfaces.js';

const font = (style: string): string =>
  fileURLToPath(import.meta.resolve(`pdfmake/fonts/Roboto/Roboto-${style}.ttf`));

/** Loads the PDF builder on first use, because it is slow to load and every test starts a server. */
export async function renderPdf(definition: TDocumentDefinitions): Promise<Buffer> {
  const { default: pdfMake } = await import('pdfmake');
  const Roboto = { normal: font('Regular'), bold: font('Medium') };
  pdfMake.addFonts({ Roboto });
  pdfMake.setUrlAccessPolicy(() => false);
  pdfMake.setLocalAccessPolicy((path) => Object.values(Roboto).includes(path));
  return pdfMake.createPdf(definition).getBuffer();
}

export const isPdf = (base64: string): boolean =>
  Buffer.from(base64.slice(0, 8), 'base64').toString('latin1').startsWith('%PDF-');
