import { hasan, okan, sevgi } from './people.ts';
import { chooseShares, enterDebt, findRegistration, journalled, sign } from './registrations.ts';
import { button, choose, dialog, download, fill, press, row, rows, sent, text } from './steps.ts';
import { expect, test } from './test.ts';

const cankaya = { il: 'ANKARA', office: 'Çankaya' };

test.beforeEach(({ page }) => page.clock.install());

test('a tax office seizes a share, finds it in its list and lifts it', async ({
  page,
  openAs,
  server,
}) => {
  const encumbrance = () =>
    server.state.world.table('annotations').find(({ aciklama }) => aciklama.endsWith('2026/77'));
  await openAs(sevgi, 'haciz-islemleri/tesis/kamu-haciz');
  await chooseShares(page, hasan.tcKimlikNo, 318507164);
  await enterDebt(page, '12500,75', '2026/77', 'İhtiyati haciz');
  await press(page, 'İleri');
  await expect(text(page, /^İşlem kodu/)).toBeInViewport();
  await download(page, 'Talep yazısını aç');
  expect(encumbrance()).toBeUndefined();

  const letter = await sign(page);
  expect(letter).toContain('Borç Miktarı: 12500,75 ₺');
  expect(letter).toContain(`KN:${hasan.tcKimlikNo} / ${hasan.tcKimlikNo}`);
  const entry = await journalled(page);
  expect(encumbrance()).toMatchObject({ hisseId: 318507164, durum: 'Aktif' });
  await download(page, 'Cevap yazısı');

  await openAs(sevgi, 'haciz-islemleri/haciz-takip');
  await expect(rows(page).first()).toContainText(entry.number);
  await choose(page, 'İşlem tipi', 'Terkin');
  await expect(rows(page)).toHaveCount(1);
  await download(page, /^Talep yazısını görüntüle/);

  await openAs(sevgi, 'haciz-islemleri/terkin/kamu-haciz');
  await findRegistration(page, { ...cankaya, ...entry }, 'İhtiyati haciz');
  await press(page, 'İleri');
  await fill(page, 'Dosya numarası', '2026/78');
  await press(page, 'İleri');
  await row(page, '318507164').getByRole('checkbox').check();
  await press(page, 'İleri');
  expect(await sign(page)).toContain('2026/77 sayılı haciz yazısı');
  expect((await journalled(page)).number).not.toBe(entry.number);
  expect(encumbrance()?.durum).toBe('Pasif');
});

test('a building management declares a debt, and lifts it once', async ({ page, openAs }) => {
  await openAs(okan, 'beyan-islemleri/ortak-giderlere-katilim-payi-tesisi');
  await chooseShares(page, hasan.tcKimlikNo, 318507164);
  await enterDebt(page, '1234,56', '15/3');
  await press(page, 'İleri');
  await expect(button(page, 'Tapu kaydı')).toBeDisabled();
  expect(await sign(page)).toContain('Borç Miktarı: 1234.56 ₺');
  const entry = { ...cankaya, ...(await journalled(page)) };
  await expect(button(page, 'Tapu kaydı')).toBeEnabled();

  await openAs(okan, 'beyan-islemleri/ortak-giderlere-katilim-payi-terkini');
  await findRegistration(page, entry);
  await fill(page, 'Dosya numarası', '15/4');
  await press(page, 'İleri');
  await sign(page);
  await journalled(page);
  await press(page, 'Yeni beyan terkini');
  await findRegistration(page, entry);
  await expect(dialog(page)).toContainText('Bu beyan daha önce terkin edilmiş.');

  await openAs(okan, 'beyan-islemleri/beyan-yapilan-islemler');
  await expect(rows(page)).toHaveCount(5);
});

test('a seizure that nobody signs ends, and its wizard starts anew', async ({
  page,
  openAs,
  server,
}) => {
  const updates = sent(page, 'eImzaIslemDurumuGuncelle');
  await openAs(sevgi, 'haciz-islemleri/tesis/miras-haciz');
  await chooseShares(page, hasan.tcKimlikNo, 318507164);
  await fill(page, 'Mirasçı', 'Ece Kiremitçi');
  await enterDebt(page, '900', '2026/79', 'Mirasçı kamu haczi');
  await press(page, 'İleri');
  await expect(text(page, 'İmza bekleniyor')).toBeVisible();

  await page.clock.runFor(300_000);
  await expect(dialog(page)).toContainText('Elektronik imza için bekleme sona erdi.');
  await expect(text(page, 'Sorgu bilgileri')).toBeVisible();
  const operation = server.state.world.table('registrations').at(-1);
  expect(updates[0]).toEqual({ islemKodu: operation?.islemKodu });
  expect(operation).toMatchObject({ mirasciAdi: 'Ece Kiremitçi', imzaDurumu: 2, yevmiye: null });
});
