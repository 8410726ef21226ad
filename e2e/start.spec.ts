/*
 * Browser tests for how the app starts and moves between its first pages while scripts or
 * dictionary requests are slow, broken or missing. Routes set before `page.goto` decide what the
 * app receives, and lifting them shows whether it recovers without a reload. The main heading
 * tells the state: it shows the bare key `app_header_html_1` without a dictionary and the Turkish
 * sentence with one.
 */
import { expect, test } from './test.ts';

/**
 * A glob must match the whole address, so this one doesn't catch the longer name below.
 */
const languages = '**/translate/api/GetirDil';
const dictionary = '**/translate/api/GetirDilIcerikByDilKulturKodu';

test('shows the loading animation before any script has run, then the first page in Turkish', async ({
  page,
}) => {
  // Holds back each script until all nine cubes are there, so the animation has to come from the
  // page's HTML and styles alone.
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

// The last two answers have a good status. `<html>` fails to parse as JSON, while `null` parses
// but holds no dictionary.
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
    // Changing only the hash keeps the document loaded, so the app itself has to ask for the
    // dictionary again.
    await page.evaluate(() => (location.hash = '#/x'));
    await expect(page.getByRole('heading', { level: 1 })).toHaveText(
      'Tapu işlemleriniz elinizin altında',
    );
  });
}

test('waits ten seconds for a silent server, and takes a late dictionary', async ({ page }) => {
  await page.clock.install();
  // The promise below runs its callback at once, so `release` is the real resolver before any
  // request can wait for it.
  let release = (): void => undefined;
  const late = new Promise<void>((done) => (release = done));
  // A handler that neither answers nor continues leaves the request pending for good.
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

test('retries the first page when its script fails to load', async ({ page }) => {
  const code = '**/chunk-*.js';
  await page.route(code, (route) => route.abort());
  await page.goto('/#/giris');
  const ok = page.getByRole('dialog').getByRole('button', { name: 'Tamam' });
  await ok.waitFor();
  // Lifted before the button is pressed, or the retry would be aborted too.
  await page.unroute(code);
  await ok.click();
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('Morvela’ya giriş');
});

test('builds a screen anew at its own address, and keeps it when a parameter changes', async ({
  page,
}) => {
  await page.goto('/#/sayfa/ucretler');
  const screen = page.locator('app-icerik-sayfa');
  const layout = page.getByRole('contentinfo');
  const link = layout.getByRole('link', { name: 'Erişilebilirlik' });
  for (const part of [screen, layout]) {
    // The mark lives on the element itself, so it is lost when the element is built anew and stays
    // when it is reused.
    await part.evaluate((element) => element.setAttribute('data-stays', ''));
  }
  await link.click();
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('Erişilebilirlik');
  await expect(screen).toHaveAttribute('data-stays');

  // The address is already open now, so this click rebuilds the screen but not the layout around
  // it.
  await link.click();
  await expect(screen).not.toHaveAttribute('data-stays');
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('Erişilebilirlik');
  await expect(layout).toHaveAttribute('data-stays');
});

test('loads the form controls only when the menu of the home page opens', async ({ page }) => {
  // Holds promises because bodies arrive later than their responses; `hasForms` waits for those
  // collected so far.
  const scripts: Promise<string>[] = [];
  page.on('response', (response) => {
    if (response.url().endsWith('.js')) scripts.push(response.text());
  });
  // `ng-pristine` is a class name that Angular's forms code sets on controls. As a string it
  // survives minifying, so it reveals which script carries that code.
  const hasForms = async () =>
    (await Promise.all(scripts)).some((code) => code.includes('ng-pristine'));
  await page.goto('/');
  await expect(page.getByRole('heading', { level: 2 }).first()).toBeVisible();
  expect(await hasForms()).toBe(false);
  await page.getByRole('button', { name: 'Navigasyon' }).click();
  await expect(page.getByRole('searchbox')).toBeVisible();
  expect(await hasForms()).toBe(true);
});
