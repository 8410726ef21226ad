import { defaultLanguage } from './languages.service';

it.each([
  [false, 'DE', 'tr'],
  [true, 'TR', 'tr'],
  [true, 'x\ntr', 'tr'],
  [true, 'DE', 'en'],
  [true, undefined, 'en'],
])('begins with the language switch %s in %j with %s', (languageSwitch, place, language) => {
  expect(defaultLanguage(languageSwitch, place)).toBe(language);
});
