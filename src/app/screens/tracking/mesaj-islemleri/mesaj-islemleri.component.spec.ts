import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { SmsLogKaydi } from '../../../core/api/records-site';
import { MesajIslemleriComponent } from './mesaj-islemleri.component';

const message = (ID: number, Okundu: number, SmsIcerik = `Mesaj ${ID}`): SmsLogKaydi => ({
  ID,
  KullaniciID: 7,
  Portal: 'Vatandas',
  Tarih: '2026-05-04T08:00:00.000Z',
  SmsIcerik,
  Hata: null,
  GsmNo: '5990000105',
  Hatalimi: 0,
  Silindi: 0,
  Okundu,
});

async function setUp() {
  const inbox = TestBed.createComponent(MesajIslemleriComponent);
  inbox.componentRef.setInput('yardimKutusu', { portal: 'Vatandas', icerikKod: 'mesajIslemleri' });
  await inbox.whenStable();
  const http = TestBed.inject(HttpTestingController);
  const element = inbox.nativeElement as HTMLElement;
  const answer = async (operation: string, body: object) => {
    const requests = http.match((request) => request.url.endsWith(`/${operation}`));
    requests.forEach((request) => request.flush(body));
    await inbox.whenStable();
    return requests.map(({ request }) => request.body as unknown);
  };
  const press = async (name: string, place = 0) => {
    const found = [...document.querySelectorAll<HTMLElement>('button, mat-checkbox label')].filter(
      (one) => `${one.ariaLabel ?? ''}${one.textContent}`.trim() === name,
    );
    if (!found[place]) throw new Error(`No "${name}"`);
    found[place].click();
    await inbox.whenStable();
  };
  return {
    element,
    answer,
    press,
    load: (data: SmsLogKaydi[], kayitSayisi = data.length) =>
      answer('GetAktifKullanicininSmsLog', { success: true, data, kayitSayisi }),
    bold: () => element.querySelectorAll('.enableBoldRow').length,
    dialog: () => document.querySelector('app-confirm-dialog')?.textContent,
  };
}

const read = 'app_mesaj_islemleri_ts_1';
const markRead = 'app_mesaj_islemleri_ts_6';
const remove = 'app_mesaj_islemleri_ts_10';

afterEach(() => (window.queryParams = null));

it('shows a long message whole, and marks it read when the user says so', async () => {
  const { element, answer, press, load, bold, dialog } = await setUp();
  const office = 'Tapu Dairesi Başkanlığı ';
  const text = `${'İzmir '.repeat(20)}${office}son`;
  expect(await load([message(1, 0, office + text), message(2, 1)])).toEqual([
    {
      okundu: null,
      silindi: 0,
      sayfadakiKayitSayisi: 8,
      sayfaNo: 1,
      aramaMetni: '',
      sort: 'orderByTarihDesc',
    },
  ]);
  expect(bold()).toBe(1);
  expect(element.textContent).not.toContain(text);

  await press(read);
  expect(dialog()).toContain(text);
  expect(dialog()).not.toContain(office + text);
  await press('app_confirm_dialog_html_1');
  expect(await answer('ReadAktifKullanicininSmsLog', {})).toEqual([]);

  await press(read);
  await press(markRead);
  expect(await answer('ReadAktifKullanicininSmsLog', { success: true })).toEqual([{ id: 1 }]);
  expect(bold()).toBe(0);
  await press(read, 1);
  await press(markRead);
  expect(await answer('ReadAktifKullanicininSmsLog', {})).toEqual([]);
});

it('deletes what was selected on all pages, and tells how much of it was unread', async () => {
  const { answer, press, load } = await setUp();
  const first = [message(1, 0), message(2, 0), message(3, 1)];
  await load(first, 12);
  await press('app_liste_html_1');
  await press('app_liste_html_24');
  await load([message(9, 0)], 12);
  await press('Seç');
  await press('app_liste_html_23');
  await load(first, 12);
  await press(read);
  await press(markRead);
  await answer('ReadAktifKullanicininSmsLog', { success: true });

  await press(remove);
  await press(remove, 1);
  expect(await answer('DelAktifKullanicininSmsLog', { success: true })).toEqual([
    { ids: '[1,2,3,9]', okunmamisSilinecekIdsCount: 2 },
  ]);
  expect(await load([])).toMatchObject([{ sayfaNo: 1, sayfadakiKayitSayisi: 8, aramaMetni: '' }]);
  await expect(press(remove)).rejects.toThrow();
});

it('keeps the selection when the server deletes nothing', async () => {
  const { answer, press, load } = await setUp();
  await load([message(1, 1)]);
  await press('Seç');
  await press(remove);
  await press(remove, 1);
  await answer('DelAktifKullanicininSmsLog', { success: false, message: 'Silinemedi.' });
  expect(document.body.textContent).toContain('Silinemedi.');
  expect(await load([])).toEqual([]);
  await press(remove);
});

it('opens the message that was pressed above the page, once there is a page', async () => {
  window.queryParams = { item: JSON.stringify(message(77, 1)), active: 1 };
  const { answer, press, load, dialog } = await setUp();
  expect(dialog()).toBeUndefined();
  await load([message(1, 1)]);
  expect(window.queryParams).toBeNull();
  expect(dialog()).toContain('Mesaj 77');
  await press(markRead);
  expect(await answer('ReadAktifKullanicininSmsLog', { success: true })).toEqual([{ id: 77 }]);
});
