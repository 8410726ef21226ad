import { TestBed } from '@angular/core/testing';
import { messages } from '../../../../testing/messages';
import { openScreen, signIn } from '../../../../testing/open';
import { answer, fail, refuse, unanswered } from '../../../../testing/server';
import { field } from '../../../../testing/shown';
import { press, type } from '../../../../testing/user';
import { GlobalService } from '../../../core/global.service';
import { MessageService } from '../../../core/messages/message.service';
import { ProfilIslemleriComponent } from './profil-islemleri.component';

const stored = '5990000105';
const surname = 'app_profil_islemleri_component_html_3';
const phone = 'app_profil_islemleri_component_html_4';
const landline = 'app_profil_islemleri_component_html_5';
const email = 'app_profil_islemleri_component_html_6';
const registry = 'app_profil_islemleri_component_html_12';
const save = 'app_profil_islemleri_component_html_15';
const saved = 'success: app_profil_islemleri_component_ts_1';
const notProven: unknown = expect.stringContaining('info: Kod doğrulama işlemi başarısız oldu.');

async function openProfile(Telefon = stored) {
  signIn({ Telefon, Email: 'elif@example.org' });
  await openScreen(ProfilIslemleriComponent, {
    yardimKutusu: { portal: 'Vatandas', icerikKod: 'profilIslemleri' },
  });
}
const user = () => TestBed.inject(GlobalService).aktifKullanici;
const unsaved = () => TestBed.inject(GlobalService).changed;

it('saves what was typed, and asks before it is lost', async () => {
  await openProfile();
  expect(unsaved()).toBe(false);
  await type(email, '');
  await type(landline, '(232) 000-0000');
  expect(unsaved()).toBe(true);
  await press(save);
  await press(save);
  expect(await answer('UpdateProfile')).toEqual({
    profileData: `{"Adi":"Elif","Soyadi":"Sarıdal","gsm":"${stored}","phone":"2320000000","email":""}`,
  });
  expect(messages()).toEqual([saved]);
  expect(unsaved()).toBe(false);
  // Applications carry these details, so they must be the new ones at once.
  expect(user()).toMatchObject({ Telefon: stored, SabitTel: '2320000000', Email: '' });
});

it('keeps what was typed when the server refuses it, and says why', async () => {
  await openProfile();
  await type(email, 'yeni@example.org');
  await press(save);
  const sent = await answer('UpdateProfile', { success: false, data: 'Adres kullanılıyor.' });
  // The server has never told of a landline, so none is sent.
  expect(sent['profileData']).not.toContain('"phone"');
  expect(messages()).toEqual(['error: app_profil_islemleri_component_ts_2Adres kullanılıyor.']);
  await press('app_message_service_ts_1');
  expect(field(email).value).toBe('yeni@example.org');
  expect(unsaved()).toBe(true);
});

it.each([
  [phone, '', 'app_profil_islemleri_component_ts_5'],
  [phone, '(599) 000-010', 'app_profil_islemleri_component_ts_5'],
  [phone, '(905) 990-0001', 'app_profil_islemleri_component_ts_5'],
  [phone, '+49 170 1234567', 'app_profil_islemleri_component_ts_5'],
  [landline, '(031) 200-0000', 'app_profil_islemleri_component_ts_5'],
  [phone, '(059) 900-0010', 'app_profil_islemleri_component_ts_4'],
  [email, 'elif@', 'app_profil_islemleri_component_ts_5'],
])('sends nothing with %s as %j', async (label, typed, warning) => {
  await openProfile();
  const before = unanswered();
  await type(label, typed);
  await press(save);
  expect(messages()).toEqual([expect.stringContaining(warning)]);
  expect(unanswered()).toEqual(before);
});

it('asks for an SMS code for every new number, and for the old one once it was replaced', async () => {
  await openProfile();
  const change = async (gsm: string, success: boolean) => {
    await type(phone, gsm);
    await press(save);
    expect(await answer('SmsVerification')).toMatchObject({ gsm });
    for (const place of [1, 2, 3, 4, 5, 6]) await type(`${place}. hane`, '1');
    await press('Onayla');
    await answer('UpdateProfileNoGSM', { success });
  };
  await change('5321112233', false);
  await press('app_message_service_ts_1');
  expect(user()).toMatchObject({ Telefon: stored });
  await change('5321112233', true);
  expect(user()).toMatchObject({ Telefon: '5321112233' });
  await change(stored, true);
  expect(messages()).toEqual([notProven, saved, saved]);
  expect(unanswered()).not.toContain('UpdateProfile');
});

it('looks up what is saved when a new number got no answer, for the requests that carry it', async () => {
  await openProfile();
  await type(phone, '5321112233');
  await press(save);
  await answer('SmsVerification');
  for (const place of [1, 2, 3, 4, 5, 6]) await type(`${place}. hane`, '1');
  await press('Onayla');
  await fail('UpdateProfileNoGSM');
  TestBed.inject(MessageService).doubtRead.next();
  await answer('GetirAktifKullaniciDetay', { success: true, data: { telefon: '5321112233' } });
  expect(user()?.Telefon).toBe('5321112233');
});

it('gives one message when the request for the code fails', async () => {
  await openProfile();
  await type(phone, '5321112233');
  await press(save);
  await fail('SmsVerification');
  expect(messages()).toEqual([notProven]);
});

it.each([
  [`0${stored}`, '(599) 000-0105'],
  ['491701234567', '491701234567'],
  ['+49 170 1234567', '+491701234567'],
])('keeps the stored number %s, until it is changed', async (number, shown) => {
  await openProfile(number);
  expect(field(phone).value).toBe(shown);
  await type(email, 'yeni@example.org');
  await press(save);
  const { profileData } = await answer<{ profileData: string }>('UpdateProfile');
  expect(JSON.parse(profileData)).toMatchObject({ gsm: number, email: 'yeni@example.org' });

  await type(phone, '5321112233');
  await press(save);
  expect(await refuse('SmsVerification', 'Çok sık.')).toMatchObject({ gsm: '5321112233' });
  expect(messages().at(-1)).toBe('error: app_profil_islemleri_component_ts_2Çok sık.');
  await press('app_message_service_ts_1');
  expect(field(phone).value).toBe('(532) 111-2233');
});

it.each([
  [{ success: true, data: { Ad: 'Elif', Soyad: 'Yaylacı' } }, /^success: .*NVİ/, 'Yaylacı'],
  [{ success: true, message: 'Aynı.' }, /^success: Aynı/, 'Sarıdal'],
  [{ success: false }, /^error: app_api_interceptor_ts_5$/, 'Sarıdal'],
  [{ success: false, message: 'Kapalı.' }, /^error: Kapalı/, 'Sarıdal'],
])('takes the names from the registry: %j', async (reply, message, name) => {
  await openProfile();
  await press(registry);
  await answer('updateProfileFromNVI', reply);
  expect(messages()).toEqual([expect.stringMatching(message)]);
  expect([field(surname).value, user()?.Soyad]).toEqual([name, name]);
});

it('sends a name back as it came, also when it is null or missing', async () => {
  signIn({ Telefon: stored, Ad: null as unknown as string, Soyad: undefined });
  await openScreen(ProfilIslemleriComponent, {
    yardimKutusu: { portal: 'Vatandas', icerikKod: 'profilIslemleri' },
  });
  await press(save);
  const sent = await answer('UpdateProfile', { success: false, data: { code: 547 } });
  expect(sent).toEqual({ profileData: `{"Adi":null,"gsm":"${stored}"}` });
  expect(messages()).toEqual(['error: app_profil_islemleri_component_ts_2']);
});
