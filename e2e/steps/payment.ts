// The payment page, which the development server plays.
import { expect, type Page } from '@playwright/test';

type FeeName = 'Tapu harcı' | 'Döner sermaye ücreti' | 'Değerleme ücreti' | 'Ek değerleme ücreti';

/** Pays on a payment page that is already open: the one fee that is named, or all that are open. */
export async function payOn(tab: Page, eTahsilatNo: string, fee?: FeeName): Promise<void> {
  await tab.getByRole('textbox', { name: 'e-Tahsilat numarası' }).fill(eTahsilatNo);
  await tab.getByRole('button', { name: 'Sorgula' }).click();
  if (fee) {
    const panel = tab.getByRole('region', { name: fee, exact: true });
    await panel.getByRole('button', { name: 'Öde' }).click();
    await expect(panel.getByText('Ödendi')).toBeVisible();
  } else {
    // "Tümünü öde" comes first when several fees are open.
    await tab.getByRole('button', { name: 'Öde' }).first().click();
    await expect(tab.getByRole('status')).toContainText('Ödeme tamamlandı');
  }
}

/** Pays in a new tab and closes it again. The application's page stays as it is. */
export async function pay(page: Page, eTahsilatNo: string, fee?: FeeName): Promise<void> {
  const tab = await page.context().newPage();
  await tab.goto('/disari/harc-odeme');
  await payOn(tab, eTahsilatNo, fee);
  await tab.close();
}
