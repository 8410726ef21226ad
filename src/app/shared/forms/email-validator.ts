import { AbstractControl, ValidationErrors } from '@angular/forms';

const name = /[^<>()[\]\\.,;:\s@"]+(\.[^<>()[\]\\.,;:\s@"]+)*|".+"/;
const domain = /\[\d{1,3}(\.\d{1,3}){3}\]|([a-z\d-]+\.)+[a-z]{2,}/;
const address = new RegExp(`^(${name.source})@(${domain.source})$`);

/** For a field with an e-mail address; whether it may be empty is another rule. */
export function emailValidator(field: AbstractControl<string | null>): ValidationErrors | null {
  return !field.value || address.test(field.value.toLowerCase()) ? null : { validEmail: true };
}
