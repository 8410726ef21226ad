import { AbstractControl, FormControl, FormGroup, Validators } from '@angular/forms';
import { BasvuruBelge } from '../../../core/api/records-applications';
import { KisiKaydi } from '../../../core/api/records-land';
import { control, ifTyped, required } from '../../../shared/forms/controls';
import { emailValidator } from '../../../shared/forms/email-validator';
import { phoneDigits, wholePhone } from '../../../shared/forms/mask';

/** A person, a company or an institution, from the server or from the session. */
export type PartyRecord = KisiKaydi & { KurumVKN?: string; KurumAdi?: string };

const emailPattern = Validators.pattern('[a-zA-Z0-9.-_]{1,}@[a-zA-Z.-]{2,}[.]{1}[a-zA-Z]{2,}');

const phone = () => required('', ifTyped(wholePhone));
// The pattern alone refuses real addresses, such as those with a hyphen before the "@".
const email = () =>
  required('', (field: AbstractControl<string>) => emailPattern(field) && emailValidator(field));

/** Whether the owner's identity is required depends on who the owner is: `Parties` decides that. */
export const partiesForm = () =>
  new FormGroup({
    basvuranTcKimlik: required(''),
    basvuranAdi: required(''),
    basvuranSoyadi: required(''),
    basvuranSabitTelefon: phone(),
    basvuranGsm: phone(),
    basvuranEposta: email(),
    basvuranAdres: required(''),
    malikTcKimlik: required(''),
    malikAdi: control(''),
    malikSoyadi: control(''),
    malikSabitTelefon: phone(),
    malikGsm: phone(),
    malikEposta: email(),
    malikAdres: required(''),
    malikVkn: control(''),
    malikSirketAdi: control(''),
    belgeOnayFormu: new FormControl<BasvuruBelge | null>(null),
  });

export type PartiesForm = ReturnType<typeof partiesForm>;
export type PartyValues = ReturnType<PartiesForm['getRawValue']>;

export const applicantValues = (person: PartyRecord): Partial<PartyValues> => ({
  basvuranTcKimlik: person.TCKimlikNo || person.TcKimlikNo || '',
  basvuranAdi: person.Ad ?? '',
  basvuranSoyadi: person.Soyad ?? '',
  basvuranSabitTelefon: phoneDigits(person.SabitTel),
  basvuranGsm: phoneDigits(person.Telefon),
  basvuranEposta: person.Email ?? '',
  basvuranAdres: '',
});

/** Gives every field of the owner a value, so that nothing of a former owner stays. */
export function ownerValues(owner: PartyRecord, isSirketOrKurum: boolean): Partial<PartyValues> {
  const person: PartyRecord = isSirketOrKurum ? {} : owner;
  const entity: PartyRecord = isSirketOrKurum ? owner : {};
  return {
    malikTcKimlik: person.TCKimlikNo || person.TcKimlikNo || '',
    malikAdi: person.Ad ?? '',
    malikSoyadi: person.Soyad ?? '',
    malikSabitTelefon: phoneDigits(person.SabitTel),
    malikGsm: phoneDigits(person.Telefon),
    malikEposta: person.Email ?? '',
    malikAdres: '',
    malikVkn: entity.VergiNo || entity.vergino || entity.KurumVKN || '',
    malikSirketAdi: entity.Ad || entity.unvan || entity.KurumAdi || '',
  };
}
