import type { TDocumentDefinitions } from 'pdfmake/interfaces';
import { safeDefinition } from './safe-definition';

const cleaned = (definition: object) => safeDefinition(definition as TDocumentDefinitions);

it('leaves a document of ours as it is', () => {
  const footer = () => 'x';
  const own = {
    pageOrientation: 'landscape',
    pageMargins: [1, 2, 3, 4],
    content: [
      'a',
      { columns: [[{ image: 'logo', width: 3 }], { image: 'data:image/png;base64,x' }] },
      {
        table: { body: [[null, 1, { text: ['b', { text: 'c', link: 'https://example.org/' }] }]] },
      },
    ],
    images: { logo: 'data:image/jpeg;base64,x', barcode_img: '' },
    styles: { header: { bold: true } },
    defaultStyle: { fontSize: 12 },
    watermark: { text: 'd', opacity: 0.2 },
    footer,
  };
  expect(cleaned(own)).toEqual(own);
});

it('fetches and embeds nothing, wherever it is named', () => {
  const outside = { url: 'https://a.example/b.png', headers: { c: 'd' } };
  const dot = expect.stringMatching(/^data:image\/png/) as string;
  const cleanedParts = cleaned({
    files: { e: { src: 'https://a.example/tapu.exe' } },
    attachments: { e: { src: 'data:,f' } },
    patterns: { g: { pattern: 'h' } },
    info: { i: 'j' },
    userPassword: 'k',
    images: { l: 'https://a.example/b.png', m: outside, n: 'data:image/png;base64,x' },
    header: { image: 'HTTP://a.example/b.png' },
    background: [
      { stack: [{ image: outside }, { svg: '<svg><a href="intent:o"/></svg>', width: 5 }] },
    ],
    content: [{ attachment: 'e' }, { image: 'n', linkToFile: 'e' }],
  });
  expect(cleanedParts).toEqual({
    images: { l: dot, m: dot, n: 'data:image/png;base64,x' },
    header: { image: dot },
    background: [{ stack: [{ image: dot }, { text: '', width: 5 }] }],
    content: [{ text: '' }, { image: 'n' }],
  });
});

it.each([
  'intent:#Intent;end',
  'javascript:a()',
  ' https://a.example',
  'file:///a',
  7,
  { url: 'https://a' },
])('drops the link %s from texts, styles and pictures', (link) => {
  const text = { text: 'a', link, linkToPage: '1] /JS (b)' };
  expect(
    cleaned({
      content: [{ ul: [{ text: [text] }] }, { image: 'c', link }],
      footer: { columns: [text] },
      styles: { d: { link } },
      defaultStyle: { link },
    }),
  ).toEqual({
    content: [{ ul: [{ text: [{ text: 'a' }] }] }, { image: 'c' }],
    footer: { columns: [{ text: 'a' }] },
    styles: { d: {} },
    defaultStyle: {},
  });
});
