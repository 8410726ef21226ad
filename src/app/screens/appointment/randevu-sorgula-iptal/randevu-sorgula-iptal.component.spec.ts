import { TestBed } from '@angular/core/testing';
import { messages } from '../../../../testing/messages';
import { openScreen, signIn } from '../../../../testing/open';
import { answer, refuse } from '../../../../testing/server';
import { dialogText, hasButton, row, text } from '../../../../testing/shown';
import { press } from '../../../../testing/user';
import { RandevuKaydi } from '../../../core/api/records';
import { GlobalService } from '../../../core/global.service';
import { IndicatorService } from '../../../core/indicator/indicator.service';
import { RandevuSorgulaIptalComponent } from './randevu-sorgula-iptal.component';
import { matching } from './shown-appointment';

const key = (number: number) => `app_randevu_sorgula_iptal_component_ts_${number}`;
const booked = {
  No: '1402',
  Ad: 'AYŞE',
  Soyad: 'SARIDAL',
  RandevuTarihi: '2024-03-05T08:05:00',
  LokasyonId: 3125,
  Tip: 'Basvuru',
  Durum: 'RandevuAlindi',
  Banko: 4,
};
const shown = {
  ...booked,
  Ad: 'Ayşe',
  Soyad: 'Sarıdal',
  RandevuTarihi: '05.03.2024 08:05',
  Tip: 'Başvuru',
  Durum: 'Randevu oluşturuldu.',
};
const Randevu = [
  booked,
  { ...booked, No: '1403', Durum: 'OnlineRandevuIptal' },
  { ...booked, No: '1404', Durum: 'Ertelendi' },
];
const list = () =>
  answer('GetirRandevuTCKNDen', {
    success: true,
    data: { GetirRandevuTCKNDenResult: { Randevu } },
  });

describe('the list of appointments', () => {
  it('shows the newest first, and tells how a cancellation ended', async () => {
    const cancel = async () => {
      await press(key(10), { within: row('1402') });
      await press(key(13));
    };
    signIn();
    await openScreen(RandevuSorgulaIptalComponent);
    expect(await list()).toEqual({ randevu_data: '90000010178' });
    expect(text()).toMatch(/1404.*Ertelendi.*1403.*Randevu iptal edildi\..*1402/);
    expect(['1403', '1404'].map((no) => hasButton(key(10), { within: row(no) }))).toEqual([
      false,
      true,
    ]);

    await cancel();
    expect(TestBed.inject(IndicatorService).isRemoved).toBe(true);
    await press(key(10), { within: row('1402') });
    expect(dialogText()).toBeUndefined();
    await refuse('GuncelleRandevu', 'Olmadı.');
    await list();
    await cancel();
    expect(await answer('GuncelleRandevu', {})).toEqual({
      randevu_data: { ...shown, iptalButton: true, guid: expect.any(String) as string },
      randevu_tarih: '2024-03-05T08:05:00.000Z',
    });
    await answer('GetirRandevuTCKNDen', {
      success: true,
      data: { GetirRandevuTCKNDenResult: null },
    });
    expect(messages()).toEqual(['error: Olmadı.', `warning: ${key(15)}`, `info: ${key(14)}`]);
    expect(text()).toContain('1402');
  });

  it('shows and cancels rows with missing fields or a numeric number', async () => {
    const bare = { No: 1405, Ad: null, RandevuTarihi: null, Tip: null };
    signIn();
    await openScreen(RandevuSorgulaIptalComponent);
    await answer('GetirRandevuTCKNDen', {
      data: { GetirRandevuTCKNDenResult: { Randevu: [{ ...booked, No: 1402 }, bare] } },
    });
    expect(text()).toMatch(/1405.*1402/);
    expect(text()).not.toContain('1970');

    await press(key(10), { within: row('1402') });
    await press(key(13));
    expect(await answer('GuncelleRandevu', null)).toMatchObject({ randevu_data: { No: 1402 } });
    await answer('GetirRandevuTCKNDen', { data: { GetirRandevuTCKNDenResult: { Randevu: {} } } });
    expect(messages()).toEqual([`warning: ${key(15)}`, `info: ${key(14)}`]);
  });

  it("forgets a booking's confirmation when it has been cancelled", async () => {
    signIn();
    const global = TestBed.inject(GlobalService);
    global.randevuData = { No: 1403 } as RandevuKaydi;
    await openScreen(RandevuSorgulaIptalComponent);
    await list();
    expect(global.randevuData).toBeUndefined();
  });

  it('says that there is no appointment', async () => {
    signIn();
    await openScreen(RandevuSorgulaIptalComponent);
    await answer('GetirRandevuTCKNDen', { data: { GetirRandevuTCKNDenResult: { Randevu: [] } } });
    expect(text()).toContain(key(16));
  });

  it.each([
    [' ', 2],
    ['140', 2],
    ['2024', 2],
    ['Başvuru', 1],
    // Only when nothing fits as typed do the letters' marks not count.
    ['iptal', 1],
    ['Iptal', 1],
    ['basvuru', 1],
    ['Ayşe', 0],
    ['3125', 0],
  ])('searches number, date, kind and state for "%s"', (words, count) => {
    const cancelled = { ...shown, No: '1403', Tip: 'Belge Talebi', Durum: 'Randevu iptal edildi.' };
    expect(matching([shown, cancelled], words)).toHaveLength(count);
  });
});
