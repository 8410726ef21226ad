import { maskitoTransform } from '@maskito/core';
import { mask, phoneMask } from './mask';

it.each([
  ['900 000 101 78', '90000010178'],
  ['T.C. 9000001017899', '90000010178'],
])('takes an identity number out of %j', (text, number) => {
  expect(maskitoTransform(text, mask('00000000000'))).toBe(number);
});

it.each(['5321112233', '0 532 111 22 33', '+90 (532) 111 22 33', '00905321112233', '532111223344'])(
  'takes a phone number out of %j',
  (text) => {
    expect(maskitoTransform(text, phoneMask)).toBe('(532) 111-2233');
  },
);
