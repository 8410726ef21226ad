import { Location } from '@angular/common';
import { inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { MatDialog, MatDialogRef } from '@angular/material/dialog';
import { Router } from '@angular/router';
import { fromEvent } from 'rxjs';
import { GlobalService } from '../global.service';
import { IndicatorService } from '../indicator/indicator.service';
import { Question } from '../messages/confirm-dialog.component';
import { leavePage } from '../messages/leave-page';
import { injectMayDiscard } from '../messages/may-discard';
import { NAMES_IN_TRANSFER } from '../upload/names-in-transfer';
import { HistorySteps } from './history-steps';

/**
 * Asks before the browser's back, forward, reload or closing discards what the user entered. During a
 * save, back and forward do nothing. The signed-in layout and all that saves load it, which keeps it
 * out of the first download.
 */
@Injectable({ providedIn: 'root' })
export class BrowserButtons {
  private readonly global = inject(GlobalService);
  private readonly indicator = inject(IndicatorService);
  private readonly history = inject(HistorySteps);
  private readonly location = inject(Location);
  private readonly router = inject(Router);
  private readonly dialog = inject(MatDialog);
  private readonly namesInTransfer = inject(NAMES_IN_TRANSFER);
  private readonly mayDiscard = injectMayDiscard(() => this.wouldLose);
  /** The user has agreed to the next step through the history, so it needs no question. */
  private agreed = false;

  constructor() {
    const hear = <Type extends keyof WindowEventMap>(type: Type) =>
      fromEvent<WindowEventMap[Type]>(window, type, { capture: true }).pipe(takeUntilDestroyed());
    // To the browser, a phone number is an address like any other, though the page stays.
    let called = -Infinity;
    hear('click').subscribe(({ target, timeStamp }) => {
      const link = target instanceof Element && target.closest('a');
      if (link && /^(tel|mailto):/.test(link.href)) called = timeStamp;
    });
    hear('beforeunload').subscribe((event) => {
      const isCall = event.timeStamp - called < 1000;
      called = -Infinity;
      if (isCall) return;
      if (this.isAtStake || this.namesInTransfer().length) event.preventDefault();
    });

    // Older browsers don't tell where in the history they are. There, back and forward leave at once.
    if ('navigation' in window) this.holdSteps(window.navigation);
  }

  /**
   * A step through the history can't be prevented. So it is taken back at once, and repeated when the
   * user agrees.
   */
  private holdSteps(navigation: Navigation): void {
    const here = () => navigation.currentEntry?.key ?? '';
    let shown = here();
    this.location.onUrlChange(() => (shown = here()));
    /** The entry to which the newest held step led. */
    let wanted = '';
    let isTakenBack = true;
    this.history.holds = ({ type }) => {
      // This event only repeats what the other one has told.
      if (type === 'hashchange') return true;
      const { agreed } = this;
      // A held step ends the consent too, or a later one would discard input without a question.
      this.agreed = false;
      if (isTakenBack && (agreed || !this.isAtStake)) return false;
      const wasHeld = !isTakenBack;
      isTakenBack = here() === shown;
      if (!isTakenBack) {
        wanted = here();
        navigation.traverseTo(shown);
      } else if (wasHeld && !this.indicator.isSaving) {
        this.ask(() => navigation.traverseTo(wanted));
      }
      return true;
    };
  }

  private get isAtStake(): boolean {
    return this.wouldLose || this.indicator.isSaving;
  }

  private get wouldLose(): boolean {
    // While the next page is on its way, the user has agreed already.
    const isLeaving = !!this.router.currentNavigation();
    return this.global.changed && !this.global.onlyLooksUp && !isLeaving;
  }

  /** Goes on at once where no input would be lost. The phone's back button asks here too. */
  ask(goOn: () => void): void {
    const isAsked = this.dialog.openDialogs.some(
      (opened: MatDialogRef<Partial<Question> | null>) =>
        opened.componentInstance?.title === leavePage.title,
    );
    if (isAsked) return;
    this.mayDiscard().subscribe(() => {
      this.agreed = true;
      goOn();
    });
    // Only a load that is already running lies below the question. A save that starts later covers it.
    if (!this.indicator.isRemoved) this.dialog.openDialogs.at(-1)?.addPanelClass('over-indicator');
  }
}
