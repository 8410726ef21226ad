import { DestroyRef, inject } from '@angular/core';
import { EMPTY, finalize, Observable } from 'rxjs';
import { BrowserButtons } from '../device/browser-buttons';
import { HurriedTaps } from '../device/hurried-taps';
import { IndicatorService } from './indicator.service';

/**
 * Shows the loading indicator during a request and ignores requests made meanwhile, so that a double
 * tap sends once. A request made in reaction to the answer is the next link of a chain, and is sent.
 * Keys and the way back are ignored meanwhile, but a phone's own keyboard may still type. Pass
 * `saves: false` for a search or a check: there the user may type and leave, which ends it in silence.
 */
export function injectOneAtATime() {
  const indicator = inject(IndicatorService);
  const taps = inject(HurriedTaps);
  const screen = inject(DestroyRef);
  inject(BrowserButtons);
  let running = 0;
  let delivering = 0;

  const deliver = (notify: () => void): void => {
    delivering++;
    try {
      notify();
    } finally {
      delivering--;
    }
  };

  return <T>(request: Observable<T>, { saves = true } = {}): Observable<T> =>
    new Observable<T>((subscriber) => {
      // A quick server answers before the second half of a double tap, so the lock alone isn't enough.
      if (!delivering && (running || taps.isSecond)) return EMPTY.subscribe(subscriber);
      running++;
      const sent = request
        .pipe(
          indicator.whileWaiting({ saves }),
          finalize(() => running--),
        )
        .subscribe({
          next: (answer) => deliver(() => subscriber.next(answer)),
          error: (error: unknown) => deliver(() => subscriber.error(error)),
          complete: () => deliver(() => subscriber.complete()),
        });
      // The answer would open its dialog over another page, or sign in a user who has gone back.
      if (!saves) sent.add(screen.onDestroy(() => sent.unsubscribe()));
      return sent;
    });
}
