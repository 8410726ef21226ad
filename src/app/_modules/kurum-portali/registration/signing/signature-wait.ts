import { DestroyRef, inject, signal } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { filter, interval, Observable, Subscription, takeUntil, tap } from 'rxjs';
import { GenelService } from '../../../../core/api/genel.service';
import { inBackground } from '../../../../core/api/in-background';
import { Id } from '../../../../core/api/records';
import { EImzaDurumCevabi, IslemSonucKaydi } from '../../../../core/api/records-institutions';
import { MessageService } from '../../../../core/messages/message.service';
import { AuthenticationService } from '../../../../core/session/authentication.service';
import { textOf } from '../../../../shared/liste/cells';
import { withShownDates } from '../records';

const tickMs = 5000;
const ticks = 60;
export const failedStatus = 2;
export const doneStatus = 3;

export type Journalled = Omit<IslemSonucKaydi, 'BasvuruSiraNo'>;

export interface WaitSettings<Result> {
  /** Is read for each request, because a removal's code arrives after its wait has started. */
  islemKodu(): Id | undefined;
  poll(quiet: GenelService, islemKodu: Id | undefined): Observable<EImzaDurumCevabi<Result>>;
  texts(): WaitTexts;
  /** Runs after the time-out was told, if the screen is still there. */
  afterTimeout?(): void;
  afterFinalStatus?(): void;
}

export interface WaitTexts {
  done(yevmiyeNumarasi: string): string;
  failed: string;
  timedOut: string;
  /** The server refused the last poll. */
  unknown: string;
}

/**
 * Polls an operation's status every five seconds, for five minutes or until a navigation starts,
 * and then tells the server that the wait is over. It outlives its page, but not the session.
 * Create it in a field initialiser.
 */
export class SignatureWait<Result extends Journalled> {
  private readonly quiet = inject(GenelService).quiet;
  private readonly messages = inject(MessageService);
  private readonly router = inject(Router);
  private readonly session = inject(AuthenticationService);
  private readonly screen = inject(DestroyRef);

  readonly islemStatus = signal<number>(0);
  readonly result = signal<Result | undefined>(undefined);

  private intervalSure = ticks;
  private interval_id?: Subscription;
  private openPolls = 0;
  private updateAnswered = false;
  private readonly told = new Set<string>();

  constructor(private readonly settings: WaitSettings<Result>) {}

  start(): void {
    if (this.interval_id) return;
    // The user left while the request was on its way, and has never seen the code.
    if (this.screen.destroyed) this.intervalSure = 0;
    this.interval_id = interval(tickMs)
      .pipe(takeUntil(this.session.ended))
      .subscribe(() => this.tick());
    this.interval_id.add(
      this.router.events
        .pipe(filter((event) => event instanceof NavigationStart))
        .subscribe(() => (this.intervalSure = 0)),
    );
  }

  private tick(): void {
    this.intervalSure--;
    if (this.intervalSure > 0) this.eImzaIslem();
    else this.giveUp();
  }

  private eImzaIslem(): void {
    this.openPolls++;
    this.settings
      .poll(this.quiet, this.settings.islemKodu())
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
    const texts = this.settings.texts();
    if (!success) {
      if (this.intervalSure !== 0) return;
      this.interval_id?.unsubscribe();
      this.tellOnce(texts.unknown);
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
    this.settings.afterFinalStatus?.();
  }

  /** An update that gets no answer is sent again at the next tick. */
  private giveUp(): void {
    this.quiet
      .eImzaIslemDurumuGuncelle(this.settings.islemKodu())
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
    this.tellOnce(this.settings.texts().timedOut);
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
