import { computed, DestroyRef, inject, signal } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { filter, interval, Observable, Subscription, takeUntil, tap } from 'rxjs';
import { GenelService } from '../../../../core/api/genel.service';
import { inBackground } from '../../../../core/api/in-background';
import { Id } from '../../../../core/api/records';
import { EImzaDurumCevabi, IslemSonucKaydi } from '../../../../core/api/records-institutions';
import { MessageService } from '../../../../core/messages/message.service';
import { SessionEnd } from '../../../../core/session/session-end';
import { textOf } from '../../../../shared/liste/cells';
import { injectUnsaved } from '../../../../shared/wizard/unsaved';
import { withShownDates } from '../records';

const tickMs = 5000;
const ticks = 60;
export const failedStatus = 2;
export const doneStatus = 3;

export type Journalled = Omit<IslemSonucKaydi, 'BasvuruSiraNo'>;

export interface WaitSettings<Result> {
  poll(quiet: GenelService, islemKodu: Id): Observable<EImzaDurumCevabi<Result>>;
  texts: WaitTexts;
  /** Runs after the time-out was told, if the screen is still there. */
  afterTimeout?(): void;
}

export interface WaitTexts {
  done(yevmiyeNumarasi: string): string;
  failed: string;
  timedOut: string;
  /** The server refused the last poll. */
  unknown: string;
}

/**
 * Waits for the signature of an accepted operation. It polls the status every five seconds, for five
 * minutes or until a navigation starts, and then tells the server that the wait is over. It outlives
 * its page, but not the session, whose end it tells the server too. Create it in a field initialiser.
 */
export class SignatureWait<Result extends Journalled> {
  private readonly quiet = inject(GenelService).quiet;
  private readonly messages = inject(MessageService);
  private readonly router = inject(Router);
  private readonly session = inject(SessionEnd);
  private readonly screen = inject(DestroyRef);
  private readonly unsaved = injectUnsaved();

  /** The user signs under this code. It is undefined unless an operation was accepted. */
  readonly islemKodu = signal<Id | undefined>(undefined);
  readonly islemStatus = signal<number>(0);
  readonly result = signal<Result | undefined>(undefined);
  /** Why there is nothing to sign: the request failed, or the wait timed out. */
  readonly problem = signal('');
  readonly isOver = computed(() => this.isFinal() || !!this.problem());

  private intervalSure = ticks;
  private interval_id?: Subscription;
  private openPolls = 0;
  private updateAnswered = false;
  private readonly told = new Set<string>();

  constructor(private readonly settings: WaitSettings<Result>) {}

  start(islemKodu: Id): void {
    if (this.interval_id) return;
    this.islemKodu.set(islemKodu);
    // An earlier attempt may have been refused.
    this.problem.set('');
    // The user left while the request was on its way, and has never seen the code.
    if (this.screen.destroyed) this.intervalSure = 0;
    this.interval_id = interval(tickMs)
      .pipe(takeUntil(this.session.ended))
      .subscribe(() => this.tick(islemKodu));
    this.interval_id.add(
      // Nobody will sign any more. The request must outlive this subscription, which ends with the session.
      this.session.ending.subscribe(() => {
        this.quiet.eImzaIslemDurumuGuncelle(islemKodu).subscribe();
      }),
    );
    this.interval_id.add(
      this.router.events
        .pipe(filter((event) => event instanceof NavigationStart))
        .subscribe(() => (this.intervalSure = 0)),
    );
  }

  private tick(islemKodu: Id): void {
    this.intervalSure--;
    if (this.intervalSure > 0) this.eImzaIslem(islemKodu);
    else this.giveUp(islemKodu);
  }

  private eImzaIslem(islemKodu: Id): void {
    this.openPolls++;
    this.settings
      .poll(this.quiet, islemKodu)
      .pipe(
        inBackground(),
        tap({ next: (answer) => this.take(answer), complete: () => this.pollEnded() }),
        takeUntil(this.session.ended),
      )
      .subscribe();
  }

  private pollEnded(): void {
    this.openPolls--;
    this.tellTimeout();
  }

  private take({ success, islemDurum, data }: EImzaDurumCevabi<Result>): void {
    if (this.isFinal()) return;
    const { texts } = this.settings;
    if (!success) {
      // The ticks go on until the server knows that the wait is over.
      if (this.intervalSure === 0) this.tellOnce(texts.unknown);
      return;
    }
    // "Done" without the journal's record is not a result yet.
    if (islemDurum === undefined || (islemDurum === doneStatus && !data)) return;
    this.islemStatus.set(islemDurum);
    if (!this.isFinal()) return;

    this.interval_id?.unsubscribe();
    if (islemDurum === doneStatus && data) {
      this.result.set(withShownDates(data));
      this.messages.showSuccess(texts.done(textOf(data.YevmiyeNumarasi)));
    } else this.messages.showError(texts.failed);
    this.unsaved(false);
  }

  /** An update that gets no answer is sent again at the next tick. */
  private giveUp(islemKodu: Id): void {
    this.quiet
      .eImzaIslemDurumuGuncelle(islemKodu)
      .pipe(inBackground(), takeUntil(this.session.ended))
      .subscribe(() => {
        if (this.updateAnswered) return;
        this.interval_id?.unsubscribe();
        this.updateAnswered = true;
        this.tellTimeout();
      });
  }

  /** Waits for the polls on their way: if one brings a result, the user must not register again. */
  private tellTimeout(): void {
    if (!this.updateAnswered || this.openPolls || this.isFinal()) return;
    const { timedOut } = this.settings.texts;
    this.tellOnce(timedOut);
    this.problem.set(timedOut);
    this.unsaved(false);
    if (!this.screen.destroyed) this.settings.afterTimeout?.();
  }

  private tellOnce(error: string): void {
    if (!this.told.has(error)) this.messages.showError(error);
    this.told.add(error);
  }

  private isFinal(): boolean {
    return [failedStatus, doneStatus].includes(this.islemStatus());
  }
}
