/*
 * Signs in users who act for a firm or an office, either with a password or through the gateway,
 * and follows them to the first page of their portal. On the way the application asks registries
 * about a company number or an identity number. The tests collect the bodies of these requests and
 * compare the whole list at the end, which shows what was asked, in which order, and that nothing
 * was asked twice.
 */
import type { Page, Request } from '@playwright/test';
import { press } from './steps/common.ts';
import { expect, test } from './test.ts';

const registries = /\/(YetkiKontrol|GirisIslemleri|LihkabSorgulaAsync)$/;

/** Collects the bodies of the requests to the registries from now on. */
function questions(page: Page): unknown[] {
  // Returned while still empty; the listener goes on adding to the same array. It has to be set up
  // before the first step that may ask a registry.
  const sent: unknown[] = [];
  page.on('request', (request: Request) => {
    if (registries.test(request.url())) sent.push(request.postDataJSON());
  });
  return sent;
}

const mersis = (page: Page) => page.getByLabel('MERSİS numarası');

const signIn = async (page: Page, role: string, tcKimlikNo: string) => {
  await page.goto('/');
  await press(page, 'Kurumsal giriş');
  await page.getByRole('radio', { name: role }).click();
  await page.getByLabel('T.C. kimlik numarası').fill(tcKimlikNo);
  await press(page, 'İleri');
  await page.getByLabel('Şifre', { exact: true }).fill('Morvela1');
  await press(page, 'Giriş yap');
};

const pickAtGateway = async (page: Page, name: string) => {
  await page.goto('/disari/e-devlet');
  await page.getByRole('link', { name: 'Değerleme / LİHKAB' }).click();
  await page.getByRole('button', { name }).click();
};

const expectFirstPage = async (page: Page, portal: string) => {
  // The end of the address is part of the pattern, so a page deeper in the portal doesn't pass.
  await expect(page).toHaveURL(new RegExp(`#/${portal}$`));
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('Ana sayfa');
};

test('signs a company in by its number, sends a double tap once, and stores its title', async ({
  page,
}) => {
  const sent = questions(page);
  await signIn(page, 'Şirket', '90000010932');
  await expect(page.getByText('Sayın Derya Ovalı')).toBeVisible();
  // Enter with an empty field must be answered on the page itself, without a request.
  await mersis(page).press('Enter');
  await expect(page.getByText('Numaranın 16 hanesini de girin')).toBeVisible();
  expect(sent).toEqual([]);

  // This number belongs to another company.
  await mersis(page).fill('0999000130200001');
  await mersis(page).press('Enter');
  await expect(page.getByRole('dialog')).toContainText('Numarayı kontrol edin');
  await page.getByRole('dialog').getByRole('button', { name: 'Tamam' }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  // Pasted text with a label and hyphens: the sixteen digits are picked out and sent in groups of
  // four, as 0999 0001 1010 0001.
  await mersis(page).fill('MERSİS: 0999-0001-1010-0001');
  await page.getByRole('button', { name: 'Doğrula' }).dblclick();
  await expectFirstPage(page, 'sirket');
  // One entry for the refused number and one for the accepted. A double click that was sent twice
  // would add a third.
  expect(sent).toEqual([
    { mersis_no: '0999 0001 3020 0001' },
    { mersis_no: '0999 0001 1010 0001' },
  ]);
  // If nothing was stored, the empty text makes the parse below fail, and the test with it.
  const kept = await page.evaluate(() => sessionStorage.getItem('SirketBilgileri') ?? '');
  expect(JSON.parse(kept)).toMatchObject({
    data: { unvan: 'Kumpınarı Tarım Ürünleri Sanayi ve Ticaret A.Ş.', vergino: '9990001101' },
  });
});

test('lets an estate agent in who is a merchant, but not as a tradesman', async ({ page }) => {
  const sent = questions(page);
  await signIn(page, 'Emlakçı', '90000011786');
  await press(page, 'Esnaf');
  await press(page, 'Tamam');
  await press(page, 'Tacir veya işletme');
  await expect(mersis(page)).toBeFocused();
  await page.keyboard.type('0999 0003');
  // Going back to the choice and on again must not lose the half-typed number.
  await press(page, 'Geri dön');
  await press(page, 'Tacir veya işletme');
  await expect(mersis(page)).toHaveValue('0999 0003');
  await mersis(page).fill('0999000360100001');
  await press(page, 'Giriş yap');
  await expectFirstPage(page, 'emlakci');
  // The attempt as a tradesman asks with an empty number. The second question carries the
  // company's digits without spaces, unlike the grouped form in the test above.
  expect(sent).toEqual([{ MersisNo: '' }, { MersisNo: '0999000360100001' }]);
});

test('lets a tradesman in without a number', async ({ page }) => {
  await signIn(page, 'Emlakçı', '90000011618');
  await press(page, 'Esnaf');
  await expectFirstPage(page, 'emlakci');
});

test('lets appraisers in by the number of their firm, and surveyors by their own', async ({
  page,
}) => {
  const sent = questions(page);
  await pickAtGateway(page, 'İrem');
  // This user has no office in the registry, so the first choice is refused and the other way in
  // must still be open.
  await press(page, 'LİHKAB');
  await expect(page.getByText('bürosu bulunamadı')).toBeVisible();
  await press(page, 'SPK Lisans');
  await mersis(page).fill('0999000390200001');
  await mersis(page).press('Enter');
  await expectFirstPage(page, 'degerlemeci');

  await pickAtGateway(page, 'Halil');
  await press(page, 'LİHKAB');
  await expectFirstPage(page, 'degerlemeci');
  // Surveyors are looked up by their identity number, with the company number empty; an
  // appraiser's question holds just the number of the firm.
  expect(sent).toEqual([
    { MersisNo: '', KimlikNo: '90000012080' },
    { mersisNo: '0999 0003 9020 0001' },
    { MersisNo: '', KimlikNo: '90000012226' },
  ]);
});
