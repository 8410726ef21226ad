import { dayAfter } from '../../../core/text/dates';
import { isoDay, officeTime } from '../office-time';

/** From tomorrow to the 31st day after today. */
export function bookingWindow(now: Date): { minDate: Date; maxDate: Date } {
  return { minDate: dayAfter(now, { days: 1 }), maxDate: dayAfter(now, { days: 31 }) };
}

/** Lets working days pass. An office that closes for half a day still gives appointments. */
export function openDays(
  holidays: readonly { Tarih: string; Tip: string }[],
): (day: Date) => boolean {
  const dayOf = (time: string) => officeTime(time).slice(0, 10);
  const closed = new Set(
    holidays.filter(({ Tip }) => Tip === 'TumGun').map(({ Tarih }) => dayOf(Tarih)),
  );
  return (day) => ![0, 6].includes(day.getDay()) && !closed.has(dayOf(isoDay(day)));
}
