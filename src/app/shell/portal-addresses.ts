import { PortalAdi } from '../core/aktif-kullanici.model';

interface Addresses {
  home: string;
  messages: string;
  profile: string;
}

const within = (root: string, home = root): Addresses => ({
  home,
  messages: `${root}/mesaj-islemleri`,
  profile: `${root}/profil-islemleri`,
});

/** Where each portal has the pages that header and not-found page lead to. */
const addresses: Record<PortalAdi, Addresses> = {
  Vatandas: within('/vatandas'),
  Sirket: within('/sirket'),
  Kurum: within('/kurum'),
  Emlakci: within('/emlakci'),
  Degerlemeci: within('/degerlemeci'),
  // agents start at the public site
  Hatvox: within('/hatvox', '/'),
};
const nowhere: Addresses = { home: '/', messages: '/', profile: '/' };

export const addressesOf = (portal = ''): Addresses =>
  Object.entries(addresses).find(([name]) => name.toLowerCase() === portal.toLowerCase())?.[1] ??
  nowhere;
