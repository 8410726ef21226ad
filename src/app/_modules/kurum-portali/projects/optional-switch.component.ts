import { Component, input, output } from '@angular/core';
import { MatIconButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';

/** The button beside a field that takes the field out of the query, and puts it back. */
@Component({
  selector: 'app-optional-switch',
  imports: [MatIcon, MatIconButton, TranslatePipe],
  template: `
    <button
      type="button"
      matIconButton
      [attr.aria-label]="(label() | translate) + ': ' + ('app_optional_switch_1' | translate)"
      [attr.aria-pressed]="optional()"
      (click)="toggled.emit()"
    >
      <mat-icon svgIcon="delete" />
    </button>
  `,
  styles: `
    :host {
      margin-top: var(--app-space-1);
    }
    button {
      color: var(--app-accent-text);
    }
    [aria-pressed='true'] {
      background: var(--app-waiting-container);
      box-shadow: inset 0 0 0 1px;
    }
  `,
})
export class OptionalSwitchComponent {
  /** The key of the field's label. */
  readonly label = input.required<string>();
  readonly optional = input.required<boolean>();
  readonly toggled = output();
}
