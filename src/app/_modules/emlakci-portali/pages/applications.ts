import { Component } from '@angular/core';
import { BasvuruTakipComponent } from '../../../screens/tracking/basvuru-takip/basvuru-takip.component';
import { FeePageComponent } from '../../../screens/tracking/fees/fee-page.component';
import {
  agentDeedFees,
  agentRevolvingFundFees,
} from '../../../screens/tracking/fees/fee-page.settings';

@Component({
  selector: 'app-basvuru-takip-emlakci',
  imports: [BasvuruTakipComponent],
  template: `<app-basvuru-takip [yardimKutusu]="yardimKutusu" />`,
})
export class BasvuruTakipEmlakciComponent {
  protected readonly yardimKutusu = { portal: 'Emlakci', icerikKod: 'basvuruTakip' };
}

@Component({
  selector: 'app-basvuru-tapu-harci-emlakci',
  imports: [FeePageComponent],
  template: `<app-fee-page [settings]="settings" />`,
})
export class BasvuruTapuHarciEmlakciComponent {
  protected readonly settings = agentDeedFees;
}

@Component({
  selector: 'app-basvuru-doner-sermaye-harci-emlakci',
  imports: [FeePageComponent],
  template: `<app-fee-page [settings]="settings" />`,
})
export class BasvuruDonerSermayeHarciEmlakciComponent {
  protected readonly settings = agentRevolvingFundFees;
}
