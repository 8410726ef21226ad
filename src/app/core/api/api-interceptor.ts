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
  map,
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
import { failureText, sessionEnded } from '../failure-text';
import { IndicatorService } from '../indicator/indicator.service';
import { MessageService } from '../messages/message.service';
import { AuthenticationService } from '../session/authentication.service';
import { MAY_BE_EMPTY, QUIET, REFRESH, UNLIMITED, WITHOUT_SESSION } from './request-marks';

/** A request times out after this many milliseconds. */
const longestWait = 60_000;

/** The request belonged to a session that has ended. The code that ended it has told the user. */
class SessionOver extends Error {}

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
  private readonly successors = new Map<string, Observable<string>>();

  intercept(request: HttpRequest<unknown>, next: HttpHandlerFn): Observable<HttpEvent<unknown>> {
    if (request.context.get(REFRESH)) return next(request).pipe(timeout(longestWait));

    const send = (token: string | null) => {
      const answer = next(
        token ? request.clone({ setHeaders: { 'x-access-token': token } }) : request,
      );
      const limited = request.context.get(UNLIMITED) ? answer : answer.pipe(timeout(longestWait));
      return request.context.get(MAY_BE_EMPTY) ? limited : limited.pipe(tap(refuseNothing));
    };
    const bare = request.context.get(WITHOUT_SESSION) || !goesToServer(request.url);
    const token = bare ? null : this.session.getToken();
    const { changes } = this.session;
    const isOver = () => token !== null && changes !== this.session.changes;
    return send(token).pipe(
      catchError((error: unknown) =>
        token && hasExpired(error)
          ? this.successorOf(token).pipe(switchMap(send))
          : throwError(() => error),
      ),
      tap(() => {
        if (isOver()) throw new SessionOver();
      }),
      catchError((error: unknown) => {
        if (request.context.get(QUIET)) return throwError(() => error);
        if (!(error instanceof SessionOver || isOver())) {
          this.indicator.release();
          this.messages.showError(failureText(error));
        }
        return EMPTY;
      }),
    );
  }

  private successorOf(expired: string): Observable<string> {
    let successor = this.successors.get(expired);
    if (!successor) {
      successor = defer(() => this.renew(expired)).pipe(
        share({
          connector: () => new ReplaySubject(1),
          // After a refresh without an answer, the next request tries again.
          resetOnError: true,
          resetOnComplete: false,
          resetOnRefCountZero: false,
        }),
      );
      this.successors.set(expired, successor);
    }
    return successor.pipe(
      map((token) => {
        // Someone else may have signed in meanwhile. Don't send this request with their token.
        if (token !== this.session.getToken()) throw new SessionOver();
        return token;
      }),
    );
  }

  private renew(expired: string): Observable<string> {
    if (this.session.getToken() !== expired) return throwError(() => new SessionOver());
    return this.session.refreshToken().pipe(
      map(({ token }) => token),
      catchError((error: unknown) => {
        if (gotNoAnswer(error)) return throwError(() => error);
        if (this.session.getToken() === expired) {
          this.session.logout();
          this.messages.showError(sessionEnded);
        }
        return throwError(() => new SessionOver());
      }),
    );
  }
}

export const apiInterceptor: HttpInterceptorFn = (request, next) =>
  inject(ApiInterceptor).intercept(request, next);

/** Treats a null body as a failure, because screens read an answer's fields without checking. */
function refuseNothing(event: HttpEvent<unknown>): void {
  if (event instanceof HttpResponse && event.body === null) throw new Error('An empty answer');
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
