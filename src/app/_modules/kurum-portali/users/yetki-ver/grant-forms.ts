import { FormGroup, Validators } from '@angular/forms';
import { KurumModel } from '../../../../core/aktif-kullanici.model';
import { Id } from '../../../../core/api/records';
import { KurumKisisi, KurumYetkisi } from '../../../../core/api/records-institutions';
import { control, locked, required } from '../../../../shared/forms/controls';
import { wholePhone } from '../../../../shared/forms/mask';

export const personForm = (kurum: KurumModel | null | undefined) =>
  new FormGroup({
    kurumId: required<Id>(kurum?.ID ?? ''),
    kurumAd: locked(kurum?.KurumAdi ?? ''),
    mernis: required('', Validators.minLength(11), Validators.maxLength(11)),
    ad: required(''),
    soyad: required(''),
  });
export type PersonForm = ReturnType<typeof personForm>;

export const rolesForm = () =>
  new FormGroup({
    ad: required(''),
    soyad: required(''),
    adSoyad: locked(''),
    birim: required(''),
    unvan: required(''),
    cepTelefonu: required('', wholePhone),
    sabitTelefon: control('', wholePhone),
    email: required('', Validators.email),
    yetkiBaslangic: required<Date | null>(null),
    yetkiBitis: required<Date | null>(null),
    yetki: required<Id[]>([]),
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
