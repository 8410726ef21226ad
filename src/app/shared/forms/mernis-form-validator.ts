import { AbstractControl, ValidationErrors } from '@angular/forms';
import { isIdentityNumber } from '../../core/identity-number';

/** For a field with an identity number; whether it may be empty is another rule. */
export function MernisFormValidator(
  field: AbstractControl<string | null>,
): ValidationErrors | null {
  return !field.value || isIdentityNumber(field.value) ? null : { validMernis: true };
}
