import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { TranslateService } from '@ngx-translate/core';
import { ListeComponent } from '../../../../shared/liste/liste.component';
import { messages } from '../../../../../testing/messages';
import { openScreen } from '../../../../../testing/open';
import { answer, refuse } from '../../../../../testing/server';
import { text } from '../../../../../testing/shown';
import { choose, press } from '../../../../../testing/user';
import { portalServices } from '../../../portal.services';
import { IslemListesiComponent } from './islem-listesi.component';
import { declarations, seizures } from './islem-listesi.settings';

beforeEach(() => TestBed.configureTestingModule({ providers: portalServices }));

it('lists the journalled seizures, newest first, and none under a filter that was refused', async () => {
  await openScreen(IslemListesiComponent, { settings: seizures });
  const result = [
    { ID: 1, BasvuruID: 5, BorcluAdi: 'a'.repeat(30), YevmiyeTarihi: '2024-03-05T12:00:00' },
    { ID: 2, BasvuruID: null, BorcluAdi: 'Unsigned' },
    { ID: 3, BasvuruID: 0, BorcluAdi: 'b'.repeat(31), YevmiyeTarihi: null },
  ];
  expect(await answer('HacizIslemiSorgula', { result })).toEqual({
    filters: '{"islemTipi":0,"hacizTipi":0,"YevmiyeNumarasi":null}',
  });
  await choose('app_takip_ts_22', 'Ihtiyati Haciz');
  expect(await refuse('HacizIslemiSorgula')).toEqual({
    filters: '{"islemTipi":0,"hacizTipi":"Ihtiyati_Haciz","YevmiyeNumarasi":null}',
  });
  expect(text()).toContain('app_liste_html_28');
  expect(text()).not.toContain('aaa');
  await press('app_not_loaded_html_2');
  await answer('HacizIslemiSorgula', { result });
  expect(text()).toMatch(/[^b]b{30}\.\.\..*a{30}[^.].*05-03-2024/);
  expect(text()).not.toMatch(/Unsigned|NaN|1970/);

  await press('app_takip_ts_11', { nth: 0 });
  await press('app_takip_ts_12', { nth: 0 });
  expect(messages()).toEqual([
    'error: app_api_interceptor_ts_5',
    'warning: app_takip_ts_24',
    'warning: app_takip_ts_25',
  ]);
});

it('prints the kinds in the words of the screen', async () => {
  const translate = TestBed.inject(TranslateService);
  translate.setTranslation('tr', { IYM_Kamu_Haczi: 'Mirasçı kamu haczi' });
  translate.use('tr');
  const fixture = await openScreen(IslemListesiComponent, { settings: seizures });
  const result = [{ ID: 1, BasvuruID: 5, HacizTip: 'IYM_Kamu_Haczi', BorcluAdi: 'Volkan' }];
  await answer('HacizIslemiSorgula', { result });
  const list = fixture.debugElement.query(By.directive(ListeComponent))
    .componentInstance as ListeComponent<object>;
  expect(list._listeIcerik()[1]).toMatchObject([
    { text: 'Mirasçı kamu haczi' },
    {},
    {},
    {},
    {},
    {},
  ]);
});

it("lists every declaration, with its journal's year", async () => {
  await openScreen(IslemListesiComponent, { settings: declarations });
  const result = [
    { ID: 1, BasvuruID: null, TalepBelgeID: 9, YevmiyeTarihi: '2024-03-05T12:00:00' },
    { ID: 0, YevmiyeTarihi: '-' },
  ];
  expect(await answer('BeyanIslemiSorgula', { result })).toEqual({ filters: '{"aramaMetni":""}' });
  expect(text()).toContain('2024');
  expect(text()).not.toContain('NaN');
  vi.spyOn(console, 'warn').mockReturnValueOnce();
  await press('app_beyan_yapilan_islemler_ts_7', { nth: 0 });
  await answer('GetFileByID', { success: true, data: { filedata: '{"content":', uuid: '1' } });
  await press('app_beyan_yapilan_islemler_ts_7', { nth: 0 });
  expect(await refuse('GetFileByID')).toEqual({ id: 9 });
  expect(messages()).toEqual(['error: app_takip_ts_30', 'error: app_takip_ts_30']);
});

it('tells by ear whose documents a button shows', async () => {
  const year = { YevmiyeTarihi: '2026-03-05T12:00:00', TapuMudurluguAdi: 'Çankaya' };
  const seizure = { ...year, BasvuruID: 5, HacizTip: 'Kamu_Haczi', IslemTip: 'Tesis' };
  const names = () =>
    [...document.querySelectorAll('app-liste [aria-description]')].map((button) =>
      button.getAttribute('aria-description')?.replaceAll('\u00a0', ' '),
    );
  const fixture = await openScreen(IslemListesiComponent, { settings: seizures });
  await answer('HacizIslemiSorgula', {
    result: [
      { ...seizure, ID: 2, BorcluAdi: 'Volkan', YevmiyeNumarasi: 16638 },
      { ...seizure, ID: 1, BorcluAdi: 'Selin', YevmiyeNumarasi: null },
    ],
  });
  expect(new Set(names())).toEqual(
    new Set(['Tesis, Volkan, app_takip_ts_7 16638', 'Tesis, Selin']),
  );
  fixture.destroy();

  await openScreen(IslemListesiComponent, { settings: declarations });
  await answer('BeyanIslemiSorgula', { result: [{ ...year, ID: 1, YevmiyeNumarasi: 18809 }] });
  expect(new Set(names())).toEqual(
    new Set([
      'Çankaya, app_beyan_yapilan_islemler_ts_1 2026, app_beyan_yapilan_islemler_ts_2 18809',
    ]),
  );
});
