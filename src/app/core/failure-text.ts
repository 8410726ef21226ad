import { HttpErrorResponse } from '@angular/common/http';
import { TimeoutError } from 'rxjs';

const offline = 'app_api_interceptor_ts_1';
const unreachable = 'app_api_interceptor_ts_2';
const late = 'app_api_interceptor_ts_3';
const forbidden = 'app_api_interceptor_ts_4';
export const failed = 'app_api_interceptor_ts_5';
export const sessionEnded = 'app_api_interceptor_ts_6';

/** The server may leave a refusal's reason empty or put a record there; then `fallback` stands in. */
export const refusalText = (reason: unknown, fallback = failed): string =>
  typeof reason === 'string' && reason.trim() ? reason : fallback;

/**
 * A request that saves something was sent, and no proper answer came. `message` is the key of the
 * text that tells where to look before repeating it.
 */
export class MayBeSaved extends Error {}

/** The key of what a citizen is told of a request that got no proper answer. */
export function failureText(error: unknown): string {
  if (error instanceof MayBeSaved) return error.message;
  if (error instanceof TimeoutError) return late;
  if (!(error instanceof HttpErrorResponse)) return failed;
  switch (error.status) {
    case 0:
      return connectionText();
    case 401:
    case 403:
      return forbidden;
    default:
      return failed;
  }
}

/** … and of a page whose code couldn't be fetched. */
export const connectionText = (): string => (navigator.onLine ? unreachable : offline);
