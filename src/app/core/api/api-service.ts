import { HttpClient, HttpContext } from '@angular/common/http';
import { inject } from '@angular/core';
import { Observable } from 'rxjs';
import { environment } from '../../../environments/environment';
import { QUIET, UNLIMITED, WITHOUT_SESSION } from './request-marks';

/** The client would take a bare null for no body at all. */
const jsonNull = { toJSON: () => null };

/**
 * One area of the server. A method names its operation and builds the body; the request is sent
 * when the caller subscribes. Failures are told by the interceptor, so callers only get answers.
 */
export abstract class ApiService {
  protected readonly http = inject(HttpClient);
  protected readonly apihost = environment.apihost;
  protected abstract readonly apibase: string;
  private readonly context = new HttpContext();

  /** The same service for callers who handle failures themselves: they get the error, and nobody else tells it. */
  get quiet(): this {
    return this.with(new HttpContext().set(QUIET, true));
  }

  /** The same service without the limit of a minute. */
  protected get unlimited(): this {
    return this.with(new HttpContext().set(QUIET, this.context.get(QUIET)).set(UNLIMITED, true));
  }

  /** The same service for who comes to get a session. */
  protected get withoutSession(): this {
    return this.with(
      new HttpContext().set(QUIET, this.context.get(QUIET)).set(WITHOUT_SESSION, true),
    );
  }

  /** A few operations of a service live in another area. */
  protected post<T>(operation: string, body: unknown = {}, apibase = this.apibase): Observable<T> {
    return this.http.post<T>(`${this.apihost}${apibase}/${operation}`, body ?? jsonNull, {
      context: this.context,
    });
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
