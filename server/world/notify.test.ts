/*
 * Checks both effects of `notify` for each kind of addressee: the messages put into inboxes and
 * the SMS list in `state.sent`. Each case names the addressee, a typed number if there is one, the
 * users whose inbox should get the text, and the numbers expected.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { State } from '../state.ts';
import { emre } from '../test-people.ts';
import { notify } from './notify.ts';
import { phoneOf } from './parties.ts';
import { World } from './world.ts';

const world = new World();
const phone = (party: number) => phoneOf(world, party);
const withoutAccount = world.table('people').find((one) => one.tcKimlikNo === emre);
assert.ok(withoutAccount?.cep);

for (const [name, to, gsm, inboxes, phones] of [
  ['a user', world.row('users', 7345), undefined, [7345], [phone(510012)]],
  ['a person, but not at work', 510012, undefined, [7378], [phone(510012)]],
  ['a firm’s users', 620015, undefined, [7366, 7369], [phone(510020), phone(510023)]],
  ['a typed number, once', 620015, '5321112233', [7366, 7369], ['5321112233']],
  ['a user without a mobile number', 510007, undefined, [7321], []],
  ['a person without an account', withoutAccount.id, undefined, [], [withoutAccount.cep]],
] as const) {
  test(`notifies ${name}`, () => {
    // A new state for each case keeps the messages and SMS of one from counting in the next.
    const state = new State();
    notify(state, to, 'Merhaba', gsm);
    const added = state.world.table('messages').filter(({ metin }) => metin === 'Merhaba');
    assert.deepEqual(
      added.map(({ kullaniciId, okundu, hata }) => [kullaniciId, okundu, hata !== null]),
      inboxes.map((id) => [id, false, !phones.length]),
    );
    // The order counts too. One typed number for two users must give a single SMS.
    assert.deepEqual(
      state.sent,
      phones.map((number) => ({ to: number, text: 'Merhaba' })),
    );
  });
}
