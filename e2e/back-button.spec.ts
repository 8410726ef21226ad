/*
 * Presses the phone's back button in different situations: over an open menu, on an inner page, on
 * the home page and during a save. The phone is set up before the sign-in in both tests, and exits
 * counts how often the app was left.
 */
import { elif, riza } from './people.ts';
import { button, dialog, hold, press, row, text } from './steps/common.ts';
import { onPhone } from './steps/phone.ts';
import { expect, test } from './test.ts';

test('the phone’s back button closes what is open, goes back, and leaves on the second press', async ({
  page,
  signIn,
}) => {
  const phone = await onPhone(page);
  // The clock is replaced before the app starts, so that its timers follow runFor instead of real
  // time.
  await page.clock.install();
  await signIn(elif);
  const title = page.locator('app-layout-panel h1');
  const home = await title.innerText();
  await page.goto('/#/vatandas/belgelerim');
  await expect(title).not.toHaveText(home);
  await page.getByRole('button', { name: 'Elif' }).click();
  await phone.pressBack();
  await expect(page.getByRole('menu')).toBeHidden();
  await expect(page).toHaveURL(/belgelerim$/);
  const menu = page.getByRole('button', { name: 'Menü' }).first();
  await menu.click();
  await expect(menu).toHaveAttribute('aria-expanded', 'true');
  await phone.pressBack();
  await expect(page.locator('mat-sidenav')).toBeHidden();
  await expect(page).toHaveURL(/belgelerim$/);
  await phone.pressBack();
  await expect(page).toHaveURL(/vatandas$/);

  const notice = page.getByText('Uygulamadan çıkmak için geri tuşuna tekrar basınız.');
  await phone.pressBack();
  await expect(notice).toBeVisible();
  // After 2001 ms the notice has gone, and with it the first press: the next one only shows the
  // notice again. The press that follows 500 ms later is in time and leaves the app.
  await page.clock.runFor(2001);
  await expect(notice).toBeHidden();
  await phone.pressBack();
  await expect(notice).toBeVisible();
  await page.clock.runFor(500);
  expect(await phone.exits()).toBe(0);
  await phone.pressBack();
  await expect.poll(phone.exits).toBe(1);
});

test('the back button closes and leaves nothing while a save is under way', async ({
  page,
  openAs,
}) => {
  const phone = await onPhone(page);
  await openAs(riza, 'islem-yapilmaz-beyan-liste');
  // Keeps the save waiting until release is called.
  const release = await hold(page, 'KaydetWebBeyan');
  await press(row(page, '318503658'), 'Beyan Tesis Et');
  await press(dialog(page), 'Tesis et');
  await dialog(page).getByRole('checkbox').check();
  await dialog(page).getByRole('button').last().click();
  await expect(text(page, 'İşleminiz kaydediliyor')).toBeVisible();
  // Two presses would be enough to leave from the home page; here neither they nor Escape may do
  // anything.
  await phone.pressBack();
  await phone.pressBack();
  await page.keyboard.press('Escape');
  release();
  await expect(text(page, 'İşleminiz kaydediliyor')).toHaveCount(0);
  await expect(page).toHaveURL(/islem-yapilmaz-beyan-liste$/);
  await expect(dialog(page)).toHaveCount(0);
  // The button disappears because the save went through after all.
  await expect(button(row(page, '318503658'), 'Beyan Tesis Et')).toHaveCount(0);
});
