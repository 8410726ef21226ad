import { elif } from './people.ts';
import { onPhone } from './steps/phone.ts';
import { expect, test } from './test.ts';

test('the phone’s back button closes what is open, goes back, and leaves on the second press', async ({
  page,
  signIn,
}) => {
  const phone = await onPhone(page);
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
  await page.clock.runFor(2001);
  await expect(notice).toBeHidden();
  await phone.pressBack();
  await expect(notice).toBeVisible();
  await page.clock.runFor(500);
  expect(await phone.exits()).toBe(0);
  await phone.pressBack();
  await expect.poll(phone.exits).toBe(1);
});
