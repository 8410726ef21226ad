import { openScreen } from '../../../../../testing/open';
import { settle } from '../../../../../testing/settle';
import { field, fieldErrors } from '../../../../../testing/shown';
import { type } from '../../../../../testing/user';
import { BorcBilgisiComponent, DebtForm } from './borc-bilgisi.component';

it('refuses a typed decimal point at the field, but not the points that it writes itself', async () => {
  const { componentInstance } = await openScreen(BorcBilgisiComponent<string>);
  const { borcMiktari } = (componentInstance as { borcluFormGroup: DebtForm<string> })
    .borcluFormGroup.controls;
  const label = 'app_borc_bilgisi_component_html_12';
  await type(label, '1250.75');
  expect([borcMiktari.valid, field(label).value]).toEqual([false, '1250.75']);
  expect(fieldErrors()).toEqual(['app_decimal_field_7']);

  await type(label, '1250,75');
  expect([borcMiktari.value, field(label).value]).toEqual(['1250,75', '1.250,75']);
  const box = field(label);
  box.value = '1.2509,75';
  box.dispatchEvent(new InputEvent('input', { data: '9', inputType: 'insertText' }));
  await settle();
  expect([borcMiktari.value, borcMiktari.valid, fieldErrors()]).toEqual(['12509,75', true, []]);
});

it('takes an empty amount and 0 for no debt, and says so at the field', async () => {
  const { componentInstance } = await openScreen(BorcBilgisiComponent<string>);
  const { borcMiktari } = (componentInstance as { borcluFormGroup: DebtForm<string> })
    .borcluFormGroup.controls;
  const label = 'app_borc_bilgisi_component_html_12';
  expect(fieldErrors()).toEqual([]);
  for (const text of ['', '', '0', '0,00', '500', '']) {
    await type(label, text);
    expect([field(label).value, borcMiktari.value, borcMiktari.valid]).toEqual([
      text,
      text,
      text === '500',
    ]);
    expect(fieldErrors()).toEqual(text === '500' ? [] : ['app_borc_bilgisi_component_html_17']);
  }
});
