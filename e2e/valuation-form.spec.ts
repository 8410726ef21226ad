/*
 * Enters and edits valuation forms as several appraisers, and checks both what the page shows and
 * what the server keeps. Because `server.state.world` hands out live data, a test can hold on to a
 * row or table and look at it again after a later save.
 */
import { randomBytes } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { baris, belgin, irem } from './people.ts';
import {
  button,
  choose,
  choosePlace,
  dialog,
  download,
  field,
  press,
  row,
  rows,
  search,
  sent,
  text,
} from './steps/common.ts';
import { answerCriteria, answerDetails } from './steps/valuation.ts';
import { expect, test } from './test.ts';

test('an appraiser enters a form with a photograph, finds it and changes it', async ({
  page,
  openAs,
  server,
}) => {
  const photo = randomBytes(300_000);
  await openAs(irem, 'tasinmaz-bilgi-formu');
  // The `$` keeps the pattern from also matching a unit such as `No: 50`.
  await choosePlace(page, ['ANKARA', 'Çankaya', 'Selvili Tepe', '1245', '1', /No: 5$/]);
  await press(page, 'İleri');
  await answerCriteria(page);
  await press(page, 'İleri');
  await answerDetails(page);
  await page
    .locator('input[type=file]')
    .setInputFiles({ name: 'mutfak.jpg', mimeType: 'image/jpeg', buffer: photo });
  await press(page, 'İleri');
  await expect(page.getByRole('main')).toContainText(/Selvili Tepe\s*Ada\s*1245\s*Parsel\s*1/);
  // This row is read again after the edit below, so it has to be the stored object itself, not a
  // copy.
  const saved = server.state.world.table('valuation-forms').at(-1);
  expect(saved?.yanitlar).toMatchObject({
    NetAlan: '107.5',
    BulunduguKat: '-1',
    OdaSayisi: '3+1',
    TakdirEdilenDeger: '6450000.50',
    TasinmazKullanimAmaci: 1,
  });

  await openAs(irem, 'tasinmaz-degerleme-takip');
  await expect(rows(page)).toHaveCount(3);
  const entered = rows(page).first();
  await press(entered, 'Belgeleri görüntüle');
  const file = await download(row(dialog(page), 'mutfak.jpg'), 'Dosyayı İndir');
  expect(readFileSync(await file.path()).equals(photo)).toBe(true);
  await press(dialog(page), 'Kapat');

  await press(entered, 'Düzenle');
  await expect(field(page, 'Değerin geçerli olduğu tarih')).toHaveValue('02.03.2026');
  await expect(button(page, 'Kaydet')).toBeFocused();
  await press(page, 'Kaydet');
  // The first save is refused. The answer about rent is the one thing changed before the second,
  // which closes the dialog.
  await expect(text(page, 'Eksik veya hatalı alanları düzeltin.')).toBeVisible();
  await choose(page, 'Taşınmaz kirada mı?', 'Evet');
  await press(page, 'Kaydet');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  expect(saved?.yanitlar['KiradaMi']).toBe('1');

  await search(page, '20405260');
  await expect(rows(page)).toHaveCount(1);
});

test('a number is sent as it was meant, or is refused at its field', async ({ page, openAs }) => {
  // Listens from before the page opens, and fills up while the test runs.
  const updates = sent(page, 'GuncelleTasinmazDegerlemeForm');
  await openAs(belgin, 'tasinmaz-degerleme-takip');
  await press(rows(page).first(), 'Düzenle');
  // Each entry holds a label, a text to refuse, part of the expected message and a text to accept.
  // `750.000` is refused because its point could group thousands or mark decimals, whereas
  // `6.450.000` can only be grouped.
  for (const [label, typed, reason, meant] of [
    ['Taşınmazın değeri (TL)', '750.000', 'Tam sayıysa 750000, ondalıklıysa 750,00', '6.450.000'],
    ['Aylık kira (TL)', '12500,505', 'en fazla 2 basamak', '12.500,50'],
    ['Net alan (m²)', '12-', 'Sayı olarak okunamıyor', '1.250,5'],
  ] as const) {
    const input = field(page, label);
    await input.clear();
    await input.pressSequentially(typed);
    await press(page, 'Kaydet');
    await expect(text(page, reason)).toBeVisible();
    await expect(input).toBeFocused();
    await input.fill(meant);
    await expect(text(page, reason)).toHaveCount(0);
  }
  await press(page, 'Kaydet');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // One element means that the three refused saves sent nothing. `1.250,5` must go out as
  // `1250.5`.
  expect(updates).toMatchObject([
    { form: expect.stringMatching(/"1250.5".*"12500.50".*"6450000"/) },
  ]);
});

test('saving a stored form unchanged changes nothing', async ({ page, openAs, server }) => {
  const forms = server.state.world.table('valuation-forms');
  // Without the copy, the live table would be compared with itself.
  const before = structuredClone(forms);
  for (const [who, count] of [
    [irem, 2],
    [baris, 1],
    [belgin, 2],
  ] as const) {
    await openAs(who, 'tasinmaz-degerleme-takip');
    await expect(rows(page)).toHaveCount(count);
    // `all()` doesn't wait for rows, so the count above must hold first.
    for (const form of await rows(page).all()) {
      await press(form, 'Düzenle');
      await press(page, 'Kaydet');
      await expect(page.getByRole('dialog')).toHaveCount(0);
    }
  }
  expect(forms).toEqual(before);
});
