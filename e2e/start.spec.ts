import { expect, test } from './test.ts';

const languages = '**/translate/api/GetirDil';
const dictionary = '**/translate/api/GetirDilIcerikByDilKulturKodu';

test('shows the cubes before any script has run, then the first page in Turkish', async ({
  page,
}) => {
  await page.route('**/*.js', async (route) => {
    await expect(page.locator('.sk-cube')).toHaveCount(9);
    await route.continue();
  });
  await page.goto('/');
  await expect(page.getByRole('heading', { level: 1 })).toHaveText(
    'Tapu işlemleriniz elinizin altında',
  );
  await expect(page.locator('.loading-indicator')).toHaveCount(0);
  expect(await page.evaluate(() => localStorage.getItem('lang'))).toBe('tr');
});

for (const [what, status, body] of [
  ['refuses', 500, '{}'],
  ['answers nonsense', 200, '<html>'],
  ['answers something else', 200, 'null'],
] as const) {
  test(`starts without a dictionary when the server ${what}, and asks again later`, async ({
    page,
  }) => {
    const answer = { status, body, contentType: 'application/json' };
    await page.route('**/translate/api/*', (route) => route.fulfill(answer));
    await page.goto('/');
    await expect(page.getByRole('dialog')).toContainText('Biraz sonra yeniden deneyin.');
    await page.getByRole('dialog').getByRole('button').click();
    await expect(page.getByRole('heading', { level: 1 })).toHaveText('app_header_html_1');

    await page.unroute('**/translate/api/*');
    await page.evaluate(() => (location.hash = '#/x'));
    await expect(page.getByRole('heading', { level: 1 })).toHaveText(
      'Tapu işlemleriniz elinizin altında',
    );
  });
}

test('waits ten seconds for a silent server, and takes a late dictionary', async ({ page }) => {
  await page.clock.install();
  let release = (): void => undefined;
  const late = new Promise<void>((done) => (release = done));
  await page.route(languages, () => undefined);
  await page.route(dictionary, async (route) => {
    await late;
    await route.continue();
  });
  await page.goto('/');
  await expect(page.locator('.sk-cube')).toHaveCount(9);
  await page.clock.runFor(10_000);
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('app_header_html_1');
  release();
  await expect(page.getByRole('heading', { level: 1 })).toHaveText(
    'Tapu işlemleriniz elinizin altında',
  );
});
