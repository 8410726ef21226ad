import { HttpClient, HttpContext, HttpContextToken } from '@angular/common/http';
import { inject } from '@angular/core';
import { Observable } from 'rxjs';
import { environment } from '../../../environments/environment';
import { MAY_BE_EMPTY, MAY_BE_SAVED, QUIET, WITHOUT_SESSION } from './request-marks';
import { judged, refusedIfEmpty } from './verdict';
import { whereToLook } from './where-to-look';

/** HttpClient sends no body for a plain null. This object makes it send the JSON value null. */
const jsonNull = { toJSON: () => null };

/**
 * The base of the service for one area of the server. A method names its operation and builds the
 * body, and the request is sent when the caller subscribes. The interceptor reports failures, so
 * callers only get answers.
 */
export abstract class ApiService {
  protected readonly http = inject(HttpClient);
  protected readonly apihost = environment.apihost;
  protected abstract readonly apibase: string;
  private readonly context = new HttpContext();

  /** The same service, but a failure reaches the caller as an error and no message is shown. */
  get quiet(): this {
    return this.marked(QUIET, true);
  }

  /** The same service, but an answer with an empty body reaches the caller as null. */
  protected get mayBeEmpty(): this {
    return this.marked(MAY_BE_EMPTY, true);
  }

  /** The same service without the session's token, for sign-in requests. */
  protected get withoutSession(): this {
    return this.marked(WITHOUT_SESSION, true);
  }

  /** The same service for a request that saves something, with the place where the user finds it. */
  protected saving(place: keyof typeof whereToLook): this {
    return this.marked(MAY_BE_SAVED, whereToLook[place]);
  }

  /**
   * Posts a read. Pass `apibase` for the few operations that belong to another area of the server.
   */
  protected post<T>(operation: string, body?: unknown, apibase = this.apibase): Observable<T> {
    return this.send<T>(operation, body, apibase).pipe(refusedIfEmpty());
  }

  /**
   * Posts what the server accepts or refuses: every save and every check. A "no" anywhere in the
   * answer reaches the caller as `success: false`.
   */
  protected submit<T>(operation: string, body?: unknown): Observable<T> {
    return this.send<T>(operation, body).pipe(judged());
  }

  /** Posts what has a meaning of its own beside a reason or a "no". Its answer comes as it is. */
  protected send<T>(operation: string, body: unknown = {}, apibase = this.apibase): Observable<T> {
    return this.http.post<T>(`${this.apihost}${apibase}/${operation}`, body ?? jsonNull, {
      context: this.context,
    });
  }

  protected get<T>(operation: string): Observable<T> {
    return this.http.get<T>(`${this.apihost}${this.apibase}/${operation}`, {
      context: this.context,
    });
  }

  protected marked<T>(mark: HttpContextToken<T>, value: T): this {
    const context = new HttpContext();
    for (const other of this.context.keys()) context.set(other, this.context.get(other));
    return Object.create(this, { context: { value: context.set(mark, value) } }) as this;
  }
}
