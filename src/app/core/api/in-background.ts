import { catchError, EMPTY, MonoTypeOperatorFunction } from 'rxjs';

/** For quiet background requests: logs a failure and completes, so the screen stays as it is. */
export const inBackground = <T>(): MonoTypeOperatorFunction<T> =>
  catchError((error: unknown) => {
    console.warn(error);
    return EMPTY;
  });
