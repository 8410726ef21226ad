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

/** Removes 9.pdf from the list of documents, adds c.pdf and closes the dialog, which asks. */
async function changeDocuments() {
  await open('Kurum');
  await press('app_tasinmaz_degerleme_takip_ts_9');
  const succ = [8, 9].map((ID) => ({ item: { ID, BelgeAdi: `${ID}.pdf`, Boyut: 1 } }));
  await answer('GetirTasinmazDegerlemeBelge', { success: true, data: { succ } });
  await press('app_liste_html_6', { within: row('9.pdf') });
  await pickFiles([new File(['abc'], 'c.pdf')]);
  await eventually(() => row('c.pdf'));
  await closeDocuments();
}

async function closeDocuments() {
  await press('app_upload_dialog_html_1');
  await eventually(() =>
    expect(dialogText()).toContain('app_tasinmaz_degerleme_takip_ts_19 9.pdf'),
  );
}

const change = (silinenBelgelerIDs: number[]) => ({
  silinenBelgelerIDs,
  eklenenBelgeler: [
    { BelgeAdi: 'c.pdf', Boyut: '3', Belge: { data: [97, 98, 99] }, DegerlemeFormID: 1 },
  ],
});
const updated = 'success: app_tasinmaz_degerleme_takip_ts_15';

it('deletes no document without asking, and saves those that were added all the same', async () => {
  await changeDocuments();
  await press('app_confirm_dialog_html_1');
  expect(await answer('DegerlemeFormBelgeEkleSil')).toEqual(change([]));
  expect(messages()).toEqual([updated]);
});

it('sends only what changed among the documents, and keeps it after a refusal', async () => {
  await changeDocuments();
  await press('app_tasinmaz_degerleme_takip_ts_17');
  expect(await answer('DegerlemeFormBelgeEkleSil', { success: false })).toEqual(change([9]));
  const refusal = 'error: c.pdf: app_tasinmaz_degerleme_takip_ts_14';
  expect([messages(), dialogText()?.includes('c.pdf')]).toEqual([[refusal], true]);
  await closeDocuments();
  await press('app_tasinmaz_degerleme_takip_ts_17');
  expect(await answer('DegerlemeFormBelgeEkleSil')).toEqual(change([9]));
  expect([messages(), dialogText()]).toEqual([[refusal, updated], undefined]);
});
