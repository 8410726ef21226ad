import { messages } from '../../../../testing/messages';
import { openScreen, signIn } from '../../../../testing/open';
import { answer } from '../../../../testing/server';
import { settle } from '../../../../testing/settle';
import { hasButton, row, shown, text } from '../../../../testing/shown';
import { press } from '../../../../testing/user';
import { OrtakYetkiVerComponent } from './ortak-yetki-ver.component';

const grantButton = 'app_ortak_yetki_ver_html_1';
const Tasinmaz = [
  { ZeminID: 1, ZeminHisseID: 501, YuzOlcum: 10.126 },
  { ZeminID: 1, ZeminHisseID: 502, yetkiVerilmisMi: true },
];
const load = (
  reply: object = { success: true, data: { KayitSayisi: 2, TasinmazList: { Tasinmaz } } },
) => answer('AktifKullanicininTasinmazlari', reply);
const ticks = () => shown('li input:checked').length;
async function tick(share: string) {
  row(share).querySelector('input')?.click();
  await settle();
}

function open() {
  signIn();
  return openScreen(OrtakYetkiVerComponent, {
    yardimKutusu: { portal: 'Vatandas', icerikKod: 'x' },
  });
}

it('offers free shares only, and keeps the selection until something was granted', async () => {
  const screen = await open();
  expect(await load()).toEqual({
    filter_type: 'yetkiver',
    sayfaNo: 1,
    sayfadakiKayitSayisi: 8,
    aramaMetni: '',
  });
  expect(text(row('501'))).toContain('10.13');
  await tick('502');
  expect([hasButton(grantButton), messages().length]).toEqual([false, 1]);

  await tick('501');
  await press(grantButton);
  await press('Kapat');
  expect([hasButton(grantButton), ticks()]).toEqual([true, 1]);

  screen.componentInstance.clearAndReload();
  await settle();
  await load();
  expect([hasButton(grantButton), ticks()]).toEqual([false, 0]);
});

it('says that there is nothing only when the server has said so', async () => {
  await open();
  await load({ success: false, error: 'Kapalı.' });
  expect(messages()).toEqual(['error: Kapalı.']);
  expect(text()).not.toContain('app_ortak_yetki_ver_ts_14');
  await press('app_not_loaded_html_2');
  await load({ success: true });
  expect(text()).toContain('app_ortak_yetki_ver_ts_14');
});
