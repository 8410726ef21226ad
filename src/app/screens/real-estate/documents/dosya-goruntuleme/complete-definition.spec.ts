import type { TDocumentDefinitions } from 'pdfmake/interfaces';
import { completeDefinition } from './complete-definition';

const forms = { backgroundImage: 'data:1', blankBackground: 'data:2', barcode_img: '' };
const background = (definition: TDocumentDefinitions, page: number) =>
  typeof definition.background === 'function'
    ? definition.background(page, {} as never)
    : definition.background;

it('adds the QR code and, to a document that is printed on a form, the form', () => {
  const stored: TDocumentDefinitions = { content: [{ text: 'a' }], images: forms };
  const complete = completeDefinition(stored, 'data:qr');
  expect(complete.images).toEqual({ ...forms, barcode_img: 'data:qr' });
  expect(background(complete, 1)).toMatchObject({ image: 'backgroundImage' });
  expect(background(complete, 2)).toMatchObject({ image: 'blankBackground' });
  expect(stored).toEqual({ content: [{ text: 'a' }], images: forms });
  expect(complete.content).not.toBe(stored.content);
});

it('leaves a document its own pages', () => {
  const footer = () => 'x';
  const own = completeDefinition({ content: [], images: forms, background: 'own', footer }, 'qr');
  expect([own.background, own.footer]).toEqual(['own', footer]);
  expect(completeDefinition({ content: [] }, 'qr')).toEqual({ content: [] });
});
