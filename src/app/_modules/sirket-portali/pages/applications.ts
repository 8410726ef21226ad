import { Component } from '@angular/core';
import { BasvuruTakipComponent } from '../../../screens/tracking/basvuru-takip/basvuru-takip.component';
import { FeePageComponent } from '../../../screens/tracking/fees/fee-page.component';
import {
  companyDeedFees,
  companyRevolvingFundFees,
} from '../../../screens/tracking/fees/fee-page.settings';

@Component({
  selector: 'app-basvuru-takip-sirket',
  imports: [BasvuruTakipComponent],
  template: `<app-basvuru-takip [yardimKutusu]="yardimKutusu" />`,
})
export class BasvuruTakipSirketComponent {
  protected readonly yardimKutusu = { portal: 'Sirket', icerikKod: 'basvuruTakip' };
}

@Component({
  selector: 'app-basvuru-tapu-harci-sirket',
  imports: [FeePageComponent],
  template: `<app-fee-page [settings]="settings" />`,
})
export class BasvuruTapuHarciSirketComponent {
  protected readonly settings = companyDeedFees;
}

@Component({
  selector: 'app-basvuru-doner-sermaye-harci-sirket',
  imports: [FeePageComponent],
  template: `<app-fee-page [settings]="settings" />`,
})
export class BasvuruDonerSermayeHarciSirketComponent {
  protected readonly settings = companyRevolvingFundFees;
}
