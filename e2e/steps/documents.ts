// Ordering and taking a document, and checking one by its code.
import { expect, type Download, type Locator, type Page } from '@playwright/test';
import { readFileSync } from 'node:fs';
import { dialog, download, fill, pickFromMenu, press, row, shareBox } from './common.ts';

/** What the next document says and where its QR code leads, once the server has registered it. */
export async function watchRegistered(page: Page) {
  const response = await page.waitForResponse(/\/Generate(Ucretli)?File$/);
  const body = response.request().postDataJSON() as { file_data: string; qrURL?: string | null };
  return { printed: body.file_data, qrURL: body.qrURL };
}

/** Takes the information document of a real estate in the list, and returns what it says. */
export async function informationOf(page: Page, zeminId: number): Promise<string> {
  const registered = watchRegistered(page);
  await pickFromMenu(row(page, String(zeminId)), /İşlemler/, 'Taşınmaz bilgileri');
  await download(page, 'Oluştur');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  return (await registered).printed;
}

export const captcha = (page: Page) => page.getByRole('img', { name: 'Güvenlik kodu' });

/** Types the letters of the picture, in lower case, and waits for the document. */
export async function checkDocument(page: Page): Promise<Download> {
  const svg = await captcha(page).evaluate(async ({ src }: HTMLImageElement) =>
    (await fetch(src)).text(),
  );
  await fill(page, 'Güvenlik kodu', svg.replace(/<[^>]*>/g, '').toLowerCase());
  return download(page, 'Doğrula');
}

/**
 * Orders the document of the open request page for these real estates, and goes on to "my
 * documents". Returns the e-collection number.
 */
export async function orderFor(page: Page, ...estates: string[]): Promise<string> {
  for (const estate of estates) await shareBox(page, estate).check();
  await press(page, 'Başvur');
  return confirmOrder(page);
}

/** Answers the question and the fee message of an order. Returns the e-collection number. */
export async function confirmOrder(page: Page): Promise<string> {
  await press(dialog(page).filter({ hasText: 'istiyor musunuz' }), 'Başvur');
  await expect(dialog(page)).toContainText('e-tahsilat numarası');
  const number = /(\d+) e-tahsilat/.exec(await dialog(page).innerText())?.[1] ?? '';
  await press(dialog(page), 'Belgelerim');
  await expect(page).toHaveURL(/belgelerim$/);
  return number;
}

/** Takes the PDF of a paid row of "my documents". */
export const takeDocument = (paidRow: Locator): Promise<Download> =>
  download(paidRow, /Belgeyi görüntüle/);

/** How many pages a saved PDF has. */
export const pagesOf = async (file: Download): Promise<number> => {
  const bytes = readFileSync(await file.path(), 'latin1');
  expect(bytes.slice(0, 5)).toBe('%PDF-');
  return Number(/\/Type \/Pages\s[^>]*\/Count (\d+)/.exec(bytes)?.[1]);
};
