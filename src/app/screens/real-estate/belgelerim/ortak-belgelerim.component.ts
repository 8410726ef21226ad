import { Component, computed, DestroyRef, inject, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { EMPTY, filter, map, Observable, of, switchMap } from 'rxjs';
import { settings } from '../../../../environments/settings';
import { GenelService } from '../../../core/api/genel.service';
import { rowsIn } from '../../../core/api/readable';
import { injectDialogs } from '../../../core/dialogs';
import { GlobalService } from '../../../core/global.service';
import { injectOneAtATime } from '../../../core/indicator/one-at-a-time';
import { MessageService } from '../../../core/messages/message.service';
import { saysNo } from '../../../core/messages/unless-refused';
import { injectText } from '../../../core/translation/text';
import { BelgeTalebiModel } from '../../../core/upload/belge-talebi.model';
import { ListeSecimKutusu } from '../../../shared/liste/descriptors';
import { ListeComponent } from '../../../shared/liste/liste.component';
import { onDevice } from '../../../shared/liste/on-device';
import { injectPages, Page, Paging } from '../../../shared/liste/paging';
import { rowName } from '../../../shared/liste/row-view';
import { injectOutsidePage } from '../../../shared/outside-page';
import { YardimKutusu } from '../../../shared/yardim/yardim-kutusu';
import { YardimComponent } from '../../../shared/yardim/yardim.component';
import { LAYOUT } from '../../../shell/layout';
import { handedOverKind } from './document-kinds';
import {
  CreateBelgelerimViewModel,
  GelenVeriIcindeAramaYap,
  printKurumBelgelerimIcerikDoldur,
} from './document-rows';
import { columns, kindBox, rowButtonsFor, selectBoxesFor, withCardButtons } from './list-settings';
import { PaidDocuments } from './paid-documents';

/** The user's document requests: to pay, to cancel, and to take the document once it is paid for. */
@Component({
  selector: 'app-ortak-belgelerim',
  imports: [ListeComponent, YardimComponent],
  templateUrl: './ortak-belgelerim.component.html',
  host: { class: 'page' },
})
export class OrtakBelgelerimComponent {
  readonly yardimKutusu = input.required<YardimKutusu>();

  private readonly genelService = inject(GenelService);
  private readonly messages = inject(MessageService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly dialogs = injectDialogs();
  private readonly oneAtATime = injectOneAtATime();
  private readonly text = injectText();
  private readonly openOutside = injectOutsidePage(() => this.paging.renew());
  private readonly documents = new PaidDocuments();

  private belgeTipi = handedOverKind();
  private odemeDurum = 0;
  /** A load after a filter change or a cancel shows all its rows. One after a payment keeps the search. */
  private endsSearch = false;
  private KayitSayisi = 0;

  protected readonly paging = new Paging();
  private readonly requests = onDevice(this.paging, () => this.ask(), GelenVeriIcindeAramaYap);
  protected readonly items = injectPages(this.paging, () => this.onGetData());
  protected readonly listeIcerik = computed(() =>
    printKurumBelgelerimIcerikDoldur(this.requests.all()),
  );

  protected readonly columns = columns;
  protected readonly selectBoxes = selectBoxesFor(this.belgeTipi);
  protected readonly rowButtons = rowButtonsFor({
    show: (row) => this.onShowPdf(row),
    payRevolvingFund: () => this.onClickRedirect(),
    payDeedFee: () => this.onClickTapuHarciRedirect(),
    cancel: (row) => this.onClickIptalEtBasvuru(row),
  });

  constructor() {
    // On the next visit the filter would hide the very request that the user looks for.
    window.belgeTipi = null;
    const portal = inject(GlobalService).aktifKullanici?.Portal.toLowerCase() ?? '';
    if (this.belgeTipi !== undefined && ['kurum', 'vatandas', 'sirket'].includes(portal)) {
      inject(LAYOUT).markInMenu(`${portal}/belgelerim`);
    }
  }

  protected onSearch(): void {
    // A load that is still on its way would end this search too.
    this.endsSearch = false;
    this.paging.restart();
  }

  protected onSelectBoxChange({ item, value }: { item: ListeSecimKutusu; value: unknown }): void {
    if (item.id === kindBox) this.belgeTipi = Number(value);
    else this.odemeDurum = Number(value);
    this.reloadFirstPage();
  }

  protected pressOnCard({ item, colKey }: { item: BelgeTalebiModel; colKey: string }): void {
    this.rowButtons.find(({ column }) => column === colKey)?.func(item);
  }

  private onClickRedirect(): void {
    this.openOutside('app_basvuru_doner_sermaye_harci_component_ts_20', settings.feePaymentPage);
  }

  private onClickTapuHarciRedirect(): void {
    this.openOutside('Tapu Harcı Sorgulama', settings.deedTaxPage);
  }

  private onShowPdf(row: BelgeTalebiModel): void {
    const wholeSummaries = this.yardimKutusu().portal.toUpperCase() === 'KURUM';
    this.oneAtATime(this.documents.open(row, wholeSummaries), { saves: false })
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe();
  }

  private onClickIptalEtBasvuru(row: BelgeTalebiModel): void {
    const { BelgeIslemID } = row;
    this.dialogs
      .ask({
        title: 'app_belgelerim_component_ts_39',
        about: rowName(row, columns, this.text),
        body: 'app_belgelerim_component_ts_40',
        confirm: 'app_belgelerim_component_ts_41',
      })
      .pipe(
        filter(Boolean),
        switchMap(() => {
          if (BelgeIslemID)
            return this.oneAtATime(this.genelService.BelgeBasvurusuIptal(BelgeIslemID));
          this.messages.showWarning('app_belgelerim_component_ts_42');
          return EMPTY;
        }),
      )
      .subscribe(({ success, message }) => {
        if (!success) {
          this.messages.showRefusal(message);
          return;
        }
        this.reloadFirstPage();
        this.messages.showSuccess('app_belgelerim_component_ts_43');
      });
  }

  private reloadFirstPage(): void {
    // If the load fails, the old rows must not stand under the new filter or offer a second cancel.
    this.items.set(undefined);
    this.endsSearch = true;
    this.requests.forget();
    this.paging.page.set(1);
    this.paging.load();
  }

  /** The server's own count is the total of a load, until the user searches it. */
  private onGetData(): Observable<Page<BelgeTalebiModel>> {
    const { page, pageSize, searchText } = this.paging;
    return this.requests.load().pipe(
      map((found) => {
        const totalCount = this.KayitSayisi && !searchText() ? this.KayitSayisi : found.totalCount;
        if (totalCount === found.totalCount || !found.totalCount) return found;
        // The list pages its rows itself only when their number is the total.
        const end = page() * pageSize();
        return { rows: found.rows.slice(end - pageSize(), end), totalCount };
      }),
    );
  }

  private ask(): Observable<BelgeTalebiModel[]> {
    const { page, pageSize, searchText } = this.paging;
    return this.genelService
      .BelgeSorgula(this.belgeTipi ?? 0, this.odemeDurum, page(), pageSize(), searchText(), 0)
      .pipe(
        switchMap((answer) => {
          const { data, KayitSayisi } = answer;
          if (saysNo(answer)) {
            this.messages.showError('app_belgelerim_component_ts_32');
            return EMPTY;
          }
          if (this.endsSearch) this.paging.searchText.set('');
          this.endsSearch = false;
          this.KayitSayisi = KayitSayisi ?? 0;
          return of(rowsIn(data).map(CreateBelgelerimViewModel).map(withCardButtons));
        }),
      );
  }
}
