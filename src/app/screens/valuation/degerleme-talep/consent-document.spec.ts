import { degerlemeTalepBeyanFormuOlustur } from './consent-document';
import { Estate } from './estate-lists';

it('names the flat for which the owner signs', () => {
  const flat = { ada: 12, parsel: 5, bbKat: '2', bbBlok: 'B', bbGiris: null, bbNo: '7' };
  const { content } = degerlemeTalepBeyanFormuOlustur([flat as Estate]);
  expect(JSON.stringify(content)).toContain('"2 B   7"');
});
