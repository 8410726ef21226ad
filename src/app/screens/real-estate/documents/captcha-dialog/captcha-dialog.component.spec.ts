import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { MatButtonHarness } from '@angular/material/button/testing';
import { MatDialog } from '@angular/material/dialog';
import { MatInputHarness } from '@angular/material/input/testing';
import { environment } from '../../../../../environments/environment';
import { RootComponent } from '../../../../root.component';
import { DocumentPipeline } from '../document-pipeline';
import { CaptchaDialogComponent } from './captcha-dialog.component';

function setUp() {
  const shown = vi.spyOn(TestBed.inject(DocumentPipeline), 'show').mockReturnValue();
  const http = TestBed.inject(HttpTestingController);
  const page = TestbedHarnessEnvironment.documentRootLoader(TestBed.createComponent(RootComponent));
  const dialog = TestBed.inject(MatDialog).open(CaptchaDialogComponent, {
    data: { file_uuid: 'Ab 1' },
  });
  return {
    shown,
    dialog,
    captchas: () => http.match(`${environment.apihost}/api/captcha`),
    checks: () => http.match(`${environment.apihost}/api/get_file_data`),
    press: async (text: string | RegExp) =>
      (await page.getHarness(MatButtonHarness.with({ text }))).click(),
    refresh: async () =>
      (await page.getHarness(MatButtonHarness.with({ variant: 'icon' }))).click(),
    field: () => page.getHarness(MatInputHarness),
  };
}

it('checks the answer to the newest picture, and only a whole one', async () => {
  const { shown, dialog, captchas, checks, press, refresh, field } = setUp();
  const [first] = captchas();
  await refresh();
  const [second] = captchas();
  expect(first?.request.body).not.toEqual(second?.request.body);
  expect(first?.cancelled).toBe(true);
  second?.flush({ uuid: '2', svg: '<svg/>' });

  await (await field()).setValue('ABCD');
  await press('app_captcha_dialog_html_7');
  expect(checks()).toEqual([]);

  await (await field()).setValue('ABCDE');
  await press('app_captcha_dialog_html_7');
  const [wrong] = checks();
  expect(wrong?.request.body).toEqual({ file_code: 'Ab 1', refresh: '2', answer: 'ABCDE' });
  wrong?.flush({ success: false });
  captchas()[0]?.flush({ uuid: '3', svg: '<svg/>' });
  expect(await (await field()).getValue()).toBe('');
  expect(dialog.getState()).toBe(0);

  await (await field()).setValue('FGHJK');
  await press('app_captcha_dialog_html_7');
  const [right] = checks();
  expect(right?.request.body).toMatchObject({ refresh: '3', answer: 'FGHJK' });
  right?.flush({ success: true, data: { content: [] } });
  expect(shown).toHaveBeenCalledWith({ docDefinition: { content: [] }, file_uuid: 'Ab 1' });
  expect(dialog.getState()).not.toBe(0);
});
