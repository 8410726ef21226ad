import { openDialog } from '../../../../../testing/open';
import { hasButton } from '../../../../../testing/shown';
import { press, type } from '../../../../../testing/user';
import { TerkinDosyaNoDialogComponent } from './terkin-dosya-no-dialog.component';

it('offers its button once there is a number, and closes with that number', async () => {
  const { results } = await openDialog(TerkinDosyaNoDialogComponent, {});
  expect(hasButton('app_terkin_dosya_no_dialog_html_3')).toBe(false);
  await type('app_terkin_dosya_no_dialog_html_1', '2024/1-2.3');
  await press('app_terkin_dosya_no_dialog_html_3');
  expect(results).toEqual(['2024/1-2.3']);
});
