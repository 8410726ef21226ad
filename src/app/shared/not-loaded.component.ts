import { booleanAttribute, Component, input } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { injectStartOver } from '../core/start-over';

/** Stands where something should be that didn't come, and lets the user try again. */
@Component({
  selector: 'app-not-loaded',
  imports: [MatButton, MatIcon, TranslatePipe],
  host: { class: 'page-message', role: 'alert', '[class.small]': 'small()' },
  template: `
    @if (!small()) {
      <!-- Without a connection the picture doesn't come either. -->
      <img #picture src="assets/img/hata.svg" alt="" (error)="picture.hidden = true" />
    }
    <p>{{ text() | translate }}</p>
    <button type="button" matButton="tonal" (click)="askAgain()()">
      <mat-icon svgIcon="refresh" />{{ 'app_not_loaded_html_2' | translate }}
    </button>
  `,
  styles: `
    :host(.small) {
      gap: var(--app-space-2);
      padding: var(--app-space-4);
    }
  `,
})
export class NotLoadedComponent {
  /** For a part beside others that can be used meanwhile. */
  readonly small = input(false, { transform: booleanAttribute });
  readonly text = input('app_not_loaded_html_1');
  /** The page opens anew where nothing else is given. */
  readonly askAgain = input(injectStartOver());
}
