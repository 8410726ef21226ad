/*
 * Reads one message from the bar, deletes a page of them, and compares the screen with the rows on
 * the server.
 */
import { nurten } from './people.ts';
import { dialog, listStatus, pickFromMenu, press, tick } from './steps/common.ts';
import { expect, test } from './test.ts';

test('reads a new message from the bar, and deletes old ones', async ({ page, signIn, server }) => {
  await signIn(nurten);
  await pickFromMenu(page, 'Okunmamış mesajlar: 4', /919 sıra numaralı/);
  await press(dialog(page), 'Okudum');

  // The ticks belong to the first page and must survive the page turn: of 10 messages 8 go and 2
  // stay.
  await tick(page, 'Tümünü seç');
  await press(page, 'Sonraki sayfa');
  await expect(listStatus(page)).toHaveText('10 kayıttan 9–10 arası');
  await press(page, 'Sil');
  await press(dialog(page), 'Sil');
  await expect(listStatus(page)).toHaveText('2 kayıttan 1–2 arası');

  const messages = server.state.world.table('messages').filter((row) => row.kullaniciId === 7315);
  expect(messages.filter((row) => !row.silindi)).toHaveLength(2);
  expect(messages.find((row) => row.metin.startsWith('919 '))?.okundu).toBe(true);
});
