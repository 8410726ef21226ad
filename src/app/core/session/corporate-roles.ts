import { PortalAdi } from '../aktif-kullanici.model';

/** A corporate role that the sign-in page offers. */
export interface GirisSecenegiModel {
  path: PortalAdi;
  name: string;
  checked: boolean;
  disabled: boolean;
}

const secenek = (path: PortalAdi, name: string): GirisSecenegiModel => ({
  path,
  name,
  checked: false,
  disabled: false,
});
const sirket = secenek('Sirket', 'Şirket');
const emlakci = secenek('Emlakci', 'Emlakçı');

export const rolesOnPhones = [sirket, emlakci];
export const allRoles = [
  secenek('Kurum', 'Kurum'),
  sirket,
  emlakci,
  secenek('Degerlemeci', 'Taşınmaz Değerleme / LİHKAB'),
];
