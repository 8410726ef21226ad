import type { State } from '../state.ts';
import { contactsOf, phoneOf } from './parties.ts';
import { partyOf } from './rights.ts';
import { isSuspended } from './roles.ts';
import type { User } from './tables.ts';

/**
 * Sends an SMS and puts it in the inbox. `to` is one user, or the id of a person or organisation,
 * which reaches every user who acts for it. `gsm` is a number typed into a form, used instead of
 * the stored one. Send passwords and codes with `state.sms`: they must not stay in an inbox.
 */
export function notify(state: State, to: User | number, text: string, gsm?: string): void {
  const { world } = state;
  const users =
    typeof to === 'number'
      ? world.table('users').filter((user) => partyOf(user) === to && !isSuspended(world, user))
      : [to];
  const numberOf = (user: User) => gsm ?? contactsOf(world, user).cep;

  for (const user of users) {
    world.table('messages').push({
      id: world.newId(),
      kullaniciId: user.id,
      tarih: new Date(),
      metin: text,
      okundu: false,
      silindi: false,
      hata: numberOf(user) ? null : 'Cep telefonu kayıtlı değil',
    });
  }

  // Somebody without an account has no inbox, but still gets the SMS.
  const numbers =
    typeof to === 'number' && !users.length ? [gsm ?? phoneOf(world, to)] : users.map(numberOf);
  for (const number of new Set(numbers)) {
    if (number) state.sms(number, text);
  }
}
