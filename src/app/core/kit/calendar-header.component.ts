import { Component } from '@angular/core';
import { MatButton, MatIconButton } from '@angular/material/button';
import { MatCalendarHeader } from '@angular/material/datepicker';
import { MatIcon } from '@angular/material/icon';

/**
 * The header of a calendar. Material's own leaves the month out of the name of the button that
 * shows it, so somebody who controls the phone by voice can't press what they read.
 */
@Component({
  selector: 'app-calendar-header',
  imports: [MatButton, MatIcon, MatIconButton],
  template: `
    <span class="cdk-visually-hidden" aria-live="polite">{{ periodButtonDescription }}</span>
    <button
      type="button"
      matButton
      class="period"
      [attr.aria-label]="periodButtonText + ', ' + periodButtonLabel"
      (click)="currentPeriodClicked()"
    >
      {{ periodButtonText }}
      <mat-icon
        iconPositionEnd
        [svgIcon]="calendar.currentView === 'month' ? 'expand_more' : 'expand_less'"
      />
    </button>
    <button
      type="button"
      matIconButton
      disabledInteractive
      [disabled]="!previousEnabled()"
      [attr.aria-label]="prevButtonLabel"
      (click)="previousClicked()"
    >
      <mat-icon svgIcon="chevron_left" />
    </button>
    <button
      type="button"
      matIconButton
      disabledInteractive
      [disabled]="!nextEnabled()"
      [attr.aria-label]="nextButtonLabel"
      (click)="nextClicked()"
    >
      <mat-icon svgIcon="chevron_right" />
    </button>
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      padding: var(--app-space-2);
    }

    /* The calendar keeps its width at large text, so its letters grow only so far. */
    .period {
      margin-inline-end: auto;
      font-size: min(0.9375rem, 20px);
    }
  `,
})
export class CalendarHeaderComponent extends MatCalendarHeader<Date> {}
