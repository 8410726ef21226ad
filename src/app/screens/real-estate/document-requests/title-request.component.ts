import { Component, inject, input, viewChild } from '@angular/core';
import { EMPTY, Observable, of, switchMap } from 'rxjs';
import { KurumService } from '../../../core/api/kurum.service';
import { estatesIn } from '../../../core/api/readable';
import { Question } from '../../../core/messages/confirm-dialog.component';
import { MessageService } from '../../../core/messages/message.service';
import { injectText } from '../../../core/translation/text';
import {
  FeeMessage,
  injectDocumentOrder,
  orderItem,
} from '../../../shared/document-order/document-order';
import { estateColumns } from '../../../shared/liste/columns';
import { injectPages, Page, Paging } from '../../../shared/liste/paging';
import { rowNames } from '../../../shared/liste/row-view';
import { YardimKutusu } from '../../../shared/yardim/yardim-kutusu';
import { BelgeTipi } from '../belgelerim/document-kinds';
import { EstateHeadings } from '../documents/estate-rows';
import { CreateTasinmazModel, TasinmazModel } from '../models/tasinmaz.model';
import { EstateChoiceComponent } from './estate-choice.component';
import { injectPortalWays } from './portal-ways';

/** What differs between ordering title deeds and land-register records. All texts are keys. */
export interface TitleRequestSettings {
  belgeTipi: BelgeTipi;
  headings: EstateHeadings;
  action: string;
  /** The messages for a list that came without data, and for one that was refused. */
  withoutData: string;
  refused: string;
  question: Question;
  ordered: FeeMessage;
}

/** Orders one document for each of the user's own real estates that the user chooses. */
@Component({
  selector: 'app-title-request',
  imports: [EstateChoiceComponent],
  template: `<app-estate-choice
    [yardimKutusu]="yardimKutusu()"
    [paging]="paging"
    [items]="items()"
    [headings]="settings().headings"
    [action]="settings().action"
    (chosen)="pdfRequestDialog($event)"
  />`,
})
export class TitleRequestComponent {
  readonly yardimKutusu = input.required<YardimKutusu>();
  readonly settings = input.required<TitleRequestSettings>();

  private readonly choice = viewChild.required(EstateChoiceComponent);
  private readonly kurumService = inject(KurumService);
  private readonly messages = inject(MessageService);
  private readonly text = injectText();
  private readonly order = injectDocumentOrder();
  private readonly goTo = injectPortalWays(this.yardimKutusu);

  protected readonly paging = new Paging();
  protected readonly items = injectPages(this.paging, () => this.onGetData());

  protected pdfRequestDialog(estates: TasinmazModel[]): void {
    const { belgeTipi, question, ordered } = this.settings();
    const items = estates.map((estate) => orderItem(belgeTipi, estate));
    const about = rowNames(
      estates,
      estateColumns(this.settings().headings),
      this.text,
      'app_estate_name_5',
    );
    this.order(items, { ...question, about }, ordered).subscribe(({ goesOn, failed }) => {
      this.choice().endChoice(failed);
      if (goesOn) this.goTo.myDocuments(belgeTipi);
    });
  }

  private onGetData(): Observable<Page<TasinmazModel>> {
    const { pageSize, page, searchText } = this.paging;
    return this.kurumService.KurumTasinmazlari(pageSize(), page(), searchText()).pipe(
      switchMap(({ success, error, message, data }) => {
        const reason = error || (!success && message);
        if (reason) {
          this.messages.showRefusal(reason);
          return EMPTY;
        }
        if (!success || !data) {
          this.messages.showError(success ? this.settings().withoutData : this.settings().refused);
          this.goTo.home();
          return EMPTY;
        }
        const rows = estatesIn(data).map(CreateTasinmazModel);
        return of({ rows, totalCount: (data as Partial<typeof data>).KayitSayisi ?? 0 });
      }),
    );
  }
}
