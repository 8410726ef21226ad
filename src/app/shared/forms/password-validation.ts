import { AbstractControl } from '@angular/forms';

export const PasswordValidation = {
  /**
   * Validates a form with a new password, its repetition and optionally the old password. It sets
   * the errors on the fields, not on the form. Once the texts agree, each field is left with the
   * errors of its own validators.
   */
  MatchPassword: (form: AbstractControl): null => {
    const chosen = form.get('passwordFormGroup');
    const repeated = form.get('confirmPasswordFormGroup');
    const old: unknown = form.get('oldPasswordFormGroup')?.value;
    mark(repeated, repeated?.value !== chosen?.value);
    mark(chosen, Boolean(old) && old === chosen?.value);
    return null;
  },
};

function mark(field: AbstractControl | null, mismatch: boolean): void {
  field?.setErrors(mismatch ? { matchPassword: true } : (field.validator?.(field) ?? null));
}
