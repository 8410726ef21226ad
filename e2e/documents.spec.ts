import type { Download, Page } from '@playwright/test';
import { captchas } from '../server/areas/site/captcha.ts';
import type { RunningServer } from '../server/server.ts';
import { pagesOf } from './pdf.ts';
import { expect, test } from './test.ts';

const pictureOf = (page: Page) => page.getByRole('img', { name: 'Güvenlik kodu' });

/** Reads the picture as only this test can, and waits for the document. */
async function solve(page: Page, { state }: RunningServer): Promise<Download> {
  await expect(pictureOf(page)).toBeVisible();
  const letters = [...state.memory(captchas).values()].at(-1) ?? '';
  await page.getByLabel('Güvenlik kodu').fill(letters.toLowerCase());
  const [file] = await Promise.all([
    page.waitForEvent('download'),
    page.getByRole('button', { name: 'Doğrula' }).click(),
  ]);
  return file;
}

test('an owner takes the document of a real estate, and anyone checks it by its link', async ({
  page,
  server,
  signIn,
  browser,
}) => {
  await signIn('90000010178');
  await page.goto('/#/vatandas/tasinmazlar-liste');
  await page.getByRole('listitem').first().getByRole('button', { name: 'İşlemler' }).click();
  await page.getByRole('menuitem', { name: 'Taşınmaz bilgileri' }).click();
  const [file] = await Promise.all([
    page.waitForEvent('download'),
    page.getByRole('button', { name: 'Oluştur' }).click(),
  ]);
  expect(await pagesOf(file)).toBe(3);
  await expect(page.getByText('Belge cihazınıza kaydedildi.')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  const registered = server.state.world.table('registered-documents').at(-1);
  const text = JSON.stringify(registered?.belge);
  expect(text).toContain('1/1) Elif Sarıdal ');
  expect(text).not.toContain('90000010178');

  const elsewhere = await browser.newPage({ locale: 'tr-TR' });
  await elsewhere.goto(`${server.url}/?belge=${registered?.kod ?? ''}`);
  expect(await pagesOf(await solve(elsewhere, server))).toBe(3);
  await elsewhere.close();
});

test('a visitor types the code of a document, and has another try with the picture', async ({
  page,
  server,
}) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'Navigasyon' }).click();
  const field = page.getByLabel('Online İşlemler');
  await field.press('Enter');
  await expect(page.getByText('Belgenin üzerindeki kodu yazın')).toBeVisible();
  await field.fill(' 48172036 ');
  await field.press('Enter');
  const first = await pictureOf(page).getAttribute('src');
  await page.getByLabel('Güvenlik kodu').fill('00000');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Yeniden deneyin.')).toBeVisible();
  await expect(pictureOf(page)).not.toHaveAttribute('src', first ?? '');
  expect(await pagesOf(await solve(page, server))).toBe(1);
});
