import { Component, inject } from '@angular/core';
import { GlobalService } from '../../../core/global.service';
import { injectCitizensShares } from '../../../screens/application/feeder/citizens-shares';
import { FeederSettings } from '../../../screens/application/feeder/feeder-settings';
import { FeederComponent } from '../../../screens/application/feeder/feeder.component';
import { PrintedEstate } from '../../../screens/real-estate/documents/estate-rows';
import { BasvuruTakipComponent } from '../../../screens/tracking/basvuru-takip/basvuru-takip.component';
import { FeePageComponent } from '../../../screens/tracking/fees/fee-page.component';
import {
  citizenDeedFees,
  citizenRevolvingFundFees,
} from '../../../screens/tracking/fees/fee-page.settings';
import { estateColumns } from '../../../shared/liste/columns';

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

@Component({
  selector: 'app-basvuru-yap-vatandas',
  imports: [FeederComponent],
  template: `<app-application-feeder [settings]="settings" />`,
})
export class BasvuruYapVatandasComponent {
  private readonly user = inject(GlobalService).aktifKullanici;

  protected readonly settings: FeederSettings = {
    portal: 'Vatandas',
    portal_tip: 'vatandas',
    kindsPortal: 'vatandas',
    ...injectCitizensShares(),
    columns: [
      ...estateColumns<PrintedEstate>({
        zeminId: 'app_basvuru_yap_ts_1',
        nitelik: 'app_basvuru_yap_ts_2',
        il: 'app_basvuru_yap_ts_3',
        ilce: 'app_basvuru_yap_ts_4',
        mahalle: 'app_basvuru_yap_ts_5',
        yuzolcum: 'app_basvuru_yap_ts_6',
        ada: 'app_basvuru_yap_ts_7',
        parsel: 'app_basvuru_yap_ts_8',
        bbNo: 'app_basvuru_yap_ts_9',
        zeminHisseId: 'app_basvuru_yap_ts_10',
      }),
      { key: 'yetkiInfo', value: 'app_basvuru_yap_ts_11', showOnCardView: true },
    ],
    details: {
      column: 'yetkiInfo',
      title: 'app_basvuru_yap_ts_11',
      dialog: { disableClose: true },
    },
    noRecordText: (filterMessage) => [
      filterMessage.trim() ? 'app_basvuru_yap_ts_14' : 'app_basvuru_yap_ts_15',
      {
        filterMessage,
        aktifKullaniciTcKimlikNo: this.user?.TcKimlikNo,
        aktifKullaniciAdSoyad: `${this.user?.Ad} ${this.user?.Soyad}`,
      },
    ],
  };
}
