import { computed, inject, signal, Signal } from '@angular/core';
import { map } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { wrapperIn } from '../../../core/api/readable';
import { Id } from '../../../core/api/records';
import { RandevuSaatleri, TatilGunleri } from '../../../core/api/records-appointments';
import { MessageService } from '../../../core/messages/message.service';
import { saysOnlyWhy, unlessRefused } from '../../../core/messages/unless-refused';
import '../../../core/text/compact-date';
import { injectLoader } from '../../../shared/places/level';
import { judgedByData } from '../judged-by-data';
import { convertDate, isoDay, slotTime } from '../office-time';
import { bookingWindow, openDays } from './booking-window';

export interface SaatDilimi {
  hour: string;
  selected: boolean;
}

export type DayAndHour = ReturnType<typeof injectDayAndHour>;

/** The picked day of a booking, its free hours at the office, and the choice among them. */
export function injectDayAndHour(mudurlukID: Signal<Id>, islemSecimi: Signal<string>) {
  const genel = inject(GenelService);
  const calendarDate = signal<Date | undefined>(undefined);
  const kayitTarih = signal('');
  /** It is undefined until the day's answer is in, and null when the office offers nothing. */
  const free = signal<string[] | null | undefined>(undefined);
  const chosen = signal<string | undefined>(undefined);
  const next5disable = signal(true);

  const date = computed(() => {
    const day = calendarDate();
    return day && isoDay(day);
  });
  /** The appointment as 05.03.2024 09:30, or the empty text while no hour is chosen. */
  const randevuTarihv2 = computed(() => {
    const [day, hour] = [calendarDate(), chosen()];
    return day && hour ? slotTime(day, hour) : '';
  });
  const hoursLoader = injectLoader<RandevuSaatleri>({
    above: undefined,
    canLoad: computed(() => !!date()),
    clears: 'atOnce',
    ask: () =>
      genel
        .GetirKurumRandevuSaatDilimleri({
          corporationId: mudurlukID(),
          tip: islemSecimi(),
          date: date(),
        })
        .pipe(judgedByData()),
    fill: () => {
      free.set(undefined);
      chosen.set(undefined);
    },
    loaded: (data) =>
      free.set(wrapperIn(data)?.GetirKurumRandevuSaatDilimleriResult?.string ?? null),
  });

  return {
    ...bookingWindow(new Date()),
    hoursLoader,
    calendarDate: calendarDate.asReadonly(),
    kayitTarih: kayitTarih.asReadonly(),
    next5disable: next5disable.asReadonly(),
    hours: computed(() =>
      [...new Set(free())].map((hour): SaatDilimi => ({ hour, selected: hour === chosen() })),
    ),
    hasNoHours: computed(() => free() !== undefined && !free()?.length),
    randevuTarihv2,
    randevuTarihReq: computed(() => convertDate(randevuTarihv2(), '10')),

    onDateChanged(day: Date): void {
      calendarDate.set(day);
      kayitTarih.set(new Date().toCompactISOString());
      hoursLoader.load();
    },

    onHour({ hour }: SaatDilimi): void {
      chosen.set(hour);
      next5disable.set(false);
    },

    /** Drops day, hours and choice, which belong to one office and one kind of business. */
    forget(): void {
      calendarDate.set(undefined);
      hoursLoader.clear();
    },
  };
}

export type Holidays = ReturnType<typeof injectHolidays>;

/** The calendar's filter for an office. There is none until its holidays have arrived. */
export function injectHolidays(mudurlukID: Signal<Id>) {
  const genel = inject(GenelService);
  const messages = inject(MessageService);
  const myFilter = signal<((day: Date) => boolean) | undefined>(undefined);
  const loader = injectLoader<TatilGunleri>({
    above: undefined,
    ask: () =>
      genel.GetTatilGunleri({ kurumId: mudurlukID() }).pipe(
        unlessRefused(messages, saysOnlyWhy),
        // An answer without a list leaves the filter as it was.
        map(({ data }) => ({ success: !!data?.GetTatilGunleriResult?.TatilGunleri, data })),
      ),
    fill: (data) => {
      const holidays = data?.GetTatilGunleriResult?.TatilGunleri;
      myFilter.set(holidays && openDays(holidays));
    },
  });
  return {
    myFilter: myFilter.asReadonly(),
    failed: loader.failed,
    getirTatilGunleri: () => loader.load(),
    forget: () => loader.clear(),
  };
}
