import { effect, inject, Injector } from '@angular/core';
import { MatDialog } from '@angular/material/dialog';
import { filter, finalize, Observable, of } from 'rxjs';
import { GlobalService } from '../global.service';
import { ConfirmDialogComponent, Question } from './confirm-dialog.component';
import { leavePage } from './leave-page';

/**
 * Asks before what the user entered is discarded. It emits once the user agrees, and at once where
 * nothing would be lost. The question goes when nothing is left to lose, as after a late answer to a
 * save. By default that is what the page holds unsaved; a function that reads signals may say more.
 */
export function injectMayDiscard(
  wouldLose?: () => boolean,
): (question?: Question) => Observable<unknown> {
  const injector = inject(Injector);
  const dialog = inject(MatDialog);
  const global = inject(GlobalService);
  const isAtStake = wouldLose ?? (() => global.changed);
  return (question = leavePage) => {
    if (!isAtStake()) return of(true);
    const asked = ConfirmDialogComponent.open(dialog, question);
    const watch = effect(() => isAtStake() || asked.close(), { injector });
    return asked.afterClosed().pipe(
      finalize(() => watch.destroy()),
      filter(Boolean),
    );
  };
}
