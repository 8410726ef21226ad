import { Component, input } from '@angular/core';
import { MatIcon } from '@angular/material/icon';

/** Shows a record's date in the administration's format. */
@Component({
  selector: 'app-record-date',
  imports: [MatIcon],
  template: `<mat-icon svgIcon="date_range" />{{ date() }}`,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: var(--app-space-2);
      color: var(--mat-sys-on-surface-variant);
      font: var(--mat-sys-body-small);
    }
  `,
})
export class RecordDateComponent {
  readonly date = input.required<string>();
}
