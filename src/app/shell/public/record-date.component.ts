import { Component, input } from '@angular/core';
import { MatIcon } from '@angular/material/icon';

/** When a record was written, as the administration writes it. */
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
