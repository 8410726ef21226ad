import { TestBed } from '@angular/core/testing';
import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { MatButtonHarness } from '@angular/material/button/testing';
import { MatDialogHarness } from '@angular/material/dialog/testing';
import { MatSnackBarHarness } from '@angular/material/snack-bar/testing';
import { RootComponent } from '../../root.component';
import { MessageService } from './message.service';

const short = 'k'.repeat(64);
const long = 'u'.repeat(65);

function setUp() {
  const messages = TestBed.inject(MessageService);
  const page = TestbedHarnessEnvironment.documentRootLoader(TestBed.createComponent(RootComponent));
  return { messages, page, dialogs: () => page.getAllHarnesses(MatDialogHarness) };
}

it('shows short messages in a snack bar, and longer texts in one dialog', async () => {
  const { messages, page, dialogs } = setUp();
  const onClose = vi.fn();
  expect(messages.showError('')).toBeNull();
  expect(messages.showSuccess(short, onClose)).toBeNull();
  expect(await (await page.getHarness(MatSnackBarHarness)).getMessage()).toContain(short);

  expect(messages.showWarning(long, onClose)).toBeTruthy();
  expect(messages.showInfo(long)).toBe(false);
  const [dialog, ...others] = await dialogs();
  expect(others).toEqual([]);
  expect(await dialog?.getText()).toContain(long);
  // A screen reader says the dialog's title and the focused button, so that one has the text too.
  const spoken = document.activeElement?.getAttribute('aria-describedby')?.split(' ').at(-1) ?? '';
  expect(document.getElementById(spoken)?.textContent.trim()).toBe(long);
  expect(onClose).not.toHaveBeenCalled();
  await dialog?.close();
  expect(onClose).toHaveBeenCalledExactlyOnceWith();
  expect(messages.showWarning(long)).toBeTruthy();
});

it.each([
  ['app_confirm_dialog_html_1', ''],
  ['app_message_service_ts_1', true],
])('hands the outcome of a forced dialog to its caller: %s', async (button, result) => {
  const { messages, page } = setUp();
  const onClose = vi.fn();
  messages.showInfo('Kısa', true, true, onClose);
  await (await page.getHarness(MatButtonHarness.with({ text: button }))).click();
  expect(onClose).toHaveBeenCalledExactlyOnceWith(result);
});

it.each([
  ['Yetkiniz yok', 'own', 'Yetkiniz yok'],
  ['', 'own', 'own'],
  [{ code: 5 }, 'own', 'own'],
  [' ', undefined, 'app_api_interceptor_ts_5'],
  [undefined, undefined, 'app_api_interceptor_ts_5'],
])('never leaves a refusal untold: %j, %s', async (reason, fallback, told) => {
  const { messages, page } = setUp();
  messages.showRefusal(reason, fallback);
  expect(await (await page.getHarness(MatSnackBarHarness)).getMessage()).toContain(told);
});
