/*
 * Drives the document dialogs in a browser and proves by SHA-256 digests that the bytes chosen are
 * the bytes that come out. The first two tests sign in through `open`, which leaves the dialog
 * with a document type chosen, and read the result from the server's own state with `arrived`. The
 * third works without signing in and checks its list through a download.
 */
import type { Page } from '@playwright/test';
import { createHash, randomBytes } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import { files } from '../server/files.ts';
import type { RunningServer } from '../server/server.ts';
import { nurten, type Person } from './people.ts';
import { pdf } from './steps/common.ts';
import { expect, test } from './test.ts';

test.use({ folder: 'dist/tryout/browser' });

/**
 * Sizes are in bytes. The names vary too: one has a space and Turkish letters, one an upper-case
 * extension. Their order here is the order in which the application must list them.
 */
const contents = { 'kisa.pdf': 1, 'tapu örneği.pdf': 1_000_000, 'mimari.PDF': 6_000_000 };

const digest = (bytes: Buffer) => createHash('sha256').update(bytes).digest('hex');

/** The files added to Nurten's application, by their original names, each with its digest. */
function arrived({ state }: RunningServer) {
  const user = state.world.row('users', state.world.userOf(nurten.tcKimlikNo, 'Vatandas')?.id ?? 0);
  return state.world.row('applications', 2260678).belgeler.flatMap(({ dosya }) => {
    const bytes = state.memory(files).of(user, dosya);
    // Drops the leading digits and underscore, so `12_scan.pdf` gives `scan.pdf`. A document
    // listed without bytes in memory is left out.
    return bytes ? [[dosya.replace(/^\d+_/, ''), digest(bytes)]] : [];
  });
}

async function open(page: Page, signIn: (who: Person) => Promise<void>) {
  await signIn(nurten);
  await page.goto('/#/dialogs');
  await page.getByRole('button', { name: 'Başvuruya belge ekle' }).click();
  const dialog = page.getByRole('dialog');
  await dialog.getByRole('combobox').click();
  await page.getByRole('option', { name: 'Kimlik belgesi, ön yüz' }).click();
  return dialog;
}

test('brings documents of every size to the application, byte for byte', async ({
  page,
  server,
  signIn,
}) => {
  const dialog = await open(page, signIn);
  const sent = Object.entries(contents).map(([name, size]) => pdf(name, randomBytes(size)));
  for (const file of sent) {
    await dialog.locator('input[type=file]').setInputFiles(file);
    await expect(dialog.getByText(file.name)).toBeVisible();
  }
  await dialog.getByRole('button', { name: 'Belgeleri ekle' }).click();
  // Playwright copies every request, which takes most of the time.
  await expect(page.getByText('Belgeler başvurunuza eklendi.')).toBeVisible({ timeout: 150_000 });
  await expect(dialog.getByText('mimari.PDF')).toBeHidden();
  expect(arrived(server)).toEqual(sent.map(({ name, buffer }) => [name, digest(buffer)]));
});

test('tells of a broken transfer once, and sends everything again over a slow connection', async ({
  page,
  server,
  signIn,
}) => {
  const dialog = await open(page, signIn);
  const file = pdf('scan.pdf', randomBytes(1_000_000));
  await dialog.locator('input[type=file]').setInputFiles(file);
  let chunks = 0;
  // Counts the requests and cuts the second, so the transfer breaks after it has begun.
  await page.route('**/resumable/upload', (route) =>
    ++chunks === 2 ? route.abort('connectionreset') : route.continue(),
  );
  await dialog.getByRole('button', { name: 'Belgeleri ekle' }).click();
  const message = page.getByRole('dialog', { name: 'Hata' });
  await expect(message).toContainText('Dosya adı : scan.pdf');
  await message.getByRole('button').click();
  // `dialog` is looked up by role alone at each use, so it is ambiguous until the error has
  // closed. A second error would also make the count two.
  await expect(page.getByRole('dialog')).toHaveCount(1);
  await expect(dialog.getByText('scan.pdf')).toBeVisible();

  await page.unroute('**/resumable/upload');
  // A CDP session exists in Chromium alone. Throughput is in bytes per second, so the megabyte
  // needs at least one second.
  const line = await page.context().newCDPSession(page);
  await line.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: 100,
    uploadThroughput: 1_000_000,
    downloadThroughput: 1_000_000,
  });
  await dialog.getByRole('button', { name: 'Belgeleri ekle' }).click();
  await expect(page.getByText('Belgeler başvurunuza eklendi.')).toBeVisible({ timeout: 60_000 });
  // Exactly one entry may exist: the broken first attempt must leave no second one.
  expect(arrived(server)).toEqual([['scan.pdf', digest(file.buffer)]]);
});

test('edits a list of documents on the device, and gives them back as they were', async ({
  page,
}) => {
  await page.goto('/#/dialogs');
  const open = page.getByRole('button', { name: 'Belgeleri düzenle' });
  await open.click();
  const dialog = page.getByRole('dialog');
  const file = pdf('scan.pdf', randomBytes(1_000_000));
  await dialog.locator('input[type=file]').setInputFiles(file);
  await dialog.getByRole('button', { name: 'Kapat' }).click();
  await open.click();
  // Waiting starts before the click, or a quick download could be missed.
  const download = page.waitForEvent('download');
  await dialog.getByRole('button', { name: 'Dosyayı İndir' }).click();
  const saved = await download;
  expect(saved.suggestedFilename()).toBe('scan.pdf');
  expect(digest(await readFile(await saved.path()))).toBe(digest(file.buffer));
});
