import { HttpContextToken } from '@angular/common/http';

/**
 * Makes the interceptor pass an error on instead of showing a message. It is for callers that
 * report failures themselves, and for background requests.
 */
export const QUIET = new HttpContextToken(() => false);

/**
 * A request fails when no byte has moved for this many milliseconds. As long as bytes move, it takes as
 * long as it takes.
 */
export const LONGEST_WAIT = new HttpContextToken(() => 60_000);

/**
 * Marks a request that saves something. The value is the text that sends the user to the saved record
 * when no proper answer came, because repeating the request could save it twice.
 */
export const MAY_BE_SAVED = new HttpContextToken(() => '');

/** Marks a request of which only the answer's arrival counts, so an empty body is no failure. */
export const MAY_BE_EMPTY = new HttpContextToken(() => false);

/** Marks the request that renews the session, which must not wait for a renewal itself. */
export const REFRESH = new HttpContextToken(() => false);

/** Marks a sign-in request, which must not carry the token of an earlier session. */
export const WITHOUT_SESSION = new HttpContextToken(() => false);
