/*
 * Opens and folds the help text of a first page, leaves the page and comes back, and counts the
 * requests for help. The text must be folded again on return, yet not be fetched a second time.
 */
import { elif } from './people.ts';
import { expect, test } from './test.ts';

test('names the page, folds its help away, and fetches it only once per portal', async ({
  page,
  signIn,
}) => {
  let asked = 0;
  page.on('request', (request) => {
    if (request.url().endsWith('/GetirMenuYardim')) asked++;
  });
  await signIn(elif);
  const heading = page.getByRole('heading', { level: 1 });
  await expect(heading).toHaveText('Ana sayfa');
  const help = page.getByText('Belge almak, yetki vermek veya randevu almak için menüyü açın.');
  await expect(help).toBeHidden();
  await page.getByRole('button', { name: 'Ana sayfa Taşınmazlarınız' }).click();
  await expect(help).toBeVisible();

  // Changing the hash moves on inside the running application. A real reload would lose what it
  // has already fetched.
  await page.evaluate(() => (location.hash = '#/yetkisiz-erisim'));
  await expect(heading).not.toHaveText('Ana sayfa');
  await page.goBack();
  await expect(heading).toHaveText('Ana sayfa');
  await expect(help).toBeHidden();
  expect(asked).toBe(1);
});
