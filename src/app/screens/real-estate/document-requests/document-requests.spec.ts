import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { messages } from '../../../../testing/messages';
import { openScreen, signIn } from '../../../../testing/open';
import { answer, refuse, unanswered } from '../../../../testing/server';
import { dialogText, hasButton, isTicked, row, text } from '../../../../testing/shown';
import { press, pressEscape, type } from '../../../../testing/user';
import { getNoRecordMessage, sought } from './no-record-message';
import { OrtakIpotekBelgesiComponent } from './ortak-ipotek-belgesi.component';
import { OrtakTapuKayitComponent } from './ortak-tapu-kayit.component';

const estate = (ZeminID: number, ZeminHisseID: number | null) => ({
  ZeminID,
  ZeminHisseID,
  KurumID: 3,
  KurumAdi: 'Çankaya',
});
const page = (...Tasinmaz: object[]) => ({
  success: true,
  data: { KayitSayisi: Tasinmaz.length, TasinmazList: { Tasinmaz } },
});
const ordered = { success: true, BasvuruSiraNo: 5, eTahsilatNumarasi: 77, ToplamUcret: 232.4 };
const itemsOf = (body: Record<string, unknown>): unknown => JSON.parse(body['belgeler'] as string);

async function open(screen: Type<unknown>, portal: string) {
  signIn();
  const leave = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
  await openScreen(screen, { yardimKutusu: { portal, icerikKod: 'x' } });
  return leave;
}

async function search(words: string) {
  await type('app_liste_html_18', words);
  await press('app_liste_html_18');
}

afterEach(() => (window.belgeTipi = null));

it('orders the chosen records, and goes to the documents only when the user wants to', async () => {
  const leave = await open(OrtakTapuKayitComponent, 'Sirket');
  await answer('KurumaAitTasinmazlar', page(estate(101, 11), estate(102, 12)));
  expect(hasButton('app_tapu_kayit_component_html_1')).toBe(false);
  await press('app_liste_html_31', { within: row('102') });
  await search('102');
  await answer('KurumaAitTasinmazlar', page(estate(102, 12)));
  expect(isTicked('app_liste_html_31', { within: row('102') })).toBe(true);

  const order = async () => {
    await press('app_tapu_kayit_component_html_1');
    await press('app_tapu_kayit_component_ts_17');
    await press('app_tapu_kayit_component_html_1');
    expect(hasButton('app_tapu_kayit_component_ts_17')).toBe(false);
    return itemsOf(await answer('BelgeEkle', ordered));
  };
  expect(await order()).toEqual([
    {
      Tip: 2,
      BasvuruId: 0,
      IslemId: 0,
      eOdemeSeriNo: 0,
      BasvuruSiraNo: 0,
      ZeminId: 102,
      ZeminHisseId: 12,
      OdendiMi: false,
      Silindi: false,
      KurumID: 3,
      KurumAdi: 'Çankaya',
    },
  ]);
  await pressEscape();
  expect(leave).not.toHaveBeenCalled();

  // What was ordered must not go along with the next order.
  expect(hasButton('app_tapu_kayit_component_html_1')).toBe(false);
  expect(isTicked('app_liste_html_31', { within: row('102') })).toBe(false);
  await press('app_liste_html_31', { within: row('102') });
  expect(await order()).toHaveLength(1);
  await press('app_tapu_kayit_component_ts_20');
  expect(leave).toHaveBeenCalledWith('/sirket/belgelerim');
  expect(window.belgeTipi).toBe(2);
});

it('keeps only those real estates chosen for which nothing was ordered', async () => {
  await open(OrtakTapuKayitComponent, 'Sirket');
  await answer('KurumaAitTasinmazlar', page(estate(101, 11), estate(102, 12)));
  for (const number of ['101', '102']) await press('app_liste_html_31', { within: row(number) });
  await press('app_tapu_kayit_component_html_1');
  await press('app_tapu_kayit_component_ts_17');
  await answer('BelgeEkle', { ...ordered, bozukTasinmazlar: ['102'] });
  expect(messages().at(-1)).toContain('102');
  await press('app_message_service_ts_1');
  await pressEscape();
  const ticks = ['101', '102'].map((number) =>
    isTicked('app_liste_html_31', { within: row(number) }),
  );
  expect(ticks).toEqual([false, true]);
});

it.each([
  [{ success: true }, 'app_tapu_kayit_component_ts_12', [['/kurum']]],
  [{ success: false }, 'app_tapu_kayit_component_ts_13', [['/kurum']]],
  [{ success: false, error: 'Kapalı' }, 'Kapalı', []],
  [{ success: false, message: 'Kapalı' }, 'Kapalı', []],
])('tells of the list answer %j', async (reply, message, ways) => {
  const leave = await open(OrtakTapuKayitComponent, 'Kurum');
  await answer('KurumaAitTasinmazlar', reply);
  expect(messages()).toEqual([`error: ${message}`]);
  expect(leave.mock.calls).toEqual(ways);
});

it("orders a creditor's mortgage, with the real estate's number for a missing share", async () => {
  const leave = await open(OrtakIpotekBelgesiComponent, 'Kurum');
  const asked = await answer('KurumaAitLehtariOlduguTasinmazlar', page(estate(101, null)));
  expect(asked).toEqual({ sayfadakiKayitSayisi: 8, sayfaNo: 1, lehtarTipi: 4, aramaMetni: '' });
  await press('app_liste_html_31', { within: row('101') });
  await press('app_ipotek_belgesi_component_html_1');
  await refuse('GetirRehinHisseIDDen', 'Yetkiniz yok.');
  expect(messages()).toEqual(['error: Yetkiniz yok.']);

  await press('app_ipotek_belgesi_component_html_1');
  const mortgage = {
    ID: 909,
    Miktar: 12,
    RehinAlacaklilar: { RehinAlacakli: [{ Malik: { MalikOzetBilgi: '1/1) Banka KN:5' } }] },
    TesisIslem: { Yevmiye: {} },
  };
  // A mortgage without creditors or a journal entry must not hide the others.
  const data = [mortgage, { ID: 808, Miktar: 5 }];
  const body = await answer('GetirRehinHisseIDDen', { success: true, data });
  expect(body).toEqual({ ZeminId: 101 });
  expect(dialogText()).toContain('12.00');
  await press('app_liste_html_31', { within: row('909') });
  await press('app_hisserehin_list_dialog_html_1');
  await press('app_hisserehin_list_dialog_ts_11');
  const items = itemsOf(await answer('BelgeEkle', ordered));
  expect(items).toMatchObject([{ Tip: 3, ZeminId: 101, ZeminHisseId: 101, RehinID: 909 }]);
  await press('app_hisserehin_list_dialog_ts_13');
  expect(leave).toHaveBeenCalledWith('/kurum/belgelerim');
});

it('orders no mortgage document of a real estate that a search has taken from sight', async () => {
  await open(OrtakIpotekBelgesiComponent, 'Vatandas');
  const data = [estate(101, 11), estate(102, 12)];
  await answer('VatandasIpotekliTasinmazlar', { success: true, data });
  await press('app_liste_html_31', { within: row('101') });
  await search('101');
  expect(hasButton('app_ipotek_belgesi_component_html_1')).toBe(true);
  await search('102');
  expect(hasButton('app_ipotek_belgesi_component_html_1')).toBe(false);

  await press('app_liste_html_31', { within: row('102') });
  await press('app_ipotek_belgesi_component_html_1');
  expect(await answer('GetirRehinHisseIDDen', { success: true, data: [{ ID: 9 }] })).toEqual({
    ZeminId: 102,
  });
  await press('app_liste_html_31', { within: row('9') });
  await press('app_hisserehin_list_dialog_html_1');
  await press('app_hisserehin_list_dialog_ts_11');
  await answer('BelgeEkle', ordered);
  await pressEscape();
  await answer('VatandasIpotekliTasinmazlar', { success: true, data });
  expect(hasButton('app_ipotek_belgesi_component_html_1')).toBe(false);
});

it("requests a citizen's mortgaged real estates once, whatever is searched", async () => {
  await open(OrtakIpotekBelgesiComponent, 'Vatandas');
  await answer('VatandasIpotekliTasinmazlar', { success: true, data: [estate(101, 11)] });
  await search('10');
  expect(text()).toContain('101');
  await search('yok');
  expect(unanswered()).not.toContain('VatandasIpotekliTasinmazlar');
  expect(text()).toContain(
    'adına kayıtlı hisselerde "yok" filtresine uygun herhangi bir ipotek kaydına',
  );
});

it('says for whom nothing was found, as far as it knows', () => {
  expect(getNoRecordMessage(signIn(), ' ')).toContain(
    'neticesinde 90000010178 kimlik numaralı Elif Sarıdal adına',
  );
  expect(getNoRecordMessage(signIn(), '  ')).toContain('Sarıdal adına "" filtresine');
  expect(getNoRecordMessage(signIn(), '', sought.creditorsMortgages)).toContain(
    'Sarıdal lehine herhangi bir ipotek kaydına',
  );
  expect(getNoRecordMessage(signIn({ Portal: 'Kurum' }), '')).toBeUndefined();
  const SirketBilgileri = { sirketAd: 'Ovalı A.Ş.' };
  expect(
    getNoRecordMessage(signIn({ Portal: 'Sirket', SirketBilgileri }), '', sought.mortgages),
  ).toContain('Ovalı A.Ş. adına kayıtlı hisselerde herhangi bir ipotek kaydına');
});
