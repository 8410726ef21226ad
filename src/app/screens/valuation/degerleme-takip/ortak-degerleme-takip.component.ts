import { Component, computed, inject, input, signal } from '@angular/core';
import { settings } from '../../../../environments/settings';
import { GenelService } from '../../../core/api/genel.service';
import { ListeKolonu, ListeSatirButonu, ListeSecimKutusu } from '../../../shared/liste/descriptors';
import { ListeComponent } from '../../../shared/liste/liste.component';
import { NotLoadedComponent } from '../../../shared/not-loaded.component';
import { injectOutsidePage } from '../../../shared/outside-page';
import { injectPropertyDialog } from '../degerleme-talep-detay-dialog/degerleme-talep-detay-dialog.component';
import { DegerlemeDurumu } from '../requests/degerleme-durumu';
import { DegerlemeTalepSatiri, trackedRequests } from '../requests/request-rows';
import { filterByDurum, printDegerlemeTalepListeIcerikDoldur } from '../requests/request-tables';
import { injectRequests } from '../requests/requests';
import { RequestsFrameComponent } from '../requests/requests-frame.component';
import { defaultColumns } from '../valuation-pages';
import { injectAppraiserCard, injectCancellation, injectRequestLetter } from './tracking-actions';

/** Follows valuation requests. A portal's columns decide which of the row buttons show. */
@Component({
  selector: 'app-ortak-degerleme-takip',
  imports: [ListeComponent, NotLoadedComponent, RequestsFrameComponent],
  templateUrl: './ortak-degerleme-takip.component.html',
})
export class OrtakDegerlemeTakipComponent {
  readonly columns = input<readonly ListeKolonu[]>(defaultColumns.tracking);
  readonly detailColumns = input<readonly ListeKolonu[]>([]);
  readonly hatvoxMi = input(false);
  readonly Portal = input('Kurum');

  private readonly genel = inject(GenelService);
  private readonly openOutside = injectOutsidePage(() => this.requests.renew());
  private readonly showProperties = injectPropertyDialog({ width: '65vw', maxWidth: '65vw' });
  private readonly filterText = signal<string>(DegerlemeDurumu.Hepsi);

  protected readonly icerikKod = computed(() =>
    this.hatvoxMi() ? 'hatvox_degerleme_takip' : 'degerleme_takip',
  );
  protected readonly requests = injectRequests({
    Portal: this.Portal,
    hatvoxMi: this.hatvoxMi,
    ask: (tckn, filter) => this.genel.GetirDegerlemeTalepBasvuruDetayliBilgi(tckn, filter),
    group: trackedRequests,
  });
  protected readonly items = computed(() => {
    const all = this.requests.AllItems();
    return all && filterByDurum(all, this.filterText());
  });
  protected readonly listeIcerik = computed(() =>
    printDegerlemeTalepListeIcerikDoldur(this.items()),
  );
  protected readonly parked = signal(false);

  private readonly showDialogIslemYap = injectCancellation(this.requests, this.columns);
  private readonly showDialogTalepBelgesi = injectRequestLetter();
  private readonly showDialogDegerlemeciBilgisi = injectAppraiserCard();

  protected readonly selectBoxes: ListeSecimKutusu[] = [
    {
      id: 0,
      placeholder: 'app_ortak_degerleme_takip_component_ts_14',
      items: Object.entries(DegerlemeDurumu).map(([key, value]) => ({
        key,
        value,
        all: value === DegerlemeDurumu.Hepsi,
      })),
    },
  ];
  /** The dialog of a request's properties gets them too, with its own columns. */
  protected readonly rowButtons: ListeSatirButonu[] = [
    {
      column: 'DegerlemeTalepDetay',
      title: 'Taşınmaz Listesi',
      icon: 'icon_tasinmazlar',
      func: (row: DegerlemeTalepSatiri) => this.showDialogTasinmazList(row),
    },
    {
      column: 'IslemYap',
      title: 'app_ortak_degerleme_takip_component_ts_23',
      icon: 'icon_cancel',
      condition: { field: 'Durumu', values: [DegerlemeDurumu.OdemeBekliyor] },
      func: this.showDialogIslemYap,
    },
    {
      column: 'TalepBelgesi',
      icon: 'icon_tasinmazlar',
      picture: 'icon_document',
      func: this.showDialogTalepBelgesi,
    },
    {
      column: 'DegerlemeciBilgisi',
      title: 'Değerlemeci',
      name: 'Değerlemeci',
      icon: 'icon_tasinmazlar',
      picture: 'person',
      func: this.showDialogDegerlemeciBilgisi,
    },
    {
      column: 'doner_sermaye_harci',
      title: 'TDUB Ödeme Linki',
      icon: 'icon_redirect',
      func: () => this.onClickRedirect(),
    },
  ];

  protected onDegerlemeTalebiIslemTuruChangeComboBox(member: unknown): void {
    this.filterText.set(DegerlemeDurumu[member as keyof typeof DegerlemeDurumu]);
    this.requests.paging.page.set(1);
  }

  private onClickRedirect(): void {
    this.openOutside('TDUB Ödeme Linki', settings.appraiserPaymentPage);
  }

  private showDialogTasinmazList(row: DegerlemeTalepSatiri): void {
    this.parked.set(true);
    this.showProperties({
      dataList: row.DegerlemeTalepDetayList,
      columnsTemp: this.detailColumns(),
      rowButtonsTemp: this.rowButtons,
    }).subscribe({ complete: () => this.parked.set(false) });
  }
}
