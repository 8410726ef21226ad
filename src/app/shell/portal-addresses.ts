import { PortalAdi } from '../core/aktif-kullanici.model';

interface Addresses {
  home: string;
  messages: string;
  profile: string;
  /** Only some portals book appointments. */
  appointments?: string;
}

const within = (root: string): Addresses => ({
  home: root,
  messages: `${root}/mesaj-islemleri`,
  profile: `${root}/profil-islemleri`,
});

/** Each portal's addresses for the links of the top bar and the not-found page. */
const addresses: Record<PortalAdi, Addresses> = {
  Vatandas: { ...within('/vatandas'), appointments: '/vatandas/e-randevu-islemleri' },
  Sirket: { ...within('/sirket'), appointments: '/sirket/e-randevu-islemleri' },
  Kurum: within('/kurum'),
  Emlakci: within('/emlakci'),
  Degerlemeci: within('/degerlemeci'),
  // The home of call-centre agents is the public site.
  Hatvox: { ...within('/hatvox'), home: '/' },
};
const nowhere: Addresses = { home: '/', messages: '/', profile: '/' };

export const addressesOf = (portal?: string | null): Addresses =>
  Object.entries(addresses).find(([name]) => name.toLowerCase() === portal?.toLowerCase())?.[1] ??
  nowhere;
