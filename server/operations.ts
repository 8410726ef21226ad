import { dil } from './areas/dil.ts';
import { icerik } from './areas/icerik.ts';
import { kullanici } from './areas/kullanici.ts';
import { oturum } from './areas/oturum.ts';
import { yardim } from './areas/yardim.ts';
import type { Operations } from './operation.ts';

/** All that the server answers, one line an area. */
export const operations: Operations = {
  ...dil,
  ...icerik,
  ...kullanici,
  ...oturum,
  ...yardim,
};
