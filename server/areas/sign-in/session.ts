/*
 * Handles the way into a session: asking for an account, signing in, replacing a forgotten
 * password, acting for a citizen and renewing. An account is found by identity number and portal
 * together, so one person can have several. Handlers that open a session spread the result of
 * state.sessions into the answer, and failures go out as a refusal with a text for the visitor.
 */
import type { OturumCevabi } from '../../../src/app/core/api/records.ts';
import { oneOf, text } from '../../body.ts';
import { byGet, forAnyone, refusal, signedIn, type Operations } from '../../operation.ts';
import { newPassword, passwords } from '../../passwords.ts';

/** /auth: getting a session and renewing it. */
export const operations: Operations = {
  // An empty password only asks whether this person has an account in the portal.
  '/auth/userexist': forAnyone(
    { tcKimlikNo: text, sifre: text, portal: text },
    ({ tcKimlikNo, portal }, { state }): OturumCevabi =>
      state.world.userOf(tcKimlikNo, portal)
        ? { success: true }
        : refusal('Bu kimlik numarasıyla seçtiğiniz rolde bir kullanıcı bulunamadı.'),
  ),

  '/auth/authenticate': forAnyone(
    { tcKimlikNo: text, sifre: text, portal: text },
    ({ tcKimlikNo, sifre, portal }, { state }): OturumCevabi => {
      const user = state.world.userOf(tcKimlikNo, portal);
      // An unknown account and a wrong password get the same answer, so this text doesn't tell
      // which of the two was wrong.
      return user && passwords(state).fits(user.id, sifre)
        ? { success: true, ...state.sessions.start(user) }
        : refusal('Kimlik numarası veya şifre hatalı.');
    },
  ),

  '/auth/reset-password': forAnyone(
    { tcKimlikNo: text },
    ({ tcKimlikNo }, { state }): OturumCevabi => {
      const person = state.world.personOf(tcKimlikNo);
      // The accounts of the person in all portals. They are needed together, since the new
      // password will apply to each of them.
      const users = state.world.table('users').filter((row) => row.kisiId === person?.id);
      if (!person || !users.length) {
        return refusal('Bu kimlik numarasıyla bir hesap bulunamadı.');
      }
      // This check has to come before the password changes. Otherwise a person without a mobile
      // number would lose the old password and never receive the new one.
      if (!person.cep) {
        return refusal(
          'Hesabınızda cep telefonu kayıtlı değil. e-Devlet ile giriş yapabilirsiniz.',
        );
      }
      // One password is made for all accounts, so a single SMS is enough. Calling newPassword
      // inside the loop would leave only one account that fits the message.
      const password = newPassword();
      users.forEach((user) => passwords(state).change(user.id, password));
      // The password stands last in the text, and the sign-in test takes it from there as the last
      // word.
      state.sms(person.cep, `Yeni Morvela şifreniz: ${password}`);
      // Only the last two digits of the number are shown: one that ends in 105 appears as 05.
      return {
        success: true,
        message: `Yeni şifreniz, sonu ${person.cep.slice(-2)} olan cep telefonunuza SMS ile gönderildi. Bundan sonra onunla giriş yapın.`,
      };
    },
  ),

  // A call-centre agent acts for a citizen in a session of that citizen.
  '/auth/changeToken': signedIn(
    { vekaletKullaniciTcKimlikNo: text, vekaletKullaniciPortal: oneOf('Vatandas') },
    ({ vekaletKullaniciTcKimlikNo, vekaletKullaniciPortal }, { state }): OturumCevabi => {
      // The body accepts no portal but 'Vatandas', and the 'Hatvox' at the end limits the callers
      // to that portal. So an agent can't get a session of another agent or of an institution this
      // way.
      const citizen = state.world.userOf(vekaletKullaniciTcKimlikNo, vekaletKullaniciPortal);
      return citizen
        ? { success: true, ...state.sessions.start(citizen) }
        : refusal('Bu kimlik numarasıyla bir vatandaş hesabı bulunamadı.');
    },
    'Hatvox',
  ),

  '/auth/access-token': byGet(
    forAnyone({}, (_, { state, headers }): OturumCevabi => {
      // The refresh token comes in a header, as this operation is called by GET. A missing header
      // is passed on as an empty string, and when renew returns no pair the answer is a refusal.
      const pair = state.sessions.renew(String(headers['x-refresh-token'] ?? ''));
      return pair ? { success: true, ...pair } : refusal('Oturum yenilenemedi.');
    }),
  ),
};
