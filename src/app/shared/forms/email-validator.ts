import { AbstractControl, ValidationErrors } from '@angular/forms';

const name = /[^<>()[\]\\.,;:\s@"]+(\.[^<>()[\]\\.,;:\s@"]+)*|".+"/;
const domain = /\[\d{1,3}(\.\d{1,3}){3}\]|([a-z\d-]+\.)+[a-z]{2,}/;
const address = new RegExp(`^(${name.source})@(${domain.source})$`);

/** Validates an e-mail address. An empty field passes, so add `required` where it is needed. */
export function emailValidator(field: AbstractControl<string | null>): ValidationErrors | null {
  return !field.value || address.test(field.value.toLowerCase()) ? null : { validEmail: true };
}
