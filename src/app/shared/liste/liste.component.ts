import {
  afterNextRender,
  Component,
  computed,
  effect,
  ElementRef,
  inject,
  Injector,
  Input,
  signal,
  untracked,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { environment } from '../../../environments/environment';
import { NotLoadedComponent } from '../not-loaded.component';
import { lastPage } from '../pager/pager-entries';
import { ListRow } from './cells';
import { ListeBaslikOnayKutusu } from './descriptors';
import { ListCardsComponent } from './list-cards.component';
import { ListContract } from './list-contract';
import { ListDialogs } from './list-dialogs';
import { ListFooterComponent } from './list-footer.component';
import { ListHeaderComponent } from './list-header.component';
import { ListSearch } from './list-search';
import { ListTableComponent } from './list-table.component';
import { ListUnseenComponent } from './list-unseen.component';
import { LISTE } from './liste';
import { PhoneListComponent } from './phone-list.component';
import { ProjectDocuments } from './project-documents';
import { Restrictions } from './restrictions';
import { RowOperations } from './row-operations';
import { RowView } from './row-view';
import { Selection } from './selection';

/**
 * The one way in which screens show records: tools and search, the rows as a table, a phone list or
 * cards, and the pager. Rows stay the screen's own records. After a change of their fields hand
 * over a new array: only then does the list look at them again.
 */
@Component({
  selector: 'app-liste',
  imports: [
    ListCardsComponent,
    ListFooterComponent,
    ListHeaderComponent,
    ListTableComponent,
    ListUnseenComponent,
    NotLoadedComponent,
    PhoneListComponent,
    TranslatePipe,
  ],
  providers: [{ provide: LISTE, useExisting: ListeComponent }],
  templateUrl: './liste.component.html',
  styleUrl: './liste.component.scss',
})
export class ListeComponent<Row extends object> extends ListContract<Row> {
  private readonly injector = inject(Injector);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  readonly selection = new Selection<Row>(this);
  readonly search = new ListSearch<Row>(this);
  readonly restrictions = new Restrictions<Row>(this);
  readonly view = new RowView<Row>(this);
  readonly dialogs = new ListDialogs();
  readonly rowOperations = new RowOperations<Row>(this, this.dialogs);
  readonly projects = new ProjectDocuments();

  // Screens read and assign these like plain fields, but they are backed by signals.
  private readonly rows = signal<readonly Row[] | null | undefined>(undefined, { equal: never });
  private readonly checkBoxes = signal<readonly ListeBaslikOnayKutusu[] | undefined>(undefined);
  /** Set anew when the list itself has changed a field of a row. */
  private readonly touched = signal(undefined, { equal: never });

  /** The rows of the page, or all there are: then the list pages them itself. */
  @Input()
  get dataSource(): readonly Row[] | null | undefined {
    return this.rows();
  }
  set dataSource(rows: readonly Row[] | null | undefined) {
    for (const row of rows ?? []) (row as ListRow).guid = randomText();
    this.view.forgetSwitched();
    this.rows.set(rows);
    this.selection.selectAllIconControl();
    // After a failed load the page number was put back, so don't scroll.
    if (this.turnedTo === this.page) this.showFirstRow();
    this.turnedTo = undefined;
  }

  @Input()
  get headerCheckBoxes(): readonly ListeBaslikOnayKutusu[] | undefined {
    return this.checkBoxes();
  }
  set headerCheckBoxes(boxes: readonly ListeBaslikOnayKutusu[] | undefined) {
    this.checkBoxes.set(boxes);
  }

  @Input()
  get totalCount(): number {
    return this.paging().totalCount();
  }
  set totalCount(count: number | undefined) {
    this.paging().totalCount.set(count ?? 0);
  }

  @Input()
  get pageSize(): number {
    return this.paging().pageSize();
  }
  set pageSize(size: number) {
    this.paging().pageSize.set(size);
  }

  get page(): number {
    return this.paging().page();
  }
  set page(page: number) {
    this.paging().page.set(page);
  }

  /** The selection, kept while pages and searches come and go. */
  get persistentSelectedItemList(): Row[] {
    return this.selection.persistentSelectedItemList;
  }
  set persistentSelectedItemList(rows: Row[]) {
    this.selection.persistentSelectedItemList = rows;
  }

  readonly mobilMi = environment.isMobile;
  /** Shows the rows as a list; else as cards. */
  readonly listeMi = signal(true);
  readonly selectedType = signal<unknown>(undefined);

  /** What the screen and the printed document say of an empty list, before its restrictions. */
  readonly noRecordText = computed(() => this.noRecordMessage() || 'app_liste_html_9');

  /** Records on all pages together. */
  readonly count = computed(() => this.paging().totalCount() || (this.rows()?.length ?? 0));
  private readonly pagesItself = computed(() => this.count() === this.rows()?.length);
  readonly lastPage = computed(() => lastPage(this.count(), this.paging().pageSize()));
  /** Of rows that are all here, a page that doesn't exist is never shown. */
  readonly currentPage = computed(() =>
    this.pagesItself() ? Math.min(this.page, this.lastPage()) : this.page,
  );
  /** The rows of the current page. */
  readonly shownRows = computed(
    () => {
      this.touched();
      const rows = this.rows() ?? [];
      if (!this.pagesItself()) return rows;
      const end = this.currentPage() * this.pageSize;
      return rows.slice(end - this.pageSize, end);
    },
    { equal: never },
  );

  protected readonly hidden = computed(
    () => this.parked() || this.dialogs.areOpen() || this.projects.listIsOpen(),
  );
  protected readonly askAgain = () => {
    this.paging().load();
  };

  /** The page that the user turned to, as long as it is on its way. */
  private turnedTo?: number;

  constructor() {
    super();
    let started = false;
    effect(() => {
      const rows = this.rows();
      untracked(() => {
        // The box holds an empty text before the first search, and null after a reset.
        const searched = started && this.search.searchFormGroup.value.searchText !== null;
        started = true;
        // A lone row on a last page is one of many, and nobody has asked for it.
        const isAllThereIs = rows?.length === 1 && this.page === 1;
        if (this.sAll() && isAllThereIs && !searched) this.selection.selectAll(true);
      });
    });
  }

  gorunumDegistir(): void {
    this.listeMi.update((list) => !list);
  }

  /** Which records the page shows, or the printed ones, for the text that says so. */
  pageInfoParams(
    before = (this.currentPage() - 1) * this.pageSize,
    rows = this.shownRows().length,
  ) {
    return {
      totalCount: String(this.count()),
      intervalStart: String(before + 1),
      intervalEnd: String(Math.min(before + rows, this.count())),
    };
  }

  onPageChange(page: number): void {
    this.page = page;
    this.pageChange.emit(page);
    this.paging().load();
    if (this.pagesItself()) this.showFirstRow();
    else this.turnedTo = page;
  }

  onPageSizeChange(): void {
    this.pageSizeChange.emit(this.pageSize);
    this.paging().load();
  }

  /** The pager is below the rows, so scroll up to the first row of a new page. */
  private showFirstRow(): void {
    const toTop = () => {
      if (this.element.getBoundingClientRect().top < 0) this.element.scrollIntoView();
    };
    afterNextRender(toTop, { injector: this.injector });
  }

  onItemEdit(row: Row): void {
    this.Edit.emit(row);
  }

  onItemDelete(row: Row): void {
    this.Delete.emit(row);
  }

  onClickCardButton(item: Row, colKey: string): void {
    this.onClickCardButtonEmitter.emit({ item, colKey });
  }

  /** Shows the rows anew after the list itself has changed one of their fields. */
  refresh(): void {
    this.touched.set(undefined);
  }

  /** For parts that are given the same record again, whose fields may have changed. */
  asShown(row: Row): Row {
    this.shownRows();
    return row;
  }
}

const never = () => false;
const randomText = (): string => Math.random().toString(36).slice(2, 15);
