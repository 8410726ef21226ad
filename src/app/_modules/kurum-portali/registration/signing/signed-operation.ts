import { inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { TDocumentDefinitions } from 'pdfmake/interfaces';
import { defaultIfEmpty, map, Observable, switchMap } from 'rxjs';
import { Id } from '../../../../core/api/records';
import { EImzaBaslangici } from '../../../../core/api/records-institutions';
import { YonetimService } from '../../../../core/api/yonetim.service';
import { refusalText } from '../../../../core/failure-text';
import { GlobalService } from '../../../../core/global.service';
import { IndicatorService } from '../../../../core/indicator/indicator.service';
import { injectOneAtATime } from '../../../../core/indicator/one-at-a-time';
import { MessageService } from '../../../../core/messages/message.service';
import { DocumentPipeline } from '../../../../screens/real-estate/documents/document-pipeline';
import { buildLetter, Letter } from '../letter';
import { Journalled, SignatureWait, WaitSettings } from './signature-wait';
import { Signer } from './signer';

/** One attempt at an operation. Letter and request are built from the same values. */
export interface Attempt {
  letter: Letter;
  /** Sends the records once the letter is stored under this id. */
  request(TalepBelgeID: Id): Observable<EImzaBaslangici>;
  /** The message after a refusal without a reason. */
  refused?: string;
  accepted?(): void;
}

/**
 * The way of all four operations: store the letter, send the request that names it, and wait for the
 * signature. Only an accepted request starts the wait, also when the user has left meanwhile.
 */
export function injectSignedOperation<Result extends Journalled>(settings: WaitSettings<Result>) {
  const documents = inject(DocumentPipeline);
  const messages = inject(MessageService);
  const oneAtATime = injectOneAtATime();
  const currentSigner = injectSigner();
  const pdfTemplate = signal<TDocumentDefinitions | undefined>(undefined);
  const wait = new SignatureWait<Result>(settings);

  function send(prepare: (signer: Signer) => Attempt): void {
    const signer = currentSigner();
    if (!signer) {
      messages.showError('app_imzali_islem_1');
      return;
    }
    const attempt = prepare(signer);
    const chain = documents
      .store(() => buildLetter(attempt.letter))
      .pipe(
        switchMap(({ id, definition }) => {
          pdfTemplate.set(definition);
          return attempt.request(id).pipe(defaultIfEmpty(null));
        }),
      );
    oneAtATime(chain).subscribe((answer) => {
      if (!answer) {
        wait.problem.set('app_imzali_islem_11');
        return;
      }
      if (!answer.success) {
        messages.showRefusal(answer.message, attempt.refused);
        wait.problem.set(refusalText(answer.message, attempt.refused));
        return;
      }
      if (!answer.islemKodu) {
        // Nobody can sign it without its code, so it never takes effect.
        messages.showError('app_imzali_islem_12');
        wait.problem.set('app_imzali_islem_12');
        return;
      }
      wait.start(answer.islemKodu);
      attempt.accepted?.();
    });
  }

  return { send, wait, pdfTemplate: pdfTemplate.asReadonly() };
}

/** Loads the user's unit and title. A user without an institution can't sign. */
function injectSigner(): () => Signer | undefined {
  const global = inject(GlobalService);
  const user = global.aktifKullanici;
  const aktifKurumKullanici = toSignal(
    inject(YonetimService)
      .GetirAktifKurumKullanici(user?.ID ?? 0, user?.Kurum?.ID ?? 0)
      .pipe(
        inject(IndicatorService).whileWaiting(),
        map(({ success, result }) => (success ? result?.[0] : undefined)),
      ),
  );
  return () => {
    if (!user?.Kurum) return undefined;
    return {
      ID: user.ID,
      Portal: user.Portal,
      name: `${user.Ad} ${user.Soyad}`,
      kurum: user.Kurum,
      birim: aktifKurumKullanici()?.birim ?? null,
      unvan: aktifKurumKullanici()?.unvan ?? null,
      now: new Date(),
    };
  };
}
