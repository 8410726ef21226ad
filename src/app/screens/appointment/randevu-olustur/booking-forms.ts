import { FormControl, FormGroup, ValidatorFn, Validators } from '@angular/forms';
import { AktifKullaniciModel } from '../../../core/aktif-kullanici.model';
import { emailValidator } from '../../../shared/forms/email-validator';
import { MernisFormValidator } from '../../../shared/forms/mernis-form-validator';

export type IdentityForm = ReturnType<typeof getirKullaniciBilgileri>;
export type ContactForm = ReturnType<typeof contactForm>;

const field = (value: string, ...validators: ValidatorFn[]) =>
  new FormControl(value, { nonNullable: true, validators });

const fixed = (value: string) =>
  new FormControl(
    { value, disabled: true },
    { nonNullable: true, validators: Validators.required },
  );

/** The office expects capitals without Turkish rules: "Elif" is "ELIF". */
export const getirKullaniciBilgileri = ({ TcKimlikNo, Ad, Soyad }: AktifKullaniciModel) =>
  new FormGroup({
    tcNo: fixed(TcKimlikNo),
    Ad: fixed(Ad.toUpperCase()),
    Soyad: fixed(Soyad.toUpperCase()),
    yetkiVerenTcNo: field('', MernisFormValidator),
  });

export const contactForm = ({ Telefon, Email }: AktifKullaniciModel) =>
  new FormGroup({
    gsm: field(
      prepareTelefon(Telefon ?? '') || '05',
      Validators.required,
      Validators.minLength(11),
    ),
    email: field(Email ?? '', Validators.required, emailValidator),
  });

/** The user's record has ten digits, and a booking has eleven. */
const prepareTelefon = (phone: string): string => (phone.length === 10 ? `0${phone}` : phone);
