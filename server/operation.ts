import { record, type Check } from './body.ts';
import type { Session } from './sessions.ts';
import type { State } from './state.ts';
import type { Portal } from './world/tables.ts';

/** What an operation knows beside its body. */
export interface Call {
  state: State;
  session: Session | undefined;
  /** The address that the page knows the server by. */
  origin: string;
  headers: Record<string, string | string[] | undefined>;
}
export type SignedInCall = Call & { session: Session };

export interface Operation {
  method: 'GET' | 'POST';
  answer: (body: unknown, call: Call) => unknown;
}

/** Operations by their address behind the host. */
export type Operations = Record<string, Operation>;

type Fields = Parameters<typeof record>[0];
type Body<B> = B extends Check<infer T> ? T : B extends Fields ? BodyOf<B> : never;
type BodyOf<F extends Fields> = { [Name in keyof F]: F[Name] extends Check<infer T> ? T : never };

const checkOf = (body: Fields | Check<unknown>): Check<unknown> =>
  typeof body === 'function' ? body : record(body);

/**
 * An operation that anyone may call. `body` lists its fields, or checks a body that is no record.
 * Name the answer's type, so that the compiler holds it against what screens read:
 * `open({ kod: text }, ({ kod }): ApiCevabi<Kayit> => …)`.
 */
export function open<const B extends Fields | Check<unknown>>(
  body: B,
  answer: (body: Body<B>, call: Call) => unknown,
): Operation {
  const check = checkOf(body);
  return {
    method: 'POST',
    answer: (given, call) => answer(check(given, 'body') as Body<B>, call),
  };
}

/** An operation for who is signed in, in one of these portals if any are named. */
export function signedIn<const B extends Fields | Check<unknown>>(
  body: B,
  answer: (body: Body<B>, call: SignedInCall) => unknown,
  ...portals: Portal[]
): Operation {
  return open(body, (given, call) => {
    const { session } = call;
    if (!session) return refusal('Oturum açmanız gerekiyor.');
    if (portals.length && !portals.includes(session.user.portal)) {
      return refusal('Bu işlem için yetkiniz yok.');
    }
    return answer(given, { ...call, session });
  });
}

/** The same operation, fetched instead of posted. */
export const fetched = (operation: Operation): Operation => ({
  method: 'GET',
  answer: (_, call) => operation.answer({}, call),
});

export const refusal = (message: string) => ({ success: false, message });
