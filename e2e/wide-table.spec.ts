/*
 * Checks that tables wider than their box show a shadow on each side where more can be scrolled
 * to. `shadowsOf` reads the opacity of the two pseudo-elements, so `[0, 1]` means more on the
 * right and `[1, 0]` means the right end is reached.
 */
import type { Locator } from '@playwright/test';
import { nurten, osman } from './people.ts';
import { goOn, selectShare } from './steps/application.ts';
import { tick } from './steps/common.ts';
import { expect, test } from './test.ts';

test.use({ folder: 'dist/web/browser', viewport: { width: 1280, height: 800 } });

/** How much of the shadow shows at the left and at the right side of a table's box. */
const shadowsOf = (box: Locator) =>
  box.evaluate((element) =>
    ['::before', '::after'].map((side) => Number(getComputedStyle(element, side).opacity)),
  );

test('a table that is too wide says so, and the keyboard brings each value into sight', async ({
  page,
  openAs,
}) => {
  await openAs(nurten, 'belgelerim');
  const table = page.getByRole('region').filter({ has: page.getByRole('table') });
  const shadows = () => shadowsOf(table);
  await expect.poll(shadows).toEqual([0, 1]);

  await table.focus();
  const payment = table.getByRole('columnheader', { name: 'Taşınmaz no' });
  const buttons = table.getByRole('columnheader', { name: 'Ücret ödemesi' });
  // Measures how far the first header reaches under the second: a right edge at 1100 and a left
  // edge at 1000 give 100. Without a box for either, the result is null and the comparison fails.
  const overlap = async () => {
    const [value, button] = [await payment.boundingBox(), await buttons.boundingBox()];
    return value && button && value.x + value.width - button.x;
  };
  expect(await overlap()).toBeGreaterThan(0);
  for (let presses = 0; presses < 20; presses++) await page.keyboard.press('ArrowRight');
  // One pixel is allowed for fractions in the layout.
  await expect.poll(overlap).toBeLessThanOrEqual(1);
  await expect.poll(shadows).toEqual([1, 0]);
});

test('so does the table of the shares chosen in a wizard', async ({ page, openAs }) => {
  await page.setViewportSize({ width: 1000, height: 800 });
  await openAs(osman, 'basvuru-yap');
  await tick(page, 'Satış');
  await goOn(page, 'Taşınmaz');
  await selectShare(page, '318500118');
  await goOn(page, 'Müdürlük');
  await goOn(page, 'Başvuran');
  await goOn(page, 'Taraflar');
  const shares = page.getByRole('radiogroup').filter({ has: page.getByRole('table') });
  await expect.poll(() => shadowsOf(shares)).toEqual([0, 1]);
  // The browser limits this to the largest possible offset.
  await shares.evaluate((box) => box.scrollTo({ left: 1000 }));
  await expect.poll(() => shadowsOf(shares)).toEqual([1, 0]);
});
