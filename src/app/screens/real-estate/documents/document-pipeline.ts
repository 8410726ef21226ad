import { inject, Injectable } from '@angular/core';
import type { TDocumentDefinitions } from 'pdfmake/interfaces';
import { catchError, defer, EMPTY, map, Observable, of, OperatorFunction, switchMap } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { inBackground } from '../../../core/api/in-background';
import { ApiCevabi, Id } from '../../../core/api/records';
import { BasvuruBelge } from '../../../core/api/records-applications';
import { injectDialogs } from '../../../core/dialogs';
import { readAsBase64 } from '../../../core/export/files';
import { inTime } from '../../../core/fetch-code';
import { MessageService } from '../../../core/messages/message.service';
import { AuthenticationService } from '../../../core/session/authentication.service';
import { injectText } from '../../../core/translation/text';
import { copyDefinition } from './dosya-goruntuleme/complete-definition';
import {
  DosyaGoruntulemeComponent,
  DosyaGoruntulemeVerisi,
} from './dosya-goruntuleme/dosya-goruntuleme.component';

/** A document that the server keeps. Requests name it by `id`; `definition` has its logos. */
export interface StoredDocument {
  id: Id;
  definition: TDocumentDefinitions;
}

/** What a paid document is registered with, besides its code. */
interface PaidFor {
  /** The document request that paid for it. */
  BelgeIslemleriRef: Id;
  qrContent: string | null;
}

/**
 * Makes every document of the application. It gets a verification code from the server, registers
 * the definition built around that code so that anyone can check it, and opens the viewer.
 */
@Injectable({ providedIn: 'root' })
export class DocumentPipeline {
  private readonly service = inject(GenelService);
  private readonly dialogs = injectDialogs();
  private readonly messages = inject(MessageService);
  private readonly session = inject(AuthenticationService);
  private readonly text = injectText();

  /**
   * Gets the PDF builder ready while the user reads a question. A failure is only noted here: the
   * user hears of it if the document is really wanted.
   */
  prepare(): void {
    defer(async () => (await import('./pdf')).warmUp())
      .pipe(inBackground())
      .subscribe();
  }

  /** When the server gives no code, tells the user and completes without a value. */
  newCode(fallback?: string): Observable<string> {
    return this.service.GenereteIDforFile().pipe(this.dataOrRefusal(fallback));
  }

  /** Gives a finished definition its logos, registers it under its code and shows it. */
  issue(definition: TDocumentDefinitions, code: string): void {
    this.service.GeneratePdf(definition);
    this.register(definition, code);
    this.show({ docDefinition: definition, file_uuid: code });
  }

  /**
   * Runs in the background, so the user gets the document even if this fails. The code printed on
   * it then can't be checked, and a warning says so.
   */
  register(definition: TDocumentDefinitions, code: string, paid?: PaidFor): void {
    const { quiet } = this.service;
    const text = JSON.stringify(definition);
    const registration = paid
      ? quiet.GenerateUcretliFile(text, paid.qrContent, code, paid.BelgeIslemleriRef)
      : quiet.GenerateFile(text, code);
    registration
      .pipe(
        switchMap((answer) => {
          const lookUp = quiet.GetFileIDByUUID(code);
          // Without a "no" the document is registered by now, and a lost look-up no cause for alarm.
          return isRefusal(answer)
            ? lookUp.pipe(map((found) => (found.data ? found : answer)))
            : lookUp.pipe(inBackground());
        }),
        catchError((error: unknown) => {
          console.warn('The document could not be registered', error);
          return of({ success: false });
        }),
      )
      .subscribe(({ success }) => {
        if (!success) this.messages.showWarning(this.text('app_dosya_goruntuleme_ts_4', { code }));
      });
  }

  show(data: DosyaGoruntulemeVerisi): void {
    this.dialogs.open(DosyaGoruntulemeComponent, data, {
      width: '500px',
      disableClose: true,
      panelClass: ['no-padding-dialog', 'mobile-fullscreen'],
    });
  }

  /**
   * Stores a letter that a request will refer to, without showing it. After a refusal or a failure
   * the user has been told once, and the stream completes without a value. `fallback` is the key
   * of the message for a refusal that gives no reason.
   */
  store(
    build: (code: string) => TDocumentDefinitions,
    fallback?: string,
  ): Observable<StoredDocument> {
    return this.newCode(fallback).pipe(
      switchMap((code) => {
        const definition = this.service.GeneratePdf(build(code));
        const lookUp = this.service.GetFileIDByUUID(code);
        return this.service.GenerateFile(JSON.stringify(definition), code).pipe(
          // Only the look-up tells whether the letter was stored, also after a "no".
          switchMap((answer) =>
            lookUp.pipe(map((found) => (found.data || !isRefusal(answer) ? found : answer))),
          ),
          this.dataOrRefusal(fallback),
          map((id) => ({ id, definition })),
        );
      }),
    );
  }

  /**
   * Renders a copy of the definition, and emits the PDF as base64 text. When that fails, tells the
   * user, with the key `failure`, and completes without a value.
   */
  base64(
    definition: TDocumentDefinitions,
    failure = 'app_dosya_goruntuleme_ts_3',
  ): Observable<string> {
    return defer(async () => {
      const copy = copyDefinition(definition);
      const { renderPdf } = await inTime(import('./pdf'));
      return readAsBase64(await renderPdf(copy));
    }).pipe(
      this.session.untilItEnds(),
      catchError((error: unknown) => {
        console.warn('The document could not be made', error);
        this.messages.showError(failure);
        return EMPTY;
      }),
    );
  }

  /** A PDF from `base64`, as the record that travels inside a request. */
  attachment(base64: string): BasvuruBelge {
    return {
      BelgeTip: generatedDocument,
      BelgeAdi: '',
      Belge: base64,
      Boyut: 3 * Math.ceil(base64.length / 4),
      DuzenlemeTarihi: new Date(),
      Duzenleyen: 'morvela',
      Sayi: 1,
    };
  }

  private dataOrRefusal<T>(fallback?: string): OperatorFunction<ApiCevabi<T>, T> {
    return switchMap(({ success, data, message, error }) => {
      if (success && data) return of(data);
      // The message of a successful answer would read as if all had gone well.
      this.messages.showRefusal(success ? undefined : message || error, fallback);
      return EMPTY;
    });
  }
}

const generatedDocument = 27;

/** The answer of a registration has no fixed form, so only a plain "no" counts as a refusal. */
const isRefusal = (answer: unknown): answer is ApiCevabi<never> =>
  (answer as Partial<ApiCevabi> | null)?.success === false;
