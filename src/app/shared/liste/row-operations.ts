import { inject, Injector } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { from } from 'rxjs';
import { PortalAdi } from '../../core/aktif-kullanici.model';
import { connectionText } from '../../core/failure-text';
import { GlobalService } from '../../core/global.service';
import { IndicatorService } from '../../core/indicator/indicator.service';
import { MessageService } from '../../core/messages/message.service';
import { ESTATE_TOOLS, EstateDocuments } from './estate-tools';
import type { ListeComponent } from './liste.component';

/** Fields that name a row's real estate, and what may be shown of it. */
interface EstateRow {
  zeminId?: unknown;
  ID?: unknown;
  TakyidatGorebilir?: unknown;
  _IslemId?: unknown;
}

/** What a list does with the real estates in its rows, and its printing. */
export class RowOperations<Row extends object> {
  private readonly tools = inject(ESTATE_TOOLS, { optional: true });
  private readonly injector = inject(Injector);
  private readonly indicator = inject(IndicatorService);
  private readonly messages = inject(MessageService);
  private readonly global = inject(GlobalService);
  private readonly translate = inject(TranslateService);

  /** Whether documents and maps of real estates are to be had. */
  readonly available = this.tools !== null;
  readonly miniMap = this.tools?.miniMap;

  constructor(private readonly list: ListeComponent<Row>) {}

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

  onPrint(): void {
    const { list } = this;
    list.PrintIcerikEmitter.emit(true);
    this.withDocuments((documents) => {
      const rows = list.dataSource ?? [];
      documents.onConfirmPrint(
        rows,
        rows.length,
        list.isSearchFormSubmitted,
        this.owner(),
        this.translate.instant(list.printDataTableBaslik()) as string,
        list._listeIcerik(),
        list.noRecordMessage(),
        list.printAnahtarListesi(),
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
    if (!this.tools) return;
    from(this.tools.documents())
      .pipe(this.indicator.whileWaiting())
      .subscribe({
        next: (service) => use(this.injector.get(service)),
        error: (error: unknown) => {
          console.warn('The documents could not be fetched', error);
          this.messages.showError(connectionText());
        },
      });
  }
}

/** A row that has the field at all is named by it, even when it holds nothing. */
const estateId = (row: EstateRow): unknown => ('zeminId' in row ? row.zeminId : row.ID);
