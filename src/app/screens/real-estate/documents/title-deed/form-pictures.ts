import { readAsBase64 } from '../../../../core/export/files';
import type { DeedForm } from './deed-forms';

/** The pictures of the deed forms as data addresses. Each is fetched once, unless that fails. */
export class FormPictures {
  private readonly held = new Map<string, string>();

  of({ pictures: [first, later] }: DeedForm): Promise<[string, string]> {
    return Promise.all([this.load(first), this.load(later)]);
  }

  private async load(name: string): Promise<string> {
    const picture = this.held.get(name) ?? (await fetchPicture(name));
    this.held.set(name, picture);
    return picture;
  }
}

/** Keeps the file's own bytes. Drawn through a canvas, it would grow to several times its size. */
async function fetchPicture(name: string): Promise<string> {
  const address = new URL(`assets/img/${name}`, document.baseURI);
  const response = await fetch(address, { signal: AbortSignal.timeout(30_000) });
  const base64 = await readAsBase64(await response.blob());
  // A web server may answer for a missing file with its start page and a good status.
  if (!base64.startsWith(pngSignature)) throw new Error(`${name} is no picture`);
  return `data:image/png;base64,${base64}`;
}

const pngSignature = 'iVBORw0KGg';
