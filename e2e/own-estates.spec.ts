import type { Page, Request } from '@playwright/test';
import { expect, test } from './test.ts';

const operation = '**/genel/api/AktifKullanicininTasinmazlari';
const list = '/#/vatandas/tasinmazlar-liste';

const rows = (page: Page) => page.getByRole('main').getByRole('listitem');
const state = (page: Page) => page.getByRole('main').getByRole('status').filter({ hasText: /./ });
async function search(page: Page, text: string) {
  const field = page.getByRole('textbox', { name: 'Ara' });
  await field.fill(text);
  await field.press('Enter');
}

/** The bodies that go to an operation from now on. */
function sent(page: Page, name: string): unknown[] {
  const bodies: unknown[] = [];
  page.on('request', (request: Request) => {
    if (request.url().endsWith(name)) bodies.push(request.postDataJSON());
  });
  return bodies;
}

test('a citizen finds what she owns from the menu, and searches as Turkish writes', async ({
  page,
  signIn,
}) => {
  const asked = sent(page, '/AktifKullanicininTasinmazlari');
  await signIn('90000010178');
  await page.getByRole('button', { name: 'Menü' }).click();
  const menu = page.getByRole('navigation');
  await menu.getByRole('button', { name: 'Taşınmazlar', exact: true }).click();
  await menu.getByRole('button', { name: 'Taşınmazlarım' }).click();
  await expect(rows(page)).toHaveCount(3);
  expect(asked).toEqual([{ sayfadakiKayitSayisi: 8, sayfaNo: 1, aramaMetni: '', filter_type: '' }]);

  await search(page, 'İZMİR');
  await expect(rows(page)).toHaveCount(2);
  await search(page, 'ızmır');
  await expect(state(page)).toContainText('Elif Sarıdal');
  await expect(state(page)).toContainText('“ızmır” aramasına uygun taşınmaz bulunamadı');
  await page.getByRole('button', { name: 'Aramayı temizle' }).click();
  await expect(rows(page)).toHaveCount(3);
});

test('a larger page size on a late page leads to the last one there is', async ({
  page,
  signIn,
}) => {
  await signIn('90000010314');
  await page.goto(list);
  await page.getByRole('button', { name: 'Sayfa 25' }).click();
  await expect(state(page)).toHaveText('200 kayıttan 193–200 arası');
  await page.getByLabel('Sayfa başına').click();
  await page.getByRole('option', { name: '64' }).click();
  await expect(page.getByRole('button', { name: 'Sayfa 4' })).toHaveAttribute('aria-current');
  await expect(rows(page)).toHaveCount(8);
});

test('never says that somebody owns nothing before the registry has said so', async ({
  page,
  signIn,
}) => {
  const answer = Promise.withResolvers<undefined>();
  await page.route(operation, async (route) => {
    await answer.promise;
    await route.fulfill({ json: { success: false, error: 'Tapu sistemi kapalı.' } });
  });
  await signIn('90000010178');
  await page.goto(list);
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('Taşınmazlarım');
  const owner = page.getByText('adına');
  await expect(owner).toHaveCount(0);
  answer.resolve(undefined);
  await expect(page.getByText('Tapu sistemi kapalı.')).toBeVisible();
  await expect(owner).toHaveCount(0);

  await page.unroute(operation);
  await page.getByRole('button', { name: 'Yeniden dene' }).click();
  await expect(rows(page)).toHaveCount(3);
});

test('an institution chooses in what way land is encumbered for it', async ({ page, signIn }) => {
  const asked = sent(page, '/KurumaAitLehtariOlduguTasinmazlar');
  await signIn('90000011304', 'Kurum');
  await page.goto('/#/kurum/lehtar-tasinmazlar-liste');
  await search(page, 'Bornova');
  const type = page.getByLabel('Lehtar türü');
  await type.click();
  await page.getByRole('option', { name: 'İpotek' }).click();
  await expect(rows(page)).toHaveCount(5);
  expect(asked).toEqual([
    { sayfadakiKayitSayisi: 8, sayfaNo: 1, lehtarTipi: 4, aramaMetni: 'Bornova' },
  ]);
  await type.click();
  await page.getByRole('option', { name: 'Beyan' }).click();
  await expect(state(page)).toHaveText(
    'Beyan kaydında lehtarı Yelkovan Bankası A.Ş. (kurum numarası 620007) olan ve " Bornova " aramasına uygun taşınmaz bulunamadı.',
  );
});
