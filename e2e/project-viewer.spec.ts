/*
 * Opens the viewer of architectural projects from a property's menu and by its own address. The
 * requests that publish a drawing are recorded and compared with the ids they carry, and
 * drawnWidth reads the canvas to tell whether something really appeared.
 */
import type { Page } from '@playwright/test';
import { belgin } from './people.ts';
import { dialog, pickFromMenu, press, row, rows, search, sent, text } from './steps/common.ts';
import { expect, test } from './test.ts';

/** The part of the map's width over which something is drawn. */
const drawnWidth = (page: Page) =>
  page.locator('#map canvas').evaluate((canvas: HTMLCanvasElement) => {
    const { width, height } = canvas;
    // Four bytes per pixel, row by row; without a context the list is empty and the share is 0.
    const pixels = canvas.getContext('2d')?.getImageData(0, 0, width, height).data ?? [];
    const columns = new Set<number>();
    for (let at = 0; at < width * height; at++) {
      // Counts a column once it has a dark pixel that isn't transparent, going by the red byte. In
      // a canvas 400 wide, pixel 805 lies in column 805 % 400 = 5.
      if (pixels[at * 4 + 3] && (pixels[at * 4] ?? 255) < 128) columns.add(at % width);
    }
    return columns.size / width;
  });

test('an institution looks at the project of its building, though the proxy fails at first', async ({
  page,
  openAs,
  useMapProxy,
}) => {
  await useMapProxy();
  // Only the first map request fails; later ones pass through to the proxy.
  await page.route(/\/proxy\/wms/, (route) => route.abort(), { times: 1 });
  const published = sent(page, 'AddToGeoserver');
  await openAs(belgin, 'tasinmazlar-liste');
  await search(page, '20404466');
  await expect(rows(page)).toHaveCount(1);
  await pickFromMenu(row(page, '20404466'), /İşlemler/, /proje/i);
  await press(page, 'Okudum ve Onaylıyorum');
  await expect(text(page, 'Sunucuya ulaşılamadı.')).toBeVisible();
  await press(page, 'Tamam');

  await press(page, 'Ortala');
  // Polls, because the picture arrives and is drawn some time after the button is pressed.
  await expect.poll(() => drawnWidth(page)).toBeGreaterThan(0.8);
  await expect(dialog(page)).toContainText(/Ada: \d+/);
  // Still one entry: recovering from the failed map request must not publish the drawing again.
  expect(published).toEqual([{ element: '{"DosyaId":171066,"ZeminId":20404466,"IslemId":null}' }]);

  await press(page, 'Kapat');
  await expect(rows(page).first()).toBeVisible();
});

test('a project window loads no list, and closes its viewer when there is no drawing', async ({
  page,
  openAs,
}) => {
  const lists = sent(page, 'KurumaAitTasinmazlar');
  const published = sent(page, 'AddToGeoserver');
  await openAs(belgin, 'tasinmazlar-liste;MimariProjeGoruntule=37');
  await expect(text(page, 'Mimari proje haritada gösterilemedi.')).toBeVisible();
  expect(published).toEqual([{ element: '{"DosyaId":null,"ZeminId":null,"IslemId":null}' }]);
  expect(lists).toEqual([]);
  await press(page, 'Tamam');
  await expect(page.getByRole('dialog')).toHaveCount(0);
});
