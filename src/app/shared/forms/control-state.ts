import { computed, effect, signal, Signal } from '@angular/core';
import { AbstractControl } from '@angular/forms';

/** The control as a signal that also notifies when its value, errors or state change. */
export function injectControlState<C extends AbstractControl>(control: Signal<C>): Signal<C> {
  const changes = signal(0);
  effect((onCleanup) => {
    const events = control().events.subscribe(() => changes.update((count) => count + 1));
    onCleanup(() => events.unsubscribe());
  });
  return computed(
    () => {
      changes();
      return control();
    },
    { equal: () => false },
  );
}
