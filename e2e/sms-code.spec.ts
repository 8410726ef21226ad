/*
 * Browser tests for changing a mobile number with a six-digit code sent by text message. Before
 * each test the clock is faked, elif signs in and the profile form is left holding an unsaved new
 * number. `askForCode` saves it and reads the code from the messages the server recorded. The
 * tests then enter a code by key presses or composition events, or let it expire, and check the
 * outcome on screen and in the server's own data.
 */
import type { Page } from '@playwright/test';
import type { RunningServer } from '../server/server.ts';
import { elif } from './people.ts';
import { expect, test } from './test.ts';

const gsm = '5321112233';
const numberOf = (server: RunningServer) => server.state.world.row('people', 510001).cep;

/** Saves a new mobile number, and returns the code that is sent to it. */
const askForCode = async (page: Page, server: RunningServer) => {
  // Counted before the save, so that `slice(before)` skips older messages. The first test asks
  // twice, and without this the second call would return the first code again.
  const before = server.state.sent.length;
  await page.getByRole('button', { name: 'Kaydet' }).click();
  // Callers type with `page.keyboard`, which writes to whatever has the focus.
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
  // Picks a code that differs from the sent one even if that happens to be 111111.
  await page.keyboard.type(code === '111111' ? '222222' : '111111');
  await confirm.click();
  const refusal = page.getByRole('dialog', { name: 'Hata' });
  await expect(refusal).toContainText(
    'Bilgileriniz kaydedilemedi. Doğrulama kodu hatalı veya süresi doldu.',
  );
  expect(numberOf(server)).not.toBe(gsm);
  await refusal.getByRole('button', { name: 'Tamam' }).click();

  // Repeated downs without an up count as one held key, so each digit may fill only one box. If
  // repeats counted, 123456 would arrive as 111222.
  for (const digit of await askForCode(page, server)) {
    // Slow hands hold a key until it repeats.
    for (let times = 0; times < 3; times++) await page.keyboard.down(digit);
    await page.keyboard.up(digit);
  }
  await confirm.click();
  await expect(page.getByText('Bilgileriniz kaydedildi.')).toBeVisible();
  expect(numberOf(server)).toBe(gsm);
});

test('takes back a wrong digit, also from a keyboard that composes and names no key', async ({
  page,
  server,
}) => {
  const code = await askForCode(page, server);
  const phone = await page.context().newCDPSession(page);
  const unnamed = { key: 'Unidentified', windowsVirtualKeyCode: 229 };
  // Puts a write between a key-down and a key-up that name no key. `commands` lets the key-down
  // itself edit, as `deleteBackward` does below.
  const press = async (write: () => Promise<unknown>, commands: string[] = []) => {
    await phone.send('Input.dispatchKeyEvent', { type: 'rawKeyDown', ...unnamed, commands });
    await write();
    await phone.send('Input.dispatchKeyEvent', { type: 'keyUp', ...unnamed });
  };
  const compose = (text: string) =>
    press(() =>
      phone.send('Input.imeSetComposition', { text, selectionStart: 1, selectionEnd: 1 }),
    );
  const box = (place: number) => page.getByRole('textbox', { name: `${place}. hane` });

  // Three right digits lead to box 4. Both ways of deleting must leave the focus there, so that
  // the last three digits land in boxes 4 to 6.
  for (const digit of code.slice(0, 3)) await compose(digit);
  await compose('x');
  await press(() => Promise.resolve(), ['deleteBackward']);
  await expect(box(4)).toBeFocused();
  await compose('y');
  await page.keyboard.press('Backspace');
  await expect(box(4)).toBeFocused();
  await expect(box(4)).toHaveValue('');
  for (const digit of code.slice(3)) await compose(digit);
  await expect(box(6)).toBeFocused();
  await page.getByRole('button', { name: 'Onayla' }).click();
  await expect(page.getByText('Bilgileriniz kaydedildi.')).toBeVisible();
  expect(numberOf(server)).toBe(gsm);
});

test('fills all boxes with a code that a keyboard offers as a whole', async ({ page, server }) => {
  const phone = await page.context().newCDPSession(page);
  const text = await askForCode(page, server);
  // The whole code arrives in the last box and must spread back over all six.
  await page.getByRole('textbox', { name: '6. hane' }).focus();
  await phone.send('Input.imeSetComposition', { text, selectionStart: 6, selectionEnd: 6 });
  await page.getByRole('button', { name: 'Onayla' }).click();
  await expect(page.getByText('Bilgileriniz kaydedildi.')).toBeVisible();
  expect(numberOf(server)).toBe(gsm);
});

test('accepts no code after 100 seconds', async ({ page, server }) => {
  await page.keyboard.type(await askForCode(page, server));
  // 100 - 60 leaves 40. The faked clock keeps running, so 39 may show already.
  await page.clock.runFor(60_000);
  await expect(page.getByRole('timer')).toHaveText(/^(40|39)$/);
  // Jump ahead as if the phone had been asleep.
  await page.clock.fastForward(41_000);
  // 60 + 41 seconds is just past the limit.
  await expect(page.getByText('Kod doğrulama işlemi başarısız oldu')).toBeVisible();
  await expect(page.getByRole('timer')).toHaveCount(0);
  expect(numberOf(server)).not.toBe(gsm);
});
