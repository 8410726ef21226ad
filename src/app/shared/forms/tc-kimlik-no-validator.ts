import { AbstractControl, ValidationErrors } from '@angular/forms';
import { checkDigitsFit } from '../../core/identity-number';

/** For a required identity number: unlike `MernisFormValidator`, it fails an empty field too. */
export function tcKimlikNoValidator({ value }: AbstractControl<unknown>): ValidationErrors | null {
  return typeof value === 'string' && checkDigitsFit(value) ? null : { valid: false };
}
