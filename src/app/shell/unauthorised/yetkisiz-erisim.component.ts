import { Location } from '@angular/common';
import { Component, inject } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { DefaultImageDirective } from '../../shared/default-image.directive';

/** Shown to a user who opens a page of another portal. */
@Component({
  selector: 'app-yetkisiz-erisim',
  imports: [DefaultImageDirective, MatButton, MatIcon, TranslatePipe],
  host: { class: 'page' },
  template: `
    <button matButton (click)="onNavigateBack()">
      <mat-icon svgIcon="chevron_left" />{{ 'app_yetkisiz_erisim_html_1' | translate }}
    </button>
    <main class="page-message">
      <img src="./assets/img/icon/morvela-logo.svg" alt="Morvela" />
      <h1>{{ 'app_yetkisiz_erisim_html_2' | translate }}</h1>
      <p>{{ 'app_yetkisiz_erisim_html_3' | translate }}</p>
    </main>
    <footer>
      <p>{{ 'app_yetkisiz_erisim_html_6' | translate }}</p>
      <p>{{ 'app_yetkisiz_erisim_html_7' | translate: { yil } }}</p>
    </footer>
  `,
  styles: `
    button {
      justify-self: start;
    }
    img {
      width: 178px;
      height: 36px;
    }
    footer {
      color: var(--mat-sys-on-surface-variant);
      font: var(--mat-sys-body-small);
      text-align: center;
    }
  `,
})
export class YetkisizErisimComponent {
  private readonly location = inject(Location);
  protected readonly yil = new Date().getFullYear();

  protected onNavigateBack(): void {
    this.location.back();
  }
}
