import {
  afterNextRender,
  booleanAttribute,
  Directive,
  ElementRef,
  inject,
  input,
} from '@angular/core';
import { AbstractControl } from '@angular/forms';
import { ErrorStateMatcher } from '@angular/material/core';

/**
 * Tells whether these fields are filled in properly. If not, their errors show and the first of
 * them is gone to. Only the fields of the step shown are asked for.
 */
export function injectValidate() {
  const { nativeElement: page } = inject<ElementRef<HTMLElement>>(ElementRef);
  return (...fields: AbstractControl[]): boolean => {
    fields.forEach((field) => field.markAsTouched());
    if (!fields.some((field) => field.invalid)) return true;
    page.querySelector<HTMLElement>('input.ng-invalid')?.focus();
    return false;
  };
}

/** Takes the focus when it appears, as the next thing to fill in. */
@Directive({ selector: 'input[appNextField]' })
export class NextField {
  readonly appNextField = input(true, { transform: booleanAttribute });

  constructor() {
    const { nativeElement } = inject<ElementRef<HTMLInputElement>>(ElementRef);
    afterNextRender(() => this.appNextField() && nativeElement.focus());
  }
}

/** A key held down repeats itself: Enter sends a form once for each time it is pressed. */
@Directive({
  selector: 'form[appEnterOnce]',
  host: { '(keydown.enter)': 'ignoreHeld($event)' },
})
export class EnterOnce {
  protected ignoreHeld(event: Event): void {
    if ((event as KeyboardEvent).repeat) event.preventDefault();
  }
}

/** For a form of several steps: sending one step must not mark the fields of the next as wrong. */
export class ErrorsOnceTouched implements ErrorStateMatcher {
  isErrorState(field: AbstractControl | null): boolean {
    return !!field?.invalid && field.touched;
  }
}
