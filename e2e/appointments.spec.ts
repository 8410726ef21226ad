/*
 * Books, prints and cancels appointments and looks up documents and offices. The tests reach into
 * the tables of the running server to find a free day, to take an hour away behind the page's back
 * and to check what was stored. Hours are treated as the office's wall clock throughout, whatever
 * the browser's time zone.
 */
import { freeHours } from '../server/areas/appointment/free-hours.ts';
import { derya, elif, kerem, seda } from './people.ts';
import {
  acceptTerms,
  actFor,
  book,
  cancelAppointment,
  cankaya,
  fillBooking,
  freeDay,
} from './steps/appointment.ts';
import {
  button,
  choose,
  dialog,
  download,
  press,
  rows,
  sent,
  text,
  title,
} from './steps/common.ts';
import { pagesOf } from './steps/documents.ts';
import { expect, test } from './test.ts';

/**
 * Reverses the parts of a year-month-day text and joins them with dots. No Date is involved, so
 * the time zone cannot shift the day.
 */
const shown = (day: string, hour: string) => `${day.split('-').reverse().join('.')} ${hour}`;

test.describe('far from the office', () => {
  // In a browser this far behind the office, any conversion to local time would change the hour,
  // and often the day.
  test.use({ timezoneId: 'America/Los_Angeles' });

  test("books, prints and cancels an appointment, always in the office's time", async ({
    page,
    server,
    openAs,
  }) => {
    const { world } = server.state;
    const day = freeDay(world, cankaya);
    const [booked, cancelled] = [sent(page, 'KaydetRandevu'), sent(page, 'GuncelleRandevu')];
    await openAs(elif, 'e-randevu-islemleri');

    await book(page, cankaya, day, '09:30');
    await expect(text(page, shown(day, '09:30'))).toBeVisible();
    // The office's 09:30 is sent as 09:30 with a Z, unconverted, and with 10 seconds; the
    // cancellation below names the same hour with 0 seconds.
    expect(booked).toMatchObject([{ randevu_data: { RandevuTarihi: `${day}T09:30:10.000Z` } }]);
    await expect
      .poll(() => world.table('messages').at(-1)?.metin)
      .toContain('09:30 saatine almış olduğunuz randevunuz 1439 sistem numarası');

    await press(page, 'Yazdır');
    // Takes the button of the dialog whose name does not begin with Kapat.
    expect(await pagesOf(await download(dialog(page), /^(?!Kapat)/))).toBeGreaterThan(0);

    await press(page.getByRole('main'), 'Randevularım');
    await cancelAppointment(page, shown(day, '09:30'));
    expect(cancelled).toMatchObject([
      {
        randevu_data: { No: '1439', Ad: 'Elif', guid: expect.any(String) },
        randevu_tarih: `${day}T09:30:00.000Z`,
      },
    ]);
    // Cancelling has to give the hour back to others.
    expect(freeHours(world, cankaya.id, 'Basvuru', day)).toContain('09:30');

    // The cancelled appointment's confirmation must not show again.
    await page.goBack();
    await expect(title(page)).toHaveText('E-randevu');
  });
});

test('offers other hours to a company whose hour was taken meanwhile', async ({
  page,
  server,
  openAs,
}) => {
  const { world } = server.state;
  const day = freeDay(world, cankaya);
  await openAs(derya, 'e-randevu-islemleri');
  await acceptTerms(page);
  await fillBooking(page, cankaya, day, '10:00');
  // The hour is taken after the page has offered it and before the confirmation, which gives the
  // clash that the test needs.
  world
    .table('taken-hours')
    .push({ mudurlukId: cankaya.id, gun: new Date(`${day}T00:00`), saatler: ['10:00'] });

  await press(page, 'Onayla');
  await expect(text(page, 'Seçtiğiniz saat az önce doldu.')).toBeVisible();
  await press(page, 'Geri');
  await expect(button(page, '10:00')).toBeHidden();
  await press(page, '10:30');
  await press(page, 'İleri');
  await press(page, 'Onayla');
  await expect(page).toHaveURL(/#\/sirket\/e-randevu-islemleri\/onay$/);
  await expect(text(page, shown(day, '10:30'))).toBeVisible();
});

test("looks up documents and offices in the call centre's window", async ({ page, signIn }) => {
  await signIn(seda);
  const citizen = await actFor(page, kerem);
  await citizen.goto('/#/hatvox/vatandas/e-randevu-islemleri');

  await press(citizen, 'Gerekli belgeler');
  await expect(citizen).toHaveURL(/#\/vatandas\/e-randevu-islemleri\/islem-evraklari$/);
  await choose(citizen, 'İşlem türü', 'Tapu');
  // The lookahead skips the field İşlem türü, whose label begins with the same word; the one for
  // İl below skips İlçe in the same way.
  await choose(citizen, /^İşlem(?! türü)/, 'Satış');
  await expect(rows(citizen).first()).toContainText('Kimlik belgesi');
  await press(citizen, 'Geri');
  await press(dialog(citizen), 'Ayrıl');

  await press(citizen, 'Müdürlük bilgileri');
  await choose(citizen, /^İl(?!ç)/, 'KONYA');
  await choose(citizen, 'İlçe', 'Çeltik');
  await expect(text(citizen, 'Bu ilçede tapu müdürlüğü yok.')).toBeVisible();
});
