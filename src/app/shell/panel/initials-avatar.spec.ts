import { initialsOf } from './initials-avatar';

it.each([
  [undefined, '?'],
  ['', '?'],
  ['elif', 'E'],
  ['Ayşe Gülsüm Değirmencibaşı', 'AD'],
  ['Elif ', 'E'],
])('%s has the initials %s', (name, initials) => {
  expect(initialsOf(name)).toBe(initials);
});
