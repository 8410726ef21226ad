import { existsSync, readFileSync } from 'node:fs';
import type { Gorselli } from '../../src/app/core/api/records-site.ts';

export interface Pictured {
  GorselUrl: string;
  /** The picture's bytes are sent inside the record. */
  gomulu?: true;
}

const folders = ['../data/contents/pictures/', '../../public/assets/img/'];
const iconSet = new URL('../../src/app/core/kit/icons.svg', import.meta.url);

/** Reads the file that a `GorselUrl` names: a picture, or an icon put on a background. */
export function picture(fileName: string): Buffer | undefined {
  if (!/^[\w-]+\.\w+$/.test(fileName)) return undefined;
  const file = folders
    .map((folder) => new URL(folder + fileName, import.meta.url))
    .find((url) => existsSync(url));
  return file ? readFileSync(file) : drawn(fileName.replace(/\.svg$/, ''));
}

function drawn(icon: string): Buffer | undefined {
  const drawing = readFileSync(iconSet, 'utf8').match(`<svg id="${icon}".*</svg>`)?.[0];
  return drawing === undefined
    ? undefined
    : Buffer.from(
        `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 200" width="400" height="200" color="#003894">
<path fill="#dfe8f9" d="M0 0h400v200H0z"/>
<path fill="#cddbf6" d="M-20 64l64-13 8 39-64 13zM58 48l50-10 8 39-50 10zM290 2l70-14 8 39-70 14zM374-15l50-10 8 39-50 10zM300 49l54-11 8 39-54 11zM368 35l60-12 8 39-60 12zM-10 160l48-10 8 39-48 10zM52 147l66-13 8 39-66 13zM330 138l66-13 8 39-66 13z"/>
<circle cx="200" cy="100" r="56" fill="#fff"/>
${drawing.replace('<svg', '<svg x="164" y="64" width="72" height="72"')}
</svg>`,
      );
}

/** Builds a record's picture fields, including the bytes when `gomulu` is set. */
export const pictureOf = ({ GorselUrl, gomulu }: Pictured): Gorselli => ({
  GorselUrl,
  ...(gomulu && { GorselData: { data: [...(picture(GorselUrl) ?? [])] } }),
});
