import { Component } from '@angular/core';
import { AppraiserFeesComponent } from '../fees/appraiser-fees.component';
import { deedFees, serviceFees } from '../fees/appraiser-fees.settings';

export { BasvuruTakipDegerlemeciComponent } from '../basvuru-takip/basvuru-takip-degerlemeci.component';
export { BasvuruYapDegerlemeciComponent } from '../basvuru-yap/basvuru-yap-degerlemeci.component';

@Component({
  selector: 'app-basvuru-tapu-harci-degerlemeci',
  imports: [AppraiserFeesComponent],
  template: `<app-appraiser-fees [settings]="settings" />`,
})
export class BasvuruTapuHarciDegerlemeciComponent {
  protected readonly settings = deedFees;
}

@Component({
  selector: 'app-basvuru-doner-sermaye-harci-degerlemeci',
  imports: [AppraiserFeesComponent],
  template: `<app-appraiser-fees [settings]="settings" />`,
})
export class BasvuruDonerSermayeHarciDegerlemeciComponent {
  protected readonly settings = serviceFees;
}
