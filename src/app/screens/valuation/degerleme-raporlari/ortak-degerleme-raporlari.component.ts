import { Component, computed, inject, input } from '@angular/core';
import { GenelService } from '../../../core/api/genel.service';
import { ListeKolonu, ListeSatirButonu } from '../../../shared/liste/descriptors';
import { ListeComponent } from '../../../shared/liste/liste.component';
import { NotLoadedComponent } from '../../../shared/not-loaded.component';
import { injectPropertyDialog } from '../degerleme-talep-detay-dialog/degerleme-talep-detay-dialog.component';
import { DegerlemeDurumu } from '../requests/degerleme-durumu';
import { injectFeeQueryButton } from '../requests/fee-query-button';
import { DegerlemeTalepSatiri, reportedRequests } from '../requests/request-rows';
import {
  DegerlemeTaleplerininIcindeAramaYap,
  printDegerlemeTalepListeIcerikDoldur,
} from '../requests/request-tables';
import { injectRequests } from '../requests/requests';
import { RequestsFrameComponent } from '../requests/requests-frame.component';
import { defaultColumns } from '../valuation-pages';
import { injectShowReport } from './show-report';

/** The completed valuation requests, with a report for each of their properties. */
@Component({
  selector: 'app-ortak-degerleme-raporlari',
  imports: [ListeComponent, NotLoadedComponent, RequestsFrameComponent],
  templateUrl: './ortak-degerleme-raporlari.component.html',
})
export class OrtakDegerlemeRaporlariComponent {
  readonly columns = input<readonly ListeKolonu[]>([]);
  readonly detailColumns = input<readonly ListeKolonu[]>(defaultColumns.reportDetails);
  readonly hatvoxMi = input(false);
  readonly Portal = input('Kurum');

  private readonly genel = inject(GenelService);
  private readonly showProperties = injectPropertyDialog();
  private readonly showDialogRapor = injectShowReport();
  private readonly feeQuery = injectFeeQueryButton(this.Portal, () => this.requests.renew());

  protected readonly icerikKod = computed(() =>
    this.hatvoxMi() ? 'hatvox_degerleme_raporlari' : 'degerleme_raporlari',
  );
  protected readonly requests = injectRequests({
    Portal: this.Portal,
    hatvoxMi: this.hatvoxMi,
    ask: (tckn, filter) =>
      this.genel.GetirDegerlemeTalepbyDurum(tckn, DegerlemeDurumu.Tamamlandi, filter),
    group: reportedRequests,
  });
  protected readonly items = computed(() => {
    const all = this.requests.AllItems();
    return all && DegerlemeTaleplerininIcindeAramaYap(all, this.requests.paging.searchText());
  });
  protected readonly listeIcerik = computed(() =>
    printDegerlemeTalepListeIcerikDoldur(this.items(), 'Durumu'),
  );

  /** The dialog of a request's properties gets them too, with its own columns. */
  protected readonly rowButtons = computed((): ListeSatirButonu[] => [
    {
      column: 'DegerlemeTalepDetay',
      title: 'app_ortak_degerleme_takip_component_ts_40',
      icon: 'icon_tasinmazlar',
      func: (row: DegerlemeTalepSatiri) => this.showDialogTasinmazList(row),
    },
    {
      column: 'RaporGoster',
      title: 'app_ortak_degerleme_takip_component_ts_41',
      name: 'Rapor Göster',
      icon: 'icon_tasinmazlar',
      picture: 'icon_document',
      func: this.showDialogRapor,
    },
    ...this.feeQuery(),
  ]);

  private showDialogTasinmazList(row: DegerlemeTalepSatiri): void {
    this.showProperties({
      dataList: row.DegerlemeTalepDetayList,
      columnsTemp: this.detailColumns(),
      rowButtonsTemp: this.rowButtons(),
    });
  }
}
