import { signal } from '@angular/core';
import { messages } from '../../../../testing/messages';
import { openDialog } from '../../../../testing/open';
import { answer, refuse } from '../../../../testing/server';
import { settle } from '../../../../testing/settle';
import { dialogText, hasButton } from '../../../../testing/shown';
import { press } from '../../../../testing/user';
import { YetkiBilgiPopupComponent } from './yetki-bilgi-popup.component';

const record = {
  Id: 83,
  TCKimlikNo: '900',
  Ad: 'Rıza',
  Soyad: 'Sarıdal',
  GSMNo: '555',
  MalikTip: 'GercekKisi',
  emlakci: false,
  Il: 'Ankara',
  Ilce: 'Çankaya',
  yetki_baslangic_tarihi: new Date(2024, 4, 2, 9, 30).toJSON(),
  yetki_bitis_tarihi: new Date(2024, 5, 2).toJSON(),
};
const period = 'Yetki Başlangıç Tarihi: 2024-05-02 09:30 Yetki Bitiş Tarihi: 2024-06-02 00:00';

async function open(formType: string, YetkiyiVeren?: object) {
  const items = signal([{ zeminHisseId: 5 }, { zeminHisseId: 6 }, { zeminHisseId: 5 }]);
  const row_data = { zeminHisseId: 5, YetkiyiVeren };
  await openDialog(YetkiBilgiPopupComponent, { row_data, formType, columns: [], self: { items } });
  return items;
}

it.each([
  [
    'yetkiverdigim',
    {},
    `Yetkili TC Kimlik Numarası: 900 Yetkili Adı: Rıza Yetkili Soyadı: Sarıdal Yetkili Telefon: 555 ${period} `,
  ],
  [
    'yetkiverdigim',
    { emlakci: true },
    `Emlakçı Adı: Rıza Emlakçı İl/İlçe: Ankara/Çankaya ${period} `,
  ],
  ['yetkiverdigim', { emlakci: undefined }, ''],
  [
    'yetkilendirildigim',
    { MalikTip: 'TuzelKisi' },
    `Malik Vergi Numarası: 900 Malik Adı: Rıza Malik Telefon: 555 ${period} `,
  ],
  ['yetkilendirildigim', { emlakci: true }, ''],
])('in the form %s shows %j', async (formType, differs, facts) => {
  const data = { ...record, ...differs };
  await open(formType, data);
  if (formType === 'yetkiverdigim') await answer('GetirHisseYetkiliBilgi', { success: true, data });
  expect(dialogText()).toBe(`${facts}Kapat Yetkiyi İptal Et`);
});

it('cancels by the record’s own id, and takes the share out of the opener’s rows', async () => {
  const items = await open('yetkilendirildigim', record);
  await press('Yetkiyi İptal Et');
  await settle();
  await press('app_yetki_bilgi_popup_ts_3');
  await answer('GetirSozlesme', { success: true, data: { id: 4 } });
  await press('app_user_agreement_dialog_html_1');
  await press('app_user_agreement_dialog_html_4');
  expect(await answer('IptalYetki')).toEqual({ hisse_id: 83, yetki_iptal_tip: 1 });
  expect([items(), messages()]).toEqual([
    [{ zeminHisseId: 6 }],
    ['success: app_yetki_bilgi_popup_ts_4'],
  ]);
});

it('offers no cancellation without a record', async () => {
  await open('yetkiverdigim');
  expect(await refuse('GetirHisseYetkiliBilgi')).toEqual({ hisse_id: 5 });
  expect(messages()).toEqual(['warning: app_yetki_bilgi_popup_ts_6']);
  expect([hasButton('Kapat'), hasButton('Yetkiyi İptal Et')]).toEqual([true, false]);
});
