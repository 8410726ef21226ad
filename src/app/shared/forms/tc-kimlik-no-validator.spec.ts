import { FormControl } from '@angular/forms';
import { tcKimlikNoValidator } from './tc-kimlik-no-validator';

it.each([
  ['10000000146', true],
  ['19090909018', true],
  ['01000000090', true],
  ['10000000147', false],
  ['10000000157', false],
  ['1000000014', false],
  ['', false],
  [null, false],
])('judges %j', (value, fits) => {
  expect(tcKimlikNoValidator(new FormControl(value))).toEqual(fits ? null : { valid: false });
});
