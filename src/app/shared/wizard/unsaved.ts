import { DestroyRef, inject } from '@angular/core';
import { GlobalService } from '../../core/global.service';

/**
 * Sets whether leaving asks first. The flag is lowered when the screen is destroyed. With
 * `onlyLooksUp`, the buttons of the browser and the phone leave without a question.
 */
export function injectUnsaved({ onlyLooksUp = false } = {}): (changed: boolean) => void {
  const global = inject(GlobalService);
  global.onlyLooksUp = onlyLooksUp;
  const screen = inject(DestroyRef);
  screen.onDestroy(() => (global.changed = false));
  return (changed) => {
    // A save can be answered after the user has left, when the flag belongs to the next screen.
    if (!screen.destroyed) global.changed = changed;
  };
}
