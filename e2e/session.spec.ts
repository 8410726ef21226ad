import { elif } from './people.ts';
import { expect, test } from './test.ts';

test('renews a session that has run out, and ends it with one message when it can’t', async ({
  page,
  signIn,
}) => {
  let renewed = 0;
  page.on('request', (request) => {
    if (request.url().endsWith('/auth/access-token')) renewed++;
  });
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

  await runOut({ refreshToken: 'eski' });
  await page.reload();
  await expect(page.getByText('Oturumunuz sona erdi.')).toHaveCount(1);
  await expect(title).toHaveText('Tapu işlemleriniz elinizin altında');
  expect(await page.evaluate(() => Object.keys(sessionStorage))).toEqual([]);
});
