import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { Component, inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { provideRouter, Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { eventually } from '../../../testing/settle';
import { AktifKullaniciModel } from '../../core/aktif-kullanici.model';
import { GlobalService } from '../../core/global.service';
import { AuthenticationService } from '../../core/session/authentication.service';
import { NAMES_IN_TRANSFER } from '../../core/upload/names-in-transfer';
import { LAYOUT } from '../layout';
import { ArayuzPanelComponent } from './arayuz-panel.component';

@Component({ template: 'page' })
class Page {
  readonly layout = inject(LAYOUT);
}

const menu = [
  { ID: 1, menuNodeKey: '', Url: 'vatandas' },
  { ID: 2, menuNodeKey: null, Url: '' },
  { ID: 3, menuNodeKey: '2', Url: 'vatandas/belgelerim' },
  { ID: 4, menuNodeKey: '9', Url: 'vatandas/kayip' },
];

beforeEach(() => {
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(null);
  sessionStorage.setItem('SESSIONID', JSON.stringify({ token: 't', refreshToken: 'r' }));
});

async function setUp() {
  TestBed.configureTestingModule({
    providers: [
      provideRouter([
        { path: 'disari', children: [] },
        {
          path: '',
          component: ArayuzPanelComponent,
          children: [{ path: 'vatandas', children: [{ path: '**', component: Page }] }],
        },
      ]),
    ],
  });
  TestBed.inject(GlobalService).aktifKullanici = new AktifKullaniciModel(
    7,
    'Elif',
    'Sarıdal',
    '90000010178',
    'Vatandas',
  );
  const harness = await RouterTestingHarness.create('/vatandas');
  const http = TestBed.inject(HttpTestingController);
  const asked = (operation: string) => http.match((request) => request.url.endsWith(operation));
  const element = harness.fixture.nativeElement as HTMLElement;
  const answer = async (operation: string, body: object) => {
    await eventually(() => expect(asked(operation).map((one) => one.flush(body))).not.toEqual([]));
    await harness.fixture.whenStable();
  };
  const press = async (name: string) => {
    const buttons = [...document.querySelectorAll('button')];
    const button = buttons.find((one) => `${one.ariaLabel ?? ''}${one.textContent}`.includes(name));
    if (!button) throw new Error(`No button "${name}"`);
    button.click();
    await harness.fixture.whenStable();
  };
  const url = () => TestBed.inject(Router).url;
  return { harness, element, asked, answer, press, url };
}

it('caches the menu in the session storage, and leaves out entries without a parent', async () => {
  const { element, answer, press } = await setUp();
  await answer('GetirKullaniciMenu', { result: menu });
  expect(JSON.parse(sessionStorage.getItem('Menu') ?? '')).toEqual(menu);
  expect(element.querySelector('[aria-current]')?.textContent).toContain('menu_1_Baslik');
  await press('menu_2_Baslik');
  const entries = [...element.querySelectorAll('app-menu button')].map((one) => one.textContent);
  expect(entries.map((text) => text.trim())).toEqual([
    'menu_1_Baslik',
    'menu_2_Baslik',
    'menu_3_Baslik',
  ]);
});

it.each([{ error: 'X' }, { success: false, message: 'X' }])(
  'reports a menu that came as %j, and recovers when it arrives',
  async (refusal) => {
    const { harness, element, asked, answer, press } = await setUp();
    await answer('GetirKullaniciMenu', refusal);
    expect(sessionStorage.getItem('Menu')).toBeNull();
    expect(element.textContent).toContain('app_arayuz_panel_html_12');
    expect(asked('GetAktifKullanicininSmsLogAdet')).toEqual([]);

    await press('app_arayuz_panel_html_13');
    await answer('GetirKullaniciMenu', {});
    expect(element.textContent).not.toContain('app_arayuz_panel_html_12');
    expect(sessionStorage.getItem('Menu')).toBeNull();
    await answer('GetAktifKullanicininSmsLogAdet', { success: true, data: 3 });
    await answer('getERandevuIsActive', { data: true });
    expect(element.querySelector('[aria-label="app_arayuz_panel_html_11"]')).not.toBeNull();
    expect(element.querySelector('.mat-badge-content')?.textContent).toBe('3');
    harness.fixture.destroy();
  },
);

it('follows the page in the menu, and screens can mark theirs in advance', async () => {
  sessionStorage.setItem('Menu', JSON.stringify(menu));
  const { harness, element } = await setUp();
  const current = () => element.querySelector('[aria-current]')?.textContent.trim();
  await harness.navigateByUrl('/vatandas/belgelerim/7?x=1');
  expect(current()).toBe('menu_3_Baslik');
  const { layout } = harness.fixture.debugElement.query(By.directive(Page))
    .componentInstance as Page;
  layout.markInMenu('vatandas');
  await harness.fixture.whenStable();
  expect(current()).toBe('menu_1_Baslik');
  layout.markInMenu('vatandas/nerede');
  await harness.fixture.whenStable();
  expect(current()).toBe('menu_1_Baslik');
});

it('asks before typed text is lost', async () => {
  sessionStorage.setItem('Menu', JSON.stringify(menu));
  const { press, url } = await setUp();
  TestBed.inject(GlobalService).changed = true;
  await press('menu_2_Baslik');
  await press('menu_3_Baslik');
  expect(url()).toBe('/vatandas');
  await press('app_arayuz_panel_ts_9');
  await eventually(() => expect(url()).toBe('/vatandas/belgelerim'));
});

it('asks before signing out drops typed text or a file on its way', async () => {
  sessionStorage.setItem('Menu', JSON.stringify(menu));
  const { harness, element, press, url } = await setUp();
  const signedIn = () => TestBed.inject(AuthenticationService).getSession() !== null;
  const signOut = async () => {
    element.querySelector<HTMLElement>('app-user-menu button')?.click();
    await harness.fixture.whenStable();
    await press('app_arayuz_panel_html_6');
  };
  const questions = () => document.querySelectorAll('mat-dialog-container').length;
  const names = TestBed.inject(NAMES_IN_TRANSFER);
  names.set(['proje.pdf']);
  await signOut();
  expect([document.body.textContent.includes('app_arayuz_panel_ts_10'), signedIn()]).toEqual([
    true,
    true,
  ]);
  names.set([]); // it has arrived
  await eventually(() => expect(questions()).toBe(0));

  TestBed.inject(GlobalService).changed = true;
  await signOut();
  expect([questions(), signedIn()]).toEqual([1, true]);
  await press('app_arayuz_panel_ts_9');
  await eventually(() => expect([signedIn(), url()]).toEqual([false, '/']));
});

it('hands a message over to the messages page, and takes it back when the layout goes', async () => {
  sessionStorage.setItem('Menu', JSON.stringify(menu));
  const { harness, answer, press, url } = await setUp();
  await answer('GetAktifKullanicininSmsLogAdet', { success: true, data: 1 });
  await press('app_arayuz_panel_html_2');
  const message = { ID: 5, SmsIcerik: 'Randevunuz oluşturuldu.' };
  await answer('GetAktifKullanicininSmsLog', { success: true, data: [message] });
  await press(message.SmsIcerik);
  await eventually(() => expect(url()).toBe('/vatandas/mesaj-islemleri'));
  expect(window.queryParams).toEqual({ item: JSON.stringify(message), active: 1 });
  await harness.navigateByUrl('/disari');
  expect(window.queryParams).toBeNull();
});

it.each([
  ['a lost answer', (count?: TestRequest) => count?.error(new ProgressEvent('error'))],
  ['no number', (count?: TestRequest) => count?.flush({ success: true, data: {} })],
])('says that no message is unread only once they were counted: %s', async (_, end) => {
  sessionStorage.setItem('Menu', JSON.stringify(menu));
  const { asked, answer, press } = await setUp();
  const box = 'app_arayuz_panel_html_2';
  await eventually(() => {
    const [count] = asked('GetAktifKullanicininSmsLogAdet');
    end(count);
    expect(count).toBeDefined();
  });
  await press(`${box}: –`);
  expect(document.body.textContent).not.toContain('app_arayuz_panel_html_3');
  await answer('GetAktifKullanicininSmsLogAdet', { success: true, data: 0 });
  expect(document.body.textContent).toContain('app_arayuz_panel_html_3');
});

it('goes on without entries, and stores nothing, when the menu is no list', async () => {
  const { element, answer } = await setUp();
  await answer('GetirKullaniciMenu', { result: { ID: 1 } });
  expect(sessionStorage.getItem('Menu')).toBeNull();
  await answer('GetAktifKullanicininSmsLogAdet', { success: true, data: '0' });
  expect(element.querySelector('.mat-badge-hidden')).not.toBeNull();
});

it('shows an icon that is given by its address, and none for a page inside a group', async () => {
  const ResimUrl = 'https://example.org:8443/icons/belge.png';
  sessionStorage.setItem('Menu', JSON.stringify(menu.map((entry) => ({ ...entry, ResimUrl }))));
  const { element, press } = await setUp();
  await press('menu_2_Baslik');
  const entries = [...element.querySelectorAll('app-menu button')];
  expect(entries.map((one) => one.querySelector('img')?.src)).toEqual([
    ResimUrl,
    ResimUrl,
    undefined,
  ]);
});

it('keeps nothing of the user on the screen while the home page can’t be fetched', async () => {
  sessionStorage.setItem('Menu', JSON.stringify(menu));
  const { harness, element } = await setUp();
  expect(element.textContent).toContain('page');
  vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(false);
  TestBed.inject(AuthenticationService).logout();
  await harness.fixture.whenStable();
  expect(element.textContent.trim()).toBe('app_arayuz_panel_html_15app_not_loaded_html_2');
});
