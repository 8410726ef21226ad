import type { Page } from '@playwright/test';
import { captchas } from '../server/areas/site/captcha.ts';
import type { RunningServer } from '../server/server.ts';
import { pay, payOn } from './payment.ts';
import { cem, elif, nurten } from './people.ts';
import { button, dialog, download, fill, press, row, rows, sent, text } from './steps.ts';
import { expect, test } from './test.ts';
import { confirmOrder, orderFor, takeDocument } from './title-documents.ts';

/** Waits until a document is registered for a request on this real estate. */
async function registeredFor({ state: { world } }: RunningServer, estateId: number) {
  const find = () =>
    world
      .table('registered-documents')
      .find((one) => world.find('document-requests', one.belgeTalebiId)?.tasinmazId === estateId);
  await expect.poll(find).toBeDefined();
  const { kod = '', qrURL, belge } = find() ?? {};
  return { kod, qrURL, printed: JSON.stringify(belge) };
}

/** Playwright keeps every tab visible, so it never tells a page that the user is back. */
const comeBack = (page: Page) =>
  page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));

test('an owner orders a deed, pays it in two parts and takes it, and anyone checks it', async ({
  page,
  openAs,
  server,
  browser,
}) => {
  await openAs(elif, 'tapu-senedi');
  const number = await orderFor(page, '20406868');
  const ordered = row(page, number);
  await expect(ordered).toContainText('2 Adet Ödeme Bekleniyor');

  await press(ordered, /Tapu harcını öde/);
  const opening = page.context().waitForEvent('page');
  await dialog(page).getByRole('button').last().click();
  await payOn(await opening, number, 'Tapu harcı');
  await comeBack(page);
  await expect(ordered).toContainText('Döner Sermaye Ödenmedi');
  await expect(button(ordered, /Belgeyi görüntüle|iptal/)).toHaveCount(0);
  await pay(page, number);
  await comeBack(page);

  await takeDocument(ordered);
  const { kod, qrURL, printed } = await registeredFor(server, 20406868);
  expect(printed).toContain('Elif Sarıdal - Tam');
  expect(printed).toContain(`adresinden) ${kod} kodunu`);
  expect(printed).not.toContain(elif.tcKimlikNo);
  expect(printed.length).toBeLessThan(300_000);

  const visitor = await browser.newPage({ locale: 'tr-TR' });
  await visitor.goto(qrURL ?? '');
  await expect(visitor.getByRole('main')).toContainText('Selvili Tepe');
  await expect(visitor.getByRole('main')).not.toContainText('Sarıdal');
  await visitor.goto(`${server.url}/?belge=${kod}`);
  await expect(visitor.getByRole('img', { name: 'Güvenlik kodu' })).toBeVisible();
  await fill(visitor, 'Güvenlik kodu', [...server.state.memory(captchas).values()].at(-1) ?? '');
  expect((await download(visitor, 'Doğrula')).suggestedFilename()).toMatch(/\.pdf$/);
  await visitor.close();
});

test('a company orders and takes the document of a mortgage in its favour', async ({
  page,
  openAs,
  server,
}) => {
  await openAs(cem, 'ipotek-belgesi');
  await row(page, '20407308').getByRole('radio').check();
  await press(page, 'İpotekleri görüntüle');
  await row(dialog(page), '41215').getByRole('checkbox').check();
  await press(dialog(page), /başvur/i);
  await pay(page, await confirmOrder(page));
  await page.reload();

  await takeDocument(rows(page).first());
  const { printed, qrURL } = await registeredFor(server, 20407308);
  expect(printed).toContain('Hasan Kiremitçi');
  expect(qrURL).toBeNull();
});

test('a deed whose form is missing is not registered, and the next press gets it', async ({
  page,
  openAs,
  server,
}) => {
  const registrations = sent(page, 'GenerateUcretliFile');
  await page.route('**/tapu-senedi-mavi.png', (route) => route.abort(), { times: 1 });
  await openAs(nurten, 'belgelerim');
  const paid = row(page, '20405260').filter({ hasText: 'Tapu senedi' });
  await press(paid, /Belgeyi görüntüle/);
  await expect(text(page, 'Bir hata meydana geldi.')).toBeVisible();
  await expect(text(page, 'Bir hata meydana geldi.')).toBeHidden();
  expect(registrations).toEqual([]);

  await takeDocument(paid);
  const { qrURL } = await registeredFor(server, 20405260);
  await page.goto(qrURL ?? '');
  await expect(page.getByRole('img', { name: 'Parselin sınırları' })).toBeVisible();
});
