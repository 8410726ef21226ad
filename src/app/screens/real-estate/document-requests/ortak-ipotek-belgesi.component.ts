import { Component, computed, DestroyRef, inject, input, signal, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { EMPTY, Observable, of, switchMap } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { KurumService } from '../../../core/api/kurum.service';
import { estatesIn, rowsIn } from '../../../core/api/readable';
import { injectDialogs } from '../../../core/dialogs';
import { injectOneAtATime } from '../../../core/indicator/one-at-a-time';
import { MessageService } from '../../../core/messages/message.service';
import { injectText } from '../../../core/translation/text';
import {
  HisserehinListDialogComponent,
  RehinSatiri,
} from '../../../shared/hisserehin-list-dialog/hisserehin-list-dialog.component';
import { estateColumns } from '../../../shared/liste/columns';
import { onDevice } from '../../../shared/liste/on-device';
import { injectPages, Page, Paging } from '../../../shared/liste/paging';
import { rowName } from '../../../shared/liste/row-view';
import { shareSearch } from '../../../shared/liste/share-search';
import { YardimKutusu } from '../../../shared/yardim/yardim-kutusu';
import { belgeTipEnums } from '../belgelerim/document-kinds';
import { EstateHeadings } from '../documents/estate-rows';
import { CreateTasinmazModel, TasinmazModel } from '../models/tasinmaz.model';
import { EstateChoiceComponent } from './estate-choice.component';
import { mortgageRow } from './mortgage-rows';
import { sought } from './no-record-message';
import { injectPortalWays } from './portal-ways';

/** The kind of beneficiary that holds a mortgage. */
const creditor = 4;

const findIn = shareSearch<TasinmazModel>({
  numbers: ['zeminId', 'yuzolcum', 'ada', 'parsel', 'bbNo', 'zeminHisseId'],
  words: ['nitelik', 'il', 'ilce', 'mahalle'],
  block: ['ada', 'parsel'],
});

/** Orders mortgage documents: citizens for their own real estates, the others as creditors. */
@Component({
  selector: 'app-ortak-ipotek-belgesi',
  imports: [EstateChoiceComponent],
  template: `<app-estate-choice
    [yardimKutusu]="yardimKutusu()"
    [paging]="paging"
    [items]="items()"
    [headings]="headings"
    [single]="true"
    [parked]="parked()"
    [sought]="ofCitizen() ? sought.mortgages : sought.creditorsMortgages"
    action="app_ipotek_belgesi_component_html_1"
    (chosen)="IpotekHisseRehinListesi($event)"
  />`,
})
export class OrtakIpotekBelgesiComponent {
  readonly yardimKutusu = input.required<YardimKutusu>();

  private readonly choice = viewChild.required(EstateChoiceComponent);
  private readonly genelService = inject(GenelService);
  private readonly kurumService = inject(KurumService);
  private readonly messages = inject(MessageService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly text = injectText();
  private readonly dialogs = injectDialogs();
  private readonly oneAtATime = injectOneAtATime();
  private readonly goTo = injectPortalWays(this.yardimKutusu);

  private readonly portal = computed(() => this.yardimKutusu().portal.toUpperCase());
  protected readonly ofCitizen = computed(() => this.portal() === 'VATANDAS');
  protected readonly sought = sought;

  protected readonly paging = new Paging();
  /** A citizen's list comes whole, so paging and searching don't request it again. */
  private readonly citizensList = onDevice(this.paging, () => this.onGetDataForVatandas(), findIn);
  protected readonly items = injectPages(this.paging, () =>
    this.ofCitizen() ? this.citizensList.load() : this.onGetDataForKurum(),
  );
  protected readonly parked = signal(false);
  protected readonly headings: EstateHeadings = {
    zeminId: 'app_ipotek_belgesi_component_ts_1',
    nitelik: 'app_ipotek_belgesi_component_ts_2',
    il: 'app_ipotek_belgesi_component_ts_3',
    ilce: 'app_ipotek_belgesi_component_ts_4',
    mahalle: 'app_ipotek_belgesi_component_ts_5',
    yuzolcum: 'app_ipotek_belgesi_component_ts_6',
    ada: 'app_ipotek_belgesi_component_ts_7',
    parsel: 'app_ipotek_belgesi_component_ts_8',
    bbNo: 'app_ipotek_belgesi_component_ts_9',
    zeminHisseId: 'app_ipotek_belgesi_component_ts_10',
  };

  protected IpotekHisseRehinListesi([estate]: TasinmazModel[]): void {
    if (!estate?.zeminId) return;
    this.oneAtATime(this.genelService.GetirRehinHisseIDDen(estate.zeminId), { saves: false })
      .pipe(
        switchMap(({ data, message }) => {
          if (data) return this.offer(data.map(mortgageRow), estate);
          this.messages.showRefusal(message);
          return EMPTY;
        }),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe((result) => {
        this.parked.set(false);
        // Without a result nothing was ordered, and the choice stays for another try.
        if (result) this.choice().endChoice();
        if (result?.success) {
          this.goTo.myDocuments(belgeTipEnums.ipotek);
          return;
        }
        this.citizensList.forget();
        this.paging.load();
      });
  }

  private offer(items: RehinSatiri[], selectedTasinmaz: TasinmazModel) {
    this.parked.set(true);
    return this.dialogs
      .open(
        HisserehinListDialogComponent,
        {
          items,
          selectedTasinmaz,
          about: rowName(selectedTasinmaz, estateColumns(this.headings), this.text),
          portal: this.portal(),
        },
        {
          width: '65vw',
          maxWidth: '65vw',
          maxHeight: '75vh',
          panelClass: ['no-padding-dialog', 'mobile-fullscreen'],
        },
      )
      .afterClosed();
  }

  private onGetDataForKurum(): Observable<Page<TasinmazModel>> {
    const { pageSize, page, searchText } = this.paging;
    return this.kurumService
      .KurumLehtariOlduguTasinmazlari(pageSize(), page(), creditor, searchText())
      .pipe(
        switchMap(({ success, error, data }) => {
          if (error || !success) return this.refused(error, 'app_ipotek_belgesi_component_ts_11');
          const rows = estatesIn(data).map((row) =>
            CreateTasinmazModel({ ...row, ZeminHisseID: row.ZeminHisseID || row.ZeminID }),
          );
          return of({ rows, totalCount: data?.KayitSayisi ?? 0 });
        }),
      );
  }

  private onGetDataForVatandas(): Observable<TasinmazModel[]> {
    return this.genelService.VatandasIpotekliTasinmazlar().pipe(
      switchMap(({ success, error, errorMessage, data }) => {
        if (success && !error) return of(rowsIn(data).map(CreateTasinmazModel));
        if (error || !errorMessage) {
          return this.refused(error, 'app_ipotek_belgesi_component_ts_12');
        }
        // An empty list could be printed as proof that there is no mortgage.
        this.messages.showInfo(errorMessage);
        this.items.set(undefined);
        return EMPTY;
      }),
    );
  }

  /** An answer with an error leaves the rows on screen. A plain refusal takes them away. */
  private refused(error: string | undefined, fallback: string): Observable<never> {
    this.messages.showRefusal(error, fallback);
    if (!error) this.items.set(undefined);
    return EMPTY;
  }
}
