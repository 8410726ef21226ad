import { DegerlemeFormAlani } from '../../../core/api/records-valuation';
import { applyChoice, processCode, toControls, toPairs } from './form-values';
import { formField, options } from '../../../../testing/valuation-fields';

const day = new Date(2026, 2, 5);

it.each([
  ['a Lookup sends its key, even 0', 1, options, 6, 0],
  ['a Lookup without options counts as yes/no', 1, undefined, 1, '1'],
  ['a Check sends the id of its option', 2, options, 5, '5'],
  ['"Evet"', 2, undefined, 1, '1'],
  ['a typed zero', 5, undefined, '0', '0'],
  ['a zero stored as a number', 6, undefined, 0, 0],
  ['an untouched stored date', 3, undefined, day.toISOString(), day.toISOString()],
])('sends and shows again: %s', (_, kind, Lookups, held, Value) => {
  const fields = [formField('A', kind, { Lookups })];
  const form = toControls(fields);
  form.formGroup.setValue({ A: held });
  expect(toPairs(form)).toEqual([{ Key: 'A', Value }]);
  expect(toControls(fields, { A: Value }).formGroup.value).toEqual({ A: held });
});

it('sends pairs in the order of the fields, and none for "Hayır" or an unknown option', () => {
  const form = toControls(
    [
      formField('Text', 4, { IstenecekSira: 2 }),
      formField('Day', 3, { IstenecekSira: 1 }),
      formField('No', 2, { ZorunluMu: '1' }),
      formField('Gone', 1, { Lookups: options }),
    ],
    { Text: 'x', Gone: 99, Other: 'y' },
  );
  expect(form.formGroup.valid).toBe(false);
  form.formGroup.patchValue({ Day: day, No: 0 });
  expect(form.formGroup.valid).toBe(true);
  expect(toPairs(form)).toEqual([
    { Key: 'Day', Value: day.toISOString() },
    { Key: 'Text', Value: 'x' },
  ]);
});

it.each([
  [options, 5, '111'],
  [options, 6, '101'],
  [undefined, 1, '111'],
  [undefined, 0, '101'],
  [undefined, null, undefined],
])('forms the process code from the building answer (%#)', (Lookups, building, code) => {
  const form = toControls([
    formField('TasinmazUzerindeYapiVarMi', 1, { Lookups }),
    formField('TasinmazKullanimAmaci', 1, { Lookups: options }),
  ]);
  form.formGroup.setValue({ TasinmazUzerindeYapiVarMi: building, TasinmazKullanimAmaci: 5 });
  expect(processCode(form)).toBe(code);
});

it('requires a field only while the choice that asks for it stands', () => {
  const after = (id: number): Partial<DegerlemeFormAlani> => ({
    BilgiId: id + 1,
    ZorunluTasinmazDegerBilgiId: id,
    ZorunluTasinmazDegerBilgiValue: 1,
  });
  const building = formField('Building', 2, { BilgiId: 1 });
  const finished = formField('Finished', 2, { ...after(1), ZorunluMu: 1 });
  const form = toControls([building, finished, formField('Permit', 4, after(2))]);
  form.formGroup.setValue({ Building: 1, Finished: 1, Permit: 'old' });
  applyChoice(form, finished, 1);
  expect(form.formGroup.get('Permit')?.hasError('required')).toBe(true);

  applyChoice(form, building, 0);
  expect(form.formGroup.value).toMatchObject({ Finished: null, Permit: null });
  expect(form.formGroup.valid).toBe(true);
});
