import { Injectable } from '@angular/core';
import { Observable, Subject } from 'rxjs';

/** Lets work that takes time learn whether its session is over. `AuthenticationService` announces it. */
@Injectable({ providedIn: 'root' })
export class SessionEnd {
  /** Counts sign-ins and sign-outs. */
  private changes = 0;
  /** Emits while the session still holds: a last request can go out in its name. */
  readonly ending = new Subject<void>();
  readonly ended = new Subject<void>();

  announce(): void {
    this.ending.next();
    this.changes++;
    this.ended.next();
  }

  /** Call it when the work starts. The function says later whether that session has ended since. */
  watch(): () => boolean {
    const { changes } = this;
    return () => changes !== this.changes;
  }

  /** See `AuthenticationService.untilItEnds`. */
  untilItEnds(): <T>(work: Observable<T>) => Observable<T> {
    const isOver = this.watch();
    return (work) =>
      new Observable((subscriber) =>
        work.subscribe({
          next: (value) => isOver() || subscriber.next(value),
          error: (error: unknown) => isOver() || subscriber.error(error),
          complete: () => isOver() || subscriber.complete(),
        }),
      );
  }
}
