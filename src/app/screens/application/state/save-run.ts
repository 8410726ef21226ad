import { DestroyRef, inject, signal } from '@angular/core';
import {
  catchError,
  EMPTY,
  finalize,
  ignoreElements,
  merge,
  Observable,
  of,
  Subject,
  switchMap,
  take,
  takeUntil,
  tap,
  timer,
} from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { ApiCevabi } from '../../../core/api/records';
import { BasvuruKayitSonucu } from '../../../core/api/records-applications';
import { failureText } from '../../../core/failure-text';
import { GlobalService } from '../../../core/global.service';
import { IndicatorService } from '../../../core/indicator/indicator.service';
import { MessageService } from '../../../core/messages/message.service';
import { injectText } from '../../../core/translation/text';
import { UploadQueue } from '../../../core/upload/upload-queue';
import { applicantRows, pdfOlustur } from '../rules/application-pdf';
import { hazirlaBasvuruKaydet } from '../rules/basvuru-verisi';
import { Draft, Uploaded } from '../rules/draft';
import { KurumBilgileriModel } from '../rules/offices';
import { resultRows } from '../rules/result';
import { uploadFiles } from './uploads';

/** In milliseconds. */
const patience = 180_000;

/** Steps 6 and 7: uploads the files, files the application and holds what came of it. */
export class SaveRun {
  private readonly genel = inject(GenelService);
  private readonly indicator = inject(IndicatorService);
  private readonly messages = inject(MessageService);
  private readonly text = injectText();

  readonly BasvuruDosyalari = new UploadQueue(inject(GlobalService).UploaderSettings);
  readonly running = signal(false);
  readonly basvuruSucceed = signal(false);
  /** The server has answered, with a yes or a no. */
  readonly isCompleted = signal(false);
  readonly sonuc = signal<{ key: string; value: string }[]>([]);
  readonly office = signal<KurumBilgileriModel | undefined>(undefined);
  /** What the user was told last. It stays on the result step after its message has gone. */
  readonly told = signal('');
  readonly saved = new Subject<void>();
  private readonly stopped = new Subject<void>();
  /** The files that earlier runs have brought to the server. */
  private stored: Uploaded[] = [];

  constructor() {
    inject(DestroyRef).onDestroy(() => this.stop());
  }

  start(draft: Draft): void {
    if (this.running() || this.basvuruSucceed()) return;
    this.running.set(true);
    this.isCompleted.set(false);
    this.sonuc.set([]);
    this.told.set('');
    this.office.set(draft.kurumBilgileri);
    this.upload(draft)
      .pipe(
        takeUntil(this.stopped),
        switchMap((uploads) => this.olusturBasvuruPdfveBasvuruyuKaydet(draft, uploads)),
        finalize(() => this.running.set(false)),
      )
      .subscribe((answer) => this.takeAnswer(answer));
  }

  /** Ends the run, unless the application itself has been sent. */
  stop(): void {
    this.stopped.next();
  }

  private upload({ files }: Draft): Observable<Uploaded[]> {
    // When the watchdog fires it frees the screen, and the uploads go on.
    const watchdog = timer(patience).pipe(
      this.indicator.whileWaiting({ saves: true }),
      tap(() => this.tell('app_basvuru_yap_component_ts_32')),
      ignoreElements(),
    );
    const uploading = uploadFiles(this.BasvuruDosyalari, files, this.stored);
    return merge(files.length ? watchdog : EMPTY, uploading).pipe(
      take(1),
      switchMap((uploads) =>
        uploads
          ? of(uploads)
          : this.fail(this.text('app_basvuru_yap_component_ts_37', { files: this.missing(files) })),
      ),
    );
  }

  private missing(files: Draft['files']): string {
    const arrived = new Set(this.stored.map(({ file }) => file));
    return files
      .filter((file) => !arrived.has(file))
      .map(({ file }) => file.name)
      .join(', ');
  }

  private olusturBasvuruPdfveBasvuruyuKaydet(draft: Draft, uploads: Uploaded[]) {
    return this.genel.quiet.GetirBasvuranKisiListesiByIslemTip(draft.islem.KOD.slice(0, 2)).pipe(
      this.indicator.whileWaiting({ saves: true }),
      catchError(() => of<ApiCevabi>({ success: false })),
      switchMap((answer) =>
        answer.success ? of(answer.data) : this.fail('app_basvuru_yap_component_ts_31'),
      ),
      // This stands before the save: once that is on its way, its answer must be heard.
      takeUntil(this.stopped),
      switchMap((namesApplicant) => {
        const now = new Date();
        return this.send(
          hazirlaBasvuruKaydet(draft, uploads, now),
          pdfOlustur(draft, namesApplicant ? applicantRows(draft) : [], uploads, now),
        );
      }),
    );
  }

  private send(request: object, pdf: object) {
    // The server may use the files up even when it refuses, so a later run uploads them anew.
    this.stored = [];
    return this.genel.quiet.KaydetBasvuru(request, pdf).pipe(
      this.indicator.whileWaiting({ saves: true }),
      catchError((error: unknown) => this.fail(failureText(error))),
    );
  }

  private takeAnswer({ success, data, message, error }: ApiCevabi<BasvuruKayitSonucu>): void {
    this.isCompleted.set(true);
    if (!success) {
      this.tell(reasonIn(message) || 'app_basvuru_yap_component_ts_30');
      return;
    }
    this.sonuc.set(resultRows(data?.BasvuruSonuc));
    const verdict = data?.Sonuc;
    const reason = reasonIn(verdict?.SonucAciklama);
    if (verdict && verdict.SonucKod !== '01') {
      this.tell(this.text('app_basvuru_yap_component_ts_28') + (reasonIn(error) || reason));
      return;
    }
    // Without a verdict, the application's number says that it was taken.
    if (!verdict && !this.sonuc().length) {
      this.succeed('app_save_result_3');
      this.messages.showWarning(this.told());
      return;
    }
    this.succeed('app_basvuru_yap_component_ts_41');
    this.messages.showSuccess(reason || this.told());
  }

  private succeed(text: string): void {
    this.basvuruSucceed.set(true);
    this.told.set(text);
    this.saved.next();
  }

  private tell(text: string): void {
    this.told.set(text);
    this.messages.showError(text);
  }

  private fail(text: string): Observable<never> {
    this.tell(text);
    return EMPTY;
  }
}

/** The server may leave a reason empty, or put a record in its place. */
const reasonIn = (field: unknown): string => (typeof field === 'string' ? field.trim() : '');
