import { messages } from '../../../../testing/messages';
import { openScreen, signIn } from '../../../../testing/open';
import { answer, refuse, unanswered } from '../../../../testing/server';
import { eventually } from '../../../../testing/settle';
import { dialogText, field, hasButton, row } from '../../../../testing/shown';
import { choose, pickFiles, press, type } from '../../../../testing/user';
import { formField } from '../../../../testing/valuation-fields';
import { OrtakTasinmazDegerlemeTakipComponent } from './ortak-tasinmaz-degerleme-takip.component';

const [list, fields, update] = [
  'GetirTasinmazDegerlemeListesi',
  'GetirTasinmazDegerlemeFormveSurec',
  'GuncelleTasinmazDegerlemeForm',
];
const edit = 'app_tasinmaz_degerleme_takip_ts_1';
const save = 'app_tasinmaz_degerleme_edit_dialog_html_6';

async function open(Portal: 'Kurum' | 'Degerlemeci') {
  signIn({ Portal });
  await openScreen(OrtakTasinmazDegerlemeTakipComponent);
  const form = { ID: 1, KaydetDegerlemeFormID: 2, TasinmazID: 70, Tarih: '2026-03-05T12:00:00' };
  await answer(list, { success: true, data: [form] });
}

it.each([
  ['Kurum', '2000', { success: false }, 'app_tasinmaz_bilgi_formu_ts_9'],
  ['Degerlemeci', '1020', { success: true }, 'app_tasinmaz_bilgi_formu_ts_8'],
  ['Kurum', '2000', { success: true, data: [] }, 'app_tasinmaz_degerleme_takip_ts_10'],
] as const)('says why a form of %s does not open (%#)', async (portal, islemKodu, reply, error) => {
  await open(portal);
  expect(hasButton('app_basvuru_doner_sermaye_harci_component_ts_20')).toBe(portal !== 'Kurum');
  await press(edit);
  expect(await answer(fields, reply)).toEqual({ islemKodu, DegerlemeFormID: 2 });
  expect([messages(), dialogText()]).toEqual([[`error: ${error}`], undefined]);
});

it('keeps the edited answers after a refusal, and reloads after the save', async () => {
  await open('Kurum');
  await press(edit);
  const data = [
    formField('Kirada', 2, { BilgiId: 1, ZorunluMu: 1 }),
    formField('Not', 4, { ZorunluTasinmazDegerBilgiId: 1 }),
  ];
  await answer(fields, { success: true, data, tasinmazDegerlemeForm: { Not: 'eski' } });
  await press(save);
  await choose('Kirada', 'Hayır');
  expect(field('Not').value).toBe('eski');
  await type('Not', 'yeni');
  await press(save);
  await refuse(update);
  expect(messages()).toEqual([
    'warning: app_ortak_tasinmaz_degerleme_edit_dialog_ts_2',
    'error: app_tasinmaz_bilgi_formu_ts_7',
  ]);
  await press(save);
  expect(await answer(update)).toEqual({
    ID: 1,
    KaydetDegerlemeFormID: 2,
    form: '[{"Key":"Not","Value":"yeni"},{"Key":"TasinmazId","Value":70}]',
  });
  await eventually(() => expect(unanswered()).toContain(list));
});

it.each([
  [{}, ['success: app_tasinmaz_degerleme_takip_ts_15'], false],
  [{ success: false }, ['error: c.pdf: app_tasinmaz_degerleme_takip_ts_14'], true],
])('sends only what changed among the documents, and after %j', async (reply, told, isKept) => {
  await open('Kurum');
  await press('app_tasinmaz_degerleme_takip_ts_9');
  const succ = [8, 9].map((ID) => ({ item: { ID, BelgeAdi: `${ID}.pdf`, Boyut: 1 } }));
  await answer('GetirTasinmazDegerlemeBelge', { success: true, data: { succ } });
  await press('app_liste_html_6', { within: row('9.pdf') });
  await pickFiles([new File(['abc'], 'c.pdf')]);
  await eventually(() => row('c.pdf'));
  await press('app_upload_dialog_html_1');
  await eventually(() => expect(unanswered()).toContain('DegerlemeFormBelgeEkleSil'));
  const sent = await answer('DegerlemeFormBelgeEkleSil', reply);
  expect(sent).toEqual({
    silinenBelgelerIDs: [9],
    eklenenBelgeler: [
      { BelgeAdi: 'c.pdf', Boyut: '3', Belge: { data: [97, 98, 99] }, DegerlemeFormID: 1 },
    ],
  });
  expect(messages()).toEqual(told);
  expect(!!dialogText()?.includes('c.pdf')).toBe(isKept);
  if (!isKept) return;
  await press('app_upload_dialog_html_1');
  expect(await answer('DegerlemeFormBelgeEkleSil')).toEqual(sent);
  expect(dialogText()).toBeUndefined();
});
