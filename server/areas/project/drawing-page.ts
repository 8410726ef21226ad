import { createDecipheriv, createHash } from 'node:crypto';
import { noSession, refusal, sendJson, type Page, type Pages } from '../../operation.ts';
import { png } from '../../png.ts';

/** Shared with the application: `mapPassphrase` of its settings. */
const passphrase = 'Morvela-10';

/** Where every project lies on the map (EPSG:5253, metres). */
export const projectBounds = { minx: 430_000, miny: 4_420_000, maxx: 430_020, maxy: 4_420_014 };

interface PublishedLayer {
  userId: number;
  layer: string;
  /** An appraiser's payment can run out while the viewer is open. */
  isStillAllowed: () => boolean;
}

/** The passphrase is in every copy of the application, so it can't say who may see a drawing. */
export const publishedLayers = (): PublishedLayer[] => [];

/** /proxy/wms: plays the map proxy and the map server behind it. Answers a project's drawing as bytes. */
const projectDrawing: Page = (request, response, { state, session, url }) => {
  const answer = (body: object) => sendJson(response, 200, body);
  if (!session) {
    answer(noSession);
    return;
  }
  // Read the parameter undecoded, because a "+" in it is not a blank.
  const query = decipher(url.search.replace(/^\?prm=/, ''));
  const wanted = new URLSearchParams(query?.replace(/^\/wms\?/, '').toUpperCase());
  const [width, height] = [Number(wanted.get('WIDTH')), Number(wanted.get('HEIGHT'))];
  const [minx, miny, maxx, maxy] = (wanted.get('BBOX') ?? '').split(',').map(Number);
  if (
    !(width > 0 && height > 0 && width * height < 5e7) ||
    minx === undefined ||
    miny === undefined ||
    maxx === undefined ||
    maxy === undefined
  ) {
    answer(refusal('Çizim getirilemedi.'));
    return;
  }
  const isPublished = state
    .memory(publishedLayers)
    .filter(({ layer }) => layer.toUpperCase() === wanted.get('LAYERS'))
    .some(({ userId, isStillAllowed }) => userId === session.user.id && isStillAllowed());
  if (!isPublished) {
    answer(refusal('Bu çizimi görme yetkiniz yok. Projeyi yeniden açın.'));
    return;
  }
  const pixels = new Uint8Array(width * height).fill(255);
  for (let row = 0; row < height; row++) {
    const y = maxy - ((row + 0.5) * (maxy - miny)) / height - projectBounds.miny;
    for (let column = 0; column < width; column++) {
      const x = minx + ((column + 0.5) * (maxx - minx)) / width - projectBounds.minx;
      if (isWall(x, y)) pixels[row * width + column] = 40;
    }
  }
  answer({ success: true, data: [...png(width, height, pixels)] });
};

/** The walls of a flat, in metres from its corner: left, bottom, right, top. Gaps are doors. */
const walls = [
  [0, 0, 20, 0.3],
  [0, 13.7, 20, 14],
  [0, 0, 0.3, 14],
  [19.7, 0, 20, 6],
  [19.7, 7, 20, 14],
  [8, 0, 8.15, 4],
  [8, 5, 8.15, 9],
  [0, 8.85, 3, 9],
  [4, 8.85, 12, 9],
  [13, 8.85, 20, 9],
  [13, 9, 13.15, 14],
  [14, 0, 14.15, 3],
  [14, 4, 14.15, 5.5],
  [14, 5.35, 20, 5.5],
] as const;

const isWall = (x: number, y: number): boolean =>
  walls.some(([left, bottom, right, top]) => x >= left && x <= right && y >= bottom && y <= top);

/** The text behind "Salted__", salt and AES-256, whose key comes from passphrase and salt. */
function decipher(text: string): string | undefined {
  const bytes = Buffer.from(text, 'base64');
  const salt = bytes.subarray(8, 16);
  const parts = [Buffer.alloc(0)];
  while (parts.length < 4) {
    const md5 = createHash('md5')
      .update(parts.at(-1) ?? '')
      .update(passphrase)
      .update(salt);
    parts.push(md5.digest());
  }
  const secret = Buffer.concat(parts);
  try {
    const cipher = createDecipheriv('aes-256-cbc', secret.subarray(0, 32), secret.subarray(32));
    return Buffer.concat([cipher.update(bytes.subarray(16)), cipher.final()]).toString();
  } catch {
    return undefined; // The text was made with another passphrase.
  }
}

export const pages: Pages = { '/proxy/wms': projectDrawing };
