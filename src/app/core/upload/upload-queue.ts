import {
  HttpClient,
  HttpContext,
  HttpErrorResponse,
  HttpEventType,
  HttpHeaders,
  HttpResponse,
} from '@angular/common/http';
import { inject, signal } from '@angular/core';
import { catchError, concatMap, filter, from, map, Observable, of, Subscription, tap } from 'rxjs';
import { QUIET } from '../api/request-marks';

/** A file on its way to the upload address. */
export class UploadItem {
  /** Per cent of the file that have left the device. */
  readonly progress = signal(0);
  readonly file: File;
  readonly url: string;

  constructor(file: File, url: string) {
    this.file = file;
    this.url = url;
  }
}

/**
 * The files that a screen sends as forms, one after the other, so that a slow line finishes some
 * before it fails. Make it where `inject` works, with `UploaderSettings` of `GlobalService`.
 */
export class UploadQueue {
  readonly items: UploadItem[] = [];
  readonly url: string;
  /** Called once for each item, whatever became of it; status 0 means that no answer came. */
  onCompleteItem?: (
    item: UploadItem,
    response: string,
    status: number,
    headers: HttpHeaders,
  ) => void;

  private readonly http = inject(HttpClient);
  private transfers?: Subscription;

  constructor(settings: { url: string }) {
    this.url = settings.url;
  }

  uploadAll(): void {
    this.cancelAll();
    this.transfers = from([...this.items])
      .pipe(concatMap((item) => this.send(item).pipe(map((answer) => ({ item, answer })))))
      .subscribe(({ item, answer }) => {
        const text = answer instanceof HttpResponse ? answer.body : (answer.error as unknown);
        this.onCompleteItem?.(
          item,
          typeof text === 'string' ? text : '',
          answer.status,
          answer.headers,
        );
      });
  }

  /** Nothing is heard of the cancelled ones. */
  cancelAll(): void {
    this.transfers?.unsubscribe();
  }

  clear(): void {
    this.items.length = 0;
  }

  private send(item: UploadItem): Observable<HttpResponse<string> | HttpErrorResponse> {
    const form = new FormData();
    form.append('file', item.file, item.file.name);
    item.progress.set(0);
    return this.http
      .post(item.url, form, {
        context: new HttpContext().set(QUIET, true),
        observe: 'events',
        reportUploadProgress: true,
        responseType: 'text',
      })
      .pipe(
        tap((event) => {
          if (event.type === HttpEventType.UploadProgress && event.total) {
            item.progress.set(Math.floor((100 * event.loaded) / event.total));
          }
        }),
        filter((event) => event instanceof HttpResponse),
        catchError((error: unknown) =>
          of(error instanceof HttpErrorResponse ? error : new HttpErrorResponse({ error })),
        ),
      );
  }
}
