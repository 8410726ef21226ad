/*
 * Searches real estates as an institution does, by owner, by system number and by place, and looks
 * at paging, empty results and failed requests. One test goes on from the search to a registered
 * debt and reads the debtor out of the request. The last one moves back and forth between form and
 * list, and then compares the requests it collected, so any step added before that point can
 * change the expected numbers.
 */
import { belgin, elif, kerem, osman, sevgi } from './people.ts';
import {
  answerOnce,
  button,
  choose,
  choosePlace,
  field,
  fill,
  findByIdentityNumber,
  listStatus,
  openTab,
  press,
  rows,
  search,
  sent,
  text,
} from './steps/common.ts';
import { enterDebt } from './steps/registration.ts';
import { expect, test } from './test.ts';

test('an institution searches by owner, by system number and by place', async ({
  page,
  openAs,
}) => {
  await openAs(sevgi, 'tasinmaz-ara');
  await expect(page.getByRole('tab')).toHaveCount(4);
  await findByIdentityNumber(page, osman.tcKimlikNo);
  // With 8 rows on a page, page 25 ends at 25 × 8 = 200 and starts at 193.
  await press(page, 'Sayfa 25');
  await expect(listStatus(page)).toHaveText('200 kayıttan 193–200 arası');
  await expect(page.getByRole('checkbox')).toHaveCount(0);
  // With 64 on a page, three pages hold 192 rows, so record 193 is now on page 4, with the last 8.
  // The user stays with the same records instead of landing on page 1.
  await choose(page, 'Sayfa başına', '64');
  await expect(button(page, 'Sayfa 4')).toHaveAttribute('aria-current');
  await expect(rows(page)).toHaveCount(8);

  await press(page, 'Geri');
  await choose(page, 'Kayıt durumu', 'Pasif');
  await findByIdentityNumber(page, kerem.tcKimlikNo);
  // An empty result has to say what was searched for: the owner's number and, below, the status.
  await expect(listStatus(page)).toContainText(`${kerem.tcKimlikNo} olan kişi adına`);
  await expect(listStatus(page)).toContainText('kayıt durumu: Pasif');

  await press(page, 'Geri');
  await openTab(page, 'Tasinmaz Sistem Numarasi ile Sorgula');
  await fill(page, 'Taşınmaz numarası', '20404344');
  await press(page, 'Sorgula');
  await expect(listStatus(page)).toHaveText('40 kayıttan 1–8 arası');

  await press(page, 'Geri');
  await openTab(page, 'Tasinmaz Bilgileri İle Sorgula');
  await choosePlace(page, ['ANKARA', 'Çankaya', 'Ballıbahçe M', '2310', '4']);
  await press(page, 'Sorgula');
  await expect(listStatus(page)).toHaveText('40 kayıttan 1–8 arası');
});

test('a debtor found by name is registered under her own number', async ({ page, openAs }) => {
  const seizures = sent(page, 'HacizTesisi');
  await openAs(sevgi, 'haciz-islemleri/tesis/kamu-haciz');
  await openTab(page, 'Ad Soyad / Ünvan ile Sorgula');
  await choosePlace(page, ['ANKARA', 'Çankaya', 'Selvili Tepe', '1245', '1', /No : 5$/]);
  // Typed key by key and in lower case, while the request at the end must carry the name as it is
  // kept for this person.
  await field(page, 'Malikin adı').pressSequentially('elif');
  await field(page, 'Malikin soyadı').pressSequentially('sarıdal');
  await press(page, 'Sorgula');
  await rows(page).getByRole('checkbox').check();
  await press(page, 'İleri');
  await enterDebt(page, '100', '2026/1', 'Kamu haczi');
  await press(page, 'İleri');
  await expect(text(page, /^İşlem kodu ?: \d/)).toBeVisible();
  // Sevgi's user number, 90, also begins the debtor's identity number.
  const debtor = `"BorcluKimlikNo":"${elif.tcKimlikNo}","BorcluAdi":"${elif.name}"`;
  // The field holds JSON as text, so the debtor is looked for as a piece of it. The quotation
  // marks are part of the piece, so the whole number has to match, not just its beginning.
  expect(seizures).toMatchObject([{ hacizIslemiTesis: expect.stringContaining(debtor) }]);
});

test('the search in the own area keeps its form and its ticks', async ({ page, openAs }) => {
  const provinces = sent(page, 'GetirIlTumLUMO');
  const offices = sent(page, 'GetirIlceByIlID');
  const neighbourhoods = sent(page, 'GetirMahalleByKurumID');
  const fetched = sent(page, 'GetirTasinmazIDDen');
  const box = (index: number) => rows(page).nth(index).getByRole('checkbox');
  await openAs(belgin, 'yetkili-tasinmaz-sorgula');
  await choosePlace(page, ['Ankara', 'Çankaya', 'Ballıbahçe M', '2310', '4']);
  await press(page, 'Sorgula');
  await box(0).check();

  await press(page, 'Geri');
  // The form was left as it was, so it can be sent again without choosing the place anew, and the
  // tick is still there.
  await press(page, 'Sorgula');
  await expect(box(0)).toBeChecked();
  await box(1).check();
  for (const name of ['Sayfa 2', 'Sayfa 1']) {
    // The wait starts before the press. Each page has to arrive before the next press, since the
    // number of requests is checked below.
    await Promise.all([page.waitForResponse('**/GetirTasinmazIDDen'), press(page, name)]);
  }
  await expect(text(page, '40 kayıttan 1–8 arası')).toBeVisible();
  // Both ticks are on page 1 and have survived the way to page 2 and back.
  await expect(rows(page).getByRole('checkbox', { checked: true })).toHaveCount(2);

  // When a page can't be fetched, the error is shown and the list stays at page 1.
  await answerOnce(page, 'GetirTasinmazIDDen', { success: false, error: 'Sayfa kapalı.' });
  await press(page, 'Sayfa 3');
  await expect(text(page, 'Sayfa kapalı.')).toBeVisible();
  await expect(text(page, '40 kayıttan 1–8 arası')).toBeVisible();
  await search(page, 'izmir');
  await expect(rows(page)).toHaveCount(0);

  const PageName = 'TasinmazSorgulayabilirMi';
  // The lists of places were asked for once each, although the user has been back at the form.
  expect(provinces).toEqual([{ PageName }]);
  expect(offices).toEqual([{ ilID: 28, PageName }]);
  expect(neighbourhoods).toEqual([{ kurumId: expect.any(Number), PageName }]);
  // Six requests: two searches, pages 2 and 1, the failed page 3 and the search for a word. The
  // bodies are all alike, so neither page nor word is found in them.
  expect(fetched).toEqual(Array(6).fill({ zeminId: 20404344, logla: false }));

  await press(page, 'Geri');
  await answerOnce(page, 'GetirIlceByIlID', { success: false });
  await press(page, /^Tapu müdürlüğü:/);
  await expect(text(page, 'Servisten kurum bilgileri gelmemiştir.')).toBeVisible();
  // Here the search itself fails, so there is no list to fall back on: the error appears and the
  // form stays open for another try.
  await answerOnce(page, 'GetirTasinmazIDDen', { success: false, error: 'Kayıt kapalı.' });
  await press(page, 'Sorgula');
  await expect(text(page, 'Kayıt kapalı.')).toBeVisible();
  await expect(button(page, 'Sorgula')).toBeVisible();
});
