import { convertDate, officeTime, slotTime } from './office-time';
import { bookingWindow, openDays } from './randevu-olustur/booking-window';

describe("the office's time", () => {
  it.each([
    ['2024-03-05T09:30:00', '05.03.2024 09:30'],
    ['2024-03-31T02:30:10.000', '31.03.2024 02:30'],
    ['2024-03-05T06:30:00Z', '05.03.2024 09:30'],
    ['2024-03-04T22:05:00+01:00', '05.03.2024 00:05'],
    ['yok', 'yok'],
  ])('shows %s as %s', (sent, shown) => {
    expect(officeTime(sent)).toBe(shown);
  });

  it('sends the digits that it shows', () => {
    expect(convertDate(slotTime(new Date(2024, 2, 5), '8:05'))).toBe('2024-03-05T08:05:00.000Z');
  });

  it('offers the working days from tomorrow to the 31st day', () => {
    expect(bookingWindow(new Date(2024, 4, 10, 23, 59))).toEqual({
      minDate: new Date(2024, 4, 11),
      maxDate: new Date(2024, 5, 10),
    });
    const isOpen = openDays([
      { Tarih: '2024-05-13T00:00:00', Tip: 'TumGun' },
      { Tarih: '2024-05-14T00:00:00', Tip: 'YarimGun' },
      { Tarih: '2024-05-14T21:00:00Z', Tip: 'TumGun' },
    ]);
    expect([11, 12, 13, 14, 15, 16].filter((day) => isOpen(new Date(2024, 4, day)))).toEqual([
      14, 16,
    ]);
  });
});
