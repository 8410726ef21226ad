import type { TDocumentDefinitions } from 'pdfmake/interfaces';

/**
 * The PDF builder writes into what it renders, so it gets a copy. The functions for header, footer
 * and background don't survive JSON, and are taken from the original.
 */
export const copyDefinition = (original: TDocumentDefinitions): TDocumentDefinitions => ({
  ...original,
  ...(JSON.parse(JSON.stringify(original)) as TDocumentDefinitions),
});

/** A copy with the QR code in it, and behind its pages the form on which it is printed, if it has one. */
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
