import { AbstractControl, ValidationErrors } from '@angular/forms';
import { isIdentityNumber } from '../../core/identity-number';

/** Validates an identity number. Use `required` to forbid an empty field. */
export function MernisFormValidator(
  field: AbstractControl<string | null>,
): ValidationErrors | null {
  return !field.value || isIdentityNumber(field.value) ? null : { validMernis: true };
}
