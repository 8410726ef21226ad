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

export const contactForm = ({ Telefon, Email }: AktifKullaniciModel) =>
  new FormGroup({
    gsm: required(prepareTelefon(Telefon ?? '') || '05', Validators.pattern(/^\d{11}$/)),
    email: required(Email ?? '', emailValidator),
  });

/** The user's record has ten digits, and a booking has eleven. Only what the field shows is sent. */
function prepareTelefon(phone: string): string {
  const digits = /^\d{11}$/.test(phone) ? phone : phoneDigits(phone);
  return digits.length === 10 ? `0${digits}` : digits;
}
