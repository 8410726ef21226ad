import { Component, inject, input } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { Router } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';

/** Stands where something should be that didn't come, and lets the user try again. */
@Component({
  selector: 'app-not-loaded',
  imports: [MatButton, MatIcon, TranslatePipe],
  host: { class: 'page-message', role: 'alert' },
  template: `
    <img src="assets/img/hata.svg" alt="" />
    <p>{{ text() | translate }}</p>
    <button type="button" matButton="tonal" (click)="askAgain()()">
      <mat-icon svgIcon="refresh" />{{ 'app_not_loaded_html_2' | translate }}
    </button>
  `,
})
export class NotLoadedComponent {
  private readonly router = inject(Router);

  readonly text = input('app_not_loaded_html_1');
  /** The page opens anew where nothing else is given. */
  readonly askAgain = input<() => void>(() => void this.router.navigateByUrl(this.router.url));
}
