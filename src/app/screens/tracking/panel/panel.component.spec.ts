import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { AktifKullaniciModel } from '../../../core/aktif-kullanici.model';
import { GlobalService } from '../../../core/global.service';
import { LAYOUT } from '../../../shell/layout';
import { PanelComponent } from './panel.component';

const parameter = (DEGER: string) => [
  {
    ADI: '',
    KOD: 'OdemeGecerlilikGunSayisi',
    DEGER,
    ACIKLAMA: '',
    SILINDI: 0,
    GUNCELLEME_TARIHI: '2024-01-01',
  },
];

async function setUp(portal = 'vatandas', parameters = parameter('30')) {
  const markInMenu = vi.fn();
  TestBed.configureTestingModule({
    providers: [{ provide: LAYOUT, useValue: { markInMenu } }],
  });
  const translate = TestBed.inject(TranslateService);
  const count = 'taşınmaz: <b>{{tasinmaz_sayisi}}</b>';
  translate.setTranslation('tr', { app_panel_ts_3: count, app_panel_ts_7: count });
  translate.use('tr');
  const global = TestBed.inject(GlobalService);
  global.genelParametreler = parameters;
  const panel = TestBed.createComponent(PanelComponent);
  panel.componentRef.setInput('yardimKutusu', { portal, icerikKod: 'dashboard' });
  panel.componentRef.setInput('TumBasvurularRouterLink', `${portal}/basvuru-takip`);
  await panel.whenStable();

  const http = TestBed.inject(HttpTestingController);
  const element = panel.nativeElement as HTMLElement;
  const asked = (operation: string) =>
    http.match((request) => request.url.endsWith(`/${operation}`));
  const answer = async (operation: string, body: object) => {
    const requests = asked(operation);
    requests.forEach((request) => request.flush(body));
    await panel.whenStable();
    return requests.map(({ request }) => request.body as unknown);
  };
  const button = (name: string) => {
    const found = [...element.querySelectorAll('button')].find((one) =>
      `${one.ariaLabel ?? ''}${one.textContent}`.includes(name),
    );
    if (!found) throw new Error(`No button "${name}"`);
    return found;
  };
  return { panel, global, element, asked, answer, button, markInMenu };
}

const figures = (own: number, authorised: number, islemde: number) => ({
  success: true,
  DashboardData: {
    TasinmazData: { ToplamTasinmaz: own, ToplamYetki: authorised },
    BasvuruData: { islemde, tamamlandi: 2, iptal: 1 },
  },
});

it('shows what the user has once the figures are there', async () => {
  const { element, answer } = await setUp();
  expect(element.querySelectorAll('.dots')).toHaveLength(5);
  expect(await answer('GetirDashboardData', figures(4, 5, 3))).toEqual([
    { OdemeGecerlilikGunSayisi: 30 },
  ]);
  expect(element.querySelectorAll('.dots')).toHaveLength(0);
  const [own, authorised] = element.querySelectorAll('.estates b');
  expect(own?.innerHTML).toBe('4');
  expect(authorised?.innerHTML).toBe('<span class="number">5</span>');
  expect(element.querySelector('.notice.waiting')?.textContent).toContain('3');
});

it('shows no figures when their request fails, and can retry', async () => {
  const { element, answer, button } = await setUp();
  await answer('GetirDashboardData', { success: false });
  const counts = () => [...element.querySelectorAll('.estates b')].map((one) => one.textContent);
  expect(counts()).toEqual(['–', '–']);
  expect(element.querySelector('.notice')).toBeNull();
  button('app_not_loaded_html_2').click();
  await answer('GetirDashboardData', figures(4, 0, 0));
  expect(counts()).toEqual(['4', '0']);
  expect(element.querySelector('.notice')?.textContent).toContain('app_panel_html_13');
});

it('counts no real estates of an appraiser while the term of payment is unknown', async () => {
  const { panel, global, element, answer } = await setUp();
  global.aktifKullanici = new AktifKullaniciModel(1, '', '', '', 'Degerlemeci');
  global.genelParametreler = undefined;
  await answer('GetirDashboardData', figures(0, 5, 0));
  await panel.whenStable();
  expect(element.querySelector('.estates b')?.textContent).toBe('–');
});

it.each(['otuz', '', '0'])('sends 0 days for the parameter %j', async (value) => {
  const { answer } = await setUp('vatandas', parameter(value));
  expect(await answer('GetirDashboardData', figures(0, 0, 0))).toEqual([
    { OdemeGecerlilikGunSayisi: 0 },
  ]);
});

it('counts again when the parameters come after the page', async () => {
  const { panel, global, asked } = await setUp('degerlemeci', []);
  const [early] = asked('GetirDashboardData');
  global.genelParametreler = parameter('30');
  await panel.whenStable();
  expect(early?.cancelled).toBe(true);
  expect(asked('GetirDashboardData').map(({ request }) => request.body as unknown)).toEqual([
    { OdemeGecerlilikGunSayisi: 30 },
  ]);
});

it('takes one rating, and then shows which it was', async () => {
  const { asked, answer, button } = await setUp();
  const medium = () => button('app_panel_html_8');
  expect(medium().disabled).toBe(true);
  await answer('GetirPortalDegerlendir', {
    success: true,
    data: { enable: true, degerlendirmeSonucu: null },
  });
  medium().click();
  medium().click();
  expect(await answer('PortalDegerlendir', { success: true })).toEqual([{ val: 1 }]);
  await answer('GetirPortalDegerlendir', {
    success: true,
    data: { enable: false, degerlendirmeSonucu: 1 },
  });
  expect(medium().disabled).toBe(true);
  expect(medium().classList).not.toContain('faded');
  expect(button('app_panel_html_7').classList).toContain('faded');
  expect(asked('PortalDegerlendir')).toEqual([]);
});

it.each([
  ['Vatandas', 'checkAll'],
  ['Degerlemeci', null],
])('leads %s to all applications, whatever their status', async (portal, boxes) => {
  window.checboxes = null;
  const { global, button, markInMenu } = await setUp(portal.toLowerCase());
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
  global.aktifKullanici = new AktifKullaniciModel(1, '', '', '', portal);
  button('app_panel_html_2').click();
  expect(window.checboxes).toBeNull();
  button('app_panel_html_16').click();
  expect(window.checboxes).toBe(boxes);
  const address = `${portal.toLowerCase()}/basvuru-takip`;
  expect(markInMenu).toHaveBeenLastCalledWith(address);
  expect(navigate).toHaveBeenLastCalledWith(`/${address}`);
  window.checboxes = null;
});

it('reads figures that come as texts or null, and trusts no half of an answer', async () => {
  const { element, answer, button } = await setUp();
  const counts = () => [...element.querySelectorAll('.estates b')].map((one) => one.innerHTML);
  const TasinmazData = { ToplamTasinmaz: null, ToplamYetki: '0' };
  await answer('GetirDashboardData', { success: true, DashboardData: { TasinmazData } });
  expect(counts()).toEqual(['–', '–']);

  button('app_not_loaded_html_2').click();
  const BasvuruData = { islemde: '0', tamamlandi: '2', iptal: null };
  await answer('GetirDashboardData', {
    success: true,
    DashboardData: { TasinmazData, BasvuruData },
  });
  expect(counts()).toEqual(['0', '0']);
  expect(element.querySelector('.notice')?.textContent).toContain('app_panel_html_13');
});
