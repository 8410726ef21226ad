import { FormControl } from '@angular/forms';
import { MernisFormValidator } from './mernis-form-validator';

it.each([
  ['', true],
  [null, true],
  ['10000000146', true],
  ['12345678950', true],
  ['01000000090', true],
  ['10000000147', false],
  ['10000000136', false],
  ['1000000014', false],
  ['100000001460', false],
  ['1000000014k', false],
  [' 1000000090', false],
  ['00000000000', false],
])('holds %j for a possible identity number: %s', (value, passes) => {
  expect(MernisFormValidator(new FormControl(value))).toEqual(
    passes ? null : { validMernis: true },
  );
});
