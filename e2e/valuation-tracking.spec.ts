/*
 * Follows requests after they were sent: reading reports, objecting, paying and cancelling, as a
 * citizen, an appraiser and the call centre. The last two first search by a client's identity
 * number, and the page must then show that client's requests alone.
 */
import { ayse, hasan, irem, nihal } from './people.ts';
import {
  button,
  choose,
  dialog,
  failOnce,
  findByIdentityNumber,
  press,
  row,
  rows,
  text,
} from './steps/common.ts';
import { pagesOf } from './steps/documents.ts';
import { pay } from './steps/payment.ts';
import { cancelValuation, objectTo, saveReport } from './steps/valuation.ts';
import { expect, test } from './test.ts';

test('a citizen reads a report, objects to its value, pays, and follows the request', async ({
  page,
  openAs,
}) => {
  await openAs(hasan, 'degerleme-raporlari');
  expect(await pagesOf(await saveReport(page, '676026'))).toBe(1);
  await press(dialog(page), 'Kapat');

  await openAs(hasan, 'degerleme-itiraz-et');
  await objectTo(page, '676026', 'Değerleme Bedeline İtiraz');
  await expect(text(page, '5400 TL')).toBeVisible();
  // The number to pay is found by its form: a 7 and nine more digits, with nothing around it.
  await pay(page, await text(page, /^7\d{9}$/).innerText());
  await press(page, 'Yeni itiraz');
  await expect(row(page, '676091')).toBeVisible();
  // A request already objected to is no longer offered, while the other one still is.
  await expect(row(page, '676026')).toHaveCount(0);

  await openAs(hasan, 'degerleme-takip-et');
  await choose(page, 'Durum', 'İtiraz Değerlendiriliyor');
  await expect(rows(page)).toHaveCount(2);
  await press(rows(page).last(), 'Taşınmaz Listesi');
  await press(rows(dialog(page)).first(), 'Değerlemeci');
  await expect(dialog(page)).toContainText(irem.name);
});

test("an appraiser cancels a client's request, and a failed search shows nobody's", async ({
  page,
  openAs,
}) => {
  await openAs(irem, 'degerleme-takip-et');
  await findByIdentityNumber(page, ayse.tcKimlikNo);
  await cancelValuation(page, row(page, 'Ödeme Bekliyor'));
  await expect(button(page, 'Talebi iptal et')).toHaveCount(0);

  await press(page, 'Sorguya dön');
  // Set up before the search, so that this search is the one to fail.
  await failOnce(page, 'GetirDegerlemeTalepBasvuruDetayliBilgi');
  await findByIdentityNumber(page, hasan.tcKimlikNo);
  await expect(text(page, 'Yeniden dene').last()).toBeVisible();
  // The previous client's name must not remain when the new search brings no result.
  await expect(text(page, ayse.name)).toHaveCount(0);
});

test('the call centre objects to a writing error for a caller', async ({ page, openAs }) => {
  await openAs(nihal, 'hatvox/degerleme-itiraz-et');
  await findByIdentityNumber(page, hasan.tcKimlikNo);
  await objectTo(page, '676091', 'Basit Yazım Hatasından Kaynaklı İtiraz');
  await expect(text(page, 'Düzeltme Talebiniz TDUB iletilmiştir.')).toBeVisible();
});
