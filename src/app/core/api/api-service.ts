import { HttpClient, HttpContext } from '@angular/common/http';
import { inject } from '@angular/core';
import { Observable } from 'rxjs';
import { environment } from '../../../environments/environment';
import { MAY_BE_EMPTY, QUIET, UNLIMITED, WITHOUT_SESSION } from './request-marks';
import { judged } from './verdict';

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
    return this.with(new HttpContext().set(QUIET, true));
  }

  /** The same service without the one-minute time-out. */
  protected get unlimited(): this {
    return this.with(new HttpContext().set(QUIET, this.context.get(QUIET)).set(UNLIMITED, true));
  }

  /** The same service, but an answer with an empty body reaches the caller as null. */
  protected get mayBeEmpty(): this {
    const context = new HttpContext();
    for (const mark of this.context.keys()) context.set(mark, this.context.get(mark));
    // Set last: reading a mark stores its default, so earlier requests have left this one false.
    return this.with(context.set(MAY_BE_EMPTY, true));
  }

  /** The same service without the session's token, for sign-in requests. */
  protected get withoutSession(): this {
    return this.with(
      new HttpContext().set(QUIET, this.context.get(QUIET)).set(WITHOUT_SESSION, true),
    );
  }

  /** Pass `apibase` for the few operations that belong to another area of the server. */
  protected post<T>(operation: string, body: unknown = {}, apibase = this.apibase): Observable<T> {
    return this.http.post<T>(`${this.apihost}${apibase}/${operation}`, body ?? jsonNull, {
      context: this.context,
    });
  }

  /**
   * Posts what the server accepts or refuses: every save and every check. A "no" anywhere in the
   * answer reaches the caller as `success: false`.
   */
  protected submit<T>(operation: string, body?: unknown): Observable<T> {
    return this.post<T>(operation, body).pipe(judged());
  }

  protected get<T>(operation: string): Observable<T> {
    return this.http.get<T>(`${this.apihost}${this.apibase}/${operation}`, {
      context: this.context,
    });
  }

  private with(context: HttpContext): this {
    return Object.create(this, { context: { value: context } }) as this;
  }
}
