import { TestBed } from '@angular/core/testing';
import { convertToParamMap } from '@angular/router';
import { messages } from '../../../../../testing/messages';
import { openScreen, signIn } from '../../../../../testing/open';
import { answer, fail, refuse, unanswered } from '../../../../../testing/server';
import { button, field, isDisabled, select, text } from '../../../../../testing/shown';
import { choose, optionsOf, press, type } from '../../../../../testing/user';
import { formFieldDefaults } from '../../../../core/kit/form-field-defaults';
import { BelgeGonderComponent } from './belge-gonder.component';
import { checkRouteParams, getRouteParams } from './records';

const level = (number: number) => `app_ada_parsel_ile_sorgu_html_${number}`;
const form = (number: number) => `app_belge_gonder_sorgula_html_${number}`;
const [mahalle, ada, parsel] = [level(3), level(4), level(5)];
const toggle = (label: string) => press(`${label}: app_optional_switch_1`);
const rows = (...data: unknown[]) => ({ success: true, data });
const mainButtons = () => [form(6), form(7)].map((name) => !isDisabled(button(name)));

async function chooseParcel() {
  TestBed.configureTestingModule({ providers: formFieldDefaults });
  signIn();
  await openScreen(BelgeGonderComponent);
  await refuse('GetirMimariProjeReddedilenBelgeler');
  await answer('GetirIlTumLUMO', rows({ ID: 6, Ad: 'Ankara' }));
  await choose(level(1), 'Ankara');
  const offices = [1, 2].map((ID) => ({ ID, IlceID: 60, kurumId: 100 + ID, Ad: `Çankaya ${ID}` }));
  await answer('GetirIlceByIlID', rows(...offices));
  await choose(level(2), 'Çankaya 2');
  expect(await answer('GetirMahalleByKurumID', rows({ ID: 7, Ad: 'Tepe' }))).toEqual({
    kurumId: 102,
    PageName: 'MimariProjeGonderSorgula',
  });
  await choose(mahalle, 'Tepe');
  await answer('GetirAdaNumaralari', rows('12', '', '3', '101'));
  expect(await optionsOf(ada)).toEqual(['0', '3', '12', '101']);
  await choose(ada, '0');
  await answer('GetirParselNumaralari', rows('7'));
  await choose(parsel, '7');
}

it('makes levels optional from the bottom up, and locks a level under an empty one', async () => {
  const open = () => [mahalle, ada, parsel].map((label) => !isDisabled(select(label)));
  await chooseParcel();
  await refuse('GetirAnaTasinmaz');
  expect(messages()).toEqual(['error: Kriterlere uygun taşınmaz bulunmadı.']);
  await type(form(2), '99');
  await toggle(form(2));
  expect(field(form(2)).value).toBe('');
  await toggle(form(4));
  expect(mainButtons()).toEqual([false, false]);

  await toggle(mahalle);
  expect([open(), mainButtons()]).toEqual([
    [false, false, false],
    [true, false],
  ]);
  await toggle(parsel);
  expect([open(), mainButtons()]).toEqual([
    [true, false, false],
    [false, false],
  ]);
});

it('repeats the last query after the details, and hides the list after a refusal', async () => {
  await chooseParcel();
  await fail('GetirAnaTasinmaz');
  // A parcel that couldn't be checked doesn't stay chosen.
  expect(mainButtons()).toEqual([false, false]);
  await choose(parsel, '7');
  await answer('GetirAnaTasinmaz');
  expect(mainButtons()).toEqual([false, true]);
  await type(form(2), '02032021');
  await toggle(form(4));
  await press('app_belge_gonder_sorgula_ts_3');
  await press(form(6));
  const args = JSON.stringify({
    IlceRef: 60,
    MahalleRef: 7,
    AdaNo: '0',
    ParselNo: '7',
    DurumKod: 0,
    BaslangicTarihi: new Date(2021, 2, 2),
    BitisTarihi: null,
  });
  expect(await answer('MimariProjeSorguSonuc', rows({ ID: 5, DurumAciklama: 'Bekliyor' }))).toEqual(
    { args },
  );

  await toggle(ada);
  await press('Ayrıntılar');
  expect(await answer('MimariProjeSonucAyrinti', rows())).toEqual({ BelgeKarsilamaRef: 5 });
  await press('app_belge_gonder_ayrinti_html_6');
  expect(await refuse('MimariProjeSorguSonuc')).toEqual({ args });
  expect(messages().slice(1)).toEqual(['error: app_belge_gonder_ts_19']);
  expect(text()).not.toContain('Bekliyor');
  expect(unanswered()).not.toContain('GetirMimariProjeReddedilenBelgeler');
});

it('opens no list of rejected documents that did not come, but asks for it again', async () => {
  const rejected = 'GetirMimariProjeReddedilenBelgeler';
  TestBed.configureTestingModule({ providers: formFieldDefaults });
  signIn();
  await openScreen(BelgeGonderComponent);
  await fail(rejected);
  await press('app_belge_gonder_html_1');
  expect(text()).toContain('app_liste_html_28');
  await press('app_not_loaded_html_2');
  const ReddedilenKurumBelgeList = { ToplamKayit: 1, ReddedilenBelge: [{ IlAdi: 'Bolu' }] };
  await answer(rejected, { success: true, data: { ReddedilenKurumBelgeList } });
  expect(text()).toContain('Bolu');
});

it('follows a link only with all five parameters', () => {
  const link = { KurumAdi: 'K', MahalleAdi: 'M', AdaNo: '0', ParselNo: '1', DosyaId: '9' };
  const params = getRouteParams(convertToParamMap(link));
  expect(params).toEqual({
    DosyaId: '9',
    adaNo: '0',
    parselNo: '1',
    kurum: 'K',
    mahalle: 'M',
  });
  expect([params, { ...params, kurum: '' }].map(checkRouteParams)).toEqual([true, false]);
});
