/*
 * Drives a shared list on a page of its own, where parameters in the address switch on its icons,
 * checkboxes and rules. The tests cover swiping, paging and searching, refused choices, and a
 * viewer that opens in a second window. Swipes are sent as raw touch events through the browser's
 * debugging protocol, which Playwright offers for Chromium only.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, test } from './test.ts';

// These tests run on the tryout page of the shared list.
test.use({ folder: 'dist/tryout/browser' });

/**
 * Moves one finger by x and y pixels, starting 80 pixels from the right edge of the row and 120
 * below its top. The box is measured on every call, since an earlier drag may have scrolled the
 * row elsewhere. A row that isn't rendered has no box, and the drag then throws.
 */
async function drag(page: Page, row: Locator, x: number, y: number) {
  const box = await row.boundingBox();
  if (!box) throw new Error('Nothing to drag');
  const from = { x: box.x + box.width - 80, y: box.y + 120 };
  const touch = await page.context().newCDPSession(page);
  // `part` is the fraction of the way covered: with x at -90, a part of 0.5 puts the finger 45
  // pixels left of the start. The protocol wants an empty list of points for touchEnd.
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', part = 0) =>
    touch.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: type === 'touchEnd' ? [] : [{ x: from.x + x * part, y: from.y + y * part }],
    });
  await send('touchStart');
  // Sends ten moves. Adding up 0.1 ends a hair below 1, so the last one is still sent.
  for (let part = 0.1; part <= 1; part += 0.1) await send('touchMove', part);
  await send('touchEnd');
}

test('a swipe reveals the actions of a row, and its menu lists them by name', async ({ page }) => {
  await page.goto('/?showPassiveTasinmazIcon=true');
  const row = page.getByRole('listitem').nth(1);
  // An upward drag must not reveal the actions, so the row keeps its single button. The second
  // drag goes mostly sideways and does reveal them.
  await drag(page, row, 0, -100);
  await expect(row.getByRole('button')).toHaveCount(1);
  await drag(page, row, -90, 10);
  await row.getByRole('button', { name: 'Konum' }).click();
  await expect(page.getByText('Konum 84000001')).toBeVisible();

  const dots = page.getByRole('listitem').nth(2).getByRole('button', { name: 'İşlemler' });
  await dots.click();
  await page.getByRole('menuitem', { name: 'Geçmiş kayıtlar' }).click();
  const dialog = page.getByRole('dialog');
  await expect(dialog.getByText('20 kayıttan 1–8 arası')).toBeVisible();
  await expect(page.locator('app-tryout app-phone-list')).toHaveCSS('opacity', '0');
  await dialog.getByRole('button', { name: 'Kapat' }).click();
  // Closing the dialog has to give the focus back to the button that opened the menu, with its row
  // still in view.
  await expect(dots).toBeFocused();
  await expect(dots).toBeInViewport();
});

test('turns pages, searches, and always shows a page that exists', async ({ page }) => {
  await page.goto('/');
  const rows = page.getByRole('listitem');
  const state = page.getByRole('status').filter({ hasText: 'kayıttan' });
  // At 8 to a page, 3000 records make exactly 375 pages, and the last one starts at 374 × 8 + 1 =
  // 2993.
  await page.getByRole('button', { name: 'Sayfa 375' }).click();
  await expect(state).toHaveText('3000 kayıttan 2993–3000 arası');
  await expect(rows.first()).toBeInViewport();
  // At 64 to a page there is no page 375. The last is page 47, which starts at 46 × 64 + 1 = 2945
  // and holds the remaining 56 rows.
  await page.getByLabel('Sayfa başına').click();
  await page.getByRole('option', { name: '64' }).click();
  await expect(state).toHaveText('3000 kayıttan 2945–3000 arası');
  await expect(rows).toHaveCount(56);

  const search = page.getByRole('textbox', { name: 'Ara' });
  // Typed key by key, and the dot is gone from the value afterwards.
  await search.pressSequentially('ığ.dır');
  await search.press('Enter');
  await expect(search).toHaveValue('ığdır');
  // The search starts again at the first page but keeps the 64 rows to a page.
  await expect(state).toHaveText('600 kayıttan 1–64 arası');
  await page.getByRole('button', { name: 'Aramayı temizle' }).click();
  await expect(state).toHaveText('3000 kayıttan 1–64 arası');
});

for (const view of ['list', 'cards']) {
  test(`refuses what the rules forbid, in the ${view} too`, async ({ page }) => {
    await page.goto('/?showCheckboxes=true&checkFarkliMudurluk=true&checkSerhBeyanli=true');
    if (view === 'cards') await page.getByRole('button', { name: 'Kart görünümü' }).click();
    const box = (place: number) => page.getByRole('checkbox', { name: String(84000000 + place) });
    // This choice has to come first, because the office of place 0 is refused for differing from
    // it. Place 7 is refused for a remark of its own.
    await box(2).click();
    await expect(box(2)).toBeChecked();
    await box(7).click();
    await expect(page.getByText('30000007 olan taşınmazda şerh/beyan')).toBeVisible();
    await page.getByRole('button', { name: 'Tamam' }).click();
    await expect(box(7)).not.toBeChecked();
    await box(0).click();
    await expect(page.getByText('30000000 olan taşınmaz farklı müdürlükte')).toBeVisible();
    await page.getByRole('button', { name: 'Tamam' }).click();
    await expect(box(0)).not.toBeChecked();
  });
}

test('the viewer of a project gets a window of its own, with the session', async ({
  page,
  context,
}) => {
  await page.goto('/?web&showMimariProjeIcon=true');
  await page.evaluate(() => sessionStorage.setItem('SESSIONID', '{}'));
  await page.getByRole('row').nth(2).getByRole('button', { name: 'Mimari proje' }).click();
  const dialog = page.getByRole('dialog');
  const project = dialog.getByRole('button', { name: 'Projeyi görüntüle' });
  // The first project answers with a notice that has to be dismissed; the second asks for consent
  // and then opens the window.
  await project.nth(0).click();
  await page.getByText('onaylanmamıştır').waitFor();
  await page.getByRole('button', { name: 'Tamam' }).click();
  await project.nth(1).click();
  // Starts listening before the click, as the window could otherwise open unnoticed. It is awaited
  // only afterwards.
  const opened = context.waitForEvent('page');
  await page.getByRole('button', { name: 'Okudum ve Onaylıyorum' }).click();
  const viewer = await opened;
  expect(viewer.url()).toMatch(/;MimariProjeGoruntule=\d{1,3}$/);
  // The number at the end of the address is also part of a storage key: an address ending in `=57`
  // belongs to the key `MimariProjeGoruntule=57`.
  const number = viewer.url().split('=').at(-1) ?? '';
  const handed = await viewer.evaluate(
    (name) => [sessionStorage.getItem('SESSIONID'), sessionStorage.getItem(name)],
    `MimariProjeGoruntule=${number}`,
  );
  // The project is compared as text, so the order of its properties counts as well.
  expect(handed).toEqual([
    '{}',
    JSON.stringify({
      DosyaId: 2,
      ZeminId: 84000001,
      AdaNo: 0,
      ParselNo: 2,
      KurumAdi: 'Çankaya',
      MahalleAdi: 'Aşağıdere',
    }),
  ]);
});
