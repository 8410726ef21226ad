// The steps of application tracking and the fee pages.
import { expect, type Locator, type Page } from '@playwright/test';
import { button, dialog, newTab, press, text } from './common.ts';
import { payOn } from './payment.ts';

export async function cancelApplication(page: Page, row: Locator): Promise<void> {
  await press(row, 'Başvuruyu iptal et');
  await press(dialog(page), 'İptal et');
  await expect(text(page, 'Başvurunuz iptal edildi.').first()).toBeVisible();
}

export async function removeApplication(page: Page, row: Locator): Promise<void> {
  await press(row, 'Başvuruyu kaldır');
  await press(dialog(page), 'Kaldır');
  await expect(text(page, 'Başvuru listenizden kaldırıldı.').first()).toBeVisible();
}

/** Goes from a row of a fee page to the payment page, and pays all open fees of its application. */
export async function payFromRow(page: Page, row: Locator, eTahsilatNo: string): Promise<void> {
  await row.getByRole('button', { name: / öde\b/ }).click();
  const tab = await newTab(button(dialog(page), 'Aç'));
  await payOn(tab, eTahsilatNo);
  await tab.close();
}
