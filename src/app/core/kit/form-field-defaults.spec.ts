import { TestBed } from '@angular/core/testing';
import { DateAdapter, MAT_DATE_FORMATS } from '@angular/material/core';
import { TranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';

it('starts the calendar in the language chosen earlier, and follows a change', async () => {
  const translate = TestBed.inject(TranslateService);
  await firstValueFrom(translate.use('en'));
  const adapter = TestBed.inject(DateAdapter);
  expect(adapter.getMonthNames('long')[0]).toBe('January');
  await firstValueFrom(translate.use('tr'));
  expect(adapter.getMonthNames('long')[0]).toBe('Ocak');
});

it.each([
  ['tr', 'NİS', 'NİS, Nisan 2026'],
  ['en', 'APR', 'APR, April 2026'],
])("names a month's cell in %s by what it shows", async (language, shown, name) => {
  await firstValueFrom(TestBed.inject(TranslateService).use(language));
  const adapter = TestBed.inject(DateAdapter);
  const format = TestBed.inject(MAT_DATE_FORMATS).display.monthYearA11yLabel as object;
  expect(adapter.getMonthNames('short')[3]).toBe(shown);
  expect(adapter.format(new Date(2026, 3, 1), format)).toBe(name);
});
