import { Component, signal } from '@angular/core';
import {
  bookingDateAdapter,
  getStepCode,
} from '../../../screens/appointment/randevu-olustur/booking-host';
import { RandevuOlusturComponent } from '../../../screens/appointment/randevu-olustur/randevu-olustur.component';

export { ERandevuDashboardComponent } from '../../../screens/appointment/e-randevu-dashboard/e-randevu-dashboard.component';
export { IslemEvraklariComponent } from '../../../screens/appointment/islem-evraklari/islem-evraklari.component';
export { MudurlukIletisimBilgileriComponent } from '../../../screens/appointment/mudurluk-iletisim-bilgileri/mudurluk-iletisim-bilgileri.component';
export { RandevuOnayComponent } from '../../../screens/appointment/randevu-onay/randevu-onay.component';
export { RandevuSorgulaIptalComponent } from '../../../screens/appointment/randevu-sorgula-iptal/randevu-sorgula-iptal.component';

@Component({
  selector: 'app-randevu-olustur-sirket',
  imports: [RandevuOlusturComponent],
  providers: [bookingDateAdapter],
  template: `<app-randevu-olustur
    [yardimKutusu]="yardimKutusu()"
    (stepChange)="stepChange($event)"
  />`,
})
export class RandevuOlusturSirketComponent {
  protected readonly yardimKutusu = signal({ portal: 'Sirket', icerikKod: getStepCode(1) });

  protected stepChange(step: number): void {
    this.yardimKutusu.update((help) => ({ ...help, icerikKod: getStepCode(step) }));
  }
}
