import type { Page } from '@playwright/test';
import type { RunningServer } from '../server/server.ts';
import { elif } from './people.ts';
import { expect, test } from './test.ts';

const gsm = '5321112233';
const numberOf = (server: RunningServer) => server.state.world.row('people', 510001).cep;

/** Saves a new mobile number, and returns the code that is sent to it. */
const askForCode = async (page: Page, server: RunningServer) => {
  const before = server.state.sent.length;
  await page.getByRole('button', { name: 'Kaydet' }).click();
  await expect(page.getByRole('textbox', { name: '1. hane' })).toBeFocused();
  const [sms] = server.state.sent.slice(before);
  expect(sms?.to).toBe(gsm);
  return sms?.text.slice(-6) ?? '';
};

test.beforeEach(async ({ page, signIn }) => {
  await page.clock.install();
  await signIn(elif);
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('Ana sayfa');
  await page.goto('/#/vatandas/profil-islemleri');
  await page.getByRole('textbox', { name: 'Cep telefonu' }).fill(gsm);
});

test('changes the number by the code that was sent, and by no other', async ({ page, server }) => {
  const confirm = page.getByRole('button', { name: 'Onayla' });
  const code = await askForCode(page, server);
  await page.keyboard.type(code === '111111' ? '222222' : '111111');
  await confirm.click();
  await page.getByText('Doğrulama kodu hatalı veya süresi doldu.').waitFor();
  expect(numberOf(server)).not.toBe(gsm);

  await page.keyboard.type(await askForCode(page, server));
  await confirm.click();
  await expect(page.getByText('Bilgileriniz kaydedildi.')).toBeVisible();
  expect(numberOf(server)).toBe(gsm);
});

test('accepts no code after 100 seconds', async ({ page, server }) => {
  await page.keyboard.type(await askForCode(page, server));
  await page.clock.runFor(60_000);
  await expect(page.getByRole('timer')).toHaveText(/^(40|39)$/);
  // Jump ahead as if the phone had been asleep.
  await page.clock.fastForward(41_000);
  await expect(page.getByText('Kod doğrulama işlemi başarısız oldu')).toBeVisible();
  await expect(page.getByRole('timer')).toHaveCount(0);
  expect(numberOf(server)).not.toBe(gsm);
});
