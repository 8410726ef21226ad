import { TestBed } from '@angular/core/testing';
import { TranslateService } from '@ngx-translate/core';
import { EMPTY, of } from 'rxjs';
import { messages } from '../../../../testing/messages';
import { openScreen, signIn } from '../../../../testing/open';
import { answer, fail, refuse, unanswered } from '../../../../testing/server';
import {
  button,
  dialogText,
  field,
  hasButton,
  isDisabled,
  row,
  shown,
  text,
} from '../../../../testing/shown';
import { choose, press, type } from '../../../../testing/user';
import { DocumentPipeline } from '../../../screens/real-estate/documents/document-pipeline';
import { BasvuruYapDegerlemeciComponent } from './basvuru-yap-degerlemeci.component';

const [add, next] = ['app_basvuru_yap_degerlemeci_html_14', 'app_basvuru_yap_degerlemeci_html_15'];
const [block, parcel] = [
  'app_basvuru_yap_degerlemeci_html_8',
  'app_basvuru_yap_degerlemeci_html_10',
];
const query = 'GetirBagimsizBolumDmhveAnatasinmaz';

const place = { Il: 'Ankara', Ilce: 'Çankaya', Kurum: 'Çankaya', KurumID: 31, Mahalle: 'Tepe' };
const plot = { ...place, ID: '500', Ada: 5, Parsel: '10', Nitelik: 'Arsa', Yuzolcum: 120 };
const flat = { ...plot, ID: 501, BagimsizBolum: { Blok: 'A', No: '3' } };
const share = (ID: number) => ({
  ID,
  TasinmazID: 500,
  Pay: 1,
  Payda: 4,
  Malik: { MalikOzetBilgi: 'Ali KN:1' },
});
const ok = (data: unknown) => ({ success: true, data });

async function open() {
  signIn({ Portal: 'Degerlemeci' });
  const pipeline = TestBed.inject(DocumentPipeline);
  vi.spyOn(pipeline, 'prepare').mockReturnValue();
  const render = vi.spyOn(pipeline, 'base64').mockReturnValue(of('UERG'));
  await openScreen(BasvuruYapDegerlemeciComponent);
  await answer('GetirIlTumLUMO', ok([{ ID: 6, Ad: 'Ankara' }]));
  return render;
}

async function find(found: object) {
  await choose('app_basvuru_yap_degerlemeci_html_2', 'Ankara');
  await answer('GetirIlceByIlID', ok([{ ID: '31', Ad: 'Çankaya' }]));
  await choose('app_basvuru_yap_degerlemeci_html_4', 'Çankaya');
  await answer('GetirMahalleByKurumID', ok([{ ID: 9, Ad: 'Tepe' }]));
  await choose('app_basvuru_yap_degerlemeci_html_6', 'Tepe');
  await answer('GetirAdaNumaralari', ok([5]));
  await type(block, '5');
  await type(parcel, '10');
  await press('Sorgula');
  return answer(query, ok({ bb: [], dmh: [], anatasinmaz: [plot], ...found }));
}

async function askNumber(number: string) {
  await press('Taşınmaz Sistem Numarası İle Ekle');
  if (unanswered().includes('GetirIlTumLUMO')) await answer('GetirIlTumLUMO', ok([]));
  await type('app_tasinmaz_ara_component_html_29', number);
  await press(add);
}

const answerNumber = (estate: object, shares: object[]) =>
  answer(
    'GetirTasinmazAndHisseInfoTasinmazIDDen',
    ok([
      { type: 'tasinmaz', data: estate },
      { type: 'hisse', data: shares },
    ]),
  );

async function acceptAgreement() {
  await askNumber('500');
  await answerNumber(plot, [share(1), { ...share(2), Malik: null }]);
  await press(next);
  await press(next);
  await answer('GetirSozlesme', ok({ id: 1, baslik: 'Sözleşme', sozlesme: 'Metin' }));
  await press('app_basvuru_yap_degerlemeci_html_19');
}

it('adds an undivided parcel at once, but not twice, and nothing of another office', async () => {
  await open();
  await press(next);
  const sent = await find({});
  expect(sent).toEqual({
    logla: true,
    mahalleID: 9,
    adaNo: '5',
    parselNo: '10',
    aktif: true,
    pasif: false,
  });
  expect(await answer('GetirHisseTasinmazIDDen', ok([share(1), share(2)]))).toEqual({
    tasinmazID: 500,
  });

  await askNumber('0500');
  expect(messages()).toEqual([
    'info: app_basvuru_yap_degerlemeci_ts_22',
    'info: app_basvuru_yap_degerlemeci_ts_11',
  ]);
  await askNumber('600');
  await answerNumber({ ...plot, ID: 600, KurumID: 32 }, [share(3)]);
  expect(dialogText()).toContain('app_basvuru_yap_degerlemeci_ts_13');
  await press('app_basvuru_yap_degerlemeci_ts_14');

  await press(next);
  expect(text(row('500'))).toContain('1,2');
  expect(text()).not.toContain('600');
  await press('app_liste_html_6');
  await press('app_basvuru_yap_degerlemeci_ts_21');
  await press(next);
  expect(unanswered()).not.toContain('GetirSozlesme');
});

it('keeps block and parcel that were typed before an answer, until another neighbourhood is chosen', async () => {
  await open();
  const numbers = () => [field(block).value, field(parcel).value];
  await choose('app_basvuru_yap_degerlemeci_html_2', 'Ankara');
  await answer('GetirIlceByIlID', ok(['Çankaya', 'Polatlı'].map((Ad, ID) => ({ ID: ID + 1, Ad }))));
  await choose('app_basvuru_yap_degerlemeci_html_4', 'Çankaya');
  await type(block, '5');
  await answer('GetirMahalleByKurumID', ok(['Tepe', 'Dere'].map((Ad, ID) => ({ ID: ID + 1, Ad }))));
  await choose('app_basvuru_yap_degerlemeci_html_6', 'Tepe');
  await type(parcel, '10');
  await answer('GetirAdaNumaralari', ok([5]));
  expect(numbers()).toEqual(['5', '10']);
  await choose('app_basvuru_yap_degerlemeci_html_6', 'Dere');
  expect(numbers()).toEqual(['', '']);

  await type(block, '5');
  await choose('app_basvuru_yap_degerlemeci_html_4', 'Polatlı');
  expect(numbers()).toEqual(['', '']);
  await type(block, '77');
  await answer('GetirMahalleByKurumID', ok([{ ID: 3, Ad: 'Çay' }]));
  await choose('app_basvuru_yap_degerlemeci_html_6', 'Çay');
  expect(numbers()).toEqual(['77', '']);
});

it('refuses a real estate of another office, whichever office the form shows', async () => {
  await open();
  await find({});
  await answer('GetirHisseTasinmazIDDen', ok([share(1)]));
  await press('Sorgula');
  await answer(query, ok({ bb: [], dmh: [], anatasinmaz: [{ ...plot, ID: 600, KurumID: 32 }] }));
  expect(dialogText()).toContain('app_basvuru_yap_degerlemeci_ts_13');
  expect(unanswered()).not.toContain('GetirHisseTasinmazIDDen');
});

it('empties the search and loads the provinces again when the tab changes', async () => {
  await open();
  await find({ bb: [flat] });
  for (const tab of ['Taşınmaz Sistem Numarası İle Ekle', 'Taşınmaz Bilgileri İle Ekle']) {
    await press(tab);
    await answer('GetirIlTumLUMO', ok([{ ID: 6, Ad: 'Ankara' }]));
  }
  expect([field(block).value, field(parcel).value]).toEqual(['', '']);
  expect(text()).not.toContain('Tepe');
  expect(isDisabled(button(add))).toBe(true);
});

it('makes no other number of one that is not whole', async () => {
  await open();
  await askNumber('20406805,5');
  expect(messages()).toEqual(['info: app_basvuru_yap_degerlemeci_ts_15']);
  expect(unanswered()).not.toContain('GetirTasinmazAndHisseInfoTasinmazIDDen');
});

it('tells that a number was refused, also by a plain no', async () => {
  await open();
  await askNumber('600');
  await answer('GetirTasinmazAndHisseInfoTasinmazIDDen', { success: true, data: false });
  expect(messages()).toEqual(['error: app_api_interceptor_ts_5']);
});

it('refuses a building without a chosen unit, and forgets the units when the address changes', async () => {
  await open();
  await find({ bb: [flat] });
  await press(add);
  await answer('GetirHisseTasinmazIDDen', ok([]));
  expect(dialogText()).toContain('hisse bilgileri mevcut değildir');
  await press('app_message_service_ts_1');

  await press('app_basvuru_yap_degerlemeci_html_12: app_place_field_1');
  await refuse(query);
  await choose('app_basvuru_yap_degerlemeci_html_12', 'Blok: A | No : 3');
  await press(add);
  expect(await refuse('GetirHisseTasinmazIDDen', 'Olmadı.')).toEqual({ tasinmazID: 501 });
  expect(messages().slice(1)).toEqual(['error: Olmadı.']);

  await type(block, '6');
  expect(isDisabled(button(add))).toBe(true);
});

it('sends a row for each share with the document, and then closes the way back', async () => {
  const render = await open();
  await acceptAgreement();
  await press(next);
  const sent = await answer<{ basvuruData: string; belgeList: unknown }>('KaydetBasvuru', {
    success: true,
    result: { OlusanTahakkukBilgileri: [{ Ucret: '10' }, { Ucret: 2.5 }] },
  });

  const estate = {
    kurumID: 31,
    kurumAdi: 'Çankaya',
    il: 'Ankara',
    ilce: 'Çankaya',
    mahalle: 'Tepe',
  };
  const rest = { ada: 5, parsel: 10, nitelik: 'Arsa', bbNo: null };
  const rows = [1, 2].map((ZeminHisseId) => ({ ZeminId: 500, ZeminHisseId, ...estate, ...rest }));
  expect(sent.basvuruData).toBe(JSON.stringify(rows));
  expect(sent.belgeList).toMatchObject([{ BasvuruBelge: { BelgeTip: 27, Belge: 'UERG' } }]);
  const printed = JSON.stringify(render.mock.lastCall);
  for (const part of [
    'Ankara, Çankaya Tapu Müdürlüğü',
    '"120.00"',
    '1 \\\\ 4',
    'Ali KN:1',
    'Metin',
  ]) {
    expect(printed).toContain(part);
  }
  expect(messages()).toEqual(['success: app_basvuru_yap_degerlemeci_ts_16']);
  expect(isDisabled(button('1. app_basvuru_yap_degerlemeci_html_1'))).toBe(true);
});

it.each([
  [{ OlusanTahakkukBilgileri: [{ Ucret: '10' }, { Ucret: 2.5 }] }, 'Fee [12,50]'],
  [undefined, 'app_save_result_4'],
])('shows the fee that the answer names, or says that it names none (%#)', async (result, fee) => {
  await open();
  const translate = TestBed.inject(TranslateService);
  translate.setTranslation('tr', { app_basvuru_yap_degerlemeci_html_20: 'Fee [{{Ucret}}]' }, true);
  translate.use('tr');
  await acceptAgreement();
  await press(next);
  await answer('KaydetBasvuru', { success: true, result });
  expect(text()).toContain(fee);
});

it.each([
  ['is refused', () => answer('KaydetBasvuru', { success: false, result: 'Kapalı' }), /Kapalı$/],
  ['gets no answer', () => fail('KaydetBasvuru'), /where_to_look/],
  ['has no document', undefined, /_ts_17$/],
])('returns to the first step when the save %s, and can send again', async (_, end, reason) => {
  const render = await open();
  await acceptAgreement();
  if (!end) render.mockReturnValueOnce(EMPTY);
  await press(next);
  await end?.();
  expect(hasButton(add)).toBe(true);
  expect(shown('.notice').map((notice) => text(notice))).toEqual([
    expect.stringMatching(reason) as string,
  ]);

  for (let step = 1; step <= 3; step++) await press(next);
  expect(unanswered().filter((name) => name !== 'GetirMenuYardim')).toEqual(['KaydetBasvuru']);
});
