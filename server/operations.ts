import { basvuruBelge } from './areas/basvuru-belge.ts';
import { captcha } from './areas/captcha.ts';
import { dil } from './areas/dil.ts';
import { dosya } from './areas/dosya.ts';
import { eDevlet } from './areas/e-devlet.ts';
import { icerik } from './areas/icerik.ts';
import { kullanici } from './areas/kullanici.ts';
import { oturum } from './areas/oturum.ts';
import { yardim } from './areas/yardim.ts';
import type { Operations } from './operation.ts';

/** All that the server answers, one line an area. */
export const operations: Operations = {
  ...basvuruBelge,
  ...captcha,
  ...dil,
  ...dosya,
  ...eDevlet,
  ...icerik,
  ...kullanici,
  ...oturum,
  ...yardim,
};
