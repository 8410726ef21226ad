import { AbstractControl, ValidationErrors } from '@angular/forms';
import { passwordFaults } from '../../core/password-rule';

/** For a field with a new password: letters and digits, none of them Turkish. */
export const SifreIcerikValidator = (
  field: AbstractControl<string | null>,
): ValidationErrors | null => passwordFaults(field.value ?? '');
