import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl } from '@angular/forms';
import { By } from '@angular/platform-browser';
import { fieldErrors } from '../../../testing/shown';
import { DecimalFieldComponent } from './decimal-field.component';

@Component({
  imports: [DecimalFieldComponent],
  template: `
    @if (isShown()) {
      <app-decimal-field label="price" [control]="price" />
    }
    <app-decimal-field label="value" asText [control]="value" />
  `,
})
class Host {
  readonly isShown = signal(true);
  readonly price = new FormControl<number | null>(39.925);
  readonly value = new FormControl<string | null>('39.925');
}

async function open() {
  const fixture = TestBed.createComponent(Host);
  await fixture.whenStable();
  const boxes = () => [...document.querySelectorAll('input')];
  const edit = async (...texts: string[]) => {
    boxes().forEach((box, index) => {
      box.focus();
      box.value = texts[index] ?? '';
      box.dispatchEvent(new Event('input'));
      box.blur();
    });
    await fixture.whenStable();
  };
  const { price, value, isShown } = fixture.componentInstance;
  return { boxes, edit, fixture, isShown, price, value };
}

it('keeps a stored number that a typed text could not give, until it is edited', async () => {
  const { boxes, edit, price, value } = await open();
  // Without the zero it could be read as 39925.
  expect(boxes().map((box) => box.value)).toEqual(['39.9250', '39.9250']);
  await edit('39.9250', '39.9250');
  expect([price.value, value.value, price.valid && value.valid]).toEqual([39.925, '39.925', true]);
  for (const text of ['39.926', '39.925']) {
    await edit(text, text);
    expect([price.valid, value.valid]).toEqual([false, false]);
  }
  expect(fieldErrors()).toEqual(['app_decimal_field_3', 'app_decimal_field_3']);
  await edit('1.250,50', '1.250,50');
  expect([price.value, value.value]).toEqual([1250.5, '1250.50']);
  await edit('', ' ');
  expect([price.value, value.value, price.valid]).toEqual([null, null, true]);
});

it('forgets no unreadable text while the field is not shown', async () => {
  const { boxes, edit, fixture, isShown, price } = await open();
  await edit('12-');
  for (const shown of [false, true]) {
    isShown.set(shown);
    await fixture.whenStable();
    price.updateValueAndValidity();
    expect(price.valid).toBe(false);
  }
  expect(boxes()[0]?.value).toBe('12-');
  price.reset();
  expect([boxes()[0]?.value, price.valid]).toEqual(['', true]);
});

it('steps a whole number, and takes no other', async () => {
  const fixture = TestBed.createComponent(DecimalFieldComponent);
  const control = new FormControl<number | null>(null);
  for (const [name, value] of Object.entries({ control, label: 'row', steps: true })) {
    fixture.componentRef.setInput(name, value);
  }
  await fixture.whenStable();
  const box = fixture.debugElement.query(By.css('input')).nativeElement as HTMLInputElement;
  const values = ['ArrowUp', 'ArrowUp', 'ArrowDown', 'ArrowDown', 'ArrowDown'].map((key) => {
    box.dispatchEvent(new KeyboardEvent('keydown', { key }));
    return control.value;
  });
  expect(values).toEqual([1, 2, 1, 0, 0]);
  for (const text of ['12,5', '1.250', '-3']) {
    box.value = text;
    box.dispatchEvent(new Event('input'));
    expect(control.valid).toBe(false);
  }
});
