import { Directive, ElementRef, inject } from '@angular/core';
import { DefaultValueAccessor } from '@angular/forms';

/** Turns what is typed into capitals, in the field and its control. The server expects "i" as "I". */
@Directive({
  selector: 'input[appUppercaseInput]',
  host: {
    autocapitalize: 'characters',
    '(input)': 'showCapitals($event)',
    '(keyup)': 'showCapitals($event)',
    '(blur)': 'showCapitals()',
  },
})
export class UppercaseInputDirective {
  private readonly field = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;

  constructor() {
    const accessor = inject(DefaultValueAccessor, { self: true });
    const register = accessor.registerOnChange.bind(accessor);
    accessor.registerOnChange = (notify: (text: string) => object) =>
      register((text: string) => notify(text.toUpperCase()));
  }

  protected showCapitals(event?: Event): void {
    const { value, selectionStart, selectionEnd } = this.field;
    // An Android keyboard repeats the word that it is composing when the text is replaced under it.
    if ((event as InputEvent | undefined)?.isComposing || value === value.toUpperCase()) return;
    this.field.value = value.toUpperCase();
    // Setting the value moves the caret to the end.
    this.field.setSelectionRange(selectionStart, selectionEnd);
  }
}
