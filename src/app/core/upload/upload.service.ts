import { inject, Injectable } from '@angular/core';
import {
  catchError,
  defaultIfEmpty,
  defer,
  EMPTY,
  expand,
  finalize,
  forkJoin,
  last,
  map,
  NEVER,
  Observable,
  of,
  switchMap,
  tap,
} from 'rxjs';
import { ApiService } from '../api/api-service';
import { ParcaliYuklemeCevabi } from '../api/records-applications';
import { SessionEnd } from '../session/session-end';
import { firstChunk, heldBytes, postChunk, sendChunk, watchForStall } from './chunks';
import { EklenenDosyaModel } from './eklenen-dosya.model';

/** The result of one file's upload. */
export interface ParcaliYuklemeSonucu {
  success: boolean;
  error: string | false;
  message: string;
  file: EklenenDosyaModel;
  /** The name under which the server keeps it. */
  fileName: string;
}

export interface YuklemeListesiCevabi {
  success: boolean;
  data: ParcaliYuklemeSonucu[] | null;
  error?: string;
  message?: string;
}

/** A line that carries no more than this in three seconds never gets a photo across. */
const tooSmall = 100;

const tooSlow = 'Bağlantı hızınız çok yavaş olduğundan işlem devam edemiyor.';

/** Sends files in chunks sized to the connection's speed. Failures are part of the answer: the caller reports them. */
@Injectable({ providedIn: 'root' })
export class UploadService extends ApiService {
  protected readonly apibase = '/resumable';
  private readonly sessionEnd = inject(SessionEnd);
  private readonly usedNames = new Set<string>();

  /** All files at once; one answer when each has its result, or when one breaks off. */
  Upload(items: EklenenDosyaModel[]): Observable<YuklemeListesiCevabi> {
    return defer(() => {
      const arrived: string[] = [];
      let broken = '';
      const sending = items.map((item) =>
        this.sendData(item).pipe(
          tap({
            next: ({ success, fileName }) => {
              if (success) arrived.push(fileName);
            },
            error: () => (broken = item.file.name),
          }),
        ),
      );
      return forkJoin(sending).pipe(
        defaultIfEmpty([]),
        map((data) => ({ success: true, data })),
        catchError((error: unknown) => {
          // The caller won't get these file names, so delete the files.
          arrived.forEach((name) => this.discard(name));
          return of({
            success: false,
            error: JSON.stringify(error instanceof Error ? error.message : error),
            data: null,
            message: `Dosya yükleme sırasında hata alınmıştır. Dosya adı : ${broken}`,
          });
        }),
      );
    });
  }

  sendData(item: EklenenDosyaModel): Observable<ParcaliYuklemeSonucu> {
    return defer(() => {
      const { file } = item;
      const fileName = this.newName(file.name);
      const failure = (error: string, message: string) =>
        this.Remove(fileName).pipe(
          map(() => ({ success: false, error, message, file: item, fileName })),
        );
      const isStuck = watchForStall();
      const send = (offset: number, size: number) =>
        this.sendChunk(file, fileName, offset, size).pipe(
          map((answer) =>
            answer.success && isStuck(offset, answer.uploadedBytes)
              ? { ...answer, success: false }
              : answer,
          ),
        );
      let ended = false;

      return send(0, firstChunk).pipe(
        expand(({ success, uploadedBytes, nextSize }) =>
          nextSize > tooSmall && success && uploadedBytes < file.size
            ? send(uploadedBytes, nextSize)
            : EMPTY,
        ),
        last(),
        switchMap(({ success, message = '', nextSize }): Observable<ParcaliYuklemeSonucu> => {
          if (nextSize <= tooSmall) {
            return failure(tooSlow, `${tooSlow} Dosya adı : ${file.name}`);
          }
          return success
            ? of({
                success,
                error: false,
                message: `${file.name} adındaki dosya başarılı bir şekilde yüklendi.`,
                file: item,
                fileName,
              })
            : failure(message, `${file.name} adındaki dosya yüklenirken hata alındı.`);
        }),
        tap(() => (ended = true)),
        finalize(() => {
          if (!ended) this.discard(fileName);
        }),
      );
    });
  }

  _Upload(name: string, uploadedBytes: number, arr: number[]): Observable<ParcaliYuklemeCevabi> {
    return postChunk(this.http, { name, uploadedBytes, arr });
  }

  /** Only that it has ended counts. */
  Remove(fileName: string): Observable<unknown> {
    return this.quiet.post('remove', { fileName }).pipe(catchError(() => of(null)));
  }

  private sendChunk(file: File, name: string, offset: number, size: number) {
    const isOver = this.sessionEnd.watch();
    const post = (bytes: number[]) => (isOver() ? NEVER : this._Upload(name, offset, bytes));
    return sendChunk(file, offset, size, post).pipe(
      map((answer) => {
        const held = heldBytes(answer);
        // Without a figure nobody knows whether the file is whole, so it counts as refused.
        return held === undefined
          ? { ...answer, success: false }
          : { ...answer, uploadedBytes: held };
      }),
    );
  }

  /** Two files of one name may be sent in the same millisecond: the second takes the next free one. */
  private newName(name: string): string {
    let time = Date.now();
    while (this.usedNames.has(`${time}_${name}`)) time++;
    this.usedNames.add(`${time}_${name}`);
    return `${time}_${name}`;
  }

  private discard(fileName: string): void {
    this.Remove(fileName).subscribe();
  }
}
