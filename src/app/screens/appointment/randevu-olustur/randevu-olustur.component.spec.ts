import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { messages } from '../../../../testing/messages';
import { openScreen, signIn } from '../../../../testing/open';
import { answer, fail, refuse, takeRequest, unanswered } from '../../../../testing/server';
import {
  button,
  dialogText,
  field,
  fieldErrors,
  hasButton,
  isDisabled,
  text,
} from '../../../../testing/shown';
import { choose, press, type } from '../../../../testing/user';
import { RandevuKaydi } from '../../../core/api/records';
import { GlobalService } from '../../../core/global.service';
import { bookingDateAdapter } from './booking-host';
import { RandevuOlusturComponent } from './randevu-olustur.component';

const key = (number: number) => `app_randevu_olustur_component_html_${number}`;
const [back, next, confirm] = [key(8), key(9), key(35)];
const header = {
  office: `3. ${key(14)}`,
  kind: `4. ${key(19)}`,
  day: `5. ${key(23)}`,
  summary: `6. ${key(27)}`,
};

const districts = ['Çankaya', 'Çeltik', 'Mamak'].map((Ad, at) => ({ ID: at + 1, Ad, IlID: 28 }));
const offices = [
  { ID: 10, IlceRef: 1, Adres: 'Eski adres' },
  { ID: 11, IlceRef: '1', Adres: 'Kızılay', Telefon: '312' },
  { ID: 33, IlceRef: 3, Adres: 'Mamak Cad.' },
];
const hours = (...string: string[]) => ({
  data: { GetirKurumRandevuSaatDilimleriResult: { string } },
});
const holiday = (day: string) => ({
  message: 'İşlem başarılı.',
  data: { GetTatilGunleriResult: { TatilGunleri: [{ Tarih: `${day}T00:00:00`, Tip: 'TumGun' }] } },
});
const saved = (No: number, Aciklama = '') => ({ data: { KaydetRandevuResult: { No, Aciklama } } });

async function open() {
  TestBed.configureTestingModule({ providers: [bookingDateAdapter] });
  signIn({ Telefon: '5321112233', Email: 'elif@example.org' });
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
  const yardimKutusu = { portal: 'Vatandas', icerikKod: 'eRandevuOlustur_1' };
  await openScreen(RandevuOlusturComponent, { yardimKutusu });
  await answer('GetirMenuYardim');
  await answer('GetirRandevuListeSayisi', { success: true, kS: [{ kS: '41' }] });
  return {
    opened: () => navigate.mock.calls.map(([url]) => url),
    global: TestBed.inject(GlobalService),
  };
}

async function chooseDistrict(name: string) {
  await choose(key(17), name);
  return answer('GetirKurum', { data: offices });
}

async function goToOffice() {
  await press(next);
  await press(next);
  expect(dialogText()).toContain('0(532) 111-2233');
  await press('app_randevu_olustur_component_ts_2');
  await choose(key(16), 'ANKARA');
  await answer('GetirIlceIlIDDen', { data: districts });
  return chooseDistrict('Çankaya');
}

async function goToHours() {
  await goToOffice();
  await press(next);
  await answer('GetTatilGunleri', holiday('2024-05-03'));
  await press(key(38));
  await press(next);
  await answer('GetTatilGunleri', {});
  await press('2 Mayıs 2024');
  return answer('GetirKurumRandevuSaatDilimleri', hours('09:00', '09:30'));
}

async function goToSummary() {
  const asked = await goToHours();
  await press('09:30');
  await press(next);
  return asked;
}

// Six steps with a calendar come close to the usual five seconds on a busy machine.
describe('booking an appointment', () => {
  beforeEach(() => vi.setSystemTime(new Date(2024, 4, 1, 14, 5)));
  afterEach(() => vi.useRealTimers());

  it('sends the record once, and confirms it whatever becomes of the SMS', async () => {
    const { opened, global } = await open();
    await press(key(6));
    await type(key(7), '90000010246');
    expect(await goToSummary()).toEqual({
      randevu_data: { corporationId: 11, tip: 'BelgeTalebi', date: '2024-05-02' },
    });
    expect(text()).toContain(
      `ANKARA / Çankaya ${key(32)} ${key(38)} ${key(33)} 02.05.2024 09:30 ${key(34)} 01.05.2024 14:05`,
    );

    await press(confirm);
    expect(isDisabled(button(confirm))).toBe(true);
    expect(await answer('KaydetRandevu', saved(77))).toEqual({
      randevu_data: {
        _x003C_ID_x003E_k__BackingField: '44072977',
        id: '0',
        Aciklama: 'Kızılay',
        Ad: 'ELIF',
        AkitTip: 'Diger',
        Cep: '05321112233',
        DogumYil: '',
        Durum: 'RandevuAlindi',
        Email: 'elif@example.org',
        IptalErtelemeTip: 'Diger',
        KN: '90000010178',
        Kaynak: 'OnlineRandevu',
        KurumId: 11,
        No: 1042,
        RandevuTarihi: '2024-05-02T09:30:10.000Z',
        Soyad: 'SARIDAL',
        Tarih: new Date().toISOString(),
        TellaliyeKN: '90000010246',
        Tip: 'BelgeTalebi',
        UstRandevuId: '0',
        YonlendirilmisBankoId: '0',
        randevuTarihv2: '02.05.2024 09:30',
      },
    });
    expect(global.randevuData?.No).toBe(77);
    expect(opened()).toEqual(['/vatandas/e-randevu-islemleri/onay']);

    await press(confirm);
    expect(await fail('SmsGonder')).toEqual({
      sms_data: {
        cep: '05321112233',
        mesaj:
          'Sayın ELIF SARIDAL 02.05.2024 tarih 09:30 saatine almış olduğunuz randevunuz 77 sistem numarası ile kaydedilmiştir.',
        kurumId: 11,
      },
    });
    expect(messages()).toEqual(['warning: app_randevu_olustur_component_ts_3']);
    expect(unanswered()).toEqual([]);
  });

  it("asks again for the office's closed days when they did not come", async () => {
    await open();
    await goToOffice();
    await press(next);
    await fail('GetTatilGunleri');
    await press(key(38));
    await press(next);
    await refuse('GetTatilGunleri', 'Bakım.');
    expect(messages().at(-1)).toBe('error: Bakım.');
    await press('app_not_loaded_html_2');
    await answer('GetTatilGunleri', holiday('2024-05-03'));
    expect(isDisabled(button('3 Mayıs 2024'))).toBe(true);
  });

  it('offers a repeated hour once, and names no number in the SMS when none came', async () => {
    await open();
    await goToHours();
    await press('6 Mayıs 2024');
    await answer('GetirKurumRandevuSaatDilimleri', hours('09:00', '09:00'));
    await press('09:00');
    await press(next);
    await press(confirm);
    await answer('KaydetRandevu', { data: { KaydetRandevuResult: {} } });
    expect(JSON.stringify(await answer('SmsGonder'))).toContain('randevunuz kaydedilmiştir.');
  });

  it('keeps nothing of a refused booking, and loads the hours anew on the way back', async () => {
    const { opened, global } = await open();
    await goToSummary();
    await press(confirm);
    await answer('KaydetRandevu', { success: false, message: 'Hata.' });
    await press(confirm);
    await answer('KaydetRandevu', saved(0, 'Saat doldu.'));
    await press(confirm);
    await answer('KaydetRandevu', { success: false, ...saved(0) });
    expect(messages()).toEqual([
      'error: Hata.',
      'info: Saat doldu.',
      'error: app_api_interceptor_ts_5',
    ]);
    expect([global.randevuData, opened(), unanswered()]).toEqual([undefined, [], []]);

    await press(back);
    await answer('GetirKurumRandevuSaatDilimleri', hours('09:00'));
    expect(hasButton('09:30')).toBe(false);
    expect(isDisabled(button(header.summary))).toBe(true);
  });

  it('says where to look for a booking that was accepted without a result', async () => {
    const { opened, global } = await open();
    global.randevuData = { No: 5 } as RandevuKaydi;
    await goToSummary();
    await press(confirm);
    await answer('KaydetRandevu', { success: true, data: null });
    expect(messages()).toEqual(['warning: app_randevu_olustur_component_ts_4']);
    expect(opened()).toEqual(['/vatandas/e-randevu-islemleri/onay']);
    expect([global.randevuData, unanswered()]).toEqual([undefined, []]);
  });

  it('drops the hour at once when the refusal comes after the user has gone back', async () => {
    await open();
    await goToSummary();
    await press(confirm);
    await press(back);
    await answer('KaydetRandevu', saved(0, 'Saat doldu.'));
    await answer('GetirKurumRandevuSaatDilimleri', hours('09:00'));
    await press('09:00');
    await press(next);
    expect(text()).toContain('02.05.2024 09:00');
  });

  it("needs a valid number on another's behalf, and asks before leaving after an edit", async () => {
    const { opened } = await open();
    await press(key(6));
    expect(isDisabled(button(next))).toBe(true);
    await type(key(7), '90000010247');
    expect(fieldErrors()).toEqual([key(41)]);
    await press(key(6));
    expect(isDisabled(button(next))).toBe(false);
    await press(key(6));
    expect(field(key(7)).value).toBe('');

    await press(back);
    expect(opened()).toEqual([]);
    await press('app_randevu_onay_dialog_3');
    expect(opened()).toEqual(['/vatandas/e-randevu-islemleri']);
  });

  it("doesn't go on from a district without an office", async () => {
    await open();
    expect(await goToOffice()).toEqual({ IlID: 28, IlceID: 0, IslemID: 0, IslemTip: 'Tapu' });
    await chooseDistrict('Çeltik');
    expect(text()).not.toContain('Kızılay');
    expect(text()).toContain('app_missing_office_html_1');
    expect([next, header.kind].map((name) => isDisabled(button(name)))).toEqual([true, true]);
  });

  it('counts only the hours of the day picked last', async () => {
    await open();
    await goToHours();
    await press('09:30');
    await press('6 Mayıs 2024');
    const late = takeRequest('GetirKurumRandevuSaatDilimleri');
    await press('7 Mayıs 2024');
    expect(late.cancelled).toBe(true);
    await answer('GetirKurumRandevuSaatDilimleri', {
      data: { GetirKurumRandevuSaatDilimleriResult: null },
    });
    expect(text()).toContain(key(45));
    await press(next);
    expect(messages()).toEqual(['warning: Lütfen bir tarih ve saat seçiniz.']);
  });

  it('drops the hour with the kind or the office, and follows its holidays through the header', async () => {
    await open();
    await goToSummary();
    await press(header.kind);
    await press(key(37));
    expect(isDisabled(button(header.summary))).toBe(true);
    await press(header.day);
    await answer('GetTatilGunleri', {});
    expect(isDisabled(button('3 Mayıs 2024'))).toBe(true);
    await press('2 Mayıs 2024');
    await answer('GetirKurumRandevuSaatDilimleri', hours('09:00'));

    await press(header.office);
    await chooseDistrict('Mamak');
    await press(header.day);
    expect(await answer('GetTatilGunleri', holiday('2024-05-06'))).toEqual({
      randevu_data: { kurumId: 33 },
    });
    expect(hasButton('09:00')).toBe(false);
    expect(['3 Mayıs 2024', '6 Mayıs 2024'].map((day) => isDisabled(button(day)))).toEqual([
      false,
      true,
    ]);
  });
});
