import { inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { TDocumentDefinitions } from 'pdfmake/interfaces';
import { defaultIfEmpty, EMPTY, map, Observable, of, switchMap } from 'rxjs';
import { Id } from '../../../../core/api/records';
import { EImzaBaslangici } from '../../../../core/api/records-institutions';
import { YonetimService } from '../../../../core/api/yonetim.service';
import { refusalText } from '../../../../core/failure-text';
import { GlobalService } from '../../../../core/global.service';
import { IndicatorService } from '../../../../core/indicator/indicator.service';
import { injectOneAtATime } from '../../../../core/indicator/one-at-a-time';
import { MessageService } from '../../../../core/messages/message.service';
import { saysOnlyWhy, unlessRefused } from '../../../../core/messages/unless-refused';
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
    const chain = currentSigner().pipe(
      map(prepare),
      switchMap((attempt) =>
        documents
          .store(() => buildLetter(attempt.letter))
          .pipe(
            switchMap(({ id, definition }) => {
              pdfTemplate.set(definition);
              return attempt.request(id).pipe(defaultIfEmpty(null));
            }),
            map((answer) => ({ attempt, answer })),
          ),
      ),
    );
    oneAtATime(chain).subscribe(({ attempt, answer }) => {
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

/**
 * Emits who signs, with the user's unit and title. They load with the page. A letter names them, so
 * when they didn't come, they are asked for again, and without them nothing is emitted. The user has
 * been told why. A user without an institution can't sign.
 */
function injectSigner(): () => Observable<Signer> {
  const user = inject(GlobalService).aktifKullanici;
  const messages = inject(MessageService);
  let known: Pick<Signer, 'birim' | 'unvan'> | undefined;
  const load = inject(YonetimService)
    .GetirAktifKurumKullanici(user?.ID ?? 0, user?.Kurum?.ID ?? 0)
    .pipe(
      unlessRefused(messages, saysOnlyWhy),
      map(({ result }) => {
        const { birim = null, unvan = null } = result?.[0] ?? {};
        return (known = { birim, unvan });
      }),
    );
  load.pipe(inject(IndicatorService).whileWaiting(), takeUntilDestroyed()).subscribe();

  return () => {
    const kurum = user?.Kurum;
    if (!kurum) {
      messages.showError('app_imzali_islem_1');
      return EMPTY;
    }
    return (known ? of(known) : load).pipe(
      map((details) => ({
        ID: user.ID,
        Portal: user.Portal,
        name: `${user.Ad} ${user.Soyad}`,
        kurum,
        ...details,
        now: new Date(),
      })),
    );
  };
}
