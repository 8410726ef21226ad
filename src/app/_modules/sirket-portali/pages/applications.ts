import { Component, inject } from '@angular/core';
import { GlobalService } from '../../../core/global.service';
import { nameOfCompany, readCompany } from '../../../core/session/company';
import { injectCompanysShares } from '../../../screens/application/feeder/companys-shares';
import { FeederSettings } from '../../../screens/application/feeder/feeder-settings';
import { FeederComponent } from '../../../screens/application/feeder/feeder.component';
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

@Component({
  selector: 'app-basvuru-yap-sirket',
  imports: [FeederComponent],
  template: `<app-application-feeder [settings]="settings" />`,
})
export class BasvuruYapSirketComponent {
  private readonly user = inject(GlobalService).aktifKullanici;

  protected readonly settings: FeederSettings = {
    portal: 'Sirket',
    portal_tip: 'sirket',
    kindsPortal: 'Sirket',
    ...injectCompanysShares(),
    noRecordText: (filterMessage) => {
      const company = readCompany();
      if (!company) return ['app_sirket_tasinmazlari_ts_24', { unvan: nameOfCompany(this.user) }];
      return [
        filterMessage.trim() ? 'app_basvuru_yap_sirket_ts_10' : 'app_basvuru_yap_sirket_ts_11',
        { filterMessage, sirketInfoVergino: company.vergino, sirketInfoUnvan: company.unvan },
      ];
    },
  };
}
