import { messages } from '../../../../testing/messages';
import { openScreen, signIn } from '../../../../testing/open';
import { answer, fail, unanswered } from '../../../../testing/server';
import { eventually, settle } from '../../../../testing/settle';
import { dialogText, row, shown, text } from '../../../../testing/shown';
import { press, type } from '../../../../testing/user';
import { OrtakYetkiKaldirComponent } from './ortak-yetki-kaldir.component';
import { OrtakYetkilendirildigimTasinmazlarComponent } from './ortak-yetkilendirildigim-tasinmazlar.component';

const given = 'YetkiVerdigimTasinmazlar';
const share = (hisseID: number, more: object = {}) => ({
  ID: hisseID + 1000,
  hisseID,
  Il: 'Ankara',
  ...more,
});
const page = (data: object[], more: object = {}) => ({
  success: true,
  data,
  noPagingTotalCount: data.length,
  ...more,
});
const popup = (key: string) => `app_ortak_yetki_bilgi_popup_${key}`;

async function open(
  screen:
    | typeof OrtakYetkiKaldirComponent
    | typeof OrtakYetkilendirildigimTasinmazlarComponent = OrtakYetkiKaldirComponent,
) {
  signIn();
  const fixture = await openScreen<object>(screen, {
    yardimKutusu: { portal: 'Vatandas', icerikKod: 'x' },
  });
  await answer('GetirMenuYardim');
  return fixture;
}

async function search(words: string) {
  await type('app_liste_ts_1', words);
  shown('form')[0]?.dispatchEvent(new Event('submit'));
  await settle();
}

const openPopup = (id: string) => press('app_ortak_yetki_bilgi_popup_html_3', { within: row(id) });

async function agreeToCancel() {
  await press(popup('html_3'));
  await settle();
  // The closing popup gives the focus back first, or a screen reader wouldn't read the question.
  expect(dialogText()).toBeUndefined();
  await eventually(() => press(popup('ts_28')));
  expect(await answer('GetirSozlesme', { success: true, data: { id: 9 } })).toEqual({
    sozlesme_kodu: 'YETKI_IPTAL_SOZLESME',
  });
  expect(dialogText()).toContain('sozlesme_4_baslik');
  await press('app_user_agreement_dialog_html_1');
  await press('app_user_agreement_dialog_html_4');
}

it('leaves out the authorities that a sale has ended, and names them in one message', async () => {
  await open();
  const sold = {
    Ilce: 'Çankaya',
    Mahalle: 'Ballı',
    Mevkii: 'Dere',
    Ada: 12,
    Parsel: 5,
    BagimsizBolum: { No: '7' },
    Nitelik: 'Mesken',
  };
  const silinenYetkiler = [{ hisse_id: '501' }, { hisse_id: 999 }, { hisse_id: 502 }];
  await answer(
    given,
    page([share(501, sold), share(502, { Ada: 0 }), share(503)], { silinenYetkiler }),
  );
  const reason = 'taşınmazın maliği değiştiği için yetki kaldırılmıştır.';
  expect(messages()).toEqual([
    `info: Ankara Çankaya Ballı Mahallesi Dere Mevkii 12 Ada 5 Parselde 7 Bağımsız Bölüm Numaralı Niteliği Mesken olan ${reason} ve Ankara ${reason}`,
  ]);
  expect(document.body.textContent.match(/150\d/g)).toEqual(['1503']);
});

it('loads what is left when every row of a page was withdrawn', async () => {
  await open();
  const withdrawn = { silinenYetkiler: [{ hisse_id: 501 }], noPagingTotalCount: 9 };
  await answer(given, page([share(501)], withdrawn));
  await answer(given, page([share(502), share(503)], { noPagingTotalCount: 9 }));
  await press('2');
  await answer(given, page([share(501)], withdrawn));
  expect(await answer(given, page([share(502)], { noPagingTotalCount: 8 }))).toMatchObject({
    sayfaNo: 1,
  });
  expect(document.body.textContent).toContain('1502');
});

it('searches every row, pages the matches itself, and asks for every row again after a cancellation', async () => {
  await open();
  const all = Array.from({ length: 12 }, (_, at) =>
    share(501 + at, { Ada: 12, Parsel: at ? 5 : 6 }),
  );
  expect(await answer(given, page(all.slice(0, 8), { noPagingTotalCount: 12 }))).toEqual({
    sayfaNo: 1,
    sayfadakiKayitSayisi: 8,
  });
  await search('12/5');
  expect(await answer(given, page(all))).toEqual({ sayfaNo: null, sayfadakiKayitSayisi: 8 });
  expect(text()).not.toContain('501');
  await press('2');
  expect(unanswered()).toEqual([]);

  await openPopup('512');
  const result = { Ad: 'Gökdere', emlakciMi: true, basvuru_yapabilir: 'Evet' };
  expect(await answer('AktifYetkiBilgiSatiriniGetir', { success: true, result })).toEqual({
    hisse_id: 512,
    YetkiVerenMi: 'false',
  });
  expect(dialogText()).toContain(`${popup('ts_20')} Gökdere`);
  await agreeToCancel();
  const cancelled = { success: true, error: 'SMS gönderilemedi.' };
  expect(await answer('IptalYetki', cancelled)).toEqual({ hisse_id: 512, yetki_iptal_tip: '0' });
  expect(await answer(given, page(all.slice(0, 11)))).toMatchObject({ sayfaNo: null });
  expect([messages(), text().includes('502')]).toEqual([[`success: ${popup('ts_29')}`], true]);

  await search('yok');
  await answer(given, page(all));
  expect(text()).toContain('app_ortak_yetki_kaldir_ts_23');
});

it('keeps the list when a cancellation is declined or refused, and skips the reload once it is gone', async () => {
  const screen = await open(OrtakYetkilendirildigimTasinmazlarComponent);
  await answer('YetkiAldigimTasinmazlar', page([share(501)]));
  await openPopup('501');
  expect(dialogText()).not.toContain(popup('html_2'));
  expect(await fail('AktifYetkiBilgiSatiriniGetir')).toEqual({ hisse_id: 501, YetkiVerenMi: true });
  await press('app_not_loaded_html_2');
  await answer('AktifYetkiBilgiSatiriniGetir', { success: true, result: {} });
  await press('app_not_loaded_html_2');
  await answer('AktifYetkiBilgiSatiriniGetir', { success: false, err: 'Yok.' });
  expect(messages().at(-1)).toBe('warning: Yok.');
  // Whose authority it is must be known before it can be ended.
  expect(dialogText()).not.toContain(popup('html_3'));
  await press('app_not_loaded_html_2');
  const known = { success: true, result: { Ad: 'Rıza' } };
  await answer('AktifYetkiBilgiSatiriniGetir', known);
  await press(popup('html_3'));
  await eventually(() => press('app_confirm_dialog_html_1'));
  expect([dialogText(), unanswered()]).toEqual([undefined, []]);

  await openPopup('501');
  await answer('AktifYetkiBilgiSatiriniGetir', known);
  await agreeToCancel();
  await answer('IptalYetki', { success: false });
  expect([messages().at(-1), unanswered()]).toEqual([`warning: ${popup('ts_30')}`, []]);

  await openPopup('501');
  await answer('AktifYetkiBilgiSatiriniGetir', known);
  await agreeToCancel();
  screen.destroy();
  await answer('IptalYetki');
  expect([messages().at(-1), unanswered()]).toEqual([`success: ${popup('ts_29')}`, []]);
});

it('says so when the server refuses another page without a reason', async () => {
  await open(OrtakYetkilendirildigimTasinmazlarComponent);
  await answer('YetkiAldigimTasinmazlar', { ...page([share(501)]), noPagingTotalCount: 20 });
  await press('app_liste_html_24');
  await answer('YetkiAldigimTasinmazlar', { success: false });
  expect(messages()).toHaveLength(1);
  expect(text()).toContain('501');
});
