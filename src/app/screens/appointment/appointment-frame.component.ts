import { Component, input, output } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { YardimKutusu } from '../../shared/yardim/yardim-kutusu';
import { YardimComponent } from '../../shared/yardim/yardim.component';

/** An appointment page: its help, its content and its back button. Content marked `last` follows the button. */
@Component({
  selector: 'app-appointment-frame',
  imports: [MatButton, MatIcon, TranslatePipe, YardimComponent],
  host: { class: 'page' },
  template: `
    @if (yardimKutusu(); as help) {
      <app-yardim [portal]="help.portal" [icerikKod]="help.icerikKod" />
    }
    <ng-content />
    @if (back()) {
      <div>
        <button type="button" matButton="outlined" (click)="backward.emit()">
          <mat-icon svgIcon="chevron_left" />{{ back() | translate }}
        </button>
      </div>
    }
    <ng-content select="[last]" />
  `,
})
export class AppointmentFrameComponent {
  /** A page without help brings its own `h1`. */
  readonly yardimKutusu = input<YardimKutusu>();
  /** The key of the back button's text. Without it there is no button. */
  readonly back = input('');
  readonly backward = output();
}
