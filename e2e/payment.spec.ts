/*
 * Pays fees on the sample payment pages and compares the page with the state of the fees on the
 * server. The pages are opened directly, without signing in.
 */
import { feesOf, stateOf } from '../server/world/fees.ts';
import { pay, payOn } from './steps/payment.ts';
import { expect, test } from './test.ts';

test('pays the two fees of a request one by one, under one number', async ({ page, server }) => {
  // Fetched once and judged again after each payment, so these must be the world's own rows and
  // not copies.
  const fees = feesOf(server.state.world, 'belgeTalebi', 118038);
  const number = '7002619810';

  await page.goto('/disari/tapu-harci');
  await expect(page.getByRole('banner')).toContainText('örnek sayfası');
  await page.getByRole('textbox').fill('123');
  await page.getByRole('button', { name: 'Sorgula' }).click();
  await expect(page.getByRole('alert')).toContainText('bulunamadı');

  await payOn(page, number, 'Döner sermaye ücreti');
  expect(fees.map(stateOf)).toEqual(['open', 'paid']);
  // The fallback is a text to fail on: without a receipt number the locator finds nothing.
  await expect(page.getByText(fees[1]?.dekontNo ?? 'a receipt number')).toBeVisible();
  await expect(page.getByRole('button')).toHaveText('Öde (232,40 ₺)');

  await pay(page, number);
  expect(fees.map(stateOf)).toEqual(['paid', 'paid']);
});

test('pays all fees of an application at once', async ({ page, server }) => {
  await page.goto('/disari/birlik-odeme');
  // The spaces around and inside the number must not keep the page from finding the application.
  await payOn(page, ' 7002 600 892 ');
  expect(feesOf(server.state.world, 'basvuru', 2260678).map(stateOf)).toEqual(['paid', 'paid']);
});
