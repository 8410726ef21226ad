import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { MatDatepickerModule } from '@angular/material/datepicker';
import { TranslateService } from '@ngx-translate/core';
import { openScreen } from '../../../testing/open';
import { settle } from '../../../testing/settle';
import { hasButton, shown } from '../../../testing/shown';
import { press } from '../../../testing/user';
import { CalendarHeaderComponent } from './calendar-header.component';
import { calendarLabels } from './calendar-labels';

@Component({
  imports: [MatDatepickerModule],
  providers: [calendarLabels],
  template: `
    <input [matDatepicker]="picker" />
    <mat-datepicker-toggle [for]="picker" />
    <mat-datepicker #picker [startAt]="may" [calendarHeaderComponent]="header" />
  `,
})
class Screen {
  readonly header = CalendarHeaderComponent;
  readonly may = new Date(2024, 4, 1);
}

it('labels the calendar in the current language, and follows a change', async () => {
  const translate = TestBed.inject(TranslateService);
  const [open, next] = ['app_calendar_labels_ts_2', 'app_calendar_labels_ts_5'];
  translate.setTranslation('tr', { [open]: 'Takvimi aç' });
  translate.setTranslation('en', { [open]: 'Open', [next]: 'A month on' });
  translate.use('tr');
  await openScreen(Screen);
  expect(hasButton('Takvimi aç')).toBe(true);
  translate.use('en');
  await settle();
  await press('Open');
  expect(hasButton('A month on')).toBe(true);
});

it('names the month button after the month that it shows', async () => {
  await openScreen(Screen);
  await press('app_calendar_labels_ts_2');
  await press('app_calendar_labels_ts_5');
  const names = shown('button').map((one) => one.getAttribute('aria-label'));
  expect(names).toContainEqual(
    expect.stringMatching(/^(JUN|HAZ) 2024, app_calendar_labels_ts_11$/),
  );
});
