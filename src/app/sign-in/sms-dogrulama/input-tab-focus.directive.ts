import { Directive, DOCUMENT, ElementRef, inject, input } from '@angular/core';

/** Moves the focus from a one-character box to the element with this id once the box is filled. */
@Directive({
  selector: 'input[appInputTabFocus]',
  host: { '(input)': 'goOn()', '(keydown)': 'typeOnce($event)' },
})
export class InputTabFocusDirective {
  readonly appInputTabFocus = input.required<string>();
  private readonly document = inject(DOCUMENT);
  private readonly box = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;

  protected goOn(): void {
    if (this.box.maxLength !== 1 || !this.box.value) return;
    // A keyboard that composes writes beyond the box, until the box is left.
    if (this.box.value.length > 1) this.box.blur();
    this.document.getElementById(this.appInputTabFocus())?.focus();
  }

  /** A digit that slow hands hold would fill the boxes that follow. */
  protected typeOnce(event: KeyboardEvent): void {
    if (event.repeat && /^\d$/.test(event.key)) event.preventDefault();
  }
}
