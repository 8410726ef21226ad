import { Component, inject } from '@angular/core';
import { GlobalService } from '../../../core/global.service';
import { FeederSettings } from '../../../screens/application/feeder/feeder-settings';
import { FeederComponent } from '../../../screens/application/feeder/feeder.component';
import { injectInstitutionsShares } from '../../../screens/application/feeder/institutions-shares';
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

@Component({
  selector: 'app-basvuru-yap-kurum',
  imports: [FeederComponent],
  template: `<app-application-feeder [settings]="settings" />`,
})
export class BasvuruYapKurumComponent {
  private readonly kurum = inject(GlobalService).aktifKullanici?.Kurum;

  protected readonly settings: FeederSettings = {
    portal: 'Kurum',
    portal_tip: 'kurum',
    own: injectInstitutionsShares(),
    noRecordText: (filterMessage) =>
      this.kurum
        ? [
            ['', ' '].includes(filterMessage)
              ? 'app_basvuru_yap_kurum_ts_4'
              : 'app_basvuru_yap_kurum_ts_3',
            {
              filterMessage: filterMessage.trim() && filterMessage,
              aktifKullaniciKurumID: this.kurum.ID,
              aktifKullaniciKurumAdi: this.kurum.KurumAdi,
            },
          ]
        : undefined,
  };
}
