import { Component } from '@angular/core';
import { settings } from '../../../../environments/settings';
import { onCards } from '../../../shared/liste/columns';
import { ListeComponent } from '../../../shared/liste/liste.component';
import { NotLoadedComponent } from '../../../shared/not-loaded.component';
import { YardimComponent } from '../../../shared/yardim/yardim.component';
import { Fee, FeeList } from './fee-list';

/** Lists revolving-fund fees, which are paid on the e-government gateway's page. */
@Component({
  selector: 'app-basvuru-doner-sermaye-harci',
  imports: [ListeComponent, NotLoadedComponent, YardimComponent],
  templateUrl: './fee-list.html',
})
export class BasvuruDonerSermayeHarciComponent<Row extends object> extends FeeList<Row> {
  protected readonly fee: Fee = {
    columns: [
      { key: 'EOdemeSeriNo', value: 'app_basvuru_doner_sermaye_harci_component_ts_10' },
      {
        key: 'BasvuruTarihi',
        value: 'app_basvuru_doner_sermaye_harci_component_ts_11',
        isDate: true,
      },
      { key: 'BasvuruId', value: 'app_basvuru_doner_sermaye_harci_component_ts_12' },
      { key: 'Durumu', value: 'app_basvuru_doner_sermaye_harci_component_ts_13' },
      { key: 'IslemTanim', value: 'app_basvuru_doner_sermaye_harci_component_ts_14' },
      { key: 'KurumAdi', value: 'app_basvuru_doner_sermaye_harci_component_ts_15' },
      { key: 'tasinmazlar', value: 'app_basvuru_doner_sermaye_harci_component_ts_16' },
      { key: 'doner_sermaye_harci', value: 'app_basvuru_doner_sermaye_harci_component_ts_17' },
    ].map(onCards),
    button: {
      column: 'doner_sermaye_harci',
      title: 'app_basvuru_doner_sermaye_harci_component_ts_20',
    },
    question: {
      title: 'app_basvuru_doner_sermaye_harci_component_ts_20',
      body: 'app_basvuru_doner_sermaye_harci_component_ts_21',
      confirm: 'app_basvuru_doner_sermaye_harci_component_ts_22',
    },
    paymentPage: settings.feePaymentPage,
    printTitle: 'app_basvuru_doner_sermaye_harci_component_ts_18',
    noRecord: 'app_basvuru_doner_sermaye_harci_component_ts_24',
    kindLabel: 'app_basvuru_doner_sermaye_harci_component_ts_19',
    kindsFailed: 'app_basvuru_doner_sermaye_harci_component_ts_23',
  };
}
