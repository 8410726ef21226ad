import { AbstractControl, ValidationErrors } from '@angular/forms';
import { passwordFaults } from '../../core/password-rule';

/** Requires a new password to have letters and digits, and no Turkish letters. */
export const SifreIcerikValidator = (
  field: AbstractControl<string | null>,
): ValidationErrors | null => passwordFaults(field.value ?? '');
