import { Component, input } from '@angular/core';
import { MatIconButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { MatTooltip } from '@angular/material/tooltip';
import { TranslatePipe } from '@ngx-translate/core';
import { RowAction } from './row-actions';

/** Icons for what can be done with a row. */
@Component({
  selector: 'app-row-actions',
  imports: [MatIcon, MatIconButton, MatTooltip, TranslatePipe],
  template: `
    @for (action of actions(); track $index) {
      <button
        type="button"
        matIconButton
        [matTooltip]="action.name | translate"
        [attr.aria-label]="action.name | translate"
        [disabled]="disabled()"
        (click)="action.run(row())"
      >
        <mat-icon [svgIcon]="action.icon" />
      </button>
    }
  `,
  styles: `
    :host {
      display: flex;
    }
  `,
})
export class RowActionsComponent {
  readonly row = input.required<object>();
  readonly actions = input.required<readonly RowAction[]>();
  readonly disabled = input(false);
}
