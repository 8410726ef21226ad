import { messages } from '../../../../testing/messages';
import { openDialog, signIn } from '../../../../testing/open';
import { answer, fail, unanswered } from '../../../../testing/server';
import { dialogText } from '../../../../testing/shown';
import { press } from '../../../../testing/user';
import {
  OrtakYetkiVerenAlanDialogComponent,
  YetkiAyrintisiVerisi,
} from './ortak-yetki-veren-alan-dialog.component';

const result = {
  Ad: 'Rıza',
  Soyad: 'Sarıdal',
  TcKimlikNo: '900',
  gsm: '555',
  yetkiBaslangicTarihi: '01-02-2024',
  yetkiBitisTarihi: '03-04-2025',
  takyidat_gorebilir: 'Evet',
};
const item = { hisseID: 5, zeminHisseId: 6 };

const open = (data: YetkiAyrintisiVerisi) => openDialog(OrtakYetkiVerenAlanDialogComponent, data);
/** The dialog's text, with its own keys cut down to "ts_1". */
const shown = () => dialogText()?.replaceAll('app_ortak_yetki_veren_alan_dialog_', '');

beforeEach(() => void signIn());

it.each([
  ['YetkiVeren', true, 'ts_2 Rıza ts_3 Sarıdal ts_1 900 ts_4 555'],
  ['YetkiAlan', false, 'ts_6 Rıza ts_7 Sarıdal ts_5 900 ts_8 555'],
  [
    ' ',
    true,
    'ts_14 Rıza Yetkili Emlakçı Adres Bilgisi Sarıdal Emlakçı T.C.Kimlik No 900 ts_16 555',
  ],
] as const)('shows the other party for "%s" (estate agent: %s)', async (tip, emlakciMi, party) => {
  await open({ item, tip });
  expect(shown()).not.toContain('ts_19');
  expect(
    await answer('AktifYetkiBilgiSatiriniGetir', {
      success: true,
      result: { ...result, emlakciMi },
    }),
  ).toEqual({ hisse_id: 5, YetkiVerenMi: tip === 'YetkiVeren' });
  expect(shown()).toBe(
    `html_3 ${party} ts_9 01-02-2024 ts_10 03-04-2025 ts_11 ts_18 ts_12 ts_19 html_2`,
  );
});

it('shows the estate agent of a request under the title it was given', async () => {
  const yetkiOnayData = { EmlakciID: 3, EmlakciTcKimlikNo: '900' };
  await open({ item, tip: 'YetkiAlan', yetkiOnayData, CardTitle: 'title' });
  expect(await answer('GetirAktifYetkiBilgiForYetkiOnay', { success: true, result })).toEqual(
    yetkiOnayData,
  );
  expect(shown()).toContain('title Emlakçı Rıza Emlakçı Adres Bilgisi Sarıdal');
});

it('falls back on the share when the request is incomplete, and asks again after a refusal', async () => {
  const { results } = await open({
    item: { hisseID: null, zeminHisseId: 6 },
    tip: 'YetkiAlan',
    yetkiOnayData: { EmlakciID: 3, EmlakciTcKimlikNo: null },
  });
  expect(await answer('AktifYetkiBilgiSatiriniGetir', { success: false })).toEqual({
    hisse_id: 6,
    YetkiVerenMi: false,
  });
  expect(shown()).toBe('html_1 app_not_loaded_html_2 html_2');
  await press('app_not_loaded_html_2');
  await fail('AktifYetkiBilgiSatiriniGetir');
  expect(shown()).toBe('html_1 app_not_loaded_html_2 html_2');
  await press('app_not_loaded_html_2');
  await answer('AktifYetkiBilgiSatiriniGetir', { success: true, result });
  expect(shown()).toContain('Rıza');
  await press('app_ortak_yetki_veren_alan_dialog_html_2');
  expect(results).toEqual(['']);
});

it('closes with a warning when the row names no share', async () => {
  const { results } = await open({ item: {}, tip: 'YetkiAlan' });
  expect([results, unanswered()]).toEqual([[undefined], []]);
  expect(messages()).toEqual(['warning: app_ortak_yetki_veren_alan_dialog_ts_17']);
});

it('asks for an appraiser by the user on the row, and shows the dates of the row', async () => {
  signIn({ Portal: 'Degerlemeci' });
  const row = {
    ...item,
    YetkiVerenDegerlemeciKullaniciId: 8,
    YetkiBaslangicTarihi: 'first',
    YetkiBitisTarihi: 'last',
  };
  await open({ item: row, tip: 'YetkiVeren' });
  expect(unanswered()).toEqual([]);
  await press('app_ortak_yetki_veren_alan_dialog_html_2');

  await open({ item: row, tip: 'YetkiAlan' });
  expect(await answer('GetirAktifYetkiBilgiDegerlemeci', { success: true, result })).toEqual({
    degerlemeciKullaniciId: 8,
  });
  expect(shown()).toContain('ts_9 first ts_10 last ts_11 Evet');
});
