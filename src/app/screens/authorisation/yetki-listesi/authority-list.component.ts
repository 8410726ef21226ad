import { Component, computed, inject, input } from '@angular/core';
import { map, Observable, of, switchMap, tap } from 'rxjs';
import { YetkiListesi } from '../../../core/api/records-authorities';
import { TasinmazHisseKaydi } from '../../../core/api/records-land';
import { injectDialogs } from '../../../core/dialogs';
import { MessageService } from '../../../core/messages/message.service';
import { unlessRefused } from '../../../core/messages/unless-refused';
import { injectText } from '../../../core/translation/text';
import { estateColumns, Headings } from '../../../shared/liste/columns';
import { ListeSatirButonu } from '../../../shared/liste/descriptors';
import { ListeComponent } from '../../../shared/liste/liste.component';
import { onDevice } from '../../../shared/liste/on-device';
import { firstPageSize, injectPages, Page, Paging } from '../../../shared/liste/paging';
import { YardimKutusu } from '../../../shared/yardim/yardim-kutusu';
import { YardimComponent } from '../../../shared/yardim/yardim.component';
import { printBody } from '../../real-estate/documents/tables';
import {
  CreateTasinmazHisseModel,
  TasinmazHisseModel,
} from '../../real-estate/models/tasinmaz-hisse.model';
import {
  answeredSearch,
  GelenVeriIcindeAramaYap,
  injectNoRecordMessage,
  NoRecordKeys,
  printedCells,
} from '../share-lists';
import {
  OrtakYetkiBilgiPopupComponent,
  YetkiBilgiVerisi,
} from '../yetki-bilgi-popup/ortak-yetki-bilgi-popup.component';
import { injectAuthorityDetails } from '../yetki-veren-alan-dialog/authority-details';
import { withoutWithdrawn } from './withdrawn';

/** What differs between the lists of authority given and received. */
export interface AuthorityListSettings<Row extends TasinmazHisseKaydi> {
  /** A page of null asks for every row. */
  ask: (page: number | null, pageSize: number) => Observable<YetkiListesi<Row>>;
  differs: (row: Row) => Partial<TasinmazHisseModel>;
  headings: Headings<TasinmazHisseModel>;
  /** The heading and name of the row's button, and the party that it shows. */
  details: { title: string; tip: 'YetkiAlan' | 'YetkiVeren' };
  popupHeight?: string;
  noRecord: NoRecordKeys;
  printDataTableBaslik: string;
  printHeadings: Headings<TasinmazHisseModel>;
}

/** Shares under an authority. The server pages them, but can't search: a search asks for them all. */
@Component({
  selector: 'app-authority-list',
  imports: [ListeComponent, YardimComponent],
  templateUrl: './authority-list.component.html',
  host: { class: 'page' },
})
export class AuthorityListComponent<Row extends TasinmazHisseKaydi> {
  readonly yardimKutusu = input.required<YardimKutusu>();
  readonly settings = input.required<AuthorityListSettings<Row>>();

  private readonly messages = inject(MessageService);
  private readonly dialogs = injectDialogs();
  private readonly text = injectText();
  private readonly showDetails = injectAuthorityDetails();
  private readonly getNoRecordMessage = injectNoRecordMessage();

  protected readonly paging = new Paging();
  protected readonly everyRow = onDevice(
    this.paging,
    () => this.askForAll(),
    GelenVeriIcindeAramaYap,
  );
  protected readonly items = injectPages(this.paging, () => this.onGetData());
  private readonly aramaMetni = answeredSearch(this.paging, this.items);

  protected readonly noRecordMessage = computed(() =>
    this.getNoRecordMessage(this.settings().noRecord, this.aramaMetni()),
  );
  protected readonly columns = computed(() => [
    ...estateColumns(this.settings().headings),
    { key: 'yetkiBilgi', value: this.settings().details.title, showOnCardView: false },
  ]);
  protected readonly rowButtons = computed((): ListeSatirButonu<TasinmazHisseModel>[] => {
    const { title, tip } = this.settings().details;
    const func = (item: TasinmazHisseModel) => this.showDetails({ item, tip });
    return [
      {
        title,
        name: title,
        column: 'yetkiBilgi',
        icon: 'icon_tasinmazlar',
        picture: 'person',
        func,
      },
    ];
  });
  protected readonly listeIcerik = computed(() =>
    this.printYetkiVerdigimListeIcerikDoldur(this.items() ?? []),
  );

  /** The popup calls this after a cancellation. Once the screen is destroyed, it loads nothing. */
  restart(): void {
    this.everyRow.forget();
    // Should the reload fail, the old rows would still show the cancelled authority.
    this.items.set(undefined);
    this.paging.restart();
  }

  protected openYetkiBilgi(row_data: TasinmazHisseModel): void {
    const showsGrantor = this.settings().details.tip === 'YetkiVeren';
    const data: YetkiBilgiVerisi = {
      row_data,
      formType: 'yetkiverdigim',
      showsGrantor,
      self: this,
    };
    this.dialogs.open(OrtakYetkiBilgiPopupComponent, data, {
      width: '65vw',
      maxWidth: '65vw',
      height: this.settings().popupHeight,
      maxHeight: '75vh',
      panelClass: ['no-padding-dialog', 'mobile-fullscreen'],
      ariaLabel: this.text('app_ortak_yetki_bilgi_popup_html_1'),
    });
  }

  private printYetkiVerdigimListeIcerikDoldur(rows: TasinmazHisseModel[]) {
    const headings = Object.values(this.settings().printHeadings).map((key) => this.text(key));
    return printBody(headings, rows, printedCells);
  }

  private onGetData(): Observable<Page<TasinmazHisseModel>> {
    const stilSearch = !!this.paging.searchText().trim();
    if (stilSearch) return this.everyRow.load();
    const page = this.paging.page();
    return this.ask(page).pipe(
      // When a whole first page was withdrawn, the server has other rows for it by now.
      switchMap((first) =>
        page === 1 && !first.rows.length && first.totalCount ? this.ask(page) : of(first),
      ),
    );
  }

  private askForAll(): Observable<TasinmazHisseModel[]> {
    return this.ask(null).pipe(
      tap(() => this.paging.pageSize.set(firstPageSize)),
      map(({ rows }) => rows),
    );
  }

  private ask(page: number | null): Observable<Page<TasinmazHisseModel>> {
    const { ask, differs } = this.settings();
    return ask(page, this.paging.pageSize()).pipe(
      unlessRefused(this.messages, ({ success }) => !success),
      map((answer) => {
        const { rows, notice } = withoutWithdrawn(answer);
        this.messages.showInfo(notice);
        return {
          rows: rows.map((row) => CreateTasinmazHisseModel(row, differs(row))),
          totalCount: answer.data ? (answer.noPagingTotalCount ?? 0) : 0,
        };
      }),
    );
  }
}
