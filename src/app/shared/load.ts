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
          if (value === undefined) {
            this.failed.set(true);
            return;
          }
          try {
            loaded(value);
          } catch (unread) {
            this.fail(unread);
          }
        },
        error: (unread: unknown) => this.fail(unread),
      });
  }

  /** An answer that can't be read is told in one place for all. Here another try is offered too. */
  private fail(unread: unknown): never {
    this.failed.set(true);
    throw unread;
  }

  cancel(): void {
    this.request.unsubscribe();
    this.failed.set(false);
  }
}
