/*
 * Covers what a user meets right after signing in: the wrong portal, a missing phone number, a
 * menu that fails to load, and the choice of language. Each test signs in afresh and then works
 * through the visible controls.
 */
import { elif, zehra } from './people.ts';
import { expect, test } from './test.ts';

test('turns away users of another portal, and leads them back', async ({ page, signIn }) => {
  await signIn(elif);
  // Sign-in has to be finished before the address changes, or its own navigation could replace the
  // new one.
  await expect(page.getByRole('heading', { name: 'Ana sayfa' })).toBeVisible();
  // Changing only the hash makes the router move within the loaded application, without a new page
  // load.
  await page.evaluate(() => (location.hash = '#/kurum/belgelerim'));
  await page.getByRole('button', { name: 'Geri' }).click();
  await expect(page).toHaveURL(/#\/vatandas$/);
});

test('asks a user without a phone number to add one first', async ({ page, signIn }) => {
  await signIn(zehra);
  await page.getByRole('dialog').getByRole('button', { name: 'Tamam' }).click();
  await expect(page).toHaveURL(/#\/vatandas\/profil-islemleri$/);
});

test('works when the menu fails to load, and loads it on a retry', async ({ page, signIn }) => {
  const menu = '**/genel/api/GetirKullaniciMenu';
  await page.route(menu, (route) => route.fulfill({ status: 500, body: '{}' }));
  await signIn(elif);
  await page.getByRole('button', { name: 'Menü' }).click();
  await expect(page.getByText('Menü yüklenemedi.')).toBeVisible();
  // The route would go on answering 500, so it has to go before the retry.
  await page.unroute(menu);
  await page.getByRole('button', { name: 'Yeniden dene' }).click();
  await page.getByRole('navigation').getByRole('button', { name: 'Ana sayfa' }).click();
  await expect(page.getByRole('navigation')).toBeHidden();
});

test('speaks English, and counts what is unread', async ({ page, signIn }) => {
  await signIn(elif);
  await page.getByRole('button', { name: 'Dil seçin' }).click();
  await page.getByRole('menuitem', { name: 'English' }).click();
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('Home');
  await expect(page.locator('html')).toHaveAttribute('lang', 'en');
  await page.getByRole('button', { name: 'Unread messages: 1' }).click();
  await expect(page.getByRole('menuitem', { name: /Urla Tapu Müdürlüğü/ })).toBeVisible();
});
