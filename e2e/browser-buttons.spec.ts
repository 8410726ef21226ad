/*
 * Tests when leaving a page asks first, by the browser's back and forward, the phone's back
 * button, the menu, a reload or closing. Two kinds of question occur: the app's own dialog,
 * recognised by its text, and the browser's, which browserQuestions counts and declines. The
 * position in the history matters as much as the question, so tests first lay out pages behind and
 * ahead, and check afterwards where back and forward lead.
 */
import type { Page } from '@playwright/test';
import { belgin, elif, irem, riza, sevgi } from './people.ts';
import { goOn, selectShare, step } from './steps/application.ts';
import {
  button,
  choose,
  dialog,
  field,
  fill,
  findByIdentityNumber,
  goByMenu,
  hold,
  press,
  radio,
  row,
  rows,
  text,
  tick,
} from './steps/common.ts';
import { elifAsGrantee, prepareGrant } from './steps/authority.ts';
import { toggleRoles } from './steps/institution.ts';
import { onPhone } from './steps/phone.ts';
import { expect, test } from './test.ts';

const question = 'Kaydetmediğiniz bilgiler silinir';

/** Opens a page between two others, so that there is a way back and forward. */
async function openBetween(page: Page, between: string): Promise<void> {
  // Leaves the history as the earlier page, the page in between and belgelerim, and goes back one.
  // The heading is awaited so that each page is shown before the next is opened.
  for (const route of [between, 'belgelerim']) {
    await page.goto(`/#/vatandas/${route}`);
    await expect(page.getByRole('heading', { level: 1 })).toBeVisible();
  }
  await page.goBack();
}

/** Stays whenever the browser itself asks, and returns how often it has. */
function browserQuestions(page: Page): () => number {
  let asked = 0;
  // With a listener in place Playwright leaves the answer to it, and the page would hang without
  // one. Dismissing means staying on the page.
  page.on('dialog', (question) => {
    asked++;
    void question.dismiss();
  });
  return () => asked;
}

/** Goes back (-1) or forward (1) in vain: waits until the history stands where it stood. */
const stay = (page: Page, ...steps: number[]) =>
  page.evaluate(async (steps) => {
    // The key names an entry of the history, so it tells whether the browser is back on the same
    // entry even if two entries have the same address.
    const before = navigation.currentEntry?.key;
    for (const step of steps) history.go(step);
    // Moves in the history happen later, so the key is still unchanged right after go, and at
    // least one popstate must be awaited. For a refused step back, the first popstate comes on the
    // earlier entry and the next on the return, which ends the loop. If the page really is left,
    // the wait never ends and the test times out.
    do {
      await new Promise((heard) => addEventListener('popstate', heard, { once: true }));
    } while (navigation.currentEntry?.key !== before);
  }, steps);

test(
  'back and forward ask before they discard an application, and leave all as it was',
  { tag: '@web' },
  async ({ page, openAs }) => {
    await openAs(elif, 'mesaj-islemleri');
    await openBetween(page, 'basvuru-yap');
    await fill(page, 'Açıklama (isteğe bağlı)', 'Acele');
    await tick(page, 'Satış');
    await goOn(page, 'Taşınmaz');
    await selectShare(page, '318506263');
    await press(page, '1. İşlem');
    await radio(page, 'Bağış').click();
    // Found by its text, because the question will lie over it as a second dialog.
    const open = page.getByRole('dialog').filter({ hasText: 'Değiştir' });
    await expect(open).toBeVisible();

    for (const step of [-1, 1, -1]) {
      await stay(page, step);
      await expect(dialog(page)).toContainText(question);
      // A second press has nothing to add.
      await stay(page, step);
      // The dialog for the change and one question make two; a repeated question would make three.
      await expect(page.getByRole('dialog')).toHaveCount(2);
      await press(dialog(page), 'Kapat');
      await expect(dialog(page)).toContainText('Değiştir');
      await expect(page).toHaveURL(/basvuru-yap$/);
    }
    await press(open, 'Kapat');
    await expect(field(page, 'Açıklama (isteğe bağlı)')).toHaveValue('Acele');

    await page.goForward();
    await press(dialog(page), 'Ayrıl');
    await expect(page).toHaveURL(/belgelerim$/);
    // Coming back finds a fresh wizard, and one more step back reaches the page opened first, so
    // the refused attempts have left no extra entries behind.
    await page.goBack();
    await expect(step(page)).toContainText('Adım 1 / 6');
    await page.goBack();
    await expect(page).toHaveURL(/mesaj-islemleri$/);
  },
);

test('back and forward do nothing during a save, however often they are pressed', async ({
  page,
  openAs,
}) => {
  await openAs(riza, 'mesaj-islemleri');
  // Puts a second page behind the form, so that the double step back below has somewhere to go.
  await page.goto('/#/vatandas/basvuru-takip');
  await openBetween(page, 'islem-yapilmaz-beyan-liste');
  const release = await hold(page, 'KaydetWebBeyan');
  await press(row(page, '318503658'), 'Beyan Tesis Et');
  await press(dialog(page), 'Tesis et');
  await dialog(page).getByRole('checkbox').check();
  await dialog(page).getByRole('button').last().click();
  await expect(text(page, 'İşleminiz kaydediliyor')).toBeVisible();
  await stay(page, -1);
  await stay(page, 1);
  await stay(page, -1, -1);
  await expect(text(page, 'İşleminiz kaydediliyor')).toBeVisible();
  release();
  await expect(text(page, 'beyanı tesis edildi')).toBeVisible();
  await expect(page).toHaveURL(/islem-yapilmaz-beyan-liste$/);
  await expect(row(page, '318503658')).toHaveCount(0);
  // The way forward still exists after the save, and is open again.
  await page.goForward();
  await expect(page).toHaveURL(/belgelerim$/);
});

test('the browser asks before a reload or closing, but only while something would be lost', async ({
  page,
  openAs,
}) => {
  const asked = browserQuestions(page);
  await openAs(elif, 'mesaj-islemleri');
  await openBetween(page, 'basvuru-yap');
  // Nothing has been entered yet, so this reload must pass without a question.
  await page.reload();
  await tick(page, 'Satış');
  await goOn(page, 'Taşınmaz');
  await selectShare(page, '318506263');
  await goOn(page, 'Müdürlük');
  // There is input by now, but a telephone link does not leave the page and must not raise the
  // question.
  await page.getByRole('main').locator('a[href^=tel]').click();
  expect(asked()).toBe(0);

  // Started from within the page, because page.reload would wait for a load that the declined
  // question prevents.
  await page.evaluate(() => location.reload());
  await expect.poll(asked).toBe(1);
  // Without this option Playwright closes the page without running its beforeunload handlers. The
  // page stays open as the question is declined.
  await page.close({ runBeforeUnload: true });
  await expect.poll(asked).toBe(2);
  await expect(step(page)).toContainText('Müdürlük');

  await page.goBack();
  await press(dialog(page), 'Ayrıl');
  await expect(step(page)).toHaveCount(0);
  // The input was given up with Ayrıl, so the count stays at 2.
  await page.reload();
  expect(asked()).toBe(2);
});

test('whoever agrees while another press is held is asked again, also after staying', async ({
  page,
  openAs,
}) => {
  await openAs(elif, 'mesaj-islemleri');
  await openBetween(page, 'basvuru-yap');
  await tick(page, 'Satış');
  await page.goBack();
  // A handle to the element itself can be passed into the page, where the click has to happen at
  // an exact moment.
  const leave = await button(dialog(page), 'Ayrıl').elementHandle();
  await page.evaluate((leave) => {
    // Agrees to the first question in the very event of the second step back, while that step is
    // being held up. No test step from outside could hit that moment reliably.
    addEventListener('popstate', () => (leave as HTMLElement).click(), { once: true });
    history.back();
  }, leave);
  await expect.poll(() => leave.isVisible()).toBe(false);
  // The agreement was overtaken by the second press, so a new question stands here. Staying must
  // not leave the old agreement in force, which the last step back checks.
  await press(dialog(page), 'Kapat');
  await expect(dialog(page)).toHaveCount(0);
  await page.goBack();
  await expect(dialog(page)).toContainText(question);
});

/**
 * Pages where the entries only serve to look something up. Losing them costs nothing on back or
 * reload, but the menu still asks.
 */
const lookUps = [
  {
    who: belgin,
    route: 'tasinmaz-ara',
    ask: (page: Page) => findByIdentityNumber(page, riza.tcKimlikNo),
  },
  {
    who: belgin,
    route: 'yetkili-tasinmaz-sorgula',
    ask: (page: Page) => choose(page, /^İl/, 'Ankara'),
  },
  {
    who: elif,
    route: 'e-randevu-islemleri/islem-evraklari',
    ask: (page: Page) => choose(page, 'İşlem türü', 'Tapu'),
  },
  {
    who: elif,
    route: 'e-randevu-islemleri/mudurluk-iletisim-bilgileri',
    ask: (page: Page) => choose(page, /^İl(?!ç)/, 'KONYA'),
  },
];

for (const { who, route, ask } of lookUps) {
  test(`whoever has only looked something up on ${route} is asked by the menu alone`, async ({
    page,
    openAs,
  }) => {
    const asked = browserQuestions(page);
    const phone = await onPhone(page);
    await openAs(who, 'mesaj-islemleri');
    const open = async () => {
      // The portal's name in lower case is the first part of the address.
      await page.goto(`/#/${who.portal.toLowerCase()}/${route}`);
      await ask(page);
    };
    // Each round opens the page and looks something up again, since the step back before it has
    // left the page.
    for (const goBack of [() => page.goBack(), () => phone.pressBack()]) {
      await open();
      await goBack();
      await expect(page).toHaveURL(/mesaj-islemleri$/);
    }
    await open();
    await page.reload();
    expect(asked()).toBe(0);
    // The reload has emptied the page, so the look-up is repeated to give the menu something to
    // ask about.
    await ask(page);
    await goByMenu(page, 'Ana sayfa');
    await expect(dialog(page)).toContainText(question);
  });
}

test('a search for a seizure asks before it is left', async ({ page, openAs }) => {
  await openAs(sevgi, 'tasinmaz-ara');
  // Opened second, so that there is a page to go back to. Unlike the look-ups above, this search
  // counts as input.
  await page.goto('/#/kurum/haciz-islemleri/tesis/kamu-haciz');
  await findByIdentityNumber(page, riza.tcKimlikNo);
  await page.goBack();
  await expect(dialog(page)).toContainText(question);
});

test('the phone’s back button asks only once', async ({ page, openAs }) => {
  const phone = await onPhone(page);
  await openAs(elif, 'belgelerim');
  await page.goto('/#/vatandas/basvuru-yap');
  await tick(page, 'Satış');
  await phone.pressBack();
  await press(dialog(page), 'Ayrıl');
  await expect(page).toHaveURL(/belgelerim$/);
  await expect(dialog(page)).toHaveCount(0);
});

for (const device of ['browser', 'phone']) {
  test(`the question of the ${device}’s back button can be answered during a slow load, and comes once`, async ({
    page,
    openAs,
  }) => {
    const phone = device === 'phone' ? await onPhone(page) : undefined;
    // Falls through to the browser's back only when there is no phone, since pressBack gives a
    // promise and that is never nullish.
    const goBack = () => phone?.pressBack() ?? page.goBack();
    await openAs(irem, 'basvuru-takip');
    for (const route of ['yetki-ver', 'degerleme-talep-et']) {
      await page.goto(`/#/degerlemeci/${route}`);
      await expect(page.getByRole('heading', { level: 1 })).toBeVisible();
    }
    await choose(page, /^İl/, 'ANKARA');
    // Never released, so this load is still pending when the question is asked and answered.
    await hold(page, 'GetirMahalleKurumIDDen');
    await choose(page, /^Tapu müdürlüğü/, 'Çankaya');
    await goBack();
    // Set up before the answer, so that the second step back can come while this request is held.
    // Both steps then have to count, which leads past yetki-ver to basvuru-takip, with no second
    // question.
    const release = await hold(page, 'GetirAktifKullaniciDetay');
    await press(dialog(page), 'Ayrıl');
    await expect(dialog(page)).toHaveCount(0);
    await goBack();
    release();
    await expect(page).toHaveURL(/basvuru-takip$/);
    await expect(dialog(page)).toHaveCount(0);
  });
}

test('back asks before it closes a dialog with input', async ({ page, openAs }) => {
  await openAs(belgin, 'mesaj-islemleri');
  await page.goto('/#/kurum/yetki-duzenle-kaldir');
  await button(rows(page).first(), /Düzenle/).click();
  await toggleRoles(page, 'Mimari proje gönderme');
  await page.goBack();
  await expect(dialog(page)).toContainText(question);
  await press(dialog(page), 'Ayrıl');
  await expect(page).toHaveURL(/mesaj-islemleri$/);

  await openAs(riza, 'mesaj-islemleri');
  await page.goto('/#/vatandas/yetki-ver');
  await prepareGrant(page, [318503658], elifAsGrantee);
  await page.goBack();
  await expect(dialog(page)).toContainText(question);
  // The first Kapat declines the question, the second closes the grant dialog with its input.
  // After that nothing is left to lose, and back leaves at once.
  await press(dialog(page), 'Kapat');
  await press(dialog(page), 'Kapat');
  await page.goBack();
  await expect(page).toHaveURL(/mesaj-islemleri$/);
});
