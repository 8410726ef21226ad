import type { TDocumentDefinitions } from 'pdfmake/interfaces';

/**
 * A copy with the QR code in it, and behind its pages the form on which it is printed, if it has one.
 * The PDF builder writes into what it renders, so the original stays out of its reach.
 */
export function completeDefinition(
  original: TDocumentDefinitions,
  qrImage: string,
): TDocumentDefinitions {
  // what is computed per page is no data, and stays
  const copy = { ...original, ...(JSON.parse(JSON.stringify(original)) as TDocumentDefinitions) };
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
