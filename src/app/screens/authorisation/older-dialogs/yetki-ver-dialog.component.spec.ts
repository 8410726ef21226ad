import { messages } from '../../../../testing/messages';
import { openDialog, signIn } from '../../../../testing/open';
import { answer, refuse, unanswered } from '../../../../testing/server';
import { button, fieldErrors, isDisabled, isTicked, text } from '../../../../testing/shown';
import { press, type } from '../../../../testing/user';
import { YetkiVerDialogComponent } from './yetki-ver-dialog.component';

const fields = ['T.C. Kimlik No', 'Adı', 'Soyadı', 'Baba Adı', 'Telefon No'];

async function chooseKind() {
  await press('app_yetki_ver_vatandas_dialog_html_2');
  expect(isTicked('Emlakçı')).toBe(false);
  await press('Emlakçı');
  await press('app_yetki_ver_vatandas_dialog_html_6');
}

async function readyToSave() {
  signIn();
  const selectedItemList = [5, 6, 5].map((zeminHisseId) => ({ zeminHisseId }));
  const { results } = await openDialog(YetkiVerDialogComponent, { selectedItemList, columns: [] });
  const data = JSON.stringify([{ ID: 3, YETKI_TIP: '14', YETKI_ADI: 'Emlakçı' }]);
  await answer('GetirYetkiVerilebilenlerPortalAdindan', { success: true, data });
  await chooseKind();
  await press('İleri');
  expect(fieldErrors()).toEqual(fields.map(() => 'Bu alan boş bırakılamaz !'));
  for (const [at, name] of fields.entries()) await type(`Yetkili ${name}`, `v${at}`);
  await type('Yetkili Telefon No', '(555) 111-223');
  await press('İleri');
  expect([fieldErrors(), unanswered()]).toEqual([['app_phone_field_1'], []]);
  await type('Yetkili Telefon No', '(555) 111-2233');
  await press('İleri');
  await answer('KimlikDogrula', { success: true, result: false });
  await press('İleri');
  await answer('KimlikDogrula', { success: false, result: true });
  expect(messages()).toEqual(Array(2).fill('warning: Kullanıcı bulunamadı.'));
  await press('İleri');
  await answer('KimlikDogrula', { result: true });
  await press('Başvuru yapabilir mi?');
  await type('Yetki Bitiş Tarihi', '01.02.2020');
  await press('İleri');
  await answer('GetirSozlesme', {
    success: true,
    data: { id: 2, baslik: 'Başlık', sozlesme: 'Metin' },
  });
  return results;
}

it('sends all shares in one request, and stays open after a refusal', async () => {
  const results = await readyToSave();
  await press('Yetkiyi Kaydet');
  expect(text()).toMatch(/Başlık Metin .* Sözleşmeyi onaylamadan/);
  await press('Okudum ve onaylıyorum');
  await press('Yetkiyi Kaydet');
  const { yetki_data } = await refuse<{ yetki_data: string }>('KaydetHisseYetki');
  expect(JSON.parse(yetki_data)).toEqual({
    yetki_veren_tcno: '90000010178',
    yetkili_user_tcno: 'v0',
    yetkili_emlakci_id: null,
    yetki_baslangic_tarihi: expect.any(String) as string,
    yetki_bitis_tarihi: new Date(2020, 1, 1).toJSON(),
    yetki_turu: '14',
    basvuru_yapabilir: true,
    takyidat_gorebilir: false,
    malikID: [],
    malikTip: [],
    yetkili_user_telefon: '5551112233',
    hisse_id: [5, 6],
  });
  expect([results, messages().at(-1)]).toEqual([[], 'warning: Yetki verme işleminde hata oluştu.']);
  await press('Yetkiyi Kaydet');
  await answer('KaydetHisseYetki');
  expect(results).toEqual(['OK']);
});

it('starts over with what was typed, and checks the identity again', async () => {
  await readyToSave();
  await press('İptal');
  await chooseKind();
  expect(isDisabled(button('4. Yetkiler'))).toBe(true);
  await press('İleri');
  expect(await answer('KimlikDogrula', { result: true })).toEqual({
    tcno: 'v0',
    ad: 'v1',
    soyad: 'v2',
    baba_ad: 'v3',
  });
  expect(isDisabled(button('5. Sözleşme'))).toBe(true);
  await press('İleri');
  expect([text().includes('Metin'), unanswered()]).toEqual([true, []]);
});
