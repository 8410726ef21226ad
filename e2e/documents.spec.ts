/*
 * Follows documents from the form that creates them to the check by code, which asks for the
 * letters of a picture and then downloads a PDF. Several tests reach into the server's tables,
 * either to read what was registered or to plant a record before the page asks for it. The
 * downloaded files are judged by their number of pages or by their raw bytes, and the registered
 * ones by the text that was sent to the server.
 */
import { readFileSync } from 'node:fs';
import { elif, riza } from './people.ts';
import { tick } from './steps/common.ts';
import { captcha, checkDocument, informationOf, pagesOf } from './steps/documents.ts';
import { expect, test } from './test.ts';

test('an owner takes the document of a real estate, and anyone checks it by its link', async ({
  page,
  server,
  signIn,
  stranger,
}) => {
  await signIn(elif);
  await page.goto('/#/vatandas/tasinmazlar-liste');
  await page.getByRole('listitem').first().getByRole('button', { name: 'İşlemler' }).click();
  await page.getByRole('menuitem', { name: 'Taşınmaz bilgileri' }).click();
  // The wait for the download starts together with the click, since a quick download could
  // otherwise be over before anybody listens.
  const [file] = await Promise.all([
    page.waitForEvent('download'),
    page.getByRole('button', { name: 'Oluştur' }).click(),
  ]);
  expect(await pagesOf(file)).toBe(3);
  await expect(page.getByText('Belge cihazınıza kaydedildi.')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  // The newest record is the document just taken. Its text names the owner with the share, but
  // must not contain the identity number.
  const registered = server.state.world.table('registered-documents').at(-1);
  const text = JSON.stringify(registered?.belge);
  expect(text).toContain('1/1) Elif Sarıdal ');
  expect(text).not.toContain('90000010178');

  await stranger.goto(`/?belge=${registered?.kod ?? ''}`);
  expect(await pagesOf(await checkDocument(stranger))).toBe(3);
});

test('a proxy who may not see encumbrances is told so where the list does not know it', async ({
  openAs,
  page,
  server,
}) => {
  const { world } = server.state;
  const { hisseId } = world.row('mortgages', 41206);
  // A copy of an existing authority, moved to the mortgaged share. The new values stand after the
  // spread so that they replace the copied ones, and the row is added before the page opens, so
  // that the list can take it into account.
  world.table('authorities').push({
    ...world.row('authorities', 83108),
    id: world.newId(),
    hisseId,
    verenId: world.row('shares', hisseId).malikId,
    alanId: world.personOf(riza.tcKimlikNo)?.id ?? 0,
  });
  await openAs(riza, 'degerleme-talep-et');
  await tick(page, 'Yetki aldığım taşınmazlar');
  await tick(page, 'VEKİL');
  const estate = world.row('shares', hisseId).tasinmazId;
  expect(await informationOf(page, estate)).toContain('görme yetkisi olan takyidat');

  await openAs(riza, 'degerleme-talep-et');
  // The counterpart: for this real estate the document must not mention encumbrances at all, so
  // the notice doesn't simply stand in each document.
  const own = await informationOf(page, 20406455);
  expect(own).not.toContain('takyidat');
});

test('a visitor types the code of a document, and has another try with the picture', async ({
  page,
}) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'Navigasyon' }).click();
  const field = page.getByLabel('Online İşlemler');
  await field.press('Enter');
  await expect(page.getByText('Belgenin üzerindeki kodu girin')).toBeVisible();
  // The spaces around and within the code must not matter: this has to find the document 48172036.
  await field.fill(' 4817 2036 ');
  await field.press('Enter');
  // Kept to prove that a wrong answer brings a new picture, not the same one again.
  const first = await captcha(page).getAttribute('src');
  await page.getByLabel('Güvenlik kodu').fill('00000');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Yeniden deneyin.')).toBeVisible();
  await expect(captcha(page)).not.toHaveAttribute('src', first ?? '');
  expect(await pagesOf(await checkDocument(page))).toBe(1);
});

test('a document that somebody made up fetches and embeds nothing, and links only to web pages', async ({
  page,
  server,
}) => {
  const outside = 'https://a.example/tapu';
  // The pattern covers the address with both endings used below, .png and .exe, so a request for
  // either of them ends in the error.
  await page.route(`${outside}**`, () => {
    throw new Error('The document has fetched a file');
  });
  const found = server.state.world
    .table('registered-documents')
    .find(({ kod }) => kod === '48172036');
  if (!found) throw new Error('The sample document is missing');
  // One ordinary web link among things that must not get into the PDF: a link to an app, one
  // inside a drawing, a remote picture and embedded files. Without compression the objects of the
  // PDF stay readable as text, which the search below relies on.
  found.belge = {
    content: [
      { text: 'Uygulama', link: 'intent:#Intent;package=a.example;end' },
      { text: 'Sayfa', link: 'https://www.example.org/' },
      { image: 'photo', width: 9, linkToFile: 'file' },
      { svg: '<svg><a href="intent:b"><rect width="9" height="9"/></a></svg>' },
      { attachment: 'file' },
    ],
    images: { photo: `${outside}.png` },
    attachments: { file: { src: `${outside}.exe`, name: 'tapu.exe' } },
    files: { 'tapu.exe': { src: 'data:;base64,TVo=' } },
    compress: false,
  };
  await page.goto('/?belge=48172036');
  // In latin1 each byte becomes one character, so the binary parts of the PDF can't upset the
  // search.
  const pdf = readFileSync(await (await checkDocument(page)).path(), 'latin1');
  // The pattern finds links, embedded files and scripts alike, so a list with this single entry
  // also says that there are none of the others.
  expect(pdf.match(/\/(URI \(.*|EmbeddedFile\b|Filespec\b|JavaScript\b)/g)).toEqual([
    '/URI (https://www.example.org/)',
  ]);
});

test('a document is checked with all icons, however slowly the first page comes', async ({
  page,
}) => {
  // Set before the page is opened, as the scripts load with it. The script that contains the
  // public layout comes two seconds late, the others as soon as they are fetched, so the dialog's
  // code can be there before the page's.
  await page.route('**/*.js', async (route) => {
    const response = await route.fetch();
    const hasPage = (await response.text()).includes('app-public-layout');
    if (hasPage) await new Promise((resolve) => setTimeout(resolve, 2000));
    await route.fulfill({ response });
  });
  await page.goto('/?belge=48172036');
  await expect(captcha(page)).toBeVisible();
  await expect(page.getByRole('dialog').locator('mat-icon svg').first()).toBeVisible();
});
