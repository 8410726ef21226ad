/*
 * Changes a user's own data and checks that the change takes effect elsewhere: at the home page,
 * at the next sign-in and in a new request. Both changes of a phone number need a code, which the
 * tests take from the text message that the server recorded.
 */
import { derya, elif, zehra } from './people.ts';
import { field, fill, goByMenu, press, shareBox, text } from './steps/common.ts';
import { partyBox } from './steps/valuation.ts';
import { expect, test } from './test.ts';

test('lets a citizen in once her phone number is proven', async ({ page, signIn, server }) => {
  await signIn(zehra);
  await page.getByRole('dialog').getByRole('button', { name: 'Tamam' }).click();
  await page.getByRole('textbox', { name: 'Cep telefonu' }).fill('0532 111 22 33');
  // The dialog opens while Enter is still down. Its release must not skip the first box.
  await page.keyboard.down('Enter');
  // The running timer shows that the code dialog is open, while Enter is still held.
  await expect(page.getByRole('timer')).toHaveText(/^\d\d$/);
  await page.keyboard.up('Enter');
  // The number goes out without its leading zero and spaces: “0532 111 22 33” becomes 5321112233.
  expect(server.state.sent.at(-1)?.to).toBe('5321112233');
  // The code is the last six characters of the message. It is typed without choosing a box, so it
  // arrives whole only if the first box has the focus and each digit moves it on.
  await page.keyboard.type(server.state.sent.at(-1)?.text.slice(-6) ?? '');
  await page.getByRole('button', { name: 'Onayla' }).click();
  await expect(page.getByText('Bilgileriniz kaydedildi.')).toBeVisible();

  await page.getByRole('button', { name: 'Menü' }).click();
  await page.getByRole('navigation').getByRole('button', { name: 'Ana sayfa' }).click();
  await expect(page.getByText('Taşınmazlarınız 1')).toBeVisible();
});

test('takes the new password at the next sign-in', async ({ page, signIn }) => {
  await signIn(elif);
  await page.getByRole('button', { name: 'Elif Sarıdal' }).click();
  await page.getByRole('menuitem', { name: 'Profil' }).click();
  await page.getByRole('button', { name: 'Şifreyi değiştir' }).click();
  const dialog = page.getByRole('dialog', { name: 'Şifreyi değiştir' });
  await dialog.getByLabel('Mevcut şifre').fill('Morvela1');
  // Needs the exact match, because the label of the repeated password begins with the same words.
  await dialog.getByLabel('Yeni şifre', { exact: true }).fill('yeni1234');
  await dialog.getByLabel('Yeni şifre (tekrar)').fill('yeni1234');
  await dialog.getByRole('button', { name: 'Şifreyi değiştir' }).click();
  await expect(page.getByText('Şifreniz değiştirildi.')).toBeVisible();

  await page.getByRole('button', { name: 'Elif Sarıdal' }).click();
  await page.getByRole('menuitem', { name: 'Çıkış' }).click();
  await page.goto('/#/giris?yol=morvela');
  await page.getByRole('textbox', { name: 'T.C. kimlik' }).fill('90000010178');
  await page.getByRole('textbox', { name: 'Şifre' }).fill('yeni1234');
  await page.getByRole('button', { name: 'Giriş yap' }).click();
  await expect(page).toHaveURL(/#\/vatandas$/);
});

test('a company’s new number is in its next request at once', async ({ page, openAs, sms }) => {
  await openAs(derya, 'profil-islemleri');
  await fill(page, 'Cep telefonu', '5321112233');
  await press(page, 'Kaydet');
  await expect(page.getByRole('timer')).toHaveText(/^\d+$/);
  // Waits for a message that ends in six digits, as the sending may still be under way.
  await page.keyboard.type((await sms(/\d{6}$/)).slice(-6));
  await press(page, 'Onayla');
  await expect(text(page, 'Bilgileriniz kaydedildi.')).toBeVisible();

  await goByMenu(page, 'Değerleme', 'Değerleme talebi');
  await shareBox(page, 318502658).check();
  await press(page, 'İleri');
  // The same session shows the new number, formatted from 5321112233, so no older copy of the
  // profile may be used here.
  await expect(field(partyBox(page, 'Başvuran'), 'Cep telefonu')).toHaveValue('(532) 111-2233');
});
