import { AktifKullaniciModel } from '../../../core/aktif-kullanici.model';
import { contactForm } from './booking-forms';

describe("a booking's mobile number", () => {
  it.each([
    ['5321112233', '05321112233'],
    ['05321112233', '05321112233'],
    ['(532) 111-2233', '05321112233'],
    ['+90 532 111 22 33', '05321112233'],
    ['', '05'],
  ])('starts from the stored "%s" as %s', (Telefon, gsm) => {
    expect(contactForm({ Telefon } as AktifKullaniciModel).value.gsm).toBe(gsm);
  });
});
