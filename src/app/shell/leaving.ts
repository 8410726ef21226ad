import { inject } from '@angular/core';
import { Router, UrlTree } from '@angular/router';
import { filter, of } from 'rxjs';
import { injectDialogs } from '../core/dialogs';
import { GlobalService } from '../core/global.service';
import { Question } from '../core/messages/confirm-dialog.component';
import { leavePage } from '../core/messages/leave-page';

interface Leaving {
  question?: Question;
  /** What must be done before the next page opens. */
  first?: () => void;
}

/** The ways out of a screen that stand around it. Nothing typed is lost without a question. */
export function injectLeaving() {
  const dialogs = injectDialogs();
  const global = inject(GlobalService);
  const router = inject(Router);
  return {
    to(address: string | UrlTree, { question = leavePage, first }: Leaving = {}): void {
      const agreed = global.changed ? dialogs.ask(question) : of(true);
      agreed.pipe(filter(Boolean)).subscribe(() => {
        first?.();
        void router.navigateByUrl(address);
      });
    },
  };
}
