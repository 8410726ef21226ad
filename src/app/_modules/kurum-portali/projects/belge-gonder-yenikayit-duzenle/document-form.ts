import { AbstractControl, FormControl, FormGroup, Validators } from '@angular/forms';
import { AktarilanDeger } from '../project-screen';

const validators = [Validators.required];
const required = <T>(value: T) => new FormControl(value, { nonNullable: true, validators });

export const setFormGroup = (issuer: string) =>
  new FormGroup({
    duzenleyen: new FormControl({ value: issuer, disabled: true }),
    duzenleyenTip: required<number | null>(null),
    belgeTip: required<number | null>(null),
    tarih: required<Date | null>(null),
    sayi: required(''),
    aciklama: required<string | null>(''),
    konu: required(''),
    dosya: required(''),
  });
type DocumentForm = ReturnType<typeof setFormGroup>;

/** What the form hands over when it is saved. */
export interface NewDocument {
  form: ReturnType<DocumentForm['getRawValue']>;
  file: File;
}

/** Values that name no control are meant for the save, and are skipped. */
export function setImportedValues(form: DocumentForm, values: readonly AktarilanDeger[]): void {
  for (const { field, val, number, readOnly } of values) {
    const control: AbstractControl | null = form.get(field);
    control?.setValue(number ? Number(val) : val);
    if (readOnly) control?.disable();
  }
}
