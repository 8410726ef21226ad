import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { messages } from '../../../../../testing/messages';
import { openScreen, signIn } from '../../../../../testing/open';
import { answer, fail, unanswered } from '../../../../../testing/server';
import { field, fieldErrors, text } from '../../../../../testing/shown';
import { choose, press, type } from '../../../../../testing/user';
import { GlobalService } from '../../../../core/global.service';
import { formFieldDefaults } from '../../../../core/kit/form-field-defaults';
import { endBounds } from '../role-period';
import { KurumYetkiVerComponent } from './kurum-yetki-ver.component';

const key = (number: number) => `app_yetki_ver_component_html_${number}`;
const [start, end, next] = [key(23), key(25), key(30)];
const query = 'KurumKullaniciYetkiSorgula';

async function find(data: object) {
  await type(key(4), '90000010246');
  await type(key(5), 'ab çd');
  await type(key(6), 'eş');
  await press(key(11));
  return answer(query, { success: true, data: { Ad: 'AB ÇD', Soyad: 'EŞ', ...data } });
}

async function fillRoles() {
  await type(key(14), 'İmar');
  await type(key(16), 'Mimar');
  await type(start, '10032027');
  await type(end, '10032029');
  await choose(key(27), ['rol_6_Aciklama']);
}

beforeEach(async () => {
  vi.setSystemTime(new Date(2026, 11, 19, 15));
  TestBed.configureTestingModule({ providers: formFieldDefaults });
  signIn({ Kurum: { ID: 3, KurumAdi: 'Belediye', KurumVKN: '1' } });
  await openScreen(KurumYetkiVerComponent);
  const data = [{ rolID: 6, Aciklama: 'Proje' }];
  await answer('GetirKullaniciYetkiListByKullaniciId', { success: true, data });
});
afterEach(() => vi.useRealTimers());

it('sends no query for a short identity number', async () => {
  await type(key(4), '9000001024');
  await press(key(11));
  expect(fieldErrors()).toEqual([key(8), key(9), key(10)]);
  expect(messages()).toEqual(['warning: app_yetki_ver_component_ts_2']);
  expect(unanswered()).not.toContain(query);
});

it('goes on with nobody whose number was changed during the search', async () => {
  await type(key(4), '90000010246');
  await type(key(5), 'ab çd');
  await type(key(6), 'eş');
  await press(key(11));
  await type(key(4), '90000010178');
  expect(unanswered()).not.toContain(query);
  expect(field(key(4)).value).toBe('90000010178');
  expect(text()).not.toContain(key(14));
});

it('grants what the confirmation shows, and can be repeated after a failure', async () => {
  const leave = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
  await find({ gsm: '5990000001', email: 'ilk@example.org', phone: '3120000001' });
  await press(key(29));
  expect(await find({ email: 'ab@example.org' })).toEqual({
    Kullanici: '{"ad":"ab çd","soyad":"eş","tcKimlikNo":"90000010246","kurumID":3}',
  });
  expect(field(key(21)).disabled).toBe(true);
  await type(key(18), '5990000002');
  await fillRoles();
  // Looking for the same person again loses nothing that was entered.
  await press(key(29));
  await find({ email: 'ab@example.org' });
  await press(next);
  expect(text()).toContain(`Ab Çd Eş`);
  expect(text()).toContain(`(599) 000-0002 ${key(20)} ${key(21)} ab@example.org`);

  await press(key(31));
  await fail('KurumKullaniciYetkiVer');
  await press(key(31));
  await answer('KurumKullaniciYetkiVer', { success: false, result: 'Olmaz.' });
  expect(messages()).toContain('warning: Olmaz.');
  expect(TestBed.inject(GlobalService).changed).toBe(true);
  await press(key(31));
  expect((await answer('KurumKullaniciYetkiVer'))['Kullanici']).toBe(
    JSON.stringify({
      ad: 'AB ÇD',
      soyad: 'EŞ',
      kullaniciAdi: 'abçdeş',
      email: 'ab@example.org',
      sabitTel: null,
      gsm: '5990000002',
      tc: '90000010246',
      unvan: 'Mimar',
      birim: 'İmar',
      kurumID: 3,
      yetkiBaslangic: new Date(2027, 2, 10),
      yetkiBitis: new Date(2029, 2, 10),
      tipi: 0,
      roller: [6],
    }),
  );
  expect(TestBed.inject(GlobalService).changed).toBe(false);
  expect(leave).toHaveBeenCalledWith('/kurum/yetki-duzenle-kaldir');
});

it('says what is wrong with an e-mail address', async () => {
  await find({ gsm: '5990000001' });
  await type(key(21), 'ab@example.org, cd@example.org');
  await press(next);
  expect(fieldErrors()).toContain('app_kayit_html_11');
});

it('keeps the end within two years of the start, also when that goes back to today', async () => {
  await find({ gsm: '5990000001', email: 'ab@example.org' });
  await fillRoles();
  for (const [moved, fault] of [
    ['19122026', 'app_date_field_4'],
    ['11032029', 'app_date_field_3'],
  ] as const) {
    await type(start, moved);
    await press(next);
    expect(field(end).getAttribute('aria-invalid')).toBe('true');
    expect(fieldErrors()).toEqual([fault]);
  }
  await type(start, '99');
  await press(next);
  expect(fieldErrors()).toContain(key(24));
  await type(start, '10032029');
  await press(next);
  expect(text()).toContain(key(31));
  expect(endBounds(new Date(2028, 1, 29)).yetkiBitisMaxTarihi).toEqual(new Date(2030, 2, 1));
});
