import { Component, input } from '@angular/core';
import { MatIconButton } from '@angular/material/button';
import { MatDialogClose, MatDialogTitle } from '@angular/material/dialog';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';

/** The top of a dialog without a button to close it: a cross, always in sight, and the title. */
@Component({
  selector: 'app-dialog-header',
  imports: [MatDialogClose, MatDialogTitle, MatIcon, MatIconButton, TranslatePipe],
  // A key given as a plain attribute would stay on the element and show as its tooltip.
  host: { '[attr.title]': 'null' },
  template: `
    <button
      type="button"
      matIconButton
      mat-dialog-close
      [aria-label]="'app_confirm_dialog_html_1' | translate"
    >
      <mat-icon svgIcon="close" />
    </button>
    @if (title()) {
      <h2 mat-dialog-title>{{ title() | translate }}</h2>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex: none;
      align-items: center;
      min-height: 56px;
      padding: 0 4px;
    }
    h2 {
      display: flex;
      flex: 1;
      align-items: center;
      padding: 0 12px 0 4px;
    }
  `,
})
export class DialogHeaderComponent {
  readonly title = input('');
}
