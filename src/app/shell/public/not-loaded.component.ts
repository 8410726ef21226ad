import { Component } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';

/** Stands where a page should be, and lets the reader try again. */
@Component({
  selector: 'app-not-loaded',
  imports: [MatButton, MatIcon, RouterLink, TranslatePipe],
  host: { class: 'page-message', role: 'alert' },
  template: `
    <img src="assets/img/hata.svg" alt="" />
    <p>{{ 'app_not_loaded_html_1' | translate }}</p>
    <!-- the same address again asks again -->
    <a matButton="tonal" [routerLink]="[]">
      <mat-icon svgIcon="refresh" />{{ 'app_not_loaded_html_2' | translate }}
    </a>
  `,
})
export class NotLoadedComponent {}
