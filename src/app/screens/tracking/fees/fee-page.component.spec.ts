import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { openScreen } from '../../../../testing/open';
import { answer, fail, unanswered } from '../../../../testing/server';
import { settle } from '../../../../testing/settle';
import { select, shown, text } from '../../../../testing/shown';
import { choose, press, type } from '../../../../testing/user';
import { settings as addresses } from '../../../../environments/settings';
import { CihazService } from '../../../core/device/cihaz.service';
import { ListeComponent } from '../../../shared/liste/liste.component';
import { FeePageComponent } from './fee-page.component';
import {
  agentRevolvingFundFees,
  citizenDeedFees,
  FeePageSettings,
  institutionRevolvingFundFees,
} from './fee-page.settings';

const list = 'GetirAktifKullanicininBasvurulari';
const date = '2021-03-05T09:07:00';
const application = (ID: number, IslemTanim: string, IslemTip: string | null, _DurumKod = 10) => ({
  ...{ ID, IslemTanim, IslemTip, _DurumKod, EOdemeSeriNo: `E${ID}`, BasvuruTarihi: date },
  ...{ _DurumAciklama: 'Sürüyor', KurumAdi: 'Urla Tapu Dairesi Başkanlığı', SiraNo: 77 },
});
const applications = {
  success: true,
  data: [
    application(101, 'Satış', 'Tapu'),
    application(102, 'Bağış', 'Tapu İşlemleri', 11),
    application(103, 'Satış', 'Tapu', 20),
    application(104, 'Satış', 'tapu'),
    application(105, 'Satış', null),
    application(106, 'Satış', 'Kadastro'),
    application(107, 'Aplikasyon', 'Kadastro'),
  ],
};
const listed = () => text().match(/\bE\d+/g);

async function open(settings: FeePageSettings) {
  const fixture = await openScreen(FeePageComponent, { settings });
  const result = ['Tapu', 'Kadastro'].map((turKOD, at) => ({ ID: at + 1, turKOD }));
  await answer('GetirIslemTur', { success: true, result });
  await answer(list, applications);
  return fixture.debugElement.query(By.directive(ListeComponent)).injector.get(ListeComponent);
}

describe('a fee page', () => {
  it('filters by status, kind and search text, and keeps the search through a reload', async () => {
    await open(citizenDeedFees);
    const kind = 'app_tapu_harci_odeme_component_ts_18';
    expect(text(select(kind))).toBe('islem_turu_1_turADI');
    expect(listed()).toEqual(['E101', 'E102']);

    await type('app_liste_html_18', 'SATIŞ');
    await press('app_liste_html_18');
    expect(listed()).toEqual(['E101']);
    expect(unanswered()).not.toContain(list);

    await choose(kind, 'islem_turu_2_turADI');
    await fail(list);
    expect(listed()).toBeNull();
    await press('app_not_loaded_html_2');
    await answer(list, applications);
    expect(listed()).toEqual(['E106']);

    await press('app_liste_html_21');
    await choose('app_liste_html_11', '16');
    await answer(list, applications);
    expect(listed()).toEqual(['E106', 'E107']);
  });

  it.each([
    [citizenDeedFees, ['Satış', 'Urla Tapu Müdürlüğü', 77, 'Sürüyor'], 6],
    [institutionRevolvingFundFees, [101, 'Sürüyor'], 4],
    [agentRevolvingFundFees, ['Satış', 'Sürüyor'], 0],
  ])('prints the cells of its portal (%#)', async (settings, cells, keys) => {
    const liste = await open(settings);
    const printed = (liste._listeIcerik()[1] as { text: unknown }[]).map((cell) => cell.text);
    expect(printed).toEqual(['E101', new Date(date).toLocaleString('tr-TR'), ...cells]);
    expect(liste.printAnahtarListesi()).toHaveLength(keys);
  });

  it.each([
    [citizenDeedFees, 'app_tapu_harci_odeme_component_ts_', 24, addresses.deedTaxPage],
    [
      agentRevolvingFundFees,
      'app_basvuru_doner_sermaye_harci_component_ts_',
      20,
      addresses.feePaymentPage,
    ],
  ])('leads to the payment page of its fee (%#)', async (settings, stem, button, address) => {
    await open(settings);
    const opened = vi.spyOn(TestBed.inject(CihazService), 'openLinkInBrowser').mockReturnValue();
    await press(`${stem}${button}`, { within: shown('li')[0] });
    expect(opened).not.toHaveBeenCalled();
    await press(`${stem}22`);
    expect(opened).toHaveBeenCalledExactlyOnceWith(address);

    document.dispatchEvent(new Event('visibilitychange'));
    await settle();
    await fail(list);
    expect(listed()).toBeNull();
    await press('app_not_loaded_html_2');
    await answer(list, { success: true, data: applications.data.slice(1) });
    expect(listed()).toEqual(['E102']);
  });

  it('offers to load the kinds of process again, and lists the deeds meanwhile', async () => {
    await openScreen(FeePageComponent, { settings: citizenDeedFees });
    await fail('GetirIslemTur');
    await answer(list, applications);
    expect(listed()).toEqual(['E101', 'E102']);
    await press('app_not_loaded_html_2');
    await answer('GetirIslemTur', { success: true, result: [{ ID: 2, turKOD: 'Kadastro' }] });
    await choose('app_tapu_harci_odeme_component_ts_18', 'islem_turu_2_turADI');
    expect(text()).not.toContain('app_tapu_harci_odeme_component_ts_23');
  });
});
