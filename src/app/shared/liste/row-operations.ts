import { DestroyRef, inject, Injector } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { PortalAdi } from '../../core/aktif-kullanici.model';
import { GenelService } from '../../core/api/genel.service';
import { Id } from '../../core/api/records';
import { injectCodeFetcher } from '../../core/fetch-code';
import { GlobalService } from '../../core/global.service';
import { IndicatorService } from '../../core/indicator/indicator.service';
import { MessageService } from '../../core/messages/message.service';
import { injectText } from '../../core/translation/text';
import { ESTATE_TOOLS, EstateDocuments } from './estate-tools';
import { CreateTasinmazModel } from './historic-records';
import { ListDialogs } from './list-dialogs';
import type { ListeComponent } from './liste.component';

/** Fields that tell of the real estate in a row. */
interface EstateRow {
  zeminId?: Id;
  ID?: Id;
  TakyidatGorebilir?: unknown;
  _IslemId?: unknown;
  zeminTapuBolumDurum?: unknown;
}

/** What a list does with the real estates in its rows, and its printing. */
export class RowOperations<Row extends object> {
  private readonly tools = inject(ESTATE_TOOLS, { optional: true });
  private readonly injector = inject(Injector);
  private readonly destroyRef = inject(DestroyRef);
  private readonly fetchCode = injectCodeFetcher();
  private readonly service = inject(GenelService);
  private readonly indicator = inject(IndicatorService);
  private readonly messages = inject(MessageService);
  private readonly global = inject(GlobalService);
  private readonly text = injectText();

  /** Whether documents and maps of real estates are to be had. */
  readonly available = this.tools !== null;
  readonly miniMap = this.tools?.miniMap;

  constructor(
    private readonly list: ListeComponent<Row>,
    private readonly dialogs: ListDialogs,
  ) {}

  onItemInfo(row: Row, allTakyidat = false): void {
    const { TakyidatGorebilir, _IslemId } = row as EstateRow;
    this.withDocuments((documents) =>
      documents.onConfirmInformation(
        estateId(row),
        TakyidatGorebilir,
        _IslemId,
        false,
        allTakyidat,
        this.list.showTcknVknOnTakyidat(),
        this.list.rightUnknown(),
      ),
    );
  }

  onItemDownload(row: Row): void {
    const { TakyidatGorebilir, _IslemId } = row as EstateRow;
    this.withDocuments((documents) =>
      documents.onConfirmInformation(estateId(row), TakyidatGorebilir, _IslemId, true),
    );
  }

  onItemLocation(row: Row): void {
    this.withDocuments((documents) => documents.onConfirmLocation(row));
  }

  onItemPassiveTasinmaz(row: Row): void {
    const { zeminId, ID, zeminTapuBolumDurum } = row as EstateRow;
    const id = zeminId || ID;
    if (!id) return;
    if (zeminTapuBolumDurum === 'Pasif') {
      this.messages.showInfo('app_liste_ts_17');
      return;
    }
    this.service
      .getPassiveTasinmaz(id)
      .pipe(this.indicator.whileWaiting(), takeUntilDestroyed(this.destroyRef))
      .subscribe((answer) => {
        const { success, message, result } = answer ?? {};
        if (!success && message) this.messages.showRefusal(message);
        else if (!result) this.messages.showError('app_liste_ts_19');
        else if (result.length === 0) this.messages.showError('app_liste_ts_18');
        else this.showHistory(result.map(CreateTasinmazModel));
      });
  }

  private showHistory(records: object[]): void {
    this.dialogs.open(
      () =>
        import('../tasinmaz-dialog/tasinmaz-dialog.component').then(
          (m) => m.TasinmazDialogComponent,
        ),
      records,
      { width: '100%', maxWidth: '1500px', panelClass: 'mobile-fullscreen' },
    );
  }

  onPrint(): void {
    const { list } = this;
    list.PrintIcerikEmitter.emit(true);
    this.withDocuments((documents) => {
      const rows = list.dataSource ?? [];
      const body = list._listeIcerik();
      documents.onConfirmPrint(
        rows,
        rows.length,
        list.search.isSearchFormSubmitted,
        this.owner(),
        this.text(list.printDataTableBaslik()),
        body,
        [this.text(list.noRecordText()), list.restrictions.ofNone()].filter(Boolean).join('\n'),
        list.printAnahtarListesi(),
        list.restrictions.ofPrinted(body.length ? body.length - 1 : rows.length),
      );
    });
  }

  private owner(): object | undefined {
    const user = this.global.aktifKullanici;
    switch (user?.Portal) {
      case PortalAdi.Kurum:
        return { Name: user.Kurum?.KurumAdi, Id: user.Kurum?.ID };
      case PortalAdi.Sirket:
        return { Name: user.Ad, ID: user.ID };
      default:
        return undefined;
    }
  }

  private withDocuments(use: (documents: EstateDocuments) => unknown): void {
    const { tools } = this;
    if (tools) this.fetchCode(tools.documents, (service) => use(this.injector.get(service)));
  }
}

/** A row that has the field at all is named by it, even when it holds nothing. */
const estateId = (row: EstateRow): unknown => ('zeminId' in row ? row.zeminId : row.ID);
