import { TestBed } from '@angular/core/testing';
import { messages } from '../../../../testing/messages';
import { openScreen } from '../../../../testing/open';
import { answer, refuse, unanswered } from '../../../../testing/server';
import { button, dialogText, fieldErrors, isDisabled, text } from '../../../../testing/shown';
import { press, type } from '../../../../testing/user';
import { formFieldDefaults } from '../../../core/kit/form-field-defaults';
import { DegerlemeciYetkiVerComponent } from './degerlemeci-yetki-ver.component';

const list = 'GetirYetkiVerilebilecekBasvurular';
const grant = 'app_yetki_ver_dialog_html_15';

afterEach(() => vi.useRealTimers());

it('finds a real estate on the device, and grants it only with a valid form', async () => {
  vi.setSystemTime(new Date(2027, 0, 31, 15));
  TestBed.configureTestingModule({ providers: [formFieldDefaults] });
  await openScreen(DegerlemeciYetkiVerComponent);
  const data = [
    { ID: 1, ZeminId: 500, Il: 'İZMİR', Mahalle: 'Dere', Ada: 12, Parsel: 5 },
    { ID: 2, ZeminId: 600, Il: 'ANKARA' },
  ];
  await answer(list, { success: true, data });
  await type('app_liste_html_18', 'izmir');
  await press('app_liste_html_18');
  expect(text()).not.toContain('ANKARA');

  await press('app_yetki_ver_ts_14');
  expect(text()).toContain('Dere 12/5');
  const fields = [
    ['app_yetki_ver_dialog_html_1', '03.03.2027', '04.03.2027', 'app_date_field_4'],
    ['app_yetki_ver_dialog_html_3', '90000012158', '90000012159', 'app_tcno_input_html_4'],
    ['Mersis numarası', '0999 0004 1610 0001', '0999 0004 1610 000', 'app_mersis_sorgula_ts_1'],
    ['app_yetki_ver_dialog_html_11', '(599) 000-0204', '(599) 000-020', 'app_phone_field_1'],
  ] as const;
  for (const [label, right] of fields) await type(label, right);
  for (const [label, right, wrong, fault] of fields) {
    await type(label, wrong);
    expect(fieldErrors()).toEqual([fault]);
    expect(isDisabled(button(grant)), label).toBe(true);
    await type(label, right);
  }

  await press(grant);
  expect(JSON.parse(JSON.stringify(await refuse('YetkiVer')))).toEqual({
    yetkiData: {
      ...{ tc: '90000012158', mersisno: '0999 0004 1610 0001', tel: '5990000204' },
      ...{ yetkiBitisTarihi: new Date(2027, 2, 3).toISOString(), BasvuruId: 1, ZeminId: 500 },
    },
  });
  expect(messages()).toEqual(['warning: Yetki işleminde hata alınmıştır.']);
  await press(grant);
  await answer('YetkiVer');
  expect(dialogText()).toBeUndefined();
  expect(unanswered()).toContain(list);
});
