import { inject } from '@angular/core';
import { defer, EMPTY, finalize, Observable } from 'rxjs';
import { HurriedTaps } from '../device/hurried-taps';
import { IndicatorService } from './indicator.service';

/** Covers the screen while an answer is awaited, and ignores what a hurried thumb asks meanwhile. */
export function injectOneAtATime() {
  const indicator = inject(IndicatorService);
  const taps = inject(HurriedTaps);
  let waiting = false;
  return <T>(call: Observable<T>): Observable<T> =>
    defer(() => {
      // a quick server has answered before the second tap of a hurried thumb
      if (waiting || taps.isSecond) return EMPTY;
      waiting = true;
      return call.pipe(
        indicator.whileWaiting(),
        finalize(() => (waiting = false)),
      );
    });
}
