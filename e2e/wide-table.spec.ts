import { nurten } from './people.ts';
import { expect, test } from './test.ts';

test.use({ folder: 'dist/web/browser', viewport: { width: 1280, height: 800 } });

test('a table that is too wide says so, and the keyboard brings each value into sight', async ({
  page,
  openAs,
}) => {
  await openAs(nurten, 'belgelerim');
  const table = page.getByRole('region').filter({ has: page.getByRole('table') });
  const shadows = () =>
    table.evaluate((element) =>
      ['::before', '::after'].map((side) => Number(getComputedStyle(element, side).opacity)),
    );
  await expect.poll(shadows).toEqual([0, 1]);

  await table.focus();
  const payment = table.getByRole('columnheader', { name: 'Taşınmaz no' });
  const buttons = table.getByRole('columnheader', { name: 'Ücret ödemesi' });
  const overlap = async () => {
    const [value, button] = [await payment.boundingBox(), await buttons.boundingBox()];
    return value && button && value.x + value.width - button.x;
  };
  expect(await overlap()).toBeGreaterThan(0);
  for (let presses = 0; presses < 20; presses++) await page.keyboard.press('ArrowRight');
  await expect.poll(overlap).toBeLessThanOrEqual(1);
  await expect.poll(shadows).toEqual([1, 0]);
});
