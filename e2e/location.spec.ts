/*
 * Judges maps by their pixels, since a canvas has no elements to query. `look` turns a picture
 * into fractions of red, empty and white, and the tests poll it until the map has settled. The
 * same measure serves the small map on a card, the large one in the dialog and the picture kept
 * with the printed document. Two tests also reach into the server's tables, one to enlarge the
 * outlines before signing in, one to read what was stored.
 */
import type { Locator, Page } from '@playwright/test';
import { elif, osman } from './people.ts';
import { pagesOf } from './steps/documents.ts';
import { expect, test } from './test.ts';

/**
 * Waits until the search has left a single record before switching to cards, so that the locators
 * of the tests find one map and need no index.
 */
async function openCards(page: Page, search: string) {
  await page.goto('/#/vatandas/tasinmazlar-liste');
  const field = page.getByRole('textbox', { name: 'Ara' });
  await field.fill(search);
  await field.press('Enter');
  await expect(page.getByRole('main').getByRole('listitem')).toHaveCount(1);
  await page.getByRole('button', { name: 'Kart görünümü' }).click();
}

/** Measures which fractions of a picture are red (the parcels), empty and white, and whether red reaches its edge. */
const look = (page: Page, picture: string) =>
  page.evaluate(async (address) => {
    const image = new Image();
    image.src = address;
    // The size is known and the picture can be drawn only once it is decoded.
    await image.decode();
    const canvas = document.createElement('canvas');
    [canvas.width, canvas.height] = [image.width, image.height];
    const context = canvas.getContext('2d');
    context?.drawImage(image, 0, 0);
    // Each pixel takes four bytes: red, green, blue and opacity.
    const dots = context?.getImageData(0, 0, image.width, image.height).data ?? [];
    let [red, empty, white] = [0, 0, 0];
    let isCut = false;
    for (let dot = 0; dot < dots.length; dot += 4) {
      // In a picture 100 pixels wide, byte 1000 belongs to pixel 250, which is column 50 of row 2.
      const [column, row] = [(dot / 4) % image.width, Math.floor(dot / 4 / image.width)];
      // Compares red with green instead of looking for one fixed shade, so a parcel tinted by the
      // map beneath it can still count.
      const isRed = Number(dots[dot]) > Number(dots[dot + 1]) + 80;
      if (isRed) red++;
      // Stays true once a single red pixel has been found on any of the four edges.
      isCut ||=
        isRed && (!column || !row || column === image.width - 1 || row === image.height - 1);
      // An opacity of zero means that nothing was drawn at this pixel.
      if (dots[dot + 3] === 0) empty++;
      if (Number(dots[dot + 2]) > 250) white++;
    }
    const all = dots.length / 4;
    return { red: red / all, empty: empty / all, white: white / all, isCut };
  }, picture);

test('shows a real estate on the map, and prints the map as it is shown', async ({
  page,
  server,
  signIn,
}) => {
  await signIn(elif);
  await openCards(page, '71/1');
  await page.getByRole('button', { name: 'Taşınmazın konumu' }).click();
  await page.getByRole('button', { name: 'Görüntüle' }).click();
  const dialog = page.getByRole('dialog', { name: 'Konum Bilgisi' });
  await expect(dialog).toContainText('Yukarı Bağlar M');
  await expect(dialog.getByText('© Morvela örnek haritası')).toBeVisible();
  const canvas = dialog.getByRole('region', { name: 'Taşınmazın konumu' }).locator('canvas');
  const shown = async () =>
    look(page, await canvas.evaluate((one: HTMLCanvasElement) => one.toDataURL()));

  await dialog.getByRole('button', { name: 'Yakınlaştır' }).click();
  // Waits until every pixel is drawn, because `near` would otherwise measure a half-loaded map.
  await expect.poll(shown).toMatchObject({ empty: 0 });
  const near = await shown();
  await dialog.getByRole('button', { name: 'Uzaklaştır' }).click();
  // The red area shrinks with the square of the scale, so a scale halved leaves about a quarter.
  // Less than half is proof enough.
  await expect.poll(async () => (await shown()).red).toBeLessThan(near.red / 2);
  await expect.poll(shown).toMatchObject({ empty: 0 });

  // Listening has to begin before the click that starts the download.
  const saved = page.waitForEvent('download');
  await dialog.getByRole('button', { name: 'İndir' }).click();
  expect((await saved).suggestedFilename()).toMatch(/\.pdf$/);
  expect(await pagesOf(await saved)).toBe(2);
  // The newest row belongs to the document just saved. Its map is taken from here as a picture,
  // which spares reading it out of the PDF.
  const { belge } = server.state.world.table('registered-documents').at(-1) ?? {};
  const { images } = belge as { images: Record<string, string> };
  const printed = await look(page, images['location_map'] ?? '');
  // Whatever is missing from the printed map stays white.
  expect(printed.white).toBeLessThan((await shown()).white + 0.05);
  // Two digits allow a difference of less than 0.005, so the parcel must be printed at nearly the
  // scale shown.
  expect(printed.red).toBeCloseTo((await shown()).red, 2);
});

test('shows the whole of a large field', async ({ page, server, signIn }) => {
  for (const outline of server.state.world.table('outlines')) {
    // The first corner stays put and the others move nine times as far from it. With a first
    // corner at (10, 20), the corner (12, 21) goes to (28, 29). This has to happen before the page
    // asks for the outlines.
    const [[x, y] = [0, 0]] = outline.sinir;
    outline.sinir = outline.sinir.map(([east, north]) => [x + (east - x) * 9, y + (north - y) * 9]);
  }
  await signIn(elif);
  await openCards(page, '71/1');
  // Returns a function, so that each poll takes a new picture. Red below 2 percent counts as too
  // small, which also covers a map without its parcel yet.
  const parcel = (canvas: Locator) => async () => {
    const { red, isCut } = await look(
      page,
      await canvas.evaluate((one: HTMLCanvasElement) => one.toDataURL()),
    );
    if (red < 0.02) return 'too small';
    return isCut ? 'cut' : 'whole';
  };
  const small = page.getByRole('button', { name: 'Taşınmazın konumu' });
  await expect.poll(parcel(small.locator('canvas'))).toBe('whole');
  await small.click();
  await page.getByRole('button', { name: 'Görüntüle' }).click();
  const map = page
    .getByRole('dialog')
    .getByRole('region', { name: 'Taşınmazın konumu' })
    .locator('canvas');
  await expect.poll(parcel(map)).toBe('whole');
  await page.getByRole('button', { name: 'Yakınlaştır' }).click();
  // One step closer must cut the field. This shows that the map had been fitted closely and that
  // the measure does notice a cut.
  await expect.poll(parcel(map)).toBe('cut');
});

test('says where no map can be shown', async ({ page, signIn }) => {
  await signIn(osman);
  await openCards(page, '20401761');
  await expect(page.getByText('Konum bulunamadı')).toBeVisible();
  // Without `exact`, any button with this word in its name would match.
  await page.getByRole('button', { name: 'Konum', exact: true }).click();
  await expect(page.getByText('Konum bilgileri getirilemedi')).toBeVisible();
});

test('a finger on a small map scrolls the page', async ({ page, signIn }) => {
  await signIn(elif);
  await openCards(page, '71/1');
  const map = page.getByRole('button', { name: 'Taşınmazın konumu' });
  const { x, y } = (await map.boundingBox()) ?? { x: 0, y: 0 };
  const touch = await page.context().newCDPSession(page);
  // The finger lands on the map and moves up 120 pixels in two steps.
  for (const [type, by] of [
    ['touchStart', 0],
    ['touchMove', 40],
    ['touchMove', 120],
  ] as const) {
    const touchPoints = [{ x: x + 90, y: y + 130 - by }];
    await touch.send('Input.dispatchTouchEvent', { type, touchPoints });
  }
  await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  // Less than the full 120 pixels is asked for, because a browser may use up the first part of a
  // movement before it scrolls.
  await expect.poll(async () => (await map.boundingBox())?.y).toBeLessThan(y - 50);
  // The map is also a button, so the gesture must not count as a press on it.
  await expect(page.getByRole('dialog')).toHaveCount(0);
});
