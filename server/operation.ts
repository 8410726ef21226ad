import type { IncomingMessage, ServerResponse } from 'node:http';
import { record, type Check } from './body.ts';
import type { Session } from './sessions.ts';
import type { State } from './state.ts';
import { partyOf } from './world/rights.ts';
import { isAmong, isSuspended, type Admitted, type Role } from './world/roles.ts';

/** The context that an operation gets along with the request's body. */
export interface Call {
  state: State;
  session: Session | undefined;
  headers: Record<string, string | string[] | undefined>;
}
export type SignedInCall = Call & { session: Session };

export interface Operation {
  method: 'GET' | 'POST';
  answer: (body: unknown, call: Call) => unknown;
}

/** Operations by their path. */
export type Operations = Record<string, Operation>;

/** Handles a request whose body or answer is not JSON: a picture, an HTML page, an upload. */
export type Page = (
  request: IncomingMessage,
  response: ServerResponse,
  call: Call & { url: URL },
) => void | Promise<void>;

/** Pages by the start of their address. */
export type Pages = Record<string, Page>;

type Fields = Parameters<typeof record>[0];
type Body<B> = B extends Check<infer T> ? T : B extends Fields ? BodyOf<B> : never;
type BodyOf<F extends Fields> = { [Name in keyof F]: F[Name] extends Check<infer T> ? T : never };

const checkOf = (body: Fields | Check<unknown>): Check<unknown> =>
  typeof body === 'function' ? body : record(body);

/**
 * An operation that anyone may call. `body` lists its fields, or is one check for the whole body.
 * Annotate the answer's type, so that the compiler compares it with what screens read:
 * `forAnyone({ kod: text }, ({ kod }): ApiCevabi<Kayit> => …)`.
 */
export function forAnyone<const B extends Fields | Check<unknown>>(
  body: B,
  answer: (body: Body<B>, call: Call) => unknown,
): Operation {
  const check = checkOf(body);
  return {
    method: 'POST',
    answer: (given, call) => answer(check(given, 'body') as Body<B>, call),
  };
}

/**
 * An operation on the user's own account, such as the menu, the profile and the inbox. Any session
 * may call it, also that of a suspended user.
 */
export function ownAccount<const B extends Fields | Check<unknown>>(
  body: B,
  answer: (body: Body<B>, call: SignedInCall) => unknown,
): Operation {
  return forAnyone(body, (given, { session, ...call }) =>
    session ? answer(given, { ...call, session }) : noSession,
  );
}

/** An operation that needs a session. If portals or roles are given, the user must have one of them. */
export function signedIn<const B extends Fields | Check<unknown>>(
  body: B,
  answer: (body: Body<B>, call: SignedInCall) => unknown,
  ...admitted: Admitted[]
): Operation {
  return ownAccount(body, (given, call) => {
    const { world } = call.state;
    const { user } = call.session;
    const isAdmitted = !admitted.length || isAmong(world, user, admitted);
    return isAdmitted && !isSuspended(world, user) ? answer(given, call) : notAllowed;
  });
}

export type InstitutionCall = SignedInCall & { kurumId: number };

/** Makes a `signedIn` for one role, whose call also names the user's institution. */
export const forRole =
  (role: Role) =>
  <const B extends Fields>(body: B, answer: (body: Body<B>, call: InstitutionCall) => unknown) =>
    signedIn(
      body,
      (given, call) => answer(given, { ...call, kurumId: partyOf(call.session.user) }),
      role,
    );

/** Serves an operation by GET instead of POST. Its body is then empty. */
export const byGet = (operation: Operation): Operation => ({
  method: 'GET',
  answer: (_, call) => operation.answer({}, call),
});

/** Most screens read the reason from `message`. Name the field for those that read another one. */
export function refusal(reason: string): { success: false; message: string };
export function refusal<Field extends string>(
  reason: string,
  field: Field,
): { success: false } & Record<Field, string>;
export function refusal(reason: string, field = 'message') {
  return { success: false, [field]: reason };
}

export const noSession = refusal('Oturum açmanız gerekiyor.');

const noRight = 'Bu işlem için yetkiniz yok.';
/** Any screen may get this refusal, so it has the reason in both usual fields. */
export const notAllowed = { ...refusal(noRight), error: noRight };

export function sendJson(response: ServerResponse, status: number, body: unknown): void {
  response.writeHead(status, { 'content-type': 'application/json; charset=utf-8' });
  response.end(JSON.stringify(body));
}
