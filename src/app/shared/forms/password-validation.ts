import { AbstractControl } from '@angular/forms';

export const PasswordValidation = {
  /**
   * For a form with a new password and its repetition, and maybe the old one. The errors are the
   * fields' own; once the texts fit, a field has again the errors that it has by itself.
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
