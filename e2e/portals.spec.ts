import type { Portal } from '../server/world/tables.ts';
import { expect, test } from './test.ts';

const users: [portal: Portal, tcKimlikNo: string, heading: string][] = [
  ['Vatandas', '90000010178', 'Ana sayfa'],
  ['Sirket', '90000010932', 'Ana sayfa'],
  ['Kurum', '90000011236', 'Ana sayfa'],
  ['Emlakci', '90000011540', 'Ana sayfa'],
  ['Degerlemeci', '90000012080', 'Ana sayfa'],
  ['Hatvox', '90000012462', 'Portal Giriş Ekranları'],
];

for (const [portal, tcKimlikNo, heading] of users) {
  test(`opens the portal ${portal}`, async ({ page, signIn }) => {
    await signIn(tcKimlikNo, portal);
    await expect(page.getByRole('heading', { level: 1 })).toHaveText(heading);
    await page.getByRole('button', { name: 'Menü' }).click();
    await expect(page.getByRole('navigation').locator('[aria-current]')).toBeVisible();
  });
}
