import { AktifKullaniciModel } from '../../../core/aktif-kullanici.model';
import { contactForm } from './booking-forms';

describe("a booking's mobile number", () => {
  it.each([
    ['5321112233', '05321112233', true],
    ['05321112233', '05321112233', true],
    ['(532) 111-2233', '05321112233', true],
    ['+90 532 111 22 33', '05321112233', true],
    ['+45 12 34 56 78', '+4512345678', true],
    ['', '05', false],
  ])('starts from the stored "%s" as %s', (Telefon, gsm, valid) => {
    const field = contactForm({ Telefon } as AktifKullaniciModel).controls.gsm;
    expect([field.value, field.valid]).toEqual([gsm, valid]);
  });
});
