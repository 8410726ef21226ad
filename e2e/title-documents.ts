// The steps of ordering and taking a title document.
import { expect, type Download, type Locator, type Page } from '@playwright/test';
import { dialog, download, press, row } from './steps.ts';

/**
 * Orders the document of the open request page for these real estates, and goes on to "my
 * documents". Returns the e-collection number.
 */
export async function orderFor(page: Page, ...estates: string[]): Promise<string> {
  for (const estate of estates) await row(page, estate).getByRole('checkbox').check();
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
