import { Component } from '@angular/core';
import { settings } from '../../../../environments/settings';
import { onCards } from '../../../shared/liste/columns';
import { ListeComponent } from '../../../shared/liste/liste.component';
import { NotLoadedComponent } from '../../../shared/not-loaded.component';
import { YardimComponent } from '../../../shared/yardim/yardim.component';
import { Fee, FeeList } from './fee-list';

/** Lists deed fees, which are paid on the revenue administration's page. */
@Component({
  selector: 'app-basvuru-tapu-harci',
  imports: [ListeComponent, NotLoadedComponent, YardimComponent],
  templateUrl: './fee-list.html',
})
export class BasvuruTapuHarciComponent<Row extends object> extends FeeList<Row> {
  protected readonly fee: Fee = {
    columns: [
      { key: 'EOdemeSeriNo', value: 'app_tapu_harci_odeme_component_ts_10' },
      { key: 'BasvuruTarihi', value: 'app_tapu_harci_odeme_component_ts_11', isDate: true },
      { key: 'BasvuruId', value: 'app_tapu_harci_odeme_component_ts_12' },
      { key: 'Durumu', value: 'app_tapu_harci_odeme_component_ts_13' },
      { key: 'IslemTanim', value: 'app_tapu_harci_odeme_component_ts_14' },
      { key: 'KurumAdi', value: 'app_tapu_harci_odeme_component_ts_15' },
      { key: 'tasinmazlar', value: 'app_tapu_harci_odeme_component_ts_16' },
      { key: 'tapu_harci', value: 'app_tapu_harci_odeme_component_ts_17' },
    ].map(onCards),
    button: { column: 'tapu_harci', title: 'app_tapu_harci_odeme_component_ts_24' },
    question: {
      title: 'app_tapu_harci_odeme_component_ts_20',
      body: 'app_tapu_harci_odeme_component_ts_21',
      confirm: 'app_tapu_harci_odeme_component_ts_22',
    },
    paymentPage: settings.deedTaxPage,
    printTitle: 'app_tapu_harci_odeme_component_ts_19',
    noRecord: 'app_tapu_harci_odeme_component_ts_25',
    kindLabel: 'app_tapu_harci_odeme_component_ts_18',
    kindsFailed: 'app_tapu_harci_odeme_component_ts_23',
  };
}
