// Taking a document, and checking one by its code.
import { expect, type Download, type Page } from '@playwright/test';
import { download, fill, pickFromMenu, row } from './steps.ts';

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
