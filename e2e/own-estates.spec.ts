/*
 * Tests the lists of properties: searching, paging, printing, and what they show when the registry
 * fails or is slow. Some tests record the requests with sent, others intercept the list operation
 * with page.route and later lift the route to see the list recover. Recorders, routes and held
 * answers are set up before the action that sends the request.
 */
import { watchRegistered } from './steps/documents.ts';
import { elif, osman, tolga } from './people.ts';
import {
  button,
  choose,
  dialog,
  download,
  goByMenu,
  listStatus,
  press,
  rows,
  search,
  sent,
  text,
  title,
} from './steps/common.ts';
import { expect, test } from './test.ts';

test('a citizen finds what she owns from the menu, and searches from any keyboard', async ({
  page,
  signIn,
}) => {
  // Starts recording before sign-in, so the comparison below also proves that nothing but this one
  // request went out on the way to the list.
  const asked = sent(page, 'AktifKullanicininTasinmazlari');
  await signIn(elif);
  await goByMenu(page, 'Taşınmazlar', 'Taşınmazlarım');
  await expect(rows(page)).toHaveCount(3);
  expect(asked).toEqual([{ sayfadakiKayitSayisi: 8, sayfaNo: 1, aramaMetni: '', filter_type: '' }]);

  await search(page, 'İZMİR');
  await expect(rows(page)).toHaveCount(2);
  await search(page, 'ZEYTİNLİK');
  await expect(rows(page)).toHaveCount(1);
  await search(page, 'Izmir ');
  await expect(rows(page)).toHaveCount(2);
  await search(page, 'izmirli');
  await expect(listStatus(page)).toContainText('Elif Sarıdal');
  await expect(listStatus(page)).toContainText('“izmirli” aramasına uygun taşınmaz bulunamadı');
  await press(page, 'Aramayı temizle');
  await expect(rows(page)).toHaveCount(3);
});

test('keeps search box and rows in agreement when the line is lost', async ({ page, openAs }) => {
  const operation = '**/AktifKullanicininTasinmazlari';
  const box = page.getByRole('search').getByRole('textbox');
  await openAs(elif, 'tasinmazlar-liste');
  await search(page, 'izmir ');
  await expect(rows(page)).toHaveCount(2);
  await page.route(operation, (route) => route.abort());
  await press(page, 'Aramayı temizle');
  await press(dialog(page), 'Tamam');
  // The box goes back to the last search that was answered, because its rows are still on the
  // screen. It shows the trimmed “izmir”, not the “izmir ” that was typed.
  await expect(box).toHaveValue('izmir');
  await expect(rows(page)).toHaveCount(2);
  await search(page, 'ankara');
  await press(dialog(page), 'Tamam');
  await expect(box).toHaveValue('izmir');

  // Not awaited yet: the watcher has to be in place before printing starts, and its result is
  // there only after the document is made.
  const registered = watchRegistered(page);
  await press(page, 'Yazdır');
  await download(page, 'Oluştur');
  expect((await registered).printed).toContain('"Arama: “izmir”"');

  await page.unroute(operation);
  await press(page, 'Aramayı temizle');
  await expect(rows(page)).toHaveCount(3);
});

test('a larger page size on a late page leads to the last one there is', async ({
  page,
  openAs,
}) => {
  await openAs(osman, 'tasinmazlar-liste');
  await press(page, 'Sayfa 25');
  await expect(listStatus(page)).toHaveText('200 kayıttan 193–200 arası');
  await choose(page, 'Sayfa başına', '64');
  // Page 25 at 8 a page starts at row 193. At 64 a page, 200 rows fill three pages and leave 200 −
  // 192 = 8 for the fourth, which is now the last.
  await expect(button(page, 'Sayfa 4')).toHaveAttribute('aria-current');
  await expect(rows(page)).toHaveCount(8);
});

test('never shows an empty list before the registry has answered', async ({ page, openAs }) => {
  const operation = '**/AktifKullanicininTasinmazlari';
  // Holds the registry's answer back until the test has looked at the waiting page.
  const answer = Promise.withResolvers<undefined>();
  await page.route(operation, async (route) => {
    await answer.promise;
    await route.fulfill({ json: { success: false, error: 'Tapu sistemi kapalı.' } });
  });
  await openAs(elif, 'tasinmazlar-liste');
  await expect(title(page)).toHaveText('Taşınmazlarım');
  const owner = text(page, 'adına');
  // Counts only while the answer is held; the same check after the failure makes sure that an
  // error isn't shown as an empty list either.
  await expect(owner).toHaveCount(0);
  answer.resolve(undefined);
  await expect(text(page, 'Tapu sistemi kapalı.')).toBeVisible();
  await expect(owner).toHaveCount(0);

  await page.unroute(operation);
  await press(page, 'Yeniden dene');
  await expect(rows(page)).toHaveCount(3);
});

test('an institution filters the encumbrances in its favour by kind', async ({ page, openAs }) => {
  const asked = sent(page, 'KurumaAitLehtariOlduguTasinmazlar');
  await openAs(tolga, 'lehtar-tasinmazlar-liste');
  await search(page, 'Bornova');
  await choose(page, 'Lehtar türü', 'İpotek');
  await expect(rows(page)).toHaveCount(5);
  // A single request, though the search came first: without a kind nothing is asked, and the text
  // typed earlier goes along once a kind is chosen.
  expect(asked).toEqual([
    { sayfadakiKayitSayisi: 8, sayfaNo: 1, lehtarTipi: 4, aramaMetni: 'Bornova' },
  ]);
  await choose(page, 'Lehtar türü', 'Beyan');
  await expect(listStatus(page)).toHaveText(
    'Beyan kaydında lehtarı Yelkovan Bankası A.Ş. (kurum numarası 620007) olan ve " Bornova " aramasına uygun taşınmaz bulunamadı.',
  );
});
