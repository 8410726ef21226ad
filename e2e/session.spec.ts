/*
 * Checks how a session ends or survives under three strains: a token that has run out, a request
 * still open at sign-out, and a lost connection. The first test rewrites the token pair in the
 * tab's storage and counts the renewals; the others hold back or cut the network and then look at
 * what remains on the screen.
 */
import { elif } from './people.ts';
import { pickFromMenu, press, rows, signOut, text, title } from './steps/common.ts';
import { expect, test } from './test.ts';

test('renews a session that has run out, and ends it with one message when it can’t', async ({
  page,
  signIn,
}) => {
  let renewed = 0;
  page.on('request', (request) => {
    if (request.url().endsWith('/auth/access-token')) renewed++;
  });
  // The token is base64 over JSON, so it can be unpacked, given an end time of 0 and packed again.
  // The change is spread last and can replace other parts of the pair, such as the refresh token.
  // Each call is followed by a reload, which starts the app from the altered pair.
  const runOut = (change = {}) =>
    page.evaluate((change) => {
      const pair = JSON.parse(sessionStorage.getItem('SESSIONID') ?? '') as { token: string };
      const claims = JSON.parse(atob(pair.token)) as object;
      const token = btoa(JSON.stringify({ ...claims, until: 0 }));
      sessionStorage.setItem('SESSIONID', JSON.stringify({ ...pair, token, ...change }));
    }, change);
  const title = page.getByRole('heading', { level: 1 });
  await signIn(elif);
  await expect(title).toHaveText('Ana sayfa');

  await runOut();
  await page.reload();
  await expect(title).toHaveText('Ana sayfa');
  expect(renewed).toBe(1);

  // With a refresh token that the server doesn't accept, renewal fails and the session has to end.
  await runOut({ refreshToken: 'eski' });
  await page.reload();
  await expect(page.getByText('Oturumunuz sona erdi.')).toHaveCount(1);
  await expect(title).toHaveText('Tapu işlemleriniz elinizin altında');
  expect(await page.evaluate(() => Object.keys(sessionStorage))).toEqual([]);
});

test('keeps silent about a document whose registration fails after the user signed out', async ({
  page,
  openAs,
}) => {
  // Holds the request open until the test resolves it, which places the failure after the
  // sign-out.
  const held = Promise.withResolvers<unknown>();
  await page.route('**/GenerateFile', async (route) => {
    await held.promise;
    await route.abort();
  });
  await openAs(elif, 'tasinmazlar-liste');
  await pickFromMenu(rows(page).first(), /İşlemler/, 'Taşınmaz bilgileri');
  const registration = page.waitForRequest('**/GenerateFile');
  await press(page, 'Oluştur');
  // Signing out before the request has left would leave nothing to fail later.
  await registration;
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await signOut(page);
  await expect(title(page)).toHaveText('Tapu işlemleriniz elinizin altında');
  const ended = page.waitForEvent('requestfailed');
  held.resolve(true);
  await ended;
  // Gives the page a frame to draw any message; without it, the count of zero could pass too
  // early.
  await page.evaluate(() => new Promise((drawn) => requestAnimationFrame(drawn)));
  await expect(page.getByRole('dialog').or(page.locator('mat-snack-bar-container'))).toHaveCount(0);
});

test('leaves nothing of the user on the screen at a sign-out without a connection @web', async ({
  page,
  context,
  openAs,
}) => {
  await openAs(elif, 'tasinmazlar-liste');
  await expect(rows(page).first()).toBeVisible();
  await context.setOffline(true);
  await signOut(page);
  await expect(text(page, 'Oturumunuz kapandı.')).toBeVisible();
  await expect(page.getByRole('banner')).toHaveCount(0);
  await expect(rows(page)).toHaveCount(0);
  await press(page, 'Tamam');
  await context.setOffline(false);
  // The connection is back by now, so the retry can load the home page.
  await press(page, 'Yeniden dene');
  await expect(title(page)).toHaveText('Tapu işlemleriniz elinizin altında');
});
