/*
 * Signs users in and renews their sessions. Both operations are open, so they work without a
 * session, and both spread what state.sessions hands back into the successful answer.
 */
import type { OturumCevabi } from '../../src/app/core/api/records.ts';
import { text } from '../body.ts';
import { fetched, open, refusal, type Operations } from '../operation.ts';

/** Everybody's, until passwords can be changed. */
const password = 'Morvela1';

/** /auth: getting a session and renewing it. */
export const oturum: Operations = {
  '/auth/authenticate': open(
    { tcKimlikNo: text, sifre: text, portal: text },
    ({ tcKimlikNo, sifre, portal }, { state }): OturumCevabi => {
      const user = state.world.userOf(tcKimlikNo, portal);
      // An unknown user and a wrong password get the same refusal.
      return user && sifre === password
        ? { success: true, ...state.sessions.start(user) }
        : refusal('Kimlik numarası veya şifre hatalı.');
    },
  ),

  '/auth/access-token': fetched(
    open({}, (_, { state, headers }): OturumCevabi => {
      // The token comes in a header, so the operation reads no body fields.
      const pair = state.sessions.renew(String(headers['x-refresh-token'] ?? ''));
      return pair ? { success: true, ...pair } : refusal('Oturum yenilenemedi.');
    }),
  ),
};
