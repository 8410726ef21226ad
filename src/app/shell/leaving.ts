import { inject } from '@angular/core';
import { Router, UrlTree } from '@angular/router';
import { filter, of } from 'rxjs';
import { injectDialogs } from '../core/dialogs';
import { GlobalService } from '../core/global.service';
import { Question } from '../core/messages/confirm-dialog.component';
import { leavePage } from '../core/messages/leave-page';

interface Leaving {
  question?: Question;
  /** Runs before the next page opens. */
  first?: () => void;
}

/** Navigates for the menu and the top bar, and asks first when the screen has unsaved input. */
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
