import { Component } from '@angular/core';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { injectDialogs } from '../../../core/dialogs';
import { AppointmentFrameComponent } from '../appointment-frame.component';
import { injectAppointmentPages } from '../appointment-pages';
import { KullaniciSozlesmesiComponent } from './kullanici-sozlesmesi.component';

/** The start page of appointments. */
@Component({
  selector: 'app-e-randevu-dashboard',
  imports: [AppointmentFrameComponent, MatIcon, TranslatePipe],
  templateUrl: './e-randevu-dashboard.component.html',
  styleUrl: './e-randevu-dashboard.component.scss',
})
export class ERandevuDashboardComponent {
  private readonly pages = injectAppointmentPages();
  private readonly dialogs = injectDialogs();

  protected yeniRandevu(): void {
    this.dialogs.open(KullaniciSozlesmesiComponent, null, { panelClass: 'mobile-fullscreen' });
  }

  protected randevuSorguIptal(): void {
    this.pages.open('randevu-sorgu-iptal');
  }

  protected islemEvraklari(): void {
    this.pages.open('islem-evraklari');
  }

  protected mudurlukBilgiIslem(): void {
    this.pages.open('mudurluk-iletisim-bilgileri');
  }
}
