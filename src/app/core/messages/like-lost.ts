import { catchError, EMPTY, MonoTypeOperatorFunction, throwError } from 'rxjs';

/**
 * For the requests of a stream that starts one after another. Passed on, an answer that can't be read
 * would end the stream, and its button would do nothing any more. So it is reported alone, and the
 * request ends like one whose answer was lost.
 */
export const likeLost = <T>(): MonoTypeOperatorFunction<T> =>
  catchError((error: unknown) => {
    throwError(() => error).subscribe();
    return EMPTY;
  });
