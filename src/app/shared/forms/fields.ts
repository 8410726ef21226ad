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
 * Tells whether these controls or groups are valid. If not, their errors show and the first invalid
 * field that the user can see gets the focus. In a form of several steps, pass the current step's only.
 */
export function injectValidate() {
  const { nativeElement: page } = inject<ElementRef<HTMLElement>>(ElementRef);
  return (...controls: AbstractControl[]): boolean => {
    controls.forEach((control) => control.markAllAsTouched());
    if (!controls.some((control) => control.invalid)) return true;
    focusFirstInvalid(page);
    return false;
  };
}

const focusable = 'input, textarea, select, [tabindex="0"]';

function focusFirstInvalid(page: HTMLElement): void {
  // Forms and groups carry the class too; the innermost element is the field.
  for (const field of page.querySelectorAll<HTMLElement>('.ng-invalid')) {
    if (field.querySelector('.ng-invalid') || field.closest('[hidden]')) continue;
    const target = field.matches(focusable) ? field : field.querySelector<HTMLElement>(focusable);
    target?.focus();
    // A field that a style hides refuses the focus.
    if (target === page.ownerDocument.activeElement) return;
  }
}

/** Focuses an input when it appears, because it is the next one to fill in. */
@Directive({ selector: 'input[appNextField]' })
export class NextField {
  readonly appNextField = input(true, { transform: booleanAttribute });

  constructor() {
    const { nativeElement } = inject<ElementRef<HTMLInputElement>>(ElementRef);
    // After Enter in a field no letter may get lost.
    const atOnce = document.activeElement instanceof HTMLInputElement;
    afterNextRender(() => {
      if (!this.appNextField()) return;
      const { form } = nativeElement;
      if (atOnce || !form) {
        nativeElement.focus();
        return;
      }
      // When the pressed button goes, a screen reader moves on to the field's label without a word, and
      // then leaves it out. Coming from the form, it says the field's name.
      form.tabIndex = -1;
      form.style.outline = 'none';
      form.focus({ preventScroll: true });
      setTimeout(() => document.activeElement === form && nativeElement.focus(), 100);
    });
  }
}

/**
 * Shows errors only on touched fields. Material's default also shows them after a submit, which
 * would mark the next step's fields as wrong in a form of several steps.
 */
export class ErrorsOnceTouched implements ErrorStateMatcher {
  isErrorState(field: AbstractControl | null): boolean {
    return !!field?.invalid && field.touched;
  }
}
