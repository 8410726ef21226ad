/*
 * Visits the public site without signing in: news, pages, footer, language, slides and the phone's
 * folding menu. Route handlers replace single answers of the content service to show how pages
 * cope with failures or with unruly markup in a news body. The final test inserts markup straight
 * into the document and waits for the browser's content security policy to report what it stopped.
 */
import { onPhone } from './steps/phone.ts';
import { expect, test } from './test.ts';

/**
 * A prefix for glob patterns: tests append the name of an operation, and add ** where a query
 * string follows.
 */
const contents = '**/yonetim/api/';

test('shows the news to a visitor', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'Tüm haberler' }).click();
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('Haberler');
  // A page holds nine articles and the next one two, eleven in all; that makes the second page the
  // last.
  await expect(page.getByRole('article')).toHaveCount(9);

  await page.getByRole('button', { name: 'Sonraki' }).click();
  await expect(page.getByRole('article')).toHaveCount(2);
  await expect(page.getByRole('button', { name: 'Sonraki' })).toBeDisabled();
  // The picture's bytes came with the record.
  const picture = page.getByAltText('Morvela telefonunuzda');
  // The natural width is above 0 only once the picture is decoded, so this proves more than the
  // presence of the element.
  await expect(picture).toHaveJSProperty('naturalWidth', 480);

  await page.getByRole('heading', { name: 'İngilizce' }).getByRole('link').click();
  await expect(page).toHaveURL(/#\/haber\/ingilizce$/);
  await expect(page.getByRole('article')).toContainText('Yazılar hemen değişir');

  await page.getByRole('link', { name: 'Müdürlükler 1 Ocak’ta kapalı' }).click();
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('Müdürlükler 1 Ocak’ta kapalı');
  await expect(page.getByRole('heading', { level: 3, name: 'Müdürlükler' })).toHaveCount(0);
  // A new article must open at its top, although the link was pressed further down. This reads the
  // position once without retrying, so the heading checks above have to come first.
  expect(await page.evaluate(() => scrollY)).toBe(0);
});

test('leads from the footer through the pages, and to an outside one in a new window', async ({
  page,
  context,
}) => {
  // Set on the context because the new window is a page of its own, which a route on the first
  // page would not cover.
  await context.route('https://www.example.org/', (route) => route.fulfill({ body: 'outside' }));
  await page.goto('/#/sayfa/ucretler');
  const title = page.getByRole('heading', { level: 1 });
  await expect(title).toHaveText('Ücretler ve ödeme');
  const footer = page.getByRole('contentinfo');
  await footer.getByRole('link', { name: 'Erişilebilirlik' }).click();
  await expect(title).toHaveText('Erişilebilirlik');

  await footer.getByRole('link', { name: 'Sık sorulan sorular' }).click();
  const first = page.getByRole('button', { name: 'Şifremi unuttum' });
  await first.click();
  await page.getByRole('button', { name: 'Takyidat ne demek' }).click();
  // Opening one answer folds the previous one.
  await expect(first).toHaveAttribute('aria-expanded', 'false');
  await expect(page.getByText('ipotek, haciz, şerh ve beyan')).toBeVisible();

  // The wait for the window starts before the click, or a fast popup could be missed.
  const [outside] = await Promise.all([
    page.waitForEvent('popup'),
    footer.getByRole('link', { name: 'Açık harita verisi' }).click(),
  ]);
  expect(outside.url()).toBe('https://www.example.org/');
  await expect(page).toHaveURL(/\/#\/$/);
});

test('brings companies and citizens to their sign-in', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'Kurumsal giriş' }).click();
  await expect(page).toHaveURL(/#\/giris$/);
  await expect(page.getByRole('radio', { name: 'Şirket' })).toBeVisible();
});

test('speaks English when asked to', async ({ page }) => {
  await page.goto('/#/sayfa/ucretler');
  await page.getByRole('button', { name: 'Navigasyon' }).click();
  await page.getByRole('button', { name: 'Dil seçin' }).click();
  await page.getByRole('menuitem', { name: 'English' }).click();
  // The address stays the same; the open page itself has to change its language.
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('Fees and payment');
  await expect(page.getByRole('article')).toContainText('through e-Devlet');
  await expect(page.getByRole('contentinfo')).toContainText('All rights reserved');
});

test('stays usable when menu, news and pictures fail to load', async ({ page }) => {
  // The three requests fail in different ways: a refusal in a normal answer, a missing picture and
  // a broken connection.
  await page.route(`${contents}MenuGetir`, (route) => route.fulfill({ json: { success: false } }));
  await page.route(`${contents}GetImageStream**`, (route) => route.fulfill({ status: 404 }));
  await page.route(`${contents}IcerikGetirBySlug`, (route) => route.abort());
  await page.goto('/');
  await expect(page.getByText('Sayfa menüsü getirilemedi')).toBeVisible();
  const picture = page.getByAltText('Müdürlükler 1 Ocak’ta kapalı');
  await expect(picture).toHaveAttribute('src', /no-image\.jpg$/);

  await page.getByRole('heading', { name: 'Müdürlükler' }).getByRole('link').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Tamam' }).click();
  // Lifted before the retry, so that the second request reaches the server.
  await page.unroute(`${contents}IcerikGetirBySlug`);
  await page.getByRole('button', { name: 'Yeniden dene' }).click();
  await expect(page.getByRole('article')).toContainText('randevu verilmez');

  // Without a trailing wildcard, this pattern leaves IcerikGetirBySlug alone.
  await page.route(`${contents}IcerikGetir`, (route) =>
    route.fulfill({ json: { success: false } }),
  );
  await page.goto('/#/haberler');
  await expect(page.getByRole('button', { name: 'Yeniden dene' })).toBeVisible();
  await expect(page.getByRole('article')).toHaveCount(0);
  await page.unroute(`${contents}IcerikGetir`);
  await page.getByRole('button', { name: 'Yeniden dene' }).click();
  await expect(page.getByRole('article')).toHaveCount(9);
});

test('moves its slides with hurried presses of an arrow, to the last one and no further', async ({
  page,
}) => {
  await page.goto('/');
  const slides = page.getByRole('region', { name: 'Neler yapabilirsiniz?' });
  const next = slides.getByRole('button', { name: 'Sonraki' });
  await expect(slides.getByRole('button', { name: 'Önceki' })).toBeDisabled();
  await next.focus();
  // Keys go to the focused button without the waiting that a click does, so presses can arrive
  // while a slide is still moving.
  for (let press = 0; press < 9; press++) await page.keyboard.press('Enter');
  await expect(next).toBeDisabled();
  await expect(slides.getByRole('heading', { name: 'Ücretlerinizi izleyin' })).toBeInViewport();
});

test('folds its menu away with the back button, a tap beside it and a new page', async ({
  page,
}) => {
  const phone = await onPhone(page);
  await page.goto('/');
  const menu = page.getByRole('button', { name: 'Navigasyon' });
  const opened = page.locator('#morvelaNavbar');
  // Waiting for the open menu matters: otherwise the checks for a hidden one could pass before it
  // had unfolded.
  const unfold = async () => {
    await menu.click();
    await expect(opened).toBeVisible();
  };

  await unfold();
  await phone.pressBack();
  await expect(opened).toBeHidden();
  // The menu uses up the back press, so the hint about leaving the app must not appear.
  await expect(page.getByText('Uygulamadan çıkmak için')).toHaveCount(0);

  await unfold();
  await page.getByRole('heading', { name: 'Neler yapabilirsiniz?' }).click();
  await expect(opened).toBeHidden();

  await unfold();
  await page.getByRole('contentinfo').getByRole('link', { name: 'Ücretler' }).click();
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('Ücretler ve ödeme');
  await expect(opened).toBeHidden();
});

test('redirects an unknown address to the home page', async ({ page }) => {
  // The address names no page after 'sayfa', so it leads nowhere of its own.
  await page.goto('/#/sayfa');
  await expect(page.getByRole('button', { name: 'Tüm haberler' })).toBeVisible();
});

test('shows a news body as written, but lets nothing in it act', async ({ page }) => {
  // Mixes what must survive with what must lose its effect: the link, picture and table stay, the
  // form, frame and meta element go, and the script link keeps only its text. Six long amounts
  // make the table wide.
  const Detay = `
    <p style="text-align: center">Duyuru <a href="https://www.example.org/">ayrıntılar</a></p>
    <img src="assets/img/icon/veno-logo2.png" alt="Logo" />
    <a href="javascript:void 0">betik</a>
    <table><tr>${'<td>1.234.567,89</td>'.repeat(6)}</tr></table>
    <form action="https://a.example/"><input type="password" /><button>Giriş yap</button></form>
    <iframe src="/yonetim/api/GetImageStream?fileName=a.svg"></iframe>
    <meta http-equiv="refresh" content="0; url=https://a.example/" />
    <a href="https://a.example/" style="position: fixed; inset: 0">örtü</a>`;
  await page.route(`${contents}IcerikGetirBySlug`, async (route) => {
    // Fetches the real record and exchanges only its body, so the title and other fields remain as
    // the server sent them.
    const response = await route.fetch();
    const { result, ...rest } = (await response.json()) as { result: object };
    await route.fulfill({ json: { ...rest, result: { ...result, Detay } } });
  });
  await page.goto('/#/haber/ingilizce');
  const body = page.getByRole('article');
  await expect(body.getByAltText('Logo')).not.toHaveJSProperty('naturalWidth', 0);
  await expect(body.getByRole('link', { name: 'ayrıntılar' })).toBeVisible();
  await expect(body.locator('form, input, button, iframe, meta')).toHaveCount(0);
  await expect(body.getByText('betik')).not.toHaveAttribute('href');
  // A wide table scrolls, and breaks none of its numbers.
  const amount = body.getByRole('cell').first();
  // One line of text stays below 30 pixels, while a wrapped amount would need a second line and be
  // taller.
  expect(await amount.evaluate((cell) => cell.getClientRects()[0]?.height)).toBeLessThan(30);
  // The link that should cover the page stays inside its text.
  await page.getByRole('heading', { level: 1 }).click();
  // The click waits until the heading itself can receive it, so a covering link would already have
  // failed there; the address shows that nothing was followed.
  await expect(page).toHaveURL(/#\/haber\/ingilizce$/);
});

test('lets no markup run a script, post a form, or load a page or a plug-in', async ({
  browser,
  server,
}) => {
  // In a context of its own: the browser writes each violation to the console as an error.
  const page = await browser.newPage();
  await page.goto(server.url);
  // Not awaited yet: the promise resolves only after four different directives have been reported.
  // If one is missing, it stays open and the test runs into its timeout.
  const stopped = page.evaluate(
    () =>
      new Promise((resolve) => {
        const directives = new Set<string>();
        // Listens before the markup goes in, so that no report is missed. The set drops repeats,
        // and sorting makes the order of arrival irrelevant.
        addEventListener('securitypolicyviolation', ({ effectiveDirective }) => {
          if (directives.add(effectiveDirective).size === 4) resolve([...directives].sort());
        });
        // Script elements inserted this way don't run, so the attempt uses an error handler on a
        // picture that can't load.
        document.body.insertAdjacentHTML(
          'beforeend',
          `<img src="data:," onerror="document.title = 'ran'" />
           <iframe src="/yonetim/api/GetImageStream?fileName=a.svg"></iframe>
           <object data="/assets/img/icon/veno-logo2.png"></object>
           <form id="stolen" action="https://a.example/" method="post"></form>`,
        );
        // The form has no button, so it is submitted from code.
        document.querySelector<HTMLFormElement>('#stolen')?.submit();
      }),
  );
  expect(await stopped).toEqual(['form-action', 'frame-src', 'object-src', 'script-src-attr']);
  await page.close();
});
