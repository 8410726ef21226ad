import { elif } from './people.ts';
import { expect, test } from './test.ts';

test('has the map proxy on a port of its own, which the page may ask', async ({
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
