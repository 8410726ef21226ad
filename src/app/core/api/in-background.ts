import { catchError, EMPTY, MonoTypeOperatorFunction } from 'rxjs';

/** For quiet requests that nobody waits for: a failure is noted, and what stood there stays. */
export const inBackground = <T>(): MonoTypeOperatorFunction<T> =>
  catchError((error: unknown) => {
    console.warn(error);
    return EMPTY;
  });
