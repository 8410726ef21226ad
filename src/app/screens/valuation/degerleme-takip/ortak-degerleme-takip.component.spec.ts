import { messages } from '../../../../testing/messages';
import { openScreen, signIn } from '../../../../testing/open';
import { answer, refuse, unanswered } from '../../../../testing/server';
import { dialogText, hasButton, row, text } from '../../../../testing/shown';
import { choose, press, type } from '../../../../testing/user';
import { serverRow } from '../../../../testing/valuation-rows';
import { valuationPages } from '../valuation-pages';
import { OrtakDegerlemeTakipComponent } from './ortak-degerleme-takip.component';

const list = 'GetirDegerlemeTalepBasvuruDetayliBilgi';
const cancel = 'app_ortak_degerleme_takip_component_ts_23';
const data = [
  serverRow('A', 1, { Durum: 'Ödeme Bekliyor' }),
  serverRow('B', 2, { Durum: 'Ek Ödeme Bekliyor' }),
];

async function open(Portal: 'Degerlemeci' | 'Vatandas') {
  signIn();
  await openScreen(OrtakDegerlemeTakipComponent, { ...valuationPages[Portal].tracking, Portal });
}

async function nameCaller(tcNo = '90000010864') {
  await type('app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_2', tcNo);
  await press('app_ortak_degerleme_talep_liste_filtresi_html_1');
}

describe('following valuation requests', () => {
  it("waits for a complete filter, and never shows the former caller's requests", async () => {
    await open('Degerlemeci');
    await nameCaller('9000001086');
    expect(messages()).toEqual(['info: app_ortak_degerleme_talep_liste_filtresi_ts_2']);
    expect(unanswered()).not.toContain(list);
    await nameCaller();
    expect(await answer(list, { success: true, data })).toEqual({
      BasvuranTckn: '90000010178',
      FiltreData: { type: 1, data: { tcNo: '90000010864' } },
    });

    await press('app_ortak_degerleme_takip_component_html_1');
    await nameCaller('90000010482');
    await refuse(list, 'Firmanız yetkili değil.');
    expect(messages()).toContain('error: Firmanız yetkili değil.');
    expect(text()).not.toContain('Malik-A');
    expect(text()).toContain('app_liste_html_28');

    await press('app_not_loaded_html_2');
    await answer(list, { success: true, data: [] });
    // Others may well have requests, so "none found" must say whose were looked for.
    expect(text()).toContain(
      'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_2: 90000010482',
    );
  });

  it("lists a company's requests only when its representative is confirmed", async () => {
    const label = 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_';
    const search = () => press('app_ortak_degerleme_talep_liste_filtresi_html_2');
    await open('Degerlemeci');
    await press('app_ortak_degerleme_talep_liste_filtresi_html_4');
    await type(`${label}11`, '90000010932');
    await type(`${label}12`, '0990001101');
    await type(`${label}13`, '07');

    await search();
    await refuse('FirmaTemsilcisiKontrol', 'Temsilci değil.');
    expect(messages()).toEqual(['info: Temsilci değil.']);
    expect(unanswered()).not.toContain(list);
    await search();
    expect(await answer('FirmaTemsilcisiKontrol')).toEqual({ MersisNO: '07', TCKN: '90000010932' });
    expect(await answer(list, { success: true, data })).toMatchObject({
      FiltreData: { type: 2, data: { vkNo: '0990001101', tcNo: '90000010932', MersisNo: '07' } },
    });
  });

  it('cancels a request that waits for payment, which then leaves that status', async () => {
    const cancelIt = async () => {
      await press(cancel, { within: row('Malik-A') });
      await press('app_ortak_degerleme_takip_component_ts_25');
    };
    await open('Degerlemeci');
    await nameCaller();
    await answer(list, { success: true, data });
    await choose('app_ortak_degerleme_takip_component_ts_14', 'Ödeme Bekliyor');
    expect(hasButton(cancel, { within: row('Malik-B') })).toBe(false);

    await cancelIt();
    await refuse('DegerlemeTalepPasifEt', 'Ücret ödenmiş.');
    expect(messages()).toEqual(['error: Ücret ödenmiş.']);
    await cancelIt();
    expect(await answer('DegerlemeTalepPasifEt')).toEqual({
      BasvuruID: 5,
      DegerlemeDurumu: 'İptal',
      DegerlemeTalepNo: 'A',
      DurumKod: 'İptal',
    });
    expect(text()).not.toContain('Malik-A');
  });

  it("picks the pressed property's appraiser from a list, and takes any other answer as it is", async () => {
    const lookUp = 'GetirDegerlemeTalepDegerlemeciBilgileri';
    const other = { HisseId: 202, TasinmazId: 101, DegerlemeciAdi: 'Barış' };
    await open('Vatandas');
    await answer(list, { success: true, data });
    expect(hasButton(cancel)).toBe(false);
    await press('Taşınmaz Listesi', { within: row('Malik-A') });

    await press('Değerlemeci');
    expect(await answer(lookUp, { success: true, data: [other] })).toEqual({
      KullaniciID: null,
      DegerlemeTalepNo: 'A',
      BasvuruId: 5,
    });
    expect(messages()).toEqual(['info: app_ortak_degerleme_takip_component_ts_46']);
    await press('Değerlemeci');
    await answer(lookUp, {
      success: true,
      data: [other, { HisseId: '201', TasinmazId: '101', DegerlemeciAdi: 'İrem' }],
    });
    expect(dialogText()).toContain('İrem');

    for (const [reply, shown] of [
      [other, 'Barış'],
      [[], 'app_tasinmaz_dialog_html_5'],
    ] as const) {
      await press('app_tasinmaz_dialog_html_1');
      await press('Değerlemeci');
      await answer(lookUp, { success: true, data: reply });
      expect(dialogText()).toContain(shown);
    }
    expect(messages()).toHaveLength(1);
  });
});
