import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl } from '@angular/forms';
import { MaskitoDirective } from '@maskito/angular';
import { MaskitoOptions, maskitoTransform } from '@maskito/core';
import { mask, phoneDigits, phoneMask, phoneMaskWithZero, wholePhone } from './mask';

@Component({ imports: [MaskitoDirective], template: '<input [maskito]="options" />' })
class Box {
  options: MaskitoOptions | null = null;
}

/** `enter` types at the end or the given place, and pastes over the whole text. */
async function openBox(options: MaskitoOptions) {
  const fixture = TestBed.createComponent(Box);
  fixture.componentInstance.options = options;
  await fixture.whenStable();
  const box = fixture.debugElement.children[0]?.nativeElement as HTMLInputElement;
  const enter = (data: string, inputType: string, place = box.value.length) => {
    const isTyped = inputType === 'insertText';
    box.setSelectionRange(isTyped ? place : 0, isTyped ? place : box.value.length);
    const event = new InputEvent('beforeinput', { data, inputType, cancelable: true });
    if (!box.dispatchEvent(event)) return;
    box.setRangeText(data, box.selectionStart ?? 0, box.selectionEnd ?? 0, 'end');
    box.dispatchEvent(new InputEvent('input', { data, inputType }));
  };
  return { box, enter };
}

describe('a masked number', () => {
  it.each([
    ['00000000000', '900 000 101 78', '90000010178'],
    ['00000000000', 'T.C. 9000001017899', '9000001017899'],
    ['0000 0000', '1234-5678', '1234 5678'],
    ['0000 0000', '123456789', '1234 56789'],
  ])('in %j is taken whole out of %j, filled in or pasted', async (pattern, text, number) => {
    expect(maskitoTransform(text, mask(pattern))).toBe(number);

    const { box, enter } = await openBox(mask(pattern));
    enter(text, 'insertFromPaste');
    expect(box.value).toBe(number);
  });

  it('takes no more keys than it has digits, wherever they are typed', async () => {
    const { box, enter } = await openBox(mask('0000 0000'));
    for (const key of '123456789') enter(key, 'insertText');
    expect(box.value).toBe('1234 5678');
    enter('9', 'insertText', 2);
    expect(box.value).toBe('1234 5678');
  });
});

describe.each([
  ['without', phoneMask, '(532) 111-2233'],
  ['with', phoneMaskWithZero, '0(532)-111 22-33'],
])('a phone number written %s its leading 0', (_, options, shown) => {
  it.each([
    '5321112233',
    '0 532 111 22 33',
    '+90 (532) 111 22 33',
    '+90 0532 111 22 33',
    '00905321112233',
  ])('is taken out of %j, filled in, pasted or typed key by key', async (text) => {
    expect(maskitoTransform(text, options)).toBe(shown);

    const { box, enter } = await openBox(options);
    for (const key of text) enter(key, 'insertText');
    expect(box.value).toBe(shown);
    enter(text, 'insertFromPaste');
    expect(box.value).toBe(shown);
  });
});

it.each([
  ['+49 170 1234567', '+491701234567'],
  ['+1 (532) 123-4567', '+15321234567'],
  ['0045 12 34 56 78', '+4512345678'],
])(
  'keeps a foreign number as it is, so that %j passes as no Turkish one',
  async (typed, number) => {
    for (const options of [phoneMask, phoneMaskWithZero]) {
      const { box, enter } = await openBox(options);
      for (const key of typed) enter(key, 'insertText');
      expect(box.value).toBe(number);
      enter(typed, 'insertFromPaste');
      expect(box.value).toBe(number);
      expect(maskitoTransform(typed, options)).toBe(number);
    }
    expect(phoneDigits(typed)).toBe(number);
    expect(wholePhone(new FormControl(number))).not.toBeNull();
  },
);

it.each([
  ['53211122334', '53211122334'],
  ['0532 111 22 334', '053211122334'],
  ['491701234567', '491701234567'],
])('never cuts %j to another number, pasted, filled in or stored', async (text, number) => {
  for (const options of [phoneMask, phoneMaskWithZero]) {
    const { box, enter } = await openBox(options);
    enter(text, 'insertFromPaste');
    expect(box.value).toBe(number);
    expect(maskitoTransform(text, options)).toBe(number);
    expect(maskitoTransform(number, options)).toBe(number);
  }
  expect(wholePhone(new FormControl(number))).not.toBeNull();
});

it('takes no key more than a phone number has, and a missing digit after a leading 0', async () => {
  const { box, enter } = await openBox(phoneMask);
  enter('5321112233', 'insertFromPaste');
  for (const place of [0, 3, box.value.length]) enter('9', 'insertText', place);
  expect(box.value).toBe('(532) 111-2233');
  enter('0532111223', 'insertFromPaste');
  enter('3', 'insertText', box.value.length - 1);
  expect(box.value).toBe('(532) 111-2233');
});

it.each([
  ['5321112233', true],
  ['', true],
  ['0532111223', false],
  ['9053211122', false],
  ['532111223', false],
])('%j is a whole phone number: %s', (number, isWhole) => {
  expect(wholePhone(new FormControl(number)) === null).toBe(isWhole);
});
