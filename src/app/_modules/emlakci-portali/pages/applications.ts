import { Component } from '@angular/core';
import { injectAgentsShares } from '../../../screens/application/feeder/agents-shares';
import { FeederSettings } from '../../../screens/application/feeder/feeder-settings';
import { FeederComponent } from '../../../screens/application/feeder/feeder.component';
import { PrintedEstate } from '../../../screens/real-estate/documents/estate-rows';
import { BasvuruTakipComponent } from '../../../screens/tracking/basvuru-takip/basvuru-takip.component';
import { FeePageComponent } from '../../../screens/tracking/fees/fee-page.component';
import {
  agentDeedFees,
  agentRevolvingFundFees,
} from '../../../screens/tracking/fees/fee-page.settings';
import { estateColumns } from '../../../shared/liste/columns';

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

@Component({
  selector: 'app-basvuru-yap-emlakci',
  imports: [FeederComponent],
  template: `<app-application-feeder [settings]="settings" />`,
})
export class BasvuruYapEmlakciComponent {
  protected readonly settings: FeederSettings = {
    portal: 'Emlakci',
    portal_tip: 'emlakci',
    authorised: injectAgentsShares(),
    columns: [
      ...estateColumns<PrintedEstate>({
        zeminId: 'app_basvuru_yap_emlakci_ts_1',
        nitelik: 'app_basvuru_yap_emlakci_ts_2',
        il: 'app_basvuru_yap_emlakci_ts_3',
        ilce: 'app_basvuru_yap_emlakci_ts_4',
        mahalle: 'app_basvuru_yap_emlakci_ts_5',
        yuzolcum: 'app_basvuru_yap_emlakci_ts_6',
        ada: 'app_basvuru_yap_emlakci_ts_7',
        parsel: 'app_basvuru_yap_emlakci_ts_8',
        bbNo: 'app_basvuru_yap_emlakci_ts_9',
        zeminHisseId: 'app_basvuru_yap_emlakci_ts_10',
      }),
      { key: 'yetkiBilgi', value: 'app_basvuru_yap_emlakci_ts_11' },
    ],
    details: {
      column: 'yetkiBilgi',
      title: 'app_basvuru_yap_emlakci_ts_11',
      dialog: { height: '75vh' },
    },
  };
}
