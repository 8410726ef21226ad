import { Component, computed, inject, input } from '@angular/core';
import { map, Observable } from 'rxjs';
import { GenelService } from '../../../../core/api/genel.service';
import { Id } from '../../../../core/api/records';
import { MessageService } from '../../../../core/messages/message.service';
import { injectText } from '../../../../core/translation/text';
import { printBody } from '../../../../screens/real-estate/documents/tables';
import { cellText } from '../../../../shared/liste/cells';
import { onCards } from '../../../../shared/liste/columns';
import { ListeKolonu, ListeSatirButonu } from '../../../../shared/liste/descriptors';
import { ListeComponent } from '../../../../shared/liste/liste.component';
import { injectPages, Page, Paging } from '../../../../shared/liste/paging';
import { YardimComponent } from '../../../../shared/yardim/yardim.component';
import { injectOperationDocuments } from '../operation-documents';
import { SunucuBelgeTipi } from '../records';
import { OperationList, OperationRow } from './islem-listesi.settings';

/** An institution's operations, newest first, each with its three documents. */
@Component({
  selector: 'app-islem-listesi',
  imports: [ListeComponent, YardimComponent],
  templateUrl: './islem-listesi.component.html',
  host: { class: 'page' },
})
export class IslemListesiComponent<Row extends OperationRow> {
  readonly settings = input.required<OperationList<Row>>();

  private readonly genel = inject(GenelService);
  private readonly messages = inject(MessageService);
  private readonly documents = injectOperationDocuments();
  private readonly text = injectText();

  protected readonly paging = new Paging();
  protected readonly items = injectPages(this.paging, () => this.load());
  protected readonly selectBoxes = computed(() => this.settings().selectBoxes());

  protected readonly columns = computed((): ListeKolonu[] =>
    [
      ...this.settings().columns,
      { key: 'TalepBelgesi', value: this.settings().letter.column },
      { key: 'IslemCevap', value: 'app_takip_ts_9' },
      { key: 'IslemSonuc', value: 'app_takip_ts_10' },
    ].map(onCards),
  );

  protected readonly rowButtons = computed((): ListeSatirButonu<Row>[] =>
    [
      {
        column: 'TalepBelgesi',
        title: this.settings().letter.button,
        func: (row: Row) => this.onShowPdf(row),
      },
      {
        column: 'IslemCevap',
        title: 'app_takip_ts_12',
        func: (row: Row) => this.onShowCevapPdf(row),
      },
      {
        column: 'IslemSonuc',
        title: 'app_takip_ts_13',
        func: (row: Row) => this.onShowSonucPdf(row),
      },
    ].map((button) => ({
      ...button,
      name: button.title,
      icon: 'icon_tasinmazlar',
      picture: 'icon_document',
    })),
  );

  protected readonly listeIcerik = computed(() => {
    const { columns } = this.settings();
    return printBody(
      columns.map(({ printed }) => printed),
      this.items() ?? [],
      // Only the screen cuts a long name.
      (row) => columns.map(({ key }) => cellText({ key }, row, this.text)),
    );
  });

  private load(): Observable<Page<Row>> {
    const chosen = this.selectBoxes().map(({ modelValue }) => modelValue as Id);
    return this.settings()
      .load(this.genel, this.messages, this.paging.searchText(), chosen)
      .pipe(
        map((rows) => ({
          rows: rows.sort((a, b) => Number(b.ID) - Number(a.ID)),
          totalCount: rows.length,
        })),
      );
  }

  private onShowPdf(row: Row): void {
    this.documents.letter(row.TalepBelgeID, this.settings().letter.missing);
  }

  private onShowCevapPdf(row: Row): void {
    this.documents.archived(row, SunucuBelgeTipi.cevapYazisi, 'app_takip_ts_25');
  }

  private onShowSonucPdf(row: Row): void {
    this.documents.archived(row, SunucuBelgeTipi.sonucBelgesi, 'app_takip_ts_25');
  }
}
