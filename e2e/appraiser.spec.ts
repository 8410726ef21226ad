/*
 * Follows an appraiser from the application through payment to the record and the building
 * project, and then the passing on of a paid real estate to a colleague. What the same document
 * and the same button give is compared before and after payment, or on the colleague's side. Both
 * tests set up the map proxy before they sign in, and showProject ends on the map.
 */
import type { Page } from '@playwright/test';
import { baris, irem } from './people.ts';
import { addByNumber, passOn, removeAuthority, sendApplication } from './steps/appraiser.ts';
import {
  choose,
  dayAhead,
  dialog,
  fill,
  press,
  row,
  rows,
  search,
  sent,
  text,
} from './steps/common.ts';
import { informationOf } from './steps/documents.ts';
import { pay } from './steps/payment.ts';
import { expect, test } from './test.ts';

/** Flat 1 of Selvili Tepe 1245/1, and the parcel 1245/2 with its five owners. */
const [flat, plot] = [20406805, 20404175];

/**
 * Opens the first project of the real estate and agrees to the terms, after which the map appears.
 * The check for block 1245 fits both flats used here, but not a real estate elsewhere.
 */
async function showProject(page: Page, zeminId: number): Promise<void> {
  await press(row(page, String(zeminId)), /^Mimari proje/i);
  await dialog(page).getByRole('button', { name: 'Projeyi görüntüle' }).first().click();
  await press(page, 'Okudum ve Onaylıyorum');
  await expect(page.locator('#map canvas')).toBeVisible();
  await expect(dialog(page)).toContainText('Ada: 1245');
}

test('an appraiser applies, pays, and only then sees the record and the project', async ({
  page,
  openAs,
  useMapProxy,
}) => {
  await useMapProxy();
  await openAs(irem, 'basvuru-yap');
  await press(page, 'Sorgula');
  await expect(text(page, 'Bu ada ve parselde taşınmaz bulunamadı.')).toBeVisible();

  await choose(page, /^İl/, 'Ankara');
  await choose(page, 'Tapu müdürlüğü', 'Çankaya');
  await choose(page, 'Mahalle', 'Selvili Tepe');
  await fill(page, 'Ada (yoksa 0)', '1245');
  await fill(page, 'Parsel', '1');
  await press(page, 'Sorgula');
  // The end anchor keeps unit 1 apart from units such as 10 or 11.
  await choose(page, 'Bağımsız bölüm', /No : 1$/);
  await press(page, 'Ekle');
  await expect(text(page, 'Eklenen taşınmaz: 1')).toBeVisible();
  await addByNumber(page, plot);
  const eTahsilatNo = await sendApplication(page, 2);
  await expect(text(page, '579,00 TL')).toBeVisible();

  await press(page, 'Ödemeye geç');
  await press(row(page, eTahsilatNo), /^Taşınmazları görüntüle/);
  // One row for the flat and one for each of the parcel's five owners make six.
  await expect(rows(dialog(page))).toHaveCount(6);
  await press(dialog(page), 'Kapat');

  await page.goto('/#/degerlemeci/tasinmaz-sorgula');
  // The flat is still unpaid, so the filter for paid ones would hide it.
  await page.getByRole('checkbox', { name: 'Yalnızca ödenenler' }).uncheck();
  await expect(row(page, String(flat))).toContainText('Ödeme Bekliyor');
  expect(await informationOf(page, flat)).toContain('ÜCRET ÖDENMESİ YAPILMAMIŞ');
  await press(row(page, String(flat)), /^Mimari proje/);
  await expect(text(page, 'geçerli bir ödemeniz yok')).toBeVisible();

  await pay(page, eTahsilatNo);
  await search(page, String(flat));
  await expect(row(page, String(flat))).toContainText(/Ödendi\s*Kalan gün\s*30/);
  expect(await informationOf(page, flat)).toContain('MÜLKİYET BİLGİLERİ');
  await showProject(page, flat);
});

test('an appraiser passes a real estate on, and the other one uses and gives up the authority', async ({
  page,
  openAs,
  useMapProxy,
}) => {
  // Nothing is paid in this test, so this flat must already be paid for in the server's data.
  const paidFlat = 20406847;
  await useMapProxy();
  await openAs(irem, 'yetki-ver');
  await passOn(
    page,
    paidFlat,
    { ...baris, mersisNo: '0999000416100001', telefon: '5990000204' },
    await dayAhead(page, 1),
  );
  await page.goto('/#/degerlemeci/yetkiverdigim-tasinmazlar');
  await press(row(page, String(paidFlat)), /^Yetki bilgileri/);
  await expect(dialog(page)).toContainText(baris.name);

  await openAs(baris, 'yetkilendirildigim-tasinmazlar');
  expect(await informationOf(page, paidFlat)).toContain('MÜLKİYET BİLGİLERİ');
  // Listening starts before the project is opened, as that sends the request.
  const published = sent(page, 'AddToGeoserver');
  await showProject(page, paidFlat);
  // The request holds JSON text within a string, so stringify puts a backslash before each inner
  // quote, and the pattern has to match those too.
  expect(JSON.stringify(published)).toMatch(/IslemId\\":1181882,\\"withAuthority\\":true/);

  // Loads the list afresh, without the open project over it.
  await page.reload();
  await removeAuthority(page, paidFlat);
  await expect(row(page, String(paidFlat))).toHaveCount(0);
});
