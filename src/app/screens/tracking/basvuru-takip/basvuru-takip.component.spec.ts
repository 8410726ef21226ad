import { TestBed } from '@angular/core/testing';
import { messages } from '../../../../testing/messages';
import { openScreen } from '../../../../testing/open';
import { answer, fail, refuse, takeRequest, unanswered } from '../../../../testing/server';
import { eventually } from '../../../../testing/settle';
import { button, hasButton, isDisabled, isTicked, row, text } from '../../../../testing/shown';
import { choose, press } from '../../../../testing/user';
import { ESTATE_TOOLS } from '../../../shared/liste/estate-tools';
import { TasinmazService } from '../../real-estate/tasinmaz.service';
import { BasvuruTakipComponent } from './basvuru-takip.component';

const list = 'GetirAktifKullaniciMorvelaBasvuru';
const key = (number: number) => `app_basvuru_takip_component_ts_${number}`;
const yardimKutusu = { portal: 'Vatandas', icerikKod: 'basvuruTakip' };
const kinds = { success: true, result: ['Harita', 'Tapu'].map((k) => ({ turKOD: k, turADI: k })) };
const firstPage = {
  ...{ IslemDevamEdiyor: true, IslemTamamlandi: false, IslemIptalEdildi: false },
  ...{ page: 1, pageSize: 8, aramaMetni: '', islemTipi: 'Tapu' },
};

const inState = (state: number) => ({
  ...{ id: state, Lumo: false, EOdemeSeriNo: `E${state}`, basvuru_id: 900 + state, SiraNo: 5 },
  ...{ basvuru_tarih: '2021-03-05T09:07:00', basvuru_durum: String(state), islem: 'Satış' },
  ...{ islem_mudurluk: 'Urla Tapu Dairesi Başkanlığı', islem_tip_kodu: '01', islem_tip: 'Tapu' },
});
const page = (...states: number[]) => ({
  success: true,
  data: states.map(inState),
  totalCount: 40,
});

async function open(...states: number[]) {
  await openScreen(BasvuruTakipComponent, { yardimKutusu });
  const sent = await answer(list, page(...states));
  await answer('GetirIslemTur', kinds);
  expect(unanswered()).not.toContain(list);
  return sent;
}

describe('application tracking', () => {
  it('starts with every status once when the dashboard asks for it', async () => {
    window.checboxes = 'checkAll';
    const params = { ...firstPage, IslemTamamlandi: true, IslemIptalEdildi: true };
    expect(await open()).toEqual({ params });
    expect([12, 13, 16].map((box) => isTicked(key(box)))).toEqual([true, true, true]);
    expect(window.checboxes).toBeNull();
  });

  it('offers the buttons of each status', async () => {
    expect(await open(10, 11, 20, 30, 32, 33, 99)).toEqual({ params: firstPage });
    const offered = (state: number) =>
      [41, 28, 29, 25].filter((name) => hasButton(key(name), { within: row(`E${state}`) }));
    expect([10, 11, 20, 30, 32, 33, 99].map(offered)).toEqual([
      [41, 28, 25],
      [41, 25],
      [41, 28],
      ...Array.from({ length: 3 }, () => [41, 29]),
      [41],
    ]);
  });

  it('shows only what belongs to the selected tab, however the answers come', async () => {
    await open(10);
    await press('LUMO Başvuruları');
    const late = takeRequest('GetirBasvuruListeByKimlikNo');
    expect(late.request.body).toEqual({
      basvuruDurumu: { DevamEdiyor: 1, Tamamlandi: 0, IptalEdilen: 0 },
      sayfalamaBilgileri: { page: 1, pageSize: 8, aramaMetni: '' },
    });
    expect(hasButton(key(13))).toBe(false);

    await press('Harita Başvuruları');
    expect(late.cancelled).toBe(true);
    expect(await fail(list)).toEqual({ params: { ...firstPage, islemTipi: 'Harita' } });
    expect(text()).not.toContain('E10');
    expect(text()).toContain('app_liste_html_28');

    await press('Tapu Başvuruları');
    const data = [{ ID: 1, EOdemeSeriNo: 'L1', _DurumKod: 32 }];
    await answer('GetirBasvuruListeByKimlikNo', { success: true, data, ToplamKayitSayisi: 1 });
    expect(text(row('L1'))).toContain('İşlem Devam Ediyor');
  });

  it('says that there are none only of what was asked for', async () => {
    await open();
    expect(text()).toContain(key(44));
    await press(key(13));
    await answer(list, page());
    expect([text().includes(key(44)), text().includes(key(45))]).toEqual([false, true]);
    expect(hasButton('app_liste_html_4')).toBe(false);

    await press('LUMO Başvuruları');
    await answer('GetirBasvuruListeByKimlikNo', { success: true, data: [], ToplamKayitSayisi: 0 });
    expect(text()).toContain(`LUMO Başvuruları · ${key(13)}`);
  });

  it('cancels in status 20, keeps the page when refused, and starts over when done', async () => {
    await open(20);
    await choose('app_liste_html_11', '16');
    expect(await answer(list, page(20))).toEqual({ params: { ...firstPage, pageSize: 16 } });
    const cancel = async (reply: object) => {
      await press(key(28));
      await press(key(32));
      return answer('BasvuruIptal', reply);
    };

    await cancel({ success: false, error_desc: 'Olmaz.' });
    await cancel({ success: false, message: 'Bu başvuru iptal edilmiş.' });
    expect(unanswered()).not.toContain(list);
    expect(await cancel({ success: true })).toEqual({ basvuru_id: 20 });
    expect(await answer(list, page())).toEqual({ params: firstPage });
    expect(messages()).toEqual([
      'error: Olmaz.',
      'error: Bu başvuru iptal edilmiş.',
      `success: ${key(33)}`,
    ]);
  });

  it('sends the whole row for its real estates', async () => {
    await open(10);
    await press(key(41));
    expect(await refuse('GetirTasinmazListByBasvuruId')).toEqual({
      Basvuru: {
        ...{ ID: 10, Lumo: false, EOdemeSeriNo: 'E10', BasvuruTarihi: '2021-03-05T09:07:00' },
        ...{ BasvuruId: 910, Durumu: 'node_apptools_getBasvuruDurumStr_2', IslemTanim: 'Satış' },
        ...{ KurumAdi: 'Urla Tapu Müdürlüğü', IslemTipKodu: '01', IslemTipi: 'Tapu', DurumKod: 10 },
        ...{ IslemYapTitle: key(28), isExpanded: false, SiraNo: 5 },
        guid: expect.any(String) as string,
      },
    });
    expect(messages()).toEqual([`error: ${key(43)}`]);
  });

  it('prints no list that failed to load, and an empty one with the words on the screen', async () => {
    const printed = vi.spyOn(TasinmazService.prototype, 'printNoResult').mockReturnValue();
    const tools = { documents: () => Promise.resolve(TasinmazService) };
    TestBed.configureTestingModule({ providers: [{ provide: ESTATE_TOOLS, useValue: tools }] });
    await open(10);
    await press('Harita Başvuruları');
    await fail(list);
    expect(isDisabled(button('app_liste_html_4'))).toBe(true);

    await press('app_not_loaded_html_2');
    await answer(list, { success: true, data: [], totalCount: 0 });
    await press('app_liste_html_4');
    const words =
      'app_basvuru_takip_component_ts_44\nHarita Başvuruları · app_basvuru_takip_component_ts_13';
    await eventually(() => expect(printed).toHaveBeenCalledExactlyOnceWith(words));
    expect(text()).toContain(words.replace('\n', ' '));
  });

  it('prints the states in the words of the screen', async () => {
    const printed = vi.spyOn(TasinmazService.prototype, 'onConfirmPrint').mockReturnValue();
    const tools = { documents: () => Promise.resolve(TasinmazService) };
    TestBed.configureTestingModule({ providers: [{ provide: ESTATE_TOOLS, useValue: tools }] });
    await open(10, 33);
    await press('app_liste_html_4');
    await eventually(() => expect(printed).toHaveBeenCalled());
    const states = (printed.mock.lastCall?.[5] as { text: string }[][]).map((row) => row[3]?.text);
    expect(states.slice(1)).toEqual([2, 4].map((n) => `node_apptools_getBasvuruDurumStr_${n}`));
    for (const state of states.slice(1)) expect(text()).toContain(state);
  });

  it('shows no tabs and no rows without the kinds', async () => {
    await openScreen(BasvuruTakipComponent, { yardimKutusu });
    await answer(list, page(10));
    await refuse('GetirIslemTur');
    expect(messages()).toEqual([`error: ${key(40)}`]);
    expect(text()).not.toMatch(/E10|Başvuruları/);
  });
});
