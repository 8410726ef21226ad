import { Component } from '@angular/core';
import { BasvuruTakipComponent } from '../../../screens/tracking/basvuru-takip/basvuru-takip.component';
import { FeePageComponent } from '../../../screens/tracking/fees/fee-page.component';
import {
  institutionDeedFees,
  institutionRevolvingFundFees,
} from '../../../screens/tracking/fees/fee-page.settings';

@Component({
  selector: 'app-basvuru-takip-kurum',
  imports: [BasvuruTakipComponent],
  template: `<app-basvuru-takip [yardimKutusu]="yardimKutusu" />`,
})
export class BasvuruTakipKurumComponent {
  protected readonly yardimKutusu = { portal: 'Kurum', icerikKod: 'basvuruTakip' };
}

@Component({
  selector: 'app-basvuru-tapu-harci-kurum',
  imports: [FeePageComponent],
  template: `<app-fee-page [settings]="settings" />`,
})
export class BasvuruTapuHarciKurumComponent {
  protected readonly settings = institutionDeedFees;
}

@Component({
  selector: 'app-basvuru-doner-sermaye-harci-kurum',
  imports: [FeePageComponent],
  template: `<app-fee-page [settings]="settings" />`,
})
export class BasvuruDonerSermayeHarciKurumComponent {
  protected readonly settings = institutionRevolvingFundFees;
}
