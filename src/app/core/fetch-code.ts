import { DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { from, lastValueFrom, timeout } from 'rxjs';
import { connectionText } from './failure-text';
import { IndicatorService } from './indicator/indicator.service';
import { MessageService } from './messages/message.service';
import { AuthenticationService } from './session/authentication.service';

/** Ends a fetch that stalls, which the browser never does. The next try goes on with the same one. */
export const inTime = <T>(code: Promise<T>): Promise<T> =>
  lastValueFrom(from(code).pipe(timeout(120_000)));

/**
 * Fetches code that is needed only now. Nothing happens when the user has left or signed out
 * meanwhile, or when there is no connection, which a message reports.
 */
export function injectCodeFetcher() {
  const indicator = inject(IndicatorService);
  const messages = inject(MessageService);
  const session = inject(AuthenticationService);
  const destroyRef = inject(DestroyRef);
  return <T>(load: () => Promise<T>, use: (code: T) => void): void => {
    from(inTime(load()))
      .pipe(indicator.whileWaiting(), session.untilItEnds(), takeUntilDestroyed(destroyRef))
      .subscribe({
        next: use,
        error: (error: unknown) => {
          console.warn('A part of the application could not be fetched', error);
          messages.showError(connectionText());
        },
      });
  };
}
