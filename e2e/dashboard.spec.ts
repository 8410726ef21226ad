/*
 * Checks the numbers on a citizen's first page, then gives a rating and looks for it again after a
 * reload.
 */
import { elif } from './people.ts';
import { expect, test } from './test.ts';

test('counts what the user has, and takes one rating', async ({ page, signIn }) => {
  await signIn(elif);
  await expect(page.getByText('Taşınmazlarınız 3')).toBeVisible();
  await expect(page.getByText('Yetki aldığınız taşınmazlar 1')).toBeVisible();
  await expect(page.getByText('1 başvurunuz')).toBeVisible();

  // The faces alone don't say what they rate.
  const rating = page.getByRole('group', { name: 'Bizi değerlendirin' });
  await rating.getByRole('button', { name: 'İyi' }).click();
  await expect(page.getByText('Değerlendirmeniz için teşekkür ederiz.')).toBeVisible();
  // The reload drops what the page held in memory, so the thanks are gone and the rating that
  // shows now has been loaded again.
  await page.reload();
  await expect(page.getByText('Morvela için değerlendirmeniz')).toBeVisible();
  await expect(page.getByRole('button', { name: 'İyi', pressed: true })).toBeDisabled();
});
