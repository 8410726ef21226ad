import type { Content, Margins, TDocumentDefinitions } from 'pdfmake/interfaces';
import { siteAddress } from './verification-link';

/** The texts around the content of a document that can be checked by its code. */
export interface PageFrame {
  code: string;
  /** The line at the top right, as "Tarih: 05-03-2026". */
  date: string;
  /** The instructions for checking. The address goes after `before`, the code after `between`. */
  verification: readonly [scan: string, before: string, between: string, after: string];
  /** The text at the top of the first page. */
  header?: (pages: number) => string;
  watermark?: string;
  styles?: TDocumentDefinitions['styles'];
}

/**
 * A landscape document with logos and date at its top, and at its end what is needed to check it.
 * The three pictures are empty until the logos and the QR code are drawn into them.
 * An `annex` follows the verification block.
 */
export const pageFrame = (
  { code, date, verification, header, watermark, styles = {} }: PageFrame,
  content: Content[],
  annex: Content[] = [],
): TDocumentDefinitions => ({
  pageOrientation: 'landscape',
  ...(header && {
    header: (page, pages) =>
      page === 1 ? { text: header(pages), alignment: 'left', margin: [40, 25, 0, 0] } : null,
  }),
  footer: (page, pages) => ({
    text: `${page} / ${pages}`,
    alignment: 'right',
    margin: [0, 0, 38, 0],
  }),
  ...(watermark && {
    watermark: { text: watermark, color: 'grey', opacity: 0.2, bold: false, italics: false },
  }),
  content: [
    {
      columns: [
        [
          { image: 'morvela_img', width: 127, height: 35, alignment: 'left' },
          { text: '', style: 'header' },
        ],
        [
          { text: date, alignment: 'right', margin: [0, -16, 0, 0] },
          { image: 'veno_img', width: 27, height: 35, alignment: 'right' },
        ],
      ],
    },
    greyRule([0, 0, 0, 4]),
    ...content,
    { stack: verificationBlock(code, verification), unbreakable: true },
    ...annex,
  ],
  images: { barcode_img: '', veno_img: '', morvela_img: '' },
  styles,
  defaultStyle: { fontSize: 12 },
});

const verificationBlock = (
  code: string,
  [scan, before, between, after]: PageFrame['verification'],
): Content[] => [
  { text: scan, fontSize: 15, margin: [0, 20, 0, 0] },
  {
    text: [before, { text: siteAddress(), bold: true }, between, { text: code, bold: true }, after],
    fontSize: 15,
    margin: [0, 8, 0, 0],
  },
  { image: 'barcode_img', width: 100, margin: [-8, 8, 0, 0] },
];

export const greyRule = (margin: Margins): Content => ({
  canvas: [
    {
      type: 'line',
      x1: 0,
      y1: 5,
      x2: 764,
      y2: 5,
      lineWidth: 1,
      lineCap: 'square',
      lineColor: 'gray',
    },
  ],
  margin,
});

/** A heading of this level is never left alone at the end of a page. */
export const heading = (text: string, top: number, more: object = {}): Content[] => [
  { text, style: 'header', headlineLevel: 1, margin: [0, top, 0, 0], ...more },
  greyRule([0, 0, 0, 10]),
];
