import { FormControl, ValidatorFn, Validators } from '@angular/forms';

export const required = <T>(value: T, ...validators: ValidatorFn[]) =>
  new FormControl<T>(value, {
    nonNullable: true,
    validators: [Validators.required, ...validators],
  });

/** A value that a form shows or carries, but that nobody edits. Read it with `getRawValue`. */
export const locked = <T>(value: T) =>
  new FormControl<T>(
    { value, disabled: true },
    { nonNullable: true, validators: Validators.required },
  );
