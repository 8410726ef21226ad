import { FormGroup, Validators } from '@angular/forms';
import { AktifKullaniciModel } from '../../../core/aktif-kullanici.model';
import { control, locked, required } from '../../../shared/forms/controls';
import { emailValidator } from '../../../shared/forms/email-validator';
import { phoneDigits } from '../../../shared/forms/mask';
import { MernisFormValidator } from '../../../shared/forms/mernis-form-validator';

export type IdentityForm = ReturnType<typeof getirKullaniciBilgileri>;
export type ContactForm = ReturnType<typeof contactForm>;

/** The office expects capitals without Turkish rules: "Elif" is "ELIF". */
export const getirKullaniciBilgileri = ({ TcKimlikNo, Ad, Soyad }: AktifKullaniciModel) =>
  new FormGroup({
    tcNo: locked(TcKimlikNo, Validators.required),
    Ad: locked(Ad.toUpperCase(), Validators.required),
    Soyad: locked(Soyad.toUpperCase(), Validators.required),
    yetkiVerenTcNo: control('', MernisFormValidator),
  });

const wholeWithZero = Validators.pattern(/^0\d{10}$/);

/** The user's own number may be a foreign one, and is good for a booking until it is changed. */
export function contactForm({ Telefon, Email }: AktifKullaniciModel) {
  const own = prepareTelefon(Telefon ?? '');
  return new FormGroup({
    gsm: required(own || '05', (field) =>
      own && field.value === own ? null : wholeWithZero(field),
    ),
    email: required(Email ?? '', emailValidator),
  });
}

/** The user's record has ten digits, and a booking has eleven. */
function prepareTelefon(phone: string): string {
  const digits = /^\d{11}$/.test(phone) ? phone : phoneDigits(phone);
  return digits.length === 10 ? `0${digits}` : digits;
}
