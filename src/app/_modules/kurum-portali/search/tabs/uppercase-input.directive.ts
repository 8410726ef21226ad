import { Directive, ElementRef, inject } from '@angular/core';

/** Shows what is typed in capitals, with "i" as "I". It doesn't change the control's value. */
@Directive({
  selector: 'input[appUppercaseInput]',
  host: { autocapitalize: 'characters', '(keyup)': 'showCapitals($event)' },
})
export class UppercaseInputDirective {
  private readonly field = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;

  protected showCapitals({ isComposing }: KeyboardEvent): void {
    const { value, selectionStart, selectionEnd } = this.field;
    // An Android keyboard repeats the word that it is composing when the text is replaced under it.
    if (isComposing || value === value.toUpperCase()) return;
    this.field.value = value.toUpperCase();
    // Setting the value moves the caret to the end.
    this.field.setSelectionRange(selectionStart, selectionEnd);
  }
}
