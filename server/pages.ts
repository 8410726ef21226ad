import type { IncomingMessage, ServerResponse } from 'node:http';
import { upload } from './areas/dosya.ts';
import { gatewayPage } from './areas/e-devlet-page.ts';
import { gatewayAddress } from './areas/e-devlet.ts';
import { mapTile } from './areas/harita.ts';
import { imageStream } from './areas/icerik.ts';
import { projectDrawing } from './areas/proje-cizimi.ts';
import type { Call } from './operation.ts';

/** Answers that are no JSON, and requests whose body is none: pictures, pages, uploads. */
export type Page = (
  request: IncomingMessage,
  response: ServerResponse,
  call: Call & { url: URL },
) => void | Promise<void>;

/** By the start of the address. */
export const pages: Record<string, Page> = {
  '/harita/': mapTile,
  '/proxy/wms': projectDrawing,
  '/upload/file/': upload,
  [gatewayAddress]: gatewayPage,
  '/yonetim/api/GetImageStream': imageStream,
};
