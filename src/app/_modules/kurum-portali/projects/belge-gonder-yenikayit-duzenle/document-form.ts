import { AbstractControl, FormGroup } from '@angular/forms';
import { locked, required } from '../../../../shared/forms/controls';
import { AktarilanDeger } from '../project-screen';

export const setFormGroup = (issuer: string) =>
  new FormGroup({
    duzenleyen: locked(issuer),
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
