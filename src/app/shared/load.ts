import { DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { defaultIfEmpty, Observable, Subscription } from 'rxjs';
import { IndicatorService } from '../core/indicator/indicator.service';

/** One thing that a screen reads. A new request drops the answer to the one before. */
export class Load {
  private readonly indicator = inject(IndicatorService);
  private readonly screen = inject(DestroyRef);
  private request = Subscription.EMPTY;

  /** The last request brought nothing usable, so the screen offers to try again. */
  readonly failed = signal(false);

  /** A request that emits undefined has failed, like one that completes without a value. */
  start<T>(request: Observable<T | undefined>, loaded: (value: T) => void): void {
    this.cancel();
    this.request = request
      .pipe(
        this.indicator.whileWaiting(),
        defaultIfEmpty(undefined),
        takeUntilDestroyed(this.screen),
      )
      .subscribe({
        next: (value) => {
          // A value that can't be read throws in `loaded`, and then another try is offered too.
          this.failed.set(true);
          if (value === undefined) return;
          loaded(value);
          this.failed.set(false);
        },
        // So it is where `request` itself can't read its answer.
        error: (error: unknown) => {
          this.failed.set(true);
          throw error;
        },
      });
  }

  cancel(): void {
    this.request.unsubscribe();
    this.failed.set(false);
  }
}
