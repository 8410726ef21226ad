import { humanFileSize, isDocumentName } from './picked-files';

it.each([
  [999, true, '999 B'],
  [1500, true, '1.5 kB'],
  [999_950, true, '1000.0 kB'],
  [1e28, true, '10000.0 YB'],
  [1023, false, '1023 B'],
  [1_572_864, false, '1.5 MiB'],
])('writes %d bytes (decimal: %s) as %s', (bytes, decimal, text) => {
  expect(humanFileSize(bytes, decimal)).toBe(text);
});

it('recognises documents by an extension that is all upper or all lower case', () => {
  const names = ['a.pdf', 'scan.PDF', 'scan.Pdf', 'pdf', 'a.pdf.exe', 'b.c.jpeg'];
  expect(names.filter(isDocumentName)).toEqual(['a.pdf', 'scan.PDF', 'b.c.jpeg']);
});
