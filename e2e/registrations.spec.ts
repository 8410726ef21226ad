/*
 * Drives the registration wizards for a building management and a tax office while the page runs
 * on a controlled clock. The first test carries the journal entry of a declaration into its
 * lifting, then tries to lift the same entry again. The second lets the wait for a signature run
 * out and compares what the page sent with the row the server holds.
 */
import { hasan, okan, sevgi } from './people.ts';
import { button, dialog, fill, press, rows, sent, text } from './steps/common.ts';
import {
  chooseShares,
  enterDebt,
  findRegistration,
  journalled,
  sign,
} from './steps/registration.ts';
import { expect, test } from './test.ts';

const cankaya = { il: 'ANKARA', office: 'Çankaya' };

// The clock has to be in place before the app loads, or timers already started would escape it;
// fastForward below depends on it.
test.beforeEach(({ page }) => page.clock.install());

test('a building management declares a debt, and lifts it once', async ({ page, openAs }) => {
  await openAs(okan, 'beyan-islemleri/ortak-giderlere-katilim-payi-tesisi');
  await chooseShares(page, hasan.tcKimlikNo, 318507164);
  await enterDebt(page, '1234,56', '15/3');
  await press(page, 'İleri');
  // The way back to the earlier step is locked while the signature is outstanding, and opens again
  // once the entry is journalled.
  await expect(button(page, 'Tapu kaydı')).toBeDisabled();
  expect(await sign(page)).toContain('Borç Miktarı: 1234,56 ₺');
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
  // Collected from before the wizard opens, since the length of this list ends the polling loop
  // below.
  const updates = sent(page, 'eImzaIslemDurumuGuncelle');
  await openAs(sevgi, 'haciz-islemleri/tesis/miras-haciz');
  await chooseShares(page, hasan.tcKimlikNo, 318507164);
  await fill(page, 'Mirasçı', 'Ece Kiremitçi');
  await enterDebt(page, '900', '2026/79', 'Mirasçı kamu haczi');
  await press(page, 'İleri');
  await expect(text(page, 'İmza bekleniyor')).toBeVisible();

  // Each poll is answered before the next. In one burst, the last request could overtake a poll.
  for (let tick = 0; tick < 60 && !updates.length; tick++) {
    // The wait for the answer starts before the clock moves, so a quick answer isn't missed. Sixty
    // ticks of 5000 ms allow at most 300 seconds of page time.
    await Promise.all([page.waitForResponse(/imza/i), page.clock.fastForward(5000)]);
  }
  await expect(dialog(page)).toContainText('Elektronik imza için bekleme sona erdi.');
  await expect(text(page, 'Sorgu bilgileri')).toBeVisible();
  const operation = server.state.world.table('registrations').at(-1);
  expect(updates[0]).toEqual({ islemKodu: operation?.islemKodu });
  // The server keeps the unsigned operation, but without a journal number.
  expect(operation).toMatchObject({ mirasciAdi: 'Ece Kiremitçi', imzaDurumu: 2, yevmiye: null });
});
