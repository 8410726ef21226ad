import { HttpContextToken } from '@angular/common/http';

/** The caller tells of a failure itself, or nobody waits for the answer: the interceptor says nothing and passes the error on. */
export const QUIET = new HttpContextToken(() => false);

/** Takes as long as it takes: uploads, and documents on their way to the server. */
export const UNLIMITED = new HttpContextToken(() => false);

/** Asks for a new session, so it may not wait for one itself. */
export const REFRESH = new HttpContextToken(() => false);

/** Asks for a session of its own: what is left of an old one stays out of it. */
export const WITHOUT_SESSION = new HttpContextToken(() => false);
