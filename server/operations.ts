import { basvuruBelge } from './areas/basvuru-belge.ts';
import { belge } from './areas/belge.ts';
import { captcha } from './areas/captcha.ts';
import { dil } from './areas/dil.ts';
import { dosya } from './areas/dosya.ts';
import { eDevlet } from './areas/e-devlet.ts';
import { icerik } from './areas/icerik.ts';
import { islemler } from './areas/islemler.ts';
import { kisiler } from './areas/kisiler.ts';
import { kullanici } from './areas/kullanici.ts';
import { menu } from './areas/menu.ts';
import { mesaj } from './areas/mesaj.ts';
import { oturum } from './areas/oturum.ts';
import { pano } from './areas/pano.ts';
import { profil } from './areas/profil.ts';
import { projeler } from './areas/projeler.ts';
import { sicil } from './areas/sicil.ts';
import { sozlesmeler } from './areas/sozlesmeler.ts';
import { tapu } from './areas/tapu.ts';
import { tasinmazlar } from './areas/tasinmazlar.ts';
import { yardim } from './areas/yardim.ts';
import { yerler } from './areas/yerler.ts';
import { yetkiler } from './areas/yetkiler.ts';
import type { Operations } from './operation.ts';

/** All that the server answers, one line an area. */
export const operations: Operations = {
  ...basvuruBelge,
  ...belge,
  ...captcha,
  ...dil,
  ...dosya,
  ...eDevlet,
  ...icerik,
  ...islemler,
  ...kisiler,
  ...kullanici,
  ...menu,
  ...mesaj,
  ...oturum,
  ...pano,
  ...profil,
  ...projeler,
  ...sicil,
  ...sozlesmeler,
  ...tapu,
  ...tasinmazlar,
  ...yardim,
  ...yerler,
  ...yetkiler,
};
