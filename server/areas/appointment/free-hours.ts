// When an office takes appointments. Days and hours travel as digits in the registry's time.
import { dayOf, hourOf, isWeekend, midnight } from '../../world/calendar.ts';
import type { Appointment } from '../../world/tables.ts';
import type { World } from '../../world/world.ts';

export const cancelled = 'OnlineRandevuIptal';
/** A phone that is a day ahead of the office offers the 32nd day too. */
const daysAhead = 32;
const noon = '12:00';

/** The appointments of a day that still hold their hour. */
export const appointmentsOn = (world: World, day: string): Appointment[] =>
  world
    .table('appointments')
    .filter(({ tarih, durum }) => durum !== cancelled && dayOf(tarih) === day);

/** An office's own holidays, and the yearly ones of this year and the next. */
export function holidaysOf(world: World, officeId: number): { day: string; tip: string }[] {
  const year = new Date().getFullYear();
  return world
    .table('holidays')
    .filter(({ mudurlukId }) => mudurlukId === null || mudurlukId === officeId)
    .flatMap(({ herYil, tarih, tip }) => {
      const days = tarih ? [dayOf(tarih)] : [`${year}-${herYil}`, `${year + 1}-${herYil}`];
      return days.map((day) => ({ day, tip }));
    });
}

/** The working days from tomorrow on for which appointments are given. */
export function bookableDays(): string[] {
  return Array.from({ length: daysAhead }, (_, days) => midnight(days + 1))
    .filter((date) => !isWeekend(date))
    .map(dayOf);
}

/** What the office offers for this kind of business, less holidays, taken hours and appointments. */
export function freeHours(world: World, officeId: number, tip: string, day: string): string[] {
  const holidays = holidaysOf(world, officeId).filter((holiday) => holiday.day === day);
  const isLandRegistry = world.find('offices', officeId)?.kurumTip === '1';
  const isClosed = !bookableDays().includes(day) || holidays.some((one) => one.tip === 'TumGun');
  if (!isLandRegistry || isClosed) return [];

  const taken = [
    ...world
      .table('taken-hours')
      .filter(({ mudurlukId, gun }) => mudurlukId === officeId && dayOf(gun) === day)
      .flatMap(({ saatler }) => saatler),
    ...appointmentsOn(world, day)
      .filter(({ mudurlukId }) => mudurlukId === officeId)
      .map(({ tarih }) => hourOf(tarih)),
  ];
  const offered = world.table('office-hours').find((row) => row.tip === tip)?.saatler ?? [];
  // Any holiday that is left closes the afternoon.
  return offered.filter((hour) => !taken.includes(hour) && (!holidays.length || hour < noon));
}
