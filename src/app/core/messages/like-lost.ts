import { ErrorHandler, inject } from '@angular/core';
import { catchError, EMPTY, Observable } from 'rxjs';
import { failureText } from '../failure-text';
import { MessageService } from './message.service';

/**
 * Returns an operator for reads, to stand behind whatever reads their answer. One that can't be read
 * is told, and the request ends like one whose answer was lost. So the screen offers another try, and
 * the stream that starts its requests goes on.
 */
export function injectLikeLost() {
  const messages = inject(MessageService);
  const errors = inject(ErrorHandler);
  return <T>(read: Observable<T>): Observable<T> =>
    read.pipe(
      catchError((error: unknown) => {
        errors.handleError(error);
        messages.showError(failureText(error));
        return EMPTY;
      }),
    );
}
