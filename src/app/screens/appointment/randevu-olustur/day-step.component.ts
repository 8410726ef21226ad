import {
  afterRenderEffect,
  Component,
  computed,
  ElementRef,
  input,
  output,
  viewChild,
} from '@angular/core';
import { MatButton } from '@angular/material/button';
import { MatCalendar } from '@angular/material/datepicker';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { CalendarHeaderComponent } from '../../../core/kit/calendar-header.component';
import { calendarLabels } from '../../../core/kit/calendar-labels';
import { NotLoadedComponent } from '../../../shared/not-loaded.component';
import { StepActionsComponent } from '../../../shared/wizard/step-actions.component';
import { InSight } from '../in-sight.directive';
import { DayAndHour, Holidays } from './day-and-hour';

/** The calendar, and the free hours of the picked day. */
@Component({
  selector: 'app-booking-day-step',
  imports: [
    InSight,
    MatButton,
    MatCalendar,
    MatIcon,
    NotLoadedComponent,
    StepActionsComponent,
    TranslatePipe,
  ],
  providers: [calendarLabels],
  templateUrl: './day-step.component.html',
  styleUrl: './day-step.component.scss',
})
export class DayStepComponent {
  readonly time = input.required<DayAndHour>();
  readonly holidays = input.required<Holidays>();
  readonly shown = input.required<boolean>();
  readonly forward = output();

  private readonly calendar = viewChild.required<ElementRef<HTMLElement>>('calendar');

  protected readonly header = CalendarHeaderComponent;
  protected readonly selectedDate = computed(() => this.time().calendarDate() ?? new Date());
  protected readonly dateFilter = computed(() => this.holidays().myFilter() ?? (() => true));
  protected readonly askAgain = () => this.time().hoursLoader.load();

  constructor() {
    // Late in a month the only days to pick are in the last row, which a phone would hide.
    afterRenderEffect(() => {
      if (this.shown()) this.calendar().nativeElement.scrollIntoView({ block: 'nearest' });
    });
  }

  protected pickDay(day: Date | null): void {
    if (day) this.time().onDateChanged(day);
  }
}
