import { DestroyRef, inject } from '@angular/core';
import { GlobalService } from '../../core/global.service';

/** Sets whether leaving asks first. The flag is lowered when the screen is destroyed. */
export function injectUnsaved(): (changed: boolean) => void {
  const global = inject(GlobalService);
  const screen = inject(DestroyRef);
  screen.onDestroy(() => (global.changed = false));
  return (changed) => {
    // A save can be answered after the user has left, when the flag belongs to the next screen.
    if (!screen.destroyed) global.changed = changed;
  };
}
