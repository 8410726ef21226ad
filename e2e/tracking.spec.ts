/*
 * Follows applications and their fees through a citizen's lists, and a usage log through an
 * institution's. The tests compare row counts before and after each action, so they depend on the
 * exact data that the server starts with. Each test gets a server of its own, so cancelling or
 * paying in one doesn't change the counts in another.
 */
import { readFile } from 'node:fs/promises';
import { belgin, nurten } from './people.ts';
import {
  choose,
  comeBack,
  dialog,
  download,
  listStatus,
  openTab,
  press,
  row,
  rows,
  search,
  tick,
} from './steps/common.ts';
import { cancelApplication, payFromRow, removeApplication } from './steps/tracking.ts';
import { expect, test } from './test.ts';

test('a citizen follows her applications, cancels one and takes it off her list', async ({
  page,
  openAs,
}) => {
  await openAs(nurten, 'basvuru-takip');
  await expect(rows(page)).toHaveCount(3);
  // A locator is looked up anew at each use, so this one still works after the tabs and the list
  // have changed.
  const received = row(page, '7002600892');
  await press(received, 'Taşınmazları görüntüle');
  await expect(dialog(page).getByRole('listitem')).toHaveCount(1);
  await press(dialog(page), 'Kapat');

  await openTab(page, 'LUMO Başvuruları');
  await expect(row(page, '7002606500')).toBeVisible();
  await openTab(page, 'Harita Başvuruları');
  await expect(row(page, '7002606051')).toBeVisible();
  await openTab(page, 'Tapu Başvuruları');
  // Back to the list with the received application, which the next steps cancel and remove.
  await openTab(page, 'Morvela Başvuruları');

  await cancelApplication(page, received);
  // Cancelling takes the row out of the list, 3 to 2, until cancelled ones are ticked.
  await expect(rows(page)).toHaveCount(2);
  await tick(page, 'İptal edilen');
  await expect(received).toContainText('Başvuru iptal edildi');
  await removeApplication(page, received);
  await expect(rows(page)).toHaveCount(4);
  await expect(received).toHaveCount(0);
});

test('an application leaves the fee pages once it is paid', async ({ page, openAs }) => {
  await openAs(nurten, 'harc-odeme');
  await expect(rows(page)).toHaveCount(1);
  // `rows(page)` can serve as the row because the list was just found to hold exactly one.
  await payFromRow(page, rows(page), '7002600892');
  await comeBack(page);
  await expect(listStatus(page)).toContainText('bulunamadı');

  // `payFromRow` names no fee and so pays all open ones of the application, which leaves this page
  // empty too.
  await openAs(nurten, 'hizmet-bedeli-odeme');
  await expect(listStatus(page)).toContainText('bulunamadı');
  await choose(page, 'İşlem türü', 'Harita');
  await expect(row(page, '7002606051')).toBeVisible();
});

test('an institution looks at one user’s usage and exports it', async ({ page, openAs }) => {
  await openAs(belgin, 'log-goruntule');
  await page.getByRole('combobox', { name: 'Kullanıcı' }).click();
  await page.getByRole('option', { name: belgin.name }).click();
  await page.keyboard.press('Escape');
  await tick(page, 'Kullanıcıya göre grupla');
  await press(page, 'Sorgula');
  await expect(row(page, belgin.name)).toHaveCount(2);
  // Both counts are 2, so every row shown carries her name.
  await expect(rows(page)).toHaveCount(2);

  await search(page, 'HAYIR');
  await expect(rows(page)).toHaveCount(1);
  const csv = await readFile(await (await download(page, 'CSV indir')).path(), 'utf8');
  // Without the `m` flag, `[^\n]*$` allows no further line: the file holds the header and the one
  // row that the search left.
  expect(csv).toMatch(/^Kullanıcı adı,Kuruluş,Ücretli,.*\r\n"Belgin Arpacı",[^\n]*$/);
  expect((await download(page, 'XLSX indir')).suggestedFilename()).toMatch(/^Log_\d+\.xlsx$/);
});
