import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { messages } from '../../../../testing/messages';
import { openScreen, signIn } from '../../../../testing/open';
import { answer, refuse, unanswered } from '../../../../testing/server';
import { settle } from '../../../../testing/settle';
import { dialogText, text } from '../../../../testing/shown';
import { press, type } from '../../../../testing/user';
import { OrtakIslemYapilmazBeyanKaldirComponent } from './ortak-islem-yapilmaz-beyan-kaldir.component';
import { OrtakIslemYapilmazBeyanListeComponent } from './ortak-islem-yapilmaz-beyan-liste.component';

const list = 'AktifKullanicininTasinmazlari';
const place = (n: number) => `app_ortak_islem_yapilmaz_beyan_liste_component_ts_${n}`;
const lift = (n: number) => `app_ortak_islem_yapilmaz_beyan_kaldir_component_ts_${n}`;
const bar = { ID: 53 };
const share = {
  ID: 1,
  hisseID: 501,
  Yuzolcum: 10.126,
  Ada: null,
  Hisse: { TasinmazID: 77, IslemYapilamazBeyanBilgileri: bar },
};

async function open(screen: Type<object>, reply: object = { success: true, data: [share] }) {
  await openScreen(screen, { yardimKutusu: { portal: 'Vatandas', icerikKod: 'x' } });
  await answer('GetirMenuYardim');
  return answer(list, reply);
}

async function agree() {
  const sent = await answer('GetirSozlesme', { success: true, data: { id: 9 } });
  const shown = dialogText();
  await press('app_user_agreement_dialog_html_1');
  await press('app_user_agreement_dialog_html_4');
  return { sent, shown };
}

beforeEach(() => void signIn());
it.each([
  [
    OrtakIslemYapilmazBeyanListeComponent,
    'beyantesis',
    'Beyan Tesis Et',
    place,
    'BEYAN_TESIS_SOZLESME',
    5,
    'KaydetWebBeyan',
    null,
  ],
  [
    OrtakIslemYapilmazBeyanKaldirComponent,
    'beyanterkin',
    'Beyanı Kaldır',
    lift,
    'BEYAN_TERKIN_SOZLESME',
    6,
    'KaydetWebBeyanTerkin',
    bar,
  ],
])(
  '%#: asks, has the agreement accepted, sends the row and reloads',
  async (screen, filter_type, action, key, code, id, save, declaration) => {
    expect(await open(screen)).toEqual({
      filter_type,
      sayfaNo: 1,
      sayfadakiKayitSayisi: 8,
      aramaMetni: '',
    });
    await press(action);
    await press(key(17));
    const { sent, shown } = await agree();
    expect(sent).toEqual({ sozlesme_kodu: code });
    // The agreement has the last button, so it says which share is meant.
    expect(shown).toMatch(new RegExp(`sozlesme_${id}_baslik .*501 sozlesme_${id}_sozlesme`));

    const { tasinmaz_data } = await answer<{ tasinmaz_data: string }>(save);
    expect(Object.entries(JSON.parse(tasinmaz_data) as object)).toEqual(
      Object.entries({
        ID: 1,
        Yuzolcum: 10.13,
        Ada: 0,
        Parsel: 0,
        hisseID: 501,
        TakyidatGorebilir: null,
        BasvuruYapabilir: null,
        IslemYapilamazBeyanBilgileri: declaration,
        tasinmazKimlikNo: 77,
        bbNo: '',
        YetkiID: null,
        showbuttonCardView: true,
        guid: expect.any(String) as string,
      }),
    );
    await answer(list, { success: true, data: [] });
    expect(messages()).toEqual([`success: ${key(13)}`]);
    expect(text()).toContain(key(19));
  },
);

it('sends nothing without the agreement, and keeps the list after a refusal', async () => {
  await open(OrtakIslemYapilmazBeyanListeComponent);
  const confirm = async () => {
    await press('Beyan Tesis Et');
    await press(place(17));
  };
  await confirm();
  await refuse('GetirSozlesme', 'Sözleşme yok.');
  await confirm();
  await TestBed.inject(Router).navigateByUrl('/');
  expect(unanswered()).toEqual([]);
  await confirm();
  await answer('GetirSozlesme', { success: true, data: { id: 9 } });
  await press('app_user_agreement_dialog_html_3');
  expect(unanswered()).toEqual([]);

  for (const reply of [{ success: true, error: 'Olmaz.' }, { success: false }]) {
    await confirm();
    await agree();
    await answer('KaydetWebBeyan', reply);
  }
  expect([messages(), unanswered()]).toEqual([
    ['error: Sözleşme yok.', 'error: Olmaz.', `warning: ${place(14)}`],
    [],
  ]);
});

it.each([
  [{ unvan: 'Ovalı A.Ş.', vergino: '99' }, 21],
  // The entry page couldn't fetch the tax number.
  [{}, 22],
])('tells the company %j that it has no barred share', async (data, key) => {
  signIn({ Portal: 'Sirket', SirketBilgileri: { sirketAd: 'Ovalı A.Ş.' } });
  sessionStorage.setItem('SirketBilgileri', JSON.stringify({ data }));
  await open(OrtakIslemYapilmazBeyanKaldirComponent, { success: true });
  expect(text()).toContain(`app_ortak_islem_yapilmaz_beyan_kaldir_component_ts_${key}`);
});

it.each([
  [[share], 18],
  [[], 19],
])('%#: blames the search only when there are shares to search', async (data, key) => {
  await open(OrtakIslemYapilmazBeyanListeComponent, { success: true, data });
  await type('app_liste_ts_1', 'yok');
  document.querySelector('form')?.dispatchEvent(new Event('submit'));
  await settle();
  expect(text()).toContain(place(key));
});

it('names the flat in the question, and leaves out a missing place name', async () => {
  const data = [{ ...share, Il: 'Ankara', Ilce: null, Parsel: 5, BagimsizBolum: { No: '7' } }];
  await open(OrtakIslemYapilmazBeyanListeComponent, { success: true, data });
  const translate = TestBed.inject(TranslateService);
  const texts = {
    [place(16)]: '{{il}}|{{ilce}}|{{mahalle}}|{{ada}}|{{parsel}}|{{hisse}}',
    app_estate_name_3: 'hisse {{zeminHisseId}}',
    app_estate_name_4: 'bölüm {{bbNo}}',
  };
  translate.setTranslation('tr', texts, true);
  translate.use('tr');
  await press('Beyan Tesis Et');
  expect(dialogText()).toContain('Ankara|||0|5|bölüm 7, hisse 501');
});
