import { inject } from '@angular/core';
import { filter, Observable, of } from 'rxjs';
import { injectDialogs } from '../dialogs';
import { GlobalService } from '../global.service';
import { Question } from './confirm-dialog.component';
import { leavePage } from './leave-page';

/**
 * Asks before what the user entered is discarded. It emits once the user agrees, and at once where
 * nothing is unsaved.
 */
export function injectMayDiscard(): (question?: Question) => Observable<boolean> {
  const dialogs = injectDialogs();
  const global = inject(GlobalService);
  return (question = leavePage) =>
    (global.changed ? dialogs.ask(question) : of(true)).pipe(filter(Boolean));
}
