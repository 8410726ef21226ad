import { TestBed } from '@angular/core/testing';
import { TranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { TarihAdapter } from './tarih-adapter';

const adapter = () => TestBed.runInInjectionContext(() => new TarihAdapter());
const noon = (year: number, month: number, day: number) => new Date(year, month - 1, day, 12);

it.each([
  ['5 / 6 / 2021', noon(2021, 6, 5)],
  ['29/02/2028', noon(2028, 2, 29)],
  ['29/02/2026', null],
  ['31/2/2021', null],
  ['15//2021', null],
  ['/6/2021', null],
  ['05/03/26', null],
  ['05/03/0026', null],
  ['1/2/2021/7', null],
  ['2021-06-15', new Date(Date.UTC(2021, 5, 15))],
  [0, new Date(0)],
  ['05.06.2021', new Date(2021, 5, 5)],
  ['05062021', new Date(2021, 5, 5)],
  ['15/6', null],
  ['15/x/2021', null],
  ['12', null],
  ['', null],
  [null, null],
])('reads %j', (value, date) => {
  expect(adapter().parse(value)).toEqual(date);
});

it('starts the week on Monday in every locale', () => {
  const dates = adapter();
  dates.setLocale('en-US');
  expect(dates.getFirstDayOfWeek()).toBe(1);
});

it("names the months in the user's language", async () => {
  const dates = adapter();
  expect(dates.getMonthNames('long')[0]).toBe('Ocak');
  await firstValueFrom(TestBed.inject(TranslateService).use('en'));
  expect(dates.getMonthNames('long')[0]).toBe('January');
});
