import { messages } from '../../../../testing/messages';
import { openDialog } from '../../../../testing/open';
import { answer } from '../../../../testing/server';
import { press } from '../../../../testing/user';
import { MimariProjeDialogComponent } from './mimari-proje-dialog.component';

it.each([
  ['Yetkiniz yok.', 'Yetkiniz yok. app_mimari_proje_dialog_ts_3'],
  [{ code: 5 }, 'app_mimari_proje_dialog_ts_1'],
  [undefined, 'app_mimari_proje_dialog_ts_2'],
])('closes after telling of the refusal %j', async (error, message) => {
  const data = { DosyaId: '12', ZeminId: 0, IslemId: 4, withAuthority: true };
  const { results } = await openDialog(MimariProjeDialogComponent, data);
  expect(await answer('AddToGeoserver', { success: false, error })).toEqual({
    element: '{"DosyaId":"12","ZeminId":null,"IslemId":4,"withAuthority":true}',
  });
  expect(messages()).toEqual([`error: ${message}`]);
  expect(results).toEqual([]);
  await press('app_message_service_ts_1');
  expect(results).toHaveLength(1);
});
