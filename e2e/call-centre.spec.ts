/*
 * Enters identity numbers in the portal of a call centre employee and checks which ones are
 * refused: the employee's own and one that is a digit too long. An accepted number opens a second
 * window, and from there the test works with two pages. The new one shows the citizen's data,
 * while the first must stay the employee's.
 */
import { seda } from './people.ts';
import { expect, test } from './test.ts';

test("acts for a citizen in a window of the citizen's own", async ({ page, signIn }) => {
  await signIn(seda);
  const number = page.getByRole('textbox', { name: 'T.C. Kimlik No' });
  const enter = page.getByRole('button', { name: 'Giriş Yap' });
  await number.fill('90000012462');
  await enter.click();
  await expect(page.getByText('Kendi T.C. kimlik numaranızı giremezsiniz.')).toBeVisible();

  // Cut to eleven digits, this would be a citizen's number.
  await number.fill('900000101789');
  await enter.click();
  await expect(page.getByText('Lütfen geçerli bir T.C. kimlik numarası giriniz.')).toBeVisible();
  await expect(number).toHaveValue('900000101789');

  await number.fill('90000010178');
  // Not awaited here, because the click that opens the window is still to come; started after the
  // click, the wait could miss it.
  const opened = page.waitForEvent('popup');
  await enter.click();
  const citizen = await opened;
  await expect(citizen).toHaveURL(/#\/hatvox\/vatandas$/);
  await expect(citizen.getByText('Taşınmazlarınız 3')).toBeVisible();
  await citizen.getByRole('button', { name: 'Elif Sarıdal' }).click();
  await citizen.getByRole('menuitem', { name: 'Profil' }).click();
  await expect(citizen).toHaveURL(/#\/hatvox\/vatandas\/profil-islemleri$/);
  await expect(citizen.getByRole('textbox', { name: 'Soyad' })).toHaveValue('Sarıdal');

  // Opening the citizen's window must not change who is signed in here: after a reload the
  // employee is still named, and the citizen's address is refused.
  await page.reload();
  await expect(page.getByRole('button', { name: 'Seda Kirazlı' })).toBeVisible();
  await page.goto('/#/hatvox/vatandas');
  await expect(page).toHaveURL(/#\/yetkisiz-erisim$/);
});
