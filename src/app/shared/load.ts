import { DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { defaultIfEmpty, filter, map, Observable, Subscription } from 'rxjs';
import { IndicatorService } from '../core/indicator/indicator.service';
import { injectLikeLost } from '../core/messages/like-lost';

/** One thing that a screen reads. A new request drops the answer to the one before. */
export class Load {
  private readonly indicator = inject(IndicatorService);
  private readonly likeLost = injectLikeLost();
  private readonly screen = inject(DestroyRef);
  private request = Subscription.EMPTY;

  /** The last request brought nothing usable, so the screen offers to try again. */
  readonly failed = signal(false);

  /** A request that emits undefined has failed, like one that completes without a value. */
  start<T>(request: Observable<T | undefined>, loaded: (value: T) => void): void {
    this.cancel();
    this.request = request
      .pipe(
        filter((value) => value !== undefined),
        map((value) => {
          loaded(value);
          return true;
        }),
        this.likeLost,
        this.indicator.whileWaiting(),
        defaultIfEmpty(false),
        takeUntilDestroyed(this.screen),
      )
      .subscribe((isLoaded) => {
        // `loaded` may have called its answer a failure, which must stand.
        if (!isLoaded) this.failed.set(true);
      });
  }

  cancel(): void {
    this.request.unsubscribe();
    this.failed.set(false);
  }
}
