import { inertElement, plainText, svgAddress } from './markup';

it('extracts the text of markup without adding it to the page', () => {
  expect(plainText(' <p>Ada &amp; <b>parsel</b></p><img src="x" onerror="alert()">')).toBe(
    ' Ada & parsel',
  );
  expect(inertElement('').ownerDocument.defaultView).toBeNull();
});

it.each([
  '<svg width="2"><text>ş</text></svg>',
  '<svg xmlns="http://www.w3.org/2000/svg" width="2"><text>ş</text></svg>',
])('makes an image of a drawing: %s', (svg) => {
  const [type, text = ''] = svgAddress(svg).split(',');
  expect(type).toBe('data:image/svg+xml');
  const drawing = new DOMParser().parseFromString(decodeURIComponent(text), 'image/svg+xml');
  expect(drawing.documentElement.namespaceURI).toBe('http://www.w3.org/2000/svg');
  expect(drawing.documentElement.textContent).toBe('ş');
});
