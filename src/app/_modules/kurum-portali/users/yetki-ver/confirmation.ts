import { Fact } from '../../../../shared/facts.component';
import { PersonForm, RolesForm } from './grant-forms';

export function telefonNumarasiGosterimi(number: string): string {
  if (!number || number.startsWith('(')) return number;
  return `(${number.slice(0, 3)}) ${number.slice(3, 6)}-${number.slice(6)}`;
}

const day = (date: Date | null) => date?.toLocaleDateString('tr-TR');

/** What the user reads before granting. `yetki` is the names of the chosen roles. */
export function confirmation(person: PersonForm, roles: RolesForm, yetki: string): Fact[] {
  const { mernis, kurumAd } = person.getRawValue();
  const form = roles.getRawValue();
  const isim = form.adSoyad;
  const cepTel = telefonNumarasiGosterimi(form.cepTelefonu);
  const sabitTel = telefonNumarasiGosterimi(form.sabitTelefon);
  return [
    { label: 'app_yetki_ver_component_html_4', value: mernis, wide: true },
    { label: 'app_yetki_ver_component_html_3', value: kurumAd, wide: true },
    { label: 'app_yetki_ver_component_html_5', value: isim, wide: true },
    { label: 'app_yetki_ver_component_html_14', value: form.birim },
    { label: 'app_yetki_ver_component_html_16', value: form.unvan },
    { label: 'app_yetki_ver_component_html_18', value: cepTel },
    { label: 'app_yetki_ver_component_html_20', value: sabitTel },
    { label: 'app_yetki_ver_component_html_21', value: form.email, wide: true },
    { label: 'app_yetki_ver_component_html_27', value: yetki, wide: true },
    { label: 'app_yetki_ver_component_html_23', value: day(form.yetkiBaslangic) },
    { label: 'app_yetki_ver_component_html_25', value: day(form.yetkiBitis) },
  ];
}
