import { FormControl, FormGroup, ValidatorFn, Validators } from '@angular/forms';
import { KurumModel } from '../../../../core/aktif-kullanici.model';
import { Id } from '../../../../core/api/records';
import { KurumKisisi, KurumYetkisi } from '../../../../core/api/records-institutions';

const required = [Validators.required];
const phone = [Validators.pattern('^[0-9]*$'), Validators.minLength(10)];

const text = (validators: ValidatorFn[]) => new FormControl('', { nonNullable: true, validators });
const locked = (value: string) => new FormControl({ value, disabled: true }, { nonNullable: true });

export const personForm = (kurum: KurumModel | null | undefined) =>
  new FormGroup({
    kurumId: new FormControl<Id>(kurum?.ID ?? '', { nonNullable: true, validators: required }),
    kurumAd: locked(kurum?.KurumAdi ?? ''),
    mernis: text([Validators.required, Validators.minLength(11), Validators.maxLength(11)]),
    ad: text(required),
    soyad: text(required),
  });
export type PersonForm = ReturnType<typeof personForm>;

export const rolesForm = () =>
  new FormGroup({
    ad: text(required),
    soyad: text(required),
    adSoyad: locked(''),
    birim: text(required),
    unvan: text(required),
    cepTelefonu: text([Validators.required, ...phone]),
    sabitTelefon: text(phone),
    email: text([Validators.required, Validators.email]),
    yetkiBaslangic: new FormControl<Date | null>(null, required),
    yetkiBitis: new FormControl<Date | null>(null, required),
    yetki: new FormControl<Id[]>([], { nonNullable: true, validators: required }),
  });
export type RolesForm = ReturnType<typeof rolesForm>;

/** Starts the form over for this person. Contact data that the server knows can't be changed. */
export function startFor(form: RolesForm, person: KurumKisisi, adSoyad: string): void {
  const known = (value: string | null | undefined) => ({ value: value ?? '', disabled: !!value });
  form.reset({
    ad: person.Ad,
    soyad: person.Soyad,
    adSoyad,
    cepTelefonu: known(person.gsm),
    sabitTelefon: known(person.phone),
    email: known(person.email),
  });
}

export function grantRecord(person: PersonForm, roles: RolesForm): KurumYetkisi {
  const { mernis, kurumId } = person.getRawValue();
  const form = roles.getRawValue();
  return {
    ad: form.ad,
    soyad: form.soyad,
    kullaniciAdi: `${form.ad} ${form.soyad}`.replace(/\s/g, '').toLocaleLowerCase(),
    email: form.email,
    sabitTel: form.sabitTelefon || null,
    gsm: form.cepTelefonu,
    tc: mernis,
    unvan: form.unvan,
    birim: form.birim,
    kurumID: kurumId,
    yetkiBaslangic: form.yetkiBaslangic?.toISOString() ?? '',
    yetkiBitis: form.yetkiBitis?.toISOString() ?? '',
    tipi: 0,
    roller: form.yetki,
  };
}
