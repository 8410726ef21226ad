import { Component, inject } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { Router } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { GlobalService } from '../../core/global.service';
import { addressesOf } from '../portal-addresses';

@Component({
  selector: 'app-not-found',
  imports: [MatButton, TranslatePipe],
  host: { class: 'page' },
  template: `
    <section class="page-message">
      <img src="./assets/img/bos.svg" alt="" />
      <h1>{{ 'yonetim_not_found_html_1' | translate }}</h1>
      <p>{{ 'yonetim_not_found_html_2' | translate }}</p>
      <button matButton="filled" (click)="routeAnasayfa()">Anasayfaya Yönlendir</button>
    </section>
  `,
})
export class NotFoundComponent {
  private readonly global = inject(GlobalService);
  private readonly router = inject(Router);

  protected routeAnasayfa(): void {
    void this.router.navigateByUrl(addressesOf(this.global.aktifKullanici?.Portal).home);
  }
}
