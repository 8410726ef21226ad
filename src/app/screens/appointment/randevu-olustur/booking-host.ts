// What the portals' wrappers of the booking share.
import { Provider } from '@angular/core';
import { DateAdapter } from '@angular/material/core';
import { TarihAdapter } from '../../../shared/forms/tarih-adapter';

/** Starts the calendar's weeks on Monday. */
export const bookingDateAdapter: Provider = { provide: DateAdapter, useClass: TarihAdapter };

/** The help code of a step, which counts from 1. */
export const getStepCode = (step: number): string =>
  `eRandevuOlustur_${[1, 2, 3, 4, 5, 6].includes(step) ? step : 1}`;
