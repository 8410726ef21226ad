import { Directive, inject } from '@angular/core';
import { NgControl } from '@angular/forms';

/** A number box reads "750.000" as 750 and "12-" as nothing. On leaving it shows what will be sent. */
@Directive({ selector: 'input[type=number][appShownAsRead]', host: { '(blur)': 'showAsRead()' } })
export class ShownAsReadDirective {
  private readonly field = inject(NgControl, { self: true });

  protected showAsRead(): void {
    this.field.control?.setValue(this.field.control.value);
  }
}
