import type { TDocumentDefinitions } from 'pdfmake/interfaces';

/** Other parts could embed files, lock the document or write into the PDF's own structure. */
const parts = [
  'background',
  'content',
  'defaultStyle',
  'footer',
  'header',
  'pageBreakBefore',
  'pageMargins',
  'pageOrientation',
  'pageSize',
  'styles',
  'watermark',
];

/** Drawings and files can hold links and scripts. The builder writes `linkToPage` unescaped. */
const acting = ['svg', 'attachment', 'linkToFile', 'linkToPage'];

/** Replaces a picture that would have to be fetched. Without any, the builder refuses the document. */
const whiteDot =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAAAAAA6fptVAAAACklEQVR4nGP4DwABAQEAsTj2FAAAAABJRU5ErkJggg==';

/**
 * Anyone can register a definition, and whoever checks its code renders it. This copy looks the same,
 * but fetches nothing, embeds no files, and links only to web pages.
 */
export function safeDefinition({ images, ...rest }: TDocumentDefinitions): TDocumentDefinitions {
  const kept = Object.entries(rest).filter(([part]) => parts.includes(part));
  return {
    ...Object.fromEntries(kept.map(([part, value]) => [part, harmless(value)])),
    ...(images && { images: pictures(images) }),
  } as TDocumentDefinitions;
}

const pictures = (images: object) =>
  Object.fromEntries(
    Object.entries(images).map(([name, image]) => [name, isFetched(image) ? whiteDot : image]),
  );

/** A picture is given by its name or its data. Any other address, or a record with one, is fetched. */
const isFetched = (image: unknown): boolean =>
  typeof image !== 'string' || /^(?!data:)[a-z][a-z\d+.-]*:/i.test(image);

function harmless(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(harmless);
  if (typeof value !== 'object' || value === null) return value;
  const entries = Object.entries(value)
    .filter(([name, inner]) => !acting.includes(name) && (name !== 'link' || isWebPage(inner)))
    .map(([name, inner]) => [
      name,
      name === 'image' && isFetched(inner) ? whiteDot : harmless(inner),
    ]);
  // A node must keep some content of its own.
  if ('svg' in value || 'attachment' in value) entries.unshift(['text', '']);
  return Object.fromEntries(entries);
}

const isWebPage = (link: unknown): boolean =>
  typeof link === 'string' && /^https?:\/\//i.test(link);
