import { inject } from '@angular/core';
import { Router, UrlTree } from '@angular/router';
import { Question } from '../core/messages/confirm-dialog.component';
import { injectMayDiscard } from '../core/messages/may-discard';

interface Leaving {
  question?: Question;
  /** Runs before the next page opens. */
  first?: () => void;
}

/** Navigates for the menu and the top bar, and asks first when the screen has unsaved input. */
export function injectLeaving() {
  const mayDiscard = injectMayDiscard();
  const router = inject(Router);
  return {
    to(address: string | UrlTree, { question, first }: Leaving = {}): void {
      mayDiscard(question).subscribe(() => {
        first?.();
        void router.navigateByUrl(address);
      });
    },
  };
}
