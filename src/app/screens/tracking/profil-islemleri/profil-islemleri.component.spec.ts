import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { AktifKullaniciModel } from '../../../core/aktif-kullanici.model';
import { GlobalService } from '../../../core/global.service';
import { ProfilIslemleriComponent } from './profil-islemleri.component';

const stored = '5990000105';
const name = (number: number) => `app_profil_islemleri_component_html_${number}`;
const said = (number: number) => `app_profil_islemleri_component_ts_${number}`;
const [phone, landline, email, registry, save] = [name(4), name(5), name(6), name(12), name(15)];

async function setUp(telefon: string | null = stored) {
  const global = TestBed.inject(GlobalService);
  const [tc, mail] = ['90000010178', 'elif@example.org'];
  global.aktifKullanici = new AktifKullaniciModel(
    ...([7, 'Elif', 'Sarıdal', tc, 'Vatandas', null, telefon, mail] as const),
  );
  const page = TestBed.createComponent(ProfilIslemleriComponent);
  page.componentRef.setInput('yardimKutusu', { portal: 'Vatandas', icerikKod: 'profilIslemleri' });
  await page.whenStable();
  const http = TestBed.inject(HttpTestingController);
  const find = <T extends HTMLElement>(selector: string, text: string) => {
    const found = [...document.querySelectorAll<T>(selector)].find((one) =>
      one.textContent.includes(text),
    );
    if (!found) throw new Error(`No "${text}"`);
    return found;
  };
  const field = (label: string) => {
    const input = find('mat-form-field', label).querySelector<HTMLInputElement>('input, textarea');
    if (!input) throw new Error(`No field in "${label}"`);
    return input;
  };
  return {
    page,
    global,
    field,
    type: (label: string, text: string) => {
      field(label).value = text;
      field(label).dispatchEvent(new Event('input'));
    },
    press: async (text: string) => {
      find('button', text).click();
      await page.whenStable();
    },
    answer: async (operation: string, body: object) => {
      const requests = http.match((request) => request.url.endsWith(`/${operation}`));
      requests.forEach((request) => request.flush(body));
      await page.whenStable();
      return requests.map(({ request }) => request.body as { profileData?: string });
    },
    message: () => document.querySelector('mat-snack-bar-container, app-confirm-dialog'),
  };
}

it('saves what was typed, and asks before it is lost', async () => {
  const { global, type, press, answer, message } = await setUp();
  expect(global.changed).toBe(false);
  type(email, '');
  type(landline, '(232) 000-0');
  expect(global.changed).toBe(true);
  await press(save);
  await press(save);
  const [sent, ...more] = await answer('UpdateProfile', { success: true });
  expect(more).toEqual([]);
  expect(sent?.profileData).toBe(
    `{"Adi":"Elif","Soyadi":"Sarıdal","gsm":"${stored}","phone":"2320000","email":""}`,
  );
  expect(message()?.textContent).toContain(said(1));
  expect(global.changed).toBe(false);
});

it('keeps what was typed when the server refuses it, and says why', async () => {
  const { global, field, type, press, answer, message } = await setUp();
  type(email, 'yeni@example.org');
  await press(save);
  const [sent] = await answer('UpdateProfile', { success: false, data: 'Adres kullanılıyor.' });
  // the server has never told of another phone, so it isn't told of one either
  expect(sent?.profileData).not.toContain('"phone"');
  expect(message()?.textContent).toContain(`${said(2)}Adres kullanılıyor.`);
  expect(field(email).value).toBe('yeni@example.org');
  expect(global.changed).toBe(true);
});

it.each([
  [phone, '', said(5)],
  [phone, '(599) 000-010', said(5)],
  [phone, '(059) 900-0010', said(4)],
  [email, 'elif@', said(5)],
])('sends nothing with %s as %j', async (label, text, warning) => {
  const { type, press, answer, message } = await setUp();
  type(label, text);
  await press(save);
  expect(message()?.textContent).toContain(warning);
  expect(await answer('UpdateProfile', {})).toEqual([]);
  expect(await answer('SmsVerification', {})).toEqual([]);
});

it('has every new number proven, and the old one too once it was replaced', async () => {
  const { page, type, press, answer, message } = await setUp();
  const change = async (number: string, success: boolean) => {
    type(phone, number);
    await press(save);
    expect(await answer('SmsVerification', { success: true })).toMatchObject([{ gsm: number }]);
    for (const box of document.querySelectorAll<HTMLInputElement>('[id^=code]')) {
      box.value = '1';
      box.dispatchEvent(new Event('input'));
    }
    await page.whenStable();
    await press('Onayla');
    await answer('UpdateProfileNoGSM', { success });
    await vi.waitFor(() => expect(message()).not.toBeNull());
  };
  await change('5321112233', false);
  expect(message()?.textContent).toContain('Kod doğrulama işlemi başarısız oldu.');
  await press('app_message_service_ts_1');
  await vi.waitFor(() => expect(message()).toBeNull());
  await change('5321112233', true);
  expect(message()?.textContent).toContain(said(1));
  await change(stored, true);
  expect(await answer('UpdateProfile', {})).toEqual([]);
});

it('holds a number that was stored with a 0 as its field shows it', async () => {
  const { field, press, answer } = await setUp(`0${stored}`);
  expect(field(phone).value).toBe('(599) 000-0105');
  await press(save);
  expect(await answer('SmsVerification', { success: false })).toMatchObject([{ gsm: stored }]);
});

it.each([
  [{ success: true, data: { Ad: 'Elif', Soyad: 'Yaylacı' } }, 'NVİ', 'snack-success', 'Yaylacı'],
  [{ success: true, message: 'Aynı.' }, 'Aynı.', 'snack-success', 'Sarıdal'],
  [{ success: false }, 'app_api_interceptor_ts_5', 'snack-error', 'Sarıdal'],
  [{ success: false, message: 'Kapalı.' }, 'Kapalı.', 'snack-error', 'Sarıdal'],
])('takes the names from the registry: %j', async (result, text, style, surname) => {
  const { field, press, answer, message } = await setUp();
  await press(registry);
  await answer('updateProfileFromNVI', result);
  expect(message()?.textContent).toContain(text);
  expect(message()?.classList).toContain(style);
  expect(field(name(3)).value).toBe(surname);
});
