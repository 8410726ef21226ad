// What all resumable transfers have in common: the size of their chunks, and how one is posted.
import { HttpClient, HttpContext } from '@angular/common/http';
import { defer, map, Observable, switchMap } from 'rxjs';
import { environment } from '../../../environments/environment';
import { ParcaliYuklemeCevabi } from '../api/records-applications';
import { QUIET } from '../api/request-marks';
import { byteList } from './byte-list';

export const firstChunk = 1000;
const largestChunk = 10_000_000;
/** Chunks that the server may accept without keeping a byte, before the transfer counts as stuck. */
const mostStalls = 5;

/** The bytes that three seconds would carry, after `size` bytes took this long. */
const nextChunkSize = (size: number, milliseconds: number): number =>
  Math.min(Math.floor((3000 * size) / milliseconds), largestChunk);

/** The request is quiet: a failure reaches the caller as an error. */
export function postChunk(
  http: HttpClient,
  chunk: { name: string; uploadedBytes: number; arr: number[] },
): Observable<ParcaliYuklemeCevabi> {
  return http.post<ParcaliYuklemeCevabi>(`${environment.apihost}/resumable/upload`, chunk, {
    context: new HttpContext().set(QUIET, true),
  });
}

/** The server's figure as a number. Added to a text, a chunk's size would take in the whole file. */
export function heldBytes({ uploadedBytes }: ParcaliYuklemeCevabi): number | undefined {
  const held = Number.parseInt(String(uploadedBytes), 10);
  return held >= 0 ? held : undefined;
}

/**
 * Tells from a chunk's offset and the server's figure whether one transfer is stuck. A server may ask
 * for bytes again, but one that never gets further would be sent them for ever.
 */
export function watchForStall(): (offset: number, held: number) => boolean {
  let furthest = 0;
  let stalls = 0;
  return (offset, held) => {
    if (held <= offset) stalls++;
    else if (held > furthest) [furthest, stalls] = [held, 0];
    return stalls >= mostStalls;
  };
}

/** Reads one chunk of a file and posts it. The answer comes with the size of the next chunk. */
export function sendChunk(
  file: File,
  offset: number,
  size: number,
  post: (bytes: number[]) => Observable<ParcaliYuklemeCevabi>,
): Observable<ParcaliYuklemeCevabi & { nextSize: number }> {
  return defer(() => file.slice(offset, offset + size).arrayBuffer()).pipe(
    switchMap((bytes) => {
      const start = performance.now();
      return post(byteList(bytes)).pipe(
        map((answer) => ({ ...answer, nextSize: nextChunkSize(size, performance.now() - start) })),
      );
    }),
  );
}
