import { Directive, DOCUMENT, ElementRef, inject, input } from '@angular/core';

/** Moves the focus from a one-character box to the element with this id when a key is released. */
@Directive({ selector: 'input[appInputTabFocus]', host: { '(keyup)': 'goOn()' } })
export class InputTabFocusDirective {
  readonly appInputTabFocus = input.required<string>();
  private readonly document = inject(DOCUMENT);
  private readonly box = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;

  protected goOn(): void {
    if (this.box.maxLength === 1) this.document.getElementById(this.appInputTabFocus())?.focus();
  }
}
