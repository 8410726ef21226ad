import { Component } from '@angular/core';
import { BasvuruTakipComponent } from '../../../screens/tracking/basvuru-takip/basvuru-takip.component';
import { FeePageComponent } from '../../../screens/tracking/fees/fee-page.component';
import {
  citizenDeedFees,
  citizenRevolvingFundFees,
} from '../../../screens/tracking/fees/fee-page.settings';

@Component({
  selector: 'app-basvuru-takip-vatandas',
  imports: [BasvuruTakipComponent],
  template: `<app-basvuru-takip [yardimKutusu]="yardimKutusu" />`,
})
export class BasvuruTakipVatandasComponent {
  protected readonly yardimKutusu = { portal: 'Vatandas', icerikKod: 'basvuruTakip' };
}

@Component({
  selector: 'app-basvuru-tapu-harci-vatandas',
  imports: [FeePageComponent],
  template: `<app-fee-page [settings]="settings" />`,
})
export class BasvuruTapuHarciVatandasComponent {
  protected readonly settings = citizenDeedFees;
}

@Component({
  selector: 'app-basvuru-doner-sermaye-harci-vatandas',
  imports: [FeePageComponent],
  template: `<app-fee-page [settings]="settings" />`,
})
export class BasvuruDonerSermayeHarciVatandasComponent {
  protected readonly settings = citizenRevolvingFundFees;
}
