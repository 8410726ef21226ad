import { outcomeOf } from './outcome';

const [ok, silent] = [{ success: true }, { success: false }];
const refused = (message: string) => ({ success: false, message });
const [notSent, notAllSent] = ['app_yetki_talep_et_ts_29', 'app_yetki_talep_et_ts_30'];

it.each<[unknown, string, string[]]>([
  [[ok, ok], 'all', []],
  [[[ok], refused('ignored')], 'all', []],
  [[refused('b'), ok, { message: 'a' }], 'some', ['b', 'a']],
  [[ok, silent, silent], 'some', [notAllSent]],
  [[refused('a'), null], 'none', ['a', notSent]],
  [[], 'none', [notSent]],
  [ok, 'all', []],
  [refused('a'), 'none', ['a']],
  [null, 'none', [notSent]],
])('reads %j as "%s" requested', (answer, requested, errors) => {
  expect(outcomeOf(answer)).toEqual({ requested, errors });
});
