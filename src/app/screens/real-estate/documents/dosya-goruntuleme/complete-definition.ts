import type { TDocumentDefinitions } from 'pdfmake/interfaces';

/**
 * The PDF builder changes the definition that it renders, so give it a copy. The functions for
 * header, footer and background don't survive JSON, so they are taken from the original.
 */
export const copyDefinition = (original: TDocumentDefinitions): TDocumentDefinitions => ({
  ...original,
  ...(JSON.parse(JSON.stringify(original)) as TDocumentDefinitions),
});

/**
 * Returns a copy with the QR code filled in, and with the document's form as the page background if
 * it has one.
 */
export function completeDefinition(
  original: TDocumentDefinitions,
  qrImage: string,
): TDocumentDefinitions {
  const copy = copyDefinition(original);
  if (!copy.images) return copy;
  copy.images['barcode_img'] = qrImage;
  if (copy.images['backgroundImage'] && copy.images['blankBackground']) {
    copy.background ??= (page) =>
      page === 1
        ? { image: 'backgroundImage', fit: [600, 1684] }
        : { image: 'blankBackground', width: 600, height: 800 };
  }
  return copy;
}
