import { TestBed } from '@angular/core/testing';
import { messages } from '../../../../testing/messages';
import { openScreen } from '../../../../testing/open';
import { answer, fail, refuse, unanswered } from '../../../../testing/server';
import { settle } from '../../../../testing/settle';
import { dialogText, hasButton, row, shown, text } from '../../../../testing/shown';
import { press } from '../../../../testing/user';
import { SmsLogKaydi } from '../../../core/api/records-site';
import { MessageService } from '../../../core/messages/message.service';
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

const openInbox = () =>
  openScreen(MesajIslemleriComponent, {
    yardimKutusu: { portal: 'Vatandas', icerikKod: 'mesajIslemleri' },
  });
const load = (data: SmsLogKaydi[], kayitSayisi = data.length) =>
  answer('GetAktifKullanicininSmsLog', { success: true, data, kayitSayisi });
const unread = () => shown('.enableBoldRow').length;

const read = 'app_mesaj_islemleri_ts_1';
const markRead = 'app_mesaj_islemleri_ts_6';
const remove = 'app_mesaj_islemleri_ts_10';

afterEach(() => (window.queryParams = null));

it('shows a long message whole, and marks it read when the user says so', async () => {
  await openInbox();
  const office = 'Tapu Dairesi Başkanlığı ';
  const long = `${'İzmir '.repeat(20)}${office}son`;
  expect(await load([message(1, 0, office + long), message(2, 1)])).toEqual({
    okundu: null,
    silindi: 0,
    sayfadakiKayitSayisi: 8,
    sayfaNo: 1,
    aramaMetni: '',
    sort: 'orderByTarihDesc',
  });
  expect(unread()).toBe(1);
  expect(text()).not.toContain(long);

  await press(read, { within: row('İzmir') });
  expect(dialogText()).toContain(long);
  expect(dialogText()).not.toContain(office + long);
  await press('app_confirm_dialog_html_1');
  expect(unanswered()).not.toContain('ReadAktifKullanicininSmsLog');

  await press(read, { within: row('İzmir') });
  await press(markRead);
  expect(await answer('ReadAktifKullanicininSmsLog')).toEqual({ id: 1 });
  expect(unread()).toBe(0);
  await press(read, { within: row('Mesaj 2') });
  await press(markRead);
  expect(unanswered()).not.toContain('ReadAktifKullanicininSmsLog');
});

it('deletes what was selected on all pages, and tells how much of it was unread', async () => {
  await openInbox();
  const first = [message(1, 0), message(2, 0), message(3, 1)];
  await load(first, 12);
  await press('app_liste_html_1');
  await press('app_liste_html_24');
  await load([message(9, 0)], 12);
  await press('app_liste_html_31');
  await press('app_liste_html_23');
  await load(first, 12);
  await press(read, { within: row('Mesaj 1') });
  await press(markRead);
  await answer('ReadAktifKullanicininSmsLog');

  await press('Sil');
  await press(remove);
  expect(await answer('DelAktifKullanicininSmsLog')).toEqual({
    ids: '[1,2,3,9]',
    okunmamisSilinecekIdsCount: 2,
  });
  expect(await load([])).toMatchObject({ sayfaNo: 1, sayfadakiKayitSayisi: 8, aramaMetni: '' });
  expect(hasButton('Sil')).toBe(false);
});

it('keeps the selection when the server deletes nothing, and not when it may have deleted', async () => {
  await openInbox();
  await load([message(1, 1)]);
  await press('app_liste_html_31');
  await press('Sil');
  await press(remove);
  await refuse('DelAktifKullanicininSmsLog', 'Silinemedi.');
  expect(messages()).toEqual(['error: Silinemedi.']);
  expect(unanswered()).not.toContain('GetAktifKullanicininSmsLog');
  expect(hasButton('Sil')).toBe(true);

  await press('Sil');
  await press(remove);
  await fail('DelAktifKullanicininSmsLog');
  TestBed.inject(MessageService).doubtRead.next();
  await settle();
  await load([]);
  expect(hasButton('Sil')).toBe(false);
});

it('opens the message that was pressed in the top bar, once the list has loaded', async () => {
  window.queryParams = { item: JSON.stringify(message(77, 1)), active: 1 };
  await openInbox();
  expect(dialogText()).toBeUndefined();
  await load([message(1, 1)]);
  expect(window.queryParams).toBeNull();
  expect(dialogText()).toContain('Mesaj 77');
  await press(markRead);
  expect(await answer('ReadAktifKullanicininSmsLog')).toEqual({ id: 77 });
});

it('lists the other messages when one has no text', async () => {
  await openInbox();
  await load([{ ...message(1, 0), SmsIcerik: null }, message(2, 1)]);
  expect(text()).toContain('Mesaj 2');
  expect(messages()).toEqual([]);
});
