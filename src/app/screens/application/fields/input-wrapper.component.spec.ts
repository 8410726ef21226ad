import { openScreen } from '../../../../testing/open';
import { fieldErrors } from '../../../../testing/shown';
import { type } from '../../../../testing/user';
import { getBasvuruForm5Data } from '../rules/descriptors';
import { InputWrapperComponent } from './input-wrapper.component';

it('says what is wrong with an identity number, also when it has eleven digits', async () => {
  const { fields, group } = getBasvuruForm5Data([
    { bilgiid: 1, aciklama: 'tcno', giristuru: 'kullanici', zorunlumu: 1, yardim: 'x' } as never,
  ]);
  const [{ controlname, controlconfig }] = fields as [(typeof fields)[number]];
  await openScreen(InputWrapperComponent, {
    frmGrp: group,
    frmControlName: controlname,
    input_type: 'tcno',
    controlconfig,
  });
  for (const [typed, line] of [
    ['', ['app_input_wrapper_1']],
    ['9000001024', ['app_tcno_input_html_2']],
    ['90000010247', ['app_tcno_input_html_4']],
    ['90000010246', []],
  ] as const) {
    await type('bilgi_1_bilgiadi', typed);
    expect(fieldErrors()).toEqual(line);
  }
});
