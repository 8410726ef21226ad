import { TestBed } from '@angular/core/testing';
import { DateAdapter } from '@angular/material/core';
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
