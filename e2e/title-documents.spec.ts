/*
 * Orders and takes title documents through the portal, and checks the request that registers each
 * one. The first test goes from order through payment to download; the second makes a download
 * fail once and then repeats it.
 */
import { cem, nurten } from './people.ts';
import { dialog, press, row, rows, sent, text } from './steps/common.ts';
import { confirmOrder, takeDocument, watchRegistered } from './steps/documents.ts';
import { pay } from './steps/payment.ts';
import { expect, test } from './test.ts';

test('a company orders and takes the document of a mortgage in its favour', async ({
  page,
  openAs,
}) => {
  await openAs(cem, 'ipotek-belgesi');
  await row(page, '20407308').getByRole('radio').check();
  await press(page, 'İpotekleri görüntüle');
  await row(dialog(page), '41215').getByRole('checkbox').check();
  await press(dialog(page), /başvur/i);
  // `confirmOrder` runs first and yields the number to pay. The payment happens in another tab, so
  // this page is reloaded afterwards.
  await pay(page, await confirmOrder(page));
  await page.reload();

  // Starts listening before the press, because a response that came earlier would be missed.
  const registered = watchRegistered(page);
  await takeDocument(rows(page).first());
  const { printed, qrURL } = await registered;
  expect(printed).toContain('Hasan Kiremitçi');
  // An absent `qrURL` would be undefined and fail here; the request has to carry null.
  expect(qrURL).toBeNull();
});

test('a deed whose form is missing is not registered, and the next press gets it', async ({
  page,
  openAs,
}) => {
  const registrations = sent(page, 'GenerateUcretliFile');
  // Only the first request for the picture is aborted, so the second press can load it.
  await page.route('**/tapu-senedi-mavi.png', (route) => route.abort(), { times: 1 });
  await openAs(nurten, 'belgelerim');
  const paid = row(page, '20405260').filter({ hasText: 'Tapu senedi' });
  await press(paid, /Belgeyi görüntüle/);
  await expect(text(page, 'Bir hata meydana geldi.')).toBeVisible();
  await expect(text(page, 'Bir hata meydana geldi.')).toBeHidden();
  // The error has come and gone by now, so the first attempt is over when the list is checked.
  expect(registrations).toEqual([]);

  const registered = watchRegistered(page);
  await takeDocument(paid);
  const { qrURL } = await registered;
  await page.goto(qrURL ?? '');
  await expect(page.getByRole('img', { name: 'Parselin sınırları' })).toBeVisible();
});
