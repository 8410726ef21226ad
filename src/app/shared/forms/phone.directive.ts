import { Directive, inject } from '@angular/core';
import { MaskitoDirective } from '@maskito/angular';
import { DigitsOnly, phoneMask } from './mask';

/** An input for a phone number. It shows "(532) 111-2233", and its control holds the ten digits. */
@Directive({
  selector: 'input[appPhone]',
  hostDirectives: [DigitsOnly, MaskitoDirective],
  host: { inputmode: 'tel' },
})
export class PhoneDirective {
  constructor() {
    inject(MaskitoDirective).options.set(phoneMask);
  }
}
