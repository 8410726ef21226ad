/*
 * Follows the keyboard focus when pages change, dialogs close and pressed buttons vanish. A new
 * page should take the focus on its main element, whose accessible name is the page's title, while
 * an open dialog keeps it until it is answered. Where timing matters, the tests control the clock
 * or delay an answer, so that a focus that comes too early or twice is noticed.
 */
import type { Page } from '@playwright/test';
import { elif, nurten, riza, yusuf } from './people.ts';
import { barShare } from './steps/authority.ts';
import { answerOnce, button, dialog, goByMenu, press, rows, shareBox } from './steps/common.ts';
import { expect, test } from './test.ts';

/** The browser begins at the top of the page again when the element with the focus has gone. */
const expectFocusNear = (page: Page) =>
  expect(page.getByRole('main').locator(':focus').or(page.locator('main:focus'))).toBeAttached();

test('the focus begins in a new page, which says its name', async ({ page, openAs }) => {
  await openAs(elif, 'tasinmazlar-liste');
  await expect(page.getByRole('main', { name: 'Taşınmazlarım' })).toBeFocused();
  await goByMenu(page, 'Mesajlar');
  await expect(page.getByRole('main', { name: 'Mesajlar' })).toBeFocused();
});

test('a message that opens with a page keeps the focus, and leaves it to the page', async ({
  page,
  openAs,
}) => {
  // Installed before the page opens, so that the page's timers run on this clock and can be moved
  // on below.
  await page.clock.install();
  await openAs(yusuf, 'yetki-kaldir');
  await expect(button(dialog(page), 'Tamam')).toBeVisible();
  // Found by attributes, not by role: a search by role skips what is hidden from screen readers,
  // as the page behind an open dialog can be.
  await expect(page.locator('[role=main][aria-labelledby]')).toBeAttached();
  // A new page takes the focus a moment after its name has come.
  await page.clock.runFor(1000);
  await expect(button(dialog(page), 'Tamam')).toBeFocused();

  await press(dialog(page), 'Tamam');
  await expect(page.getByRole('main', { name: 'Verilen yetkiler' })).toBeFocused();
});

test('the focus stays near what has gone with a press', async ({ page, openAs }) => {
  // The first answer fails, which brings up the button to try again. That button goes away as soon
  // as the list is there, and the focus would go with it.
  await answerOnce(page, 'GetirAktifKullaniciMorvelaBasvuru', { success: false });
  await openAs(nurten, 'basvuru-takip');
  await press(dialog(page), 'Tamam');
  await button(page, 'Yeniden dene').press('Enter');
  await expect(rows(page).first()).toBeVisible();
  await expectFocusNear(page);

  await openAs(riza, 'islem-yapilmaz-beyan-liste');
  await barShare(page, 318503658);
  await expect(rows(page)).toHaveCount(5);
  // Without a name, a screen reader would read out the whole list.
  await expect(page.getByRole('group', { name: 'Beyan tesisi' })).toBeFocused();
});

test('a page that follows a vanished button gets the focus once, with its name', async ({
  page,
  openAs,
}) => {
  await openAs(elif, 'tapu-senedi');
  await shareBox(page, 318506282).check();
  await press(page, 'Başvur');
  await press(dialog(page), 'Başvur');
  await expect(button(dialog(page), 'Belgelerim')).toBeVisible();
  // Notes the heading at each moment the main element gets the focus. A focus event doesn't
  // bubble, so elements inside it add nothing.
  await page.locator('[role=main]').evaluate((main) => {
    const names: unknown[] = Object.assign(window, { names: [] }).names;
    main.addEventListener('focus', () => names.push(main.querySelector('h1')?.textContent.trim()));
  });
  // Half a second of delay for the help text gives a second or early focus time to show up.
  await page.route('**/GetirMenuYardim', async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 500));
    await route.continue();
  });
  await press(dialog(page), 'Belgelerim');
  await expect(page.getByRole('main', { name: 'Belgelerim' })).toBeFocused();
  // A single entry means that the focus came once, and that the heading was already the new
  // page's, not the old one's.
  expect(await page.evaluate(() => (window as unknown as { names: unknown[] }).names)).toEqual([
    'Belgelerim',
  ]);
});

test('the button that answers a question says the record and the question', async ({
  page,
  openAs,
}) => {
  await openAs(nurten, 'basvuru-takip');
  await button(page, 'Başvuruyu iptal et').first().click();
  // The number of the application must come before the question, so whoever hears the button's
  // description knows what would be cancelled.
  await expect(button(dialog(page), 'İptal et')).toHaveAccessibleDescription(
    /Başvuru sıra no\s\d+.*istiyor musunuz/,
  );
});
