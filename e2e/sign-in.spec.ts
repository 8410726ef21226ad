/*
 * Takes visitors through the ways of signing in: by password, through the e-Devlet gateway, and
 * from a phone whose browser hands back a link. Most journeys end in expectUser, which takes the
 * token from the tab's storage and asks the running server whose session it is. Where a sign-in
 * must not succeed, the storage has to stay empty. Several tests play the gateway themselves by
 * posting a person to it and reading the redirect.
 */
import type { Page } from '@playwright/test';
import type { RunningServer } from '../server/server.ts';
import { press } from './steps/common.ts';
import { onPhone } from './steps/phone.ts';
import { expect, test } from './test.ts';

const number = (page: Page) => page.getByLabel('T.C. kimlik numarası');
/**
 * Exact, because a loose match would also find the 'Şifre (tekrar)' field on the page for a new
 * account.
 */
const password = (page: Page) => page.getByLabel('Şifre', { exact: true });

/** Reads the tab's session storage. */
const storage = (page: Page): Promise<Record<string, string>> =>
  page.evaluate(() => Object.fromEntries(Object.entries(sessionStorage)));

/** Checks whose session the tab holds. */
const expectUser = (page: Page, server: RunningServer, name: string, portal: string) =>
  expect
    .poll(async () => {
      // Before sign-in there is no SESSIONID; the fallbacks then give an empty token, and the poll
      // goes on instead of throwing.
      const { token = '' } = JSON.parse((await storage(page))['SESSIONID'] ?? '{}') as {
        token?: string;
      };
      const session = server.state.sessions.of(token);
      // An unknown and an expired token both count as nobody, so a token in storage is not enough:
      // the server must still honour it. A success reads like 'Elif Vatandas'.
      if (!session || session === 'expired') return 'nobody';
      const { ad } = server.state.world.row('people', session.user.kisiId);
      return `${ad} ${session.user.portal}`;
    })
    .toBe(`${name} ${portal}`);

test('signs a citizen in by password, sends a double tap once, and clears the previous user', async ({
  page,
  server,
}) => {
  const sent: unknown[] = [];
  // Records the body of each sign-in request, so the comparison below checks both how many were
  // sent and what they held.
  page.on('request', (request) => {
    if (request.url().endsWith('/auth/authenticate')) sent.push(request.postDataJSON());
  });
  await page.goto('/#/giris');
  // Plants leftovers of an earlier user, which the sign-in has to clear.
  await page.evaluate(() => {
    for (const key of ['Menu', 'HatvoxSession', 'SirketBilgileri'])
      sessionStorage.setItem(key, '1');
  });
  await press(page, 'Şifre ile giriş');
  // Typed with letters, dots and spaces, it must reach the server as the bare digits 90000010178.
  await number(page).fill('T.C. 900 000 101 78');
  await password(page).fill('Morvela1');
  await page.getByRole('button', { name: 'Giriş yap' }).dblclick();

  await expectUser(page, server, 'Elif', 'Vatandas');
  expect(sent).toEqual([{ tcKimlikNo: '90000010178', sifre: 'Morvela1', portal: 'Vatandas' }]);
  expect(await storage(page)).not.toHaveProperty('HatvoxSession');
  expect(await storage(page)).not.toHaveProperty('SirketBilgileri');
});

for (const [name, role, tcKimlikNo] of [
  ['Derya', 'Şirket', '90000010932'],
  ['İpek', 'Emlakçı', '90000011786'],
] as const) {
  test(`asks for the role and the number of ${name}, then for the password`, async ({
    page,
    server,
  }) => {
    await page.goto('/');
    await press(page, 'Kurumsal giriş');
    await page.getByRole('radio', { name: role }).click();
    await number(page).fill(tcKimlikNo);
    await number(page).press('Enter');
    // Enter in the number field leads on to the password instead of sending an incomplete form.
    await expect(password(page)).toBeFocused();
    await password(page).fill('Morvela1');
    await password(page).press('Enter');
    // The radio button carries the Turkish spelling, while the session holds the plain one:
    // 'Şirket' becomes 'Sirket'.
    await expectUser(page, server, name, role === 'Şirket' ? 'Sirket' : 'Emlakci');
  });
}

test('lets a call-centre agent in', async ({ page, server }) => {
  await page.goto('/#/hatvoxgiris');
  await page.getByLabel('T.C. Kimlik Numarası').fill('90000012462');
  await password(page).fill('Morvela1');
  await password(page).press('Enter');
  await expectUser(page, server, 'Seda', 'Hatvox');
});

// The gateway's link text can differ from the portal's name in the session, so each row holds
// both.
for (const [name, portal, choice] of [
  ['Belgin', 'Kurum', 'Kurum'],
  ['İrem', 'Degerlemeci', 'Değerleme / LİHKAB'],
] as const) {
  test(`lets ${name} in from the gateway's own address`, async ({ page, server }) => {
    await page.goto('/disari/e-devlet');
    await page.getByRole('link', { name: choice }).click();
    await press(page, new RegExp(name));
    await expectUser(page, server, name, portal);
  });
}

test('begins anew at the gateway after a visit was left unfinished', async ({ page, server }) => {
  await page.goto('/disari/e-devlet?portal=Sirket');
  // Makes sure that the first visit got as far as the list of persons before it is abandoned.
  await page.getByRole('button', { name: 'Derya' }).waitFor();

  // Without a portal in the address, the gateway must ask for one again and not resume the company
  // visit.
  await page.goto('/disari/e-devlet');
  await page.getByRole('link', { name: 'Kurum' }).click();
  await press(page, /Sevgi/);
  await expectUser(page, server, 'Sevgi', 'Kurum');
});

test('signs nobody in by a link that somebody else has got from the gateway', async ({
  page,
  request,
}) => {
  const body = { tcKimlikNo: '', portal: 'Emlakci' };
  const { data } = (await (await request.post('/auth/loginredirect', { data: body })).json()) as {
    data: string;
  };
  // Stops at the redirect: the link is read from the header and stays unused until the page opens
  // it.
  const answer = await request.post(data, { form: { kisi: 510017 }, maxRedirects: 0 });
  const link = answer.headers()['location'] ?? '';
  expect(link).toContain('token=');

  // The foreign link arrives while the user's own sign-in is under way.
  await page.goto('/disari/e-devlet?portal=Emlakci');
  // Waits until the user's own attempt has reached the gateway, so that the foreign link meets a
  // sign-in in progress.
  await page.getByRole('button', { name: 'İpek' }).waitFor();
  await page.goto(link);
  await expect(page.getByRole('dialog')).toContainText('e-Devlet doğrulaması tamamlanmadı');
  await press(page, 'Tamam');
  await expect(page).toHaveURL(/#\/giris$/);
  await expect(page.getByRole('radiogroup', { name: 'Giriş Tipi' })).toBeVisible();
  // Neither a session nor a trace of the interrupted attempt may remain in the tab.
  expect(await storage(page)).toEqual({});
});

test('leads a citizen without an account from the gateway to a new one', async ({
  page,
  server,
}) => {
  await page.goto('/#/giris');
  await press(page, /e-Devlet ile giriş/);
  await number(page).fill('90000010178');
  await press(page, /e-Devlet’e geç/);
  await page.getByRole('dialog').getByRole('link').click();
  await page.getByText('hesabı olmayanlar').click();
  await press(page, /^Emre/);

  // The person whom the gateway verified counts, not the number typed earlier.
  await expect(number(page)).toHaveValue('90000017894');
  await expect(number(page)).toBeDisabled();
  // The token must vanish from the address and from the history state, where it would outlast the
  // sign-in.
  expect(page.url()).not.toContain('token');
  expect(await page.evaluate(() => JSON.stringify(history.state))).not.toContain('token');

  await page.getByLabel('Cep telefonu').fill('+90 532 111 22 33');
  await page.getByLabel('Sabit telefon').fill('312 111 22 33');
  await page.getByLabel('E-posta').fill('emre@example.org');
  await password(page).fill('yeni12');
  await page.getByLabel('Şifre (tekrar)').fill('yeni12');
  await press(page, 'Hesap oluştur');
  await expectUser(page, server, 'Emre', 'Vatandas');
  // The server stores bare numbers: '+90 532 111 22 33' loses its country code and spaces and
  // becomes 5321112233.
  expect(server.state.world.row('people', 510026)).toMatchObject({
    cep: '5321112233',
    sabitTel: '3121112233',
    eposta: 'emre@example.org',
  });
});

test('opens the gateway in the browser of a phone, and is called back by a link', async ({
  page,
  request,
  server,
}) => {
  const phone = await onPhone(page);
  // Forwards the request with the origin replaced, then hands the server's real answer back to the
  // page.
  await page.route('**/auth/loginredirect', async (route) => {
    const headers = { ...route.request().headers(), origin: 'https://localhost' };
    await route.fulfill({ response: await route.fetch({ headers }) });
  });
  await page.goto('/#/giris?yol=edevlet');
  await number(page).fill('90000010178');
  await press(page, /e-Devlet’e geç/);
  await page.getByRole('dialog').getByRole('link').click();
  await expect.poll(phone.browser).toContain('/disari/e-devlet');

  const gateway = (await phone.browser()) ?? '';
  // Stands in for the person in the phone's browser: it chooses Elif at the gateway and takes the
  // link from the redirect without following it.
  const answer = await request.post(gateway, { form: { kisi: 510001 }, maxRedirects: 0 });
  await phone.openLink(answer.headers()['location'] ?? '');
  await expectUser(page, server, 'Elif', 'Vatandas');
  // Once the link has been handled, the phone's browser must be closed again.
  expect(await phone.browser()).toBeUndefined();
});

test('leads institutions, which the phone’s sign-in page leaves out, from a link to the gateway', async ({
  page,
}) => {
  const phone = await onPhone(page);
  await page.goto('/');
  await phone.openLink('morvela://kurum-edevlet');
  // The last dot demands at least one character, so an empty state would fail.
  await expect.poll(phone.browser).toMatch(/e-devlet\?portal=Kurum&state=./);
  await expect(page).toHaveURL(/#\/giris$/);
});

test('keeps what was typed after a lost connection or a wrong password', async ({
  page,
  context,
  server,
}) => {
  await page.goto('/#/giris?yol=morvela');
  await number(page).fill('90000010178');
  await password(page).fill('yanlış');
  await context.setOffline(true);
  await password(page).press('Enter');
  await press(page, 'Tamam');
  await context.setOffline(false);
  // Nothing is typed again after the lost connection: the same number and wrong password are sent,
  // and this time the server answers.
  await password(page).press('Enter');
  await expect(page.getByText('Kimlik numarası veya şifre hatalı.')).toBeVisible();
  // Only the password is replaced, so the sign-in succeeds only if the number has survived both
  // failures.
  await password(page).fill('Morvela1');
  await password(page).press('Enter');
  await expectUser(page, server, 'Elif', 'Vatandas');
});
