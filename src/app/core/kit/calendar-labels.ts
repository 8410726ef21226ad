import { inject, Injectable, Provider } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { MatDatepickerIntl } from '@angular/material/datepicker';
import { TranslateService } from '@ngx-translate/core';
import { injectText } from '../translation/text';

@Injectable({ providedIn: 'root' })
class CalendarLabels extends MatDatepickerIntl {
  private readonly text = injectText();

  constructor() {
    super();
    this.translateLabels();
    inject(TranslateService)
      .onLangChange.pipe(takeUntilDestroyed())
      .subscribe(() => this.translateLabels());
  }

  override formatYearRangeLabel(start: string, end: string): string {
    return this.text('app_calendar_labels_ts_12', { start, end });
  }

  private translateLabels(): void {
    this.calendarLabel = this.text('app_calendar_labels_ts_1');
    this.openCalendarLabel = this.text('app_calendar_labels_ts_2');
    this.closeCalendarLabel = this.text('app_calendar_labels_ts_3');
    this.prevMonthLabel = this.text('app_calendar_labels_ts_4');
    this.nextMonthLabel = this.text('app_calendar_labels_ts_5');
    this.prevYearLabel = this.text('app_calendar_labels_ts_6');
    this.nextYearLabel = this.text('app_calendar_labels_ts_7');
    this.prevMultiYearLabel = this.text('app_calendar_labels_ts_8');
    this.nextMultiYearLabel = this.text('app_calendar_labels_ts_9');
    this.switchToMonthViewLabel = this.text('app_calendar_labels_ts_10');
    this.switchToMultiYearViewLabel = this.text('app_calendar_labels_ts_11');
    this.changes.next();
  }
}

/**
 * Makes the labels of Material's calendar follow the language. It belongs in the `providers` of a
 * component that shows a calendar: at the root it would add the date picker to the first download.
 */
export const calendarLabels: Provider = { provide: MatDatepickerIntl, useExisting: CalendarLabels };
