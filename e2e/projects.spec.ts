/*
 * Follows the documents of a building project from upload to viewer. The first test uploads,
 * replaces and removes a file and compares the bytes that the server holds; the second filters the
 * existing records and opens an approved drawing. The upload goes in chunks, and a route handler
 * interferes with one of them to test that it resumes.
 */
import { randomBytes } from 'node:crypto';
import { documentFiles } from '../server/areas/project/rules.ts';
import { belgin } from './people.ts';
import {
  button,
  dialog,
  field,
  pickFromMenu,
  press,
  row,
  rows,
  text,
  tick,
} from './steps/common.ts';
import { chooseLocation, describeDocument, pickTiff } from './steps/institution.ts';
import { expect, test } from './test.ts';

test('a drawing uploads completely despite a dropped connection, as does another of the same name', async ({
  page,
  openAs,
  server,
}) => {
  // Same length and same file name below, so only the content can tell the two apart.
  const [first, second] = [randomBytes(300_000), randomBytes(300_000)];
  // A function, so that each check reads the server's memory as it is then.
  const registered = () => [...server.state.memory(documentFiles).values()];
  await openAs(belgin, 'belge-gonder');
  await chooseLocation(page, 'Ankara', 'Gölbaşı', /Gökçepınar/, '187', '7');
  await press(page, 'Yeni kayıt');
  await describeDocument(page, 'Tadilat Projesi', 'E-1');
  await pickTiff(page, 'plan.tif', first);

  // The server takes the second chunk, but its answer is lost.
  let chunks = 0;
  await page.route('**/resumable/upload', async (route) => {
    // Counts the requests and lets all but the second go on unchanged, also those sent after the
    // upload resumes.
    if (++chunks !== 2) return route.fallback();
    // Passes on only the first 500 bytes of the chunk. To finish, the page has to ask how far the
    // server got: going on after the full chunk would leave a gap, and sending it again would
    // repeat 500 bytes.
    const { arr, ...chunk } = route.request().postDataJSON() as { arr: number[] };
    await route.fetch({ postData: { ...chunk, arr: arr.slice(0, 500) } });
    return route.abort();
  });
  await press(page, 'Kaydet');
  await press(page, 'Tamam');
  // The upload has begun for this record, so its description can't change before the file is
  // complete.
  await expect(field(page, 'Konu')).toBeDisabled();
  await press(page, 'Devam Et');
  await expect(row(page, 'E-1')).toContainText('300000');
  await expect(text(page, 'Beklemede')).toBeVisible();
  // One element that is true means both that a single file is registered and that it has every
  // byte in order.
  expect(registered().map((bytes) => bytes.equals(first))).toEqual([true]);

  await press(row(page, 'E-1'), /Dosya gönder/);
  await expect(field(page, 'Belge numarası')).toBeDisabled();
  await pickTiff(page, 'plan.tif', second);
  await press(page, 'Kaydet');
  await expect(row(page, 'E-1')).toBeVisible();
  // Still a single file: the second has taken the place of the first, despite the equal name.
  expect(registered().map((bytes) => bytes.equals(second))).toEqual([true]);

  await press(row(page, 'E-1'), /Dosyayı kaldır/);
  await press(dialog(page), 'Kaldır');
  await expect(row(page, 'E-1')).not.toContainText('300000');
  await pickFromMenu(row(page, 'E-1'), /İşlemler/, /proje/i);
  await expect(text(page, 'mimari projesi bulunamadı')).toBeVisible();
});

test('rejected records are listed, and an approved one opens in the viewer', async ({
  page,
  openAs,
  useMapProxy,
}) => {
  await useMapProxy();
  await openAs(belgin, 'belge-gonder');
  await press(page, /kurum belgeleri 6/);
  await expect(rows(page)).toHaveCount(3);
  // The same button a second time takes its filter back, so that the query below starts without
  // it.
  await press(page, /kurum belgeleri 6/);

  await chooseLocation(page, 'Ankara', 'Çankaya');
  // These criteria would narrow the query further; they are taken out so that district and state
  // alone decide.
  for (const name of ['Mahalle', 'Başlangıç tarihi', 'Bitiş tarihi']) {
    await press(page, `${name}: Sorgudan çıkar`);
  }
  await tick(page, 'Onaylandı');
  await press(page, 'Sorgula');
  await expect(rows(page)).toHaveCount(1);
  await press(row(page, 'Selvili Tepe'), /Ayrıntılar/);
  await expect(rows(page)).toHaveCount(4);
  // An approved record can be looked at, but its file can be neither sent nor removed.
  await expect(button(page, /Dosya gönder|Dosyayı kaldır/)).toHaveCount(0);
  await pickFromMenu(row(page, 'E-824-85'), /İşlemler/, /proje/i);
  await press(page, 'Okudum ve Onaylıyorum');
  await expect(dialog(page)).toContainText('Ada: 1245');
  await expect(page.locator('#map canvas')).toBeVisible();
  await press(page, 'Kapat');
  await press(page, 'Geri');
  await expect(row(page, 'Selvili Tepe')).toBeVisible();
});
