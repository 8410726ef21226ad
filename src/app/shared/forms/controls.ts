// Short ways to make a form's controls. A reset brings each back to its first value, not to null.
import { FormControl, ValidatorFn, Validators } from '@angular/forms';

export const control = <T>(value: T, ...validators: ValidatorFn[]) =>
  new FormControl<T>(value, { nonNullable: true, validators });

export const required = <T>(value: T, ...validators: ValidatorFn[]) =>
  control(value, Validators.required, ...validators);

/** A value that a form shows or carries, but that nobody edits. Read it with `getRawValue`. */
export const locked = <T>(value: T, ...validators: ValidatorFn[]) =>
  new FormControl<T>({ value, disabled: true }, { nonNullable: true, validators });

/** Requires a value without the star, which Material draws only for `Validators.required` itself. */
export const requiredUnmarked: ValidatorFn = (field) => Validators.required(field);

/** Judges what the user typed, but no value from the server. */
export const ifTyped =
  (check: ValidatorFn): ValidatorFn =>
  (field) =>
    field.dirty && field.value ? check(field) : null;
