// What a list sends is what its boxes show.
import { osman, tolga } from './people.ts';
import { button, dialog, loaded, press, row, search, sent, text } from './steps/common.ts';
import { expect, test } from './test.ts';

test('an order takes along neither what was ordered before nor what was dropped', async ({
  page,
  openAs,
}) => {
  // This array goes on filling as orders are sent, so it has to be counted anew for each check.
  const orders = sent(page, 'BelgeEkle');
  // The documents are JSON text inside the JSON body, hence the second parse. The result has one
  // number for each order.
  const counts = () =>
    orders.map((body) => (JSON.parse((body as { belgeler: string }).belgeler) as []).length);
  const order = async () => {
    await press(page, 'Başvur');
    await press(dialog(page), 'Başvur');
    await press(dialog(page), 'Kapat');
    await loaded(page);
  };
  await openAs(osman, 'tapu-senedi');
  const boxes = page.getByRole('listitem').getByRole('checkbox');
  await boxes.nth(0).check();
  await order();
  await boxes.nth(1).check();
  await order();
  // If the first order's box had stayed ticked, the second number would be 2.
  expect(counts()).toEqual([1, 1]);

  await boxes.nth(0).check();
  await press(page, 'Sonraki sayfa');
  await boxes.nth(0).check();
  await expect(text(page, '2 kayıt seçili, 1 tanesi görünmüyor')).toBeInViewport();
  // One tick is on this page and one on the page before. Removing the hidden one leaves a single
  // document for the third order, not two.
  await press(page, '1 seçimi kaldır');
  await order();
  expect(counts()).toEqual([1, 1, 1]);
});

test('a single choice ends when a search takes its row away', async ({ page, openAs }) => {
  await openAs(tolga, 'ipotek-belgesi');
  const first = row(page, /./).first();
  await first.getByRole('radio').check();
  await expect(button(page, 'İpotekleri görüntüle')).toBeVisible();
  await search(page, 'yok');
  await expect(button(page, 'İpotekleri görüntüle')).toBeHidden();
});
