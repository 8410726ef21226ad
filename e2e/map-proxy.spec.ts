/*
 * Signs a citizen in and fetches from inside the page, so the browser's own cross-origin rules
 * apply to the other port and to the custom token header.
 */
import { elif } from './people.ts';
import { expect, test } from './test.ts';

test('lets the page reach the map proxy on its separate port', async ({
  page,
  signIn,
  useMapProxy,
}) => {
  await useMapProxy();
  await signIn(elif);
  const answer = await page.evaluate(async () => {
    const { token } = JSON.parse(sessionStorage.getItem('SESSIONID') ?? '') as { token: string };
    const headers = { 'x-access-token': token };
    return (await fetch('http://localhost:8080/proxy/wms?prm=abc', { headers })).json() as unknown;
  });
  expect(answer).toEqual({ success: false, message: 'Çizim getirilemedi.' });
});
