// The steps of application tracking and the fee pages, for tests that cross portals.
import { expect, type Locator, type Page } from '@playwright/test';
import { payOn } from './payment.ts';
import { dialog, press, text } from './steps.ts';

/** Selects a tab or a sub-tab, such as "Kadastro Başvuruları". */
export const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click();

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
  const [tab] = await Promise.all([page.context().waitForEvent('page'), press(dialog(page), 'Aç')]);
  await payOn(tab, eTahsilatNo);
  await tab.close();
}
