import { inject } from '@angular/core';
import { defer, EMPTY, finalize, Observable } from 'rxjs';
import { IndicatorService } from './indicator.service';

/** Covers the screen while an answer is awaited, and ignores what a hurried thumb asks meanwhile. */
export function injectOneAtATime() {
  const indicator = inject(IndicatorService);
  let waiting = false;
  return <T>(call: Observable<T>): Observable<T> =>
    defer(() => {
      if (waiting) return EMPTY;
      waiting = true;
      return call.pipe(
        indicator.whileWaiting(),
        finalize(() => (waiting = false)),
      );
    });
}
