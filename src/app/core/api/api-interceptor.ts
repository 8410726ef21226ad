import {
  HttpErrorResponse,
  HttpEvent,
  HttpHandlerFn,
  HttpInterceptorFn,
  HttpRequest,
  HttpResponse,
} from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import {
  catchError,
  defer,
  EMPTY,
  identity,
  Observable,
  ReplaySubject,
  share,
  switchMap,
  tap,
  throwError,
  timeout,
  TimeoutError,
} from 'rxjs';
import { environment } from '../../../environments/environment';
import { MayBeSaved, sessionEnded } from '../failure-text';
import { IndicatorService } from '../indicator/indicator.service';
import { MessageService } from '../messages/message.service';
import { AuthenticationService } from '../session/authentication.service';
import {
  LONGEST_WAIT,
  MAY_BE_EMPTY,
  MAY_BE_SAVED,
  QUIET,
  REFRESH,
  WITHOUT_SESSION,
} from './request-marks';

/**
 * Adds the session's token to requests, renews an expired session once for all waiting requests,
 * and shows one message for a failure. A failed request then completes without a value, so screens
 * only handle answers. A quiet request gets the error instead.
 */
@Injectable({ providedIn: 'root' })
export class ApiInterceptor {
  private readonly session = inject(AuthenticationService);
  private readonly indicator = inject(IndicatorService);
  private readonly messages = inject(MessageService);

  /** The renewal of each expired token, shared by all requests that wait for it. */
  private readonly renewals = new Map<string, Observable<unknown>>();

  intercept(request: HttpRequest<unknown>, next: HttpHandlerFn): Observable<HttpEvent<unknown>> {
    if (request.context.get(REFRESH)) return sendOnce(request, next);

    const bare = request.context.get(WITHOUT_SESSION) || !goesToServer(request.url);
    const token = bare ? null : this.session.getToken();
    return (token ? this.sendSigned(request, next, token) : sendOnce(request, next)).pipe(
      catchError((error: unknown) => {
        if (request.context.get(QUIET)) return throwError(() => error);
        this.indicator.release();
        this.messages.showFailure(error);
        return EMPTY;
      }),
    );
  }

  private sendSigned(request: HttpRequest<unknown>, next: HttpHandlerFn, token: string) {
    const inSession = this.session.untilItEnds();
    const send = (valid: string) =>
      sendOnce(request.clone({ setHeaders: { 'x-access-token': valid } }), next).pipe(inSession);
    return send(token).pipe(
      catchError((error: unknown) =>
        hasExpired(error)
          ? this.renewalOf(token).pipe(
              inSession,
              switchMap(() => send(this.session.getToken() ?? token)),
            )
          : throwError(() => error),
      ),
    );
  }

  private renewalOf(expired: string): Observable<unknown> {
    let renewal = this.renewals.get(expired);
    if (!renewal) {
      renewal = defer(() => this.renew()).pipe(
        share({
          connector: () => new ReplaySubject(1),
          // After a refresh without an answer, the next request tries again.
          resetOnError: true,
          resetOnComplete: false,
          resetOnRefCountZero: false,
        }),
      );
      this.renewals.set(expired, renewal);
    }
    return renewal;
  }

  private renew(): Observable<unknown> {
    return this.session.refreshToken().pipe(
      this.session.untilItEnds(),
      tap({
        error: (error: unknown) => {
          if (gotNoAnswer(error)) return;
          this.session.logout();
          this.messages.showError(sessionEnded);
        },
      }),
    );
  }
}

export const apiInterceptor: HttpInterceptorFn = (request, next) =>
  inject(ApiInterceptor).intercept(request, next);

function sendOnce(
  request: HttpRequest<unknown>,
  next: HttpHandlerFn,
): Observable<HttpEvent<unknown>> {
  const { context } = request;
  const whereToLook = context.get(MAY_BE_SAVED);
  const isOffline = !navigator.onLine;
  // The time-out starts anew at each report, so that a slow line may carry a large file.
  return next(request.clone({ reportUploadProgress: true, reportDownloadProgress: true })).pipe(
    timeout(context.get(LONGEST_WAIT)),
    context.get(MAY_BE_EMPTY) ? identity : tap((event) => refuseNothing(event, !!whereToLook)),
    catchError((error: unknown) =>
      throwError(() =>
        whereToLook && !wasNotSaved(error, isOffline) ? new MayBeSaved(whereToLook) : error,
      ),
    ),
  );
}

/** The request never left the device, or the server refused it. */
const wasNotSaved = (error: unknown, isOffline: boolean): boolean =>
  error instanceof HttpErrorResponse &&
  ((error.status === 0 && isOffline) || (error.status >= 400 && error.status < 500));

/**
 * Treats a null body as a failure, because screens read an answer's fields without checking. After a
 * save an answer without fields is one too: screens would take it for a refusal. An empty list is an
 * answer, though: it says that nothing was saved.
 */
function refuseNothing(event: HttpEvent<unknown>, saves: boolean): void {
  if (!(event instanceof HttpResponse)) return;
  const body: unknown = event.body;
  const says = saves ? Array.isArray(body) || Object.keys(body ?? {}).length : body !== null;
  if (!says) throw new Error('An empty answer');
}

const hasExpired = (error: unknown): boolean =>
  error instanceof HttpErrorResponse && error.status === 401;

/** The line or the server failed, which says nothing about the session. Status 200 is a hotspot's own page. */
function gotNoAnswer(error: unknown): boolean {
  if (!(error instanceof HttpErrorResponse)) return error instanceof TimeoutError;
  return error.status < 400 || error.status >= 500;
}

/** Only the API host, on any port, may receive the session's token. */
function goesToServer(url: string): boolean {
  const server = new URL(environment.apihost);
  const target = new URL(url, document.baseURI);
  return target.protocol === server.protocol && target.hostname === server.hostname;
}
