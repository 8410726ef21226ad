import { Directive, DOCUMENT, ElementRef, inject, input } from '@angular/core';

/** Moves the focus from a one-character box to the element with this id when a key is released. */
@Directive({
  selector: 'input[appInputTabFocus]',
  host: { '(keydown)': 'notePress($event)', '(keyup)': 'goOn($event)' },
})
export class InputTabFocusDirective {
  readonly appInputTabFocus = input.required<string>();
  private readonly document = inject(DOCUMENT);
  private readonly box = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private pressedHere = false;

  protected notePress({ repeat }: KeyboardEvent): void {
    if (!repeat) this.pressedHere = true;
  }

  protected goOn({ key }: KeyboardEvent): void {
    // The Enter that opened the dialog is released in its first box. The code must still start there.
    if (key === 'Enter' && !this.pressedHere) return;
    // Tab has moved the focus itself, and would never get past the boxes.
    if (key === 'Tab' || key === 'Shift') return;
    if (this.box.maxLength === 1) this.document.getElementById(this.appInputTabFocus())?.focus();
  }
}
