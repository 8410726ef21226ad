import { signal, untracked } from '@angular/core';
import { AbstractControl } from '@angular/forms';

/**
 * Whether a control or form is valid; a disabled one counts as valid. Read it like a signal.
 * It is not cached, so that a change made with `emitEvent: false` can't let a step pass.
 */
export function validity(control: AbstractControl): () => boolean {
  const changes = signal(0);
  // The subscription is collected with the control. Validators can emit while a view is rendered.
  control.events.subscribe(() => untracked(() => changes.update((count) => count + 1)));
  return () => {
    changes();
    return control.valid || control.disabled;
  };
}
