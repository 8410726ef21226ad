import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { TestBed } from '@angular/core/testing';
import { MatButtonHarness } from '@angular/material/button/testing';
import { MatCheckboxHarness } from '@angular/material/checkbox/testing';
import { MatDialog } from '@angular/material/dialog';
import { RootComponent } from '../../root.component';
import { UserAgreementDialogComponent } from './user-agreement-dialog.component';

const [accept, close] = ['app_user_agreement_dialog_html_4', 'app_user_agreement_dialog_html_3'];

it('takes no consent without the tick, and says what is missing', async () => {
  const page = TestbedHarnessEnvironment.documentRootLoader(TestBed.createComponent(RootComponent));
  const open = () => {
    const results: unknown[] = [];
    const data = { title: 'sozlesme_5_baslik', agreement_content: 'sozlesme_5_sozlesme' };
    const dialog = TestBed.inject(MatDialog).open(UserAgreementDialogComponent, { data });
    dialog.afterClosed().subscribe((result) => results.push(result));
    return results;
  };
  const press = async (text: string) =>
    (await page.getHarness(MatButtonHarness.with({ text }))).click();
  const alert = () => document.querySelector('[role=alert]')?.textContent.trim();

  const agreed = open();
  const box = await page.getHarness(MatCheckboxHarness);
  expect(alert()).toBe('');
  await press(accept);
  expect(alert()).toBe('app_user_agreement_dialog_html_2');
  await box.check();
  await box.uncheck();
  await press(accept);
  expect(agreed).toEqual([]);
  await box.check();
  await press(accept);
  expect(agreed).toEqual(['AGREEMENT_OK']);

  const refused = open();
  await (await page.getHarness(MatCheckboxHarness)).check();
  await press(close);
  expect(refused).toEqual(['']);
});
