import { expect, test } from './test.ts';

test('reads a new message from the bar, and deletes old ones', async ({ page, signIn, server }) => {
  await signIn('90000010550');
  await page.getByRole('button', { name: 'Okunmamış mesajlar: 4' }).click();
  await page.getByRole('menuitem', { name: '919 sıra numaralı' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Okudum' }).click();

  await page.getByRole('checkbox', { name: 'Tümünü seç' }).check();
  await page.getByRole('button', { name: 'Sonraki sayfa' }).click();
  await expect(page.getByText('10 kayıttan 9–10 arası')).toBeVisible();
  await page.getByRole('button', { name: 'Sil', exact: true }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Sil' }).click();
  await expect(page.getByText('2 kayıttan 1–2 arası')).toBeVisible();

  const messages = server.state.world.table('messages').filter((row) => row.kullaniciId === 7315);
  expect(messages.filter((row) => !row.silindi)).toHaveLength(2);
  expect(messages.find((row) => row.metin.startsWith('919 '))?.okundu).toBe(true);
});
