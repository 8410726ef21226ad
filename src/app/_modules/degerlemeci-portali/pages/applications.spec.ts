import { messages } from '../../../../testing/messages';
import { openScreen } from '../../../../testing/open';
import { answer } from '../../../../testing/server';
import { field, hasButton, row, text } from '../../../../testing/shown';
import { choose, press, type } from '../../../../testing/user';
import {
  BasvuruTakipDegerlemeciComponent,
  BasvuruTapuHarciDegerlemeciComponent,
} from './applications';

const list = 'GetirBasvuruListDegerlemeci';
const withdraw = 'app_basvuru_takip_degerlemeci_ts_10';
const application = (ID: number, more = {}) => ({
  ...{ ID, BasvuruId: ID + 10, IslemId: ID + 20, KurumAdi: `Ofis${ID}` },
  ...{ BasvuruTarihi: '2026-03-05T12:00:00', Silindi: 0, ...more },
});

it('offers to withdraw only an application that is neither paid nor withdrawn', async () => {
  await openScreen(BasvuruTakipDegerlemeciComponent);
  const data = [
    application(1),
    application(2, { Silindi: 1 }),
    application(3, { OdemeTarihi: '2026-03-06' }),
  ];
  expect(await answer(list, { data, ToplamKayitSayisi: 3 })).toEqual({
    page: 1,
    pageSize: 8,
    aramaMetni: '',
    odemeDurum: 2,
  });
  expect(text(row('Ofis1 Tapu Müdürlüğü'))).toContain('05-03-2026');
  const offered = ['Ofis1', 'Ofis2', 'Ofis3'].map((name) =>
    hasButton(withdraw, { within: row(name) }),
  );
  expect(offered).toEqual([true, false, false]);

  await press(withdraw);
  await press('app_basvuru_takip_degerlemeci_ts_19');
  expect(await answer('BasvuruKaldir')).toEqual({ tablo_id: 1, basvuru_id: 11, islem_id: 21 });
  expect(text()).not.toContain('Ofis1');
  await answer(list, { error: 'Kapalı', data });
  expect(text()).toContain('Ofis2');
  expect(text()).not.toMatch(/Ofis1|app_basvuru_takip_degerlemeci_ts_29/);
  expect(messages()).toEqual(['success: app_basvuru_takip_degerlemeci_ts_20', 'error: Kapalı']);
});

it.each([
  ['a search', false],
  ['the blank of a cleared search', true],
])('drops %s when another payment state is chosen', async (_, isCleared) => {
  await openScreen(BasvuruTakipDegerlemeciComponent);
  await answer(list, { data: [] });
  await type('app_liste_html_18', 'Ofis');
  await press('app_liste_html_18');
  expect(await answer(list, { data: [] })).toMatchObject({ aramaMetni: 'Ofis' });
  if (isCleared) {
    await type('app_liste_html_18', '');
    await press('app_liste_html_18');
    expect(await answer(list, { data: [] })).toMatchObject({ aramaMetni: ' ' });
  }

  await choose('app_basvuru_takip_degerlemeci_ts_15', 'Ödenmemiş');
  expect(await answer(list, { data: [] })).toMatchObject({ aramaMetni: '', odemeDurum: 4 });
  expect(field('app_liste_html_18').value).toBe('');
});

it('reads deed fees from the nested fields, or else from the flat ones', async () => {
  await openScreen(BasvuruTapuHarciDegerlemeciComponent);
  const BasvuruBilgileri = { KurumAdi: 'Ofis', SiraNo: 41, EOdemeSeriNo: 7001 };
  const data = [
    application(1, { BasvuruBilgileri, MakbuzNo: 9 }),
    application(2, { MakbuzNo: 7002, BasvuruSiraNo: 42 }),
  ];
  expect(await answer(list, { data })).toMatchObject({ odemeDurum: 3 });
  expect(text(row('7001'))).toContain('41');
  expect(text(row('7002'))).toContain('42');

  await press('app_basvuru_tapu_harci_degerlemeci_ts_1', { within: row('7002') });
  expect(await answer('GetirTasinmazBilgiByTasinmazList', { success: false })).toEqual({
    DegerlemeBasvuruId: 2,
  });
  expect(messages()).toEqual(['error: app_basvuru_tapu_harci_degerlemeci_ts_17']);
});
