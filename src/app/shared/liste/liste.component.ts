import {
  afterNextRender,
  Component,
  computed,
  effect,
  ElementRef,
  inject,
  Injector,
  input,
  Input,
  OnInit,
  output,
  signal,
  untracked,
} from '@angular/core';
import { MatCheckboxChange } from '@angular/material/checkbox';
import { MatSelectChange } from '@angular/material/select';
import { TranslatePipe } from '@ngx-translate/core';
import { environment } from '../../../environments/environment';
import { NotLoadedComponent } from '../not-loaded.component';
import { lastPage } from '../pager/pager-entries';
import { ListRow } from './cells';
import {
  ListeBaslikOnayKutusu,
  ListeKolonu,
  ListeSatirButonu,
  ListeSecenegi,
  ListeSecimKutusu,
} from './descriptors';
import { ListCardsComponent } from './list-cards.component';
import { ListDialogs } from './list-dialogs';
import { ListFooterComponent } from './list-footer.component';
import { ListHeaderComponent } from './list-header.component';
import { ListSearch } from './list-search';
import { ListTableComponent } from './list-table.component';
import { LISTE } from './liste';
import { Paging } from './paging';
import { PhoneListComponent } from './phone-list.component';
import { ProjectDocuments } from './project-documents';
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
    NotLoadedComponent,
    PhoneListComponent,
    TranslatePipe,
  ],
  providers: [{ provide: LISTE, useExisting: ListeComponent }],
  templateUrl: './liste.component.html',
  styleUrl: './liste.component.scss',
})
export class ListeComponent<Row extends object> implements OnInit {
  private readonly injector = inject(Injector);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  readonly selection = new Selection<Row>(this);
  readonly search = new ListSearch<Row>(this);
  readonly view = new RowView<Row>(this);
  readonly dialogs = new ListDialogs();
  readonly rowOperations = new RowOperations<Row>(this, this.dialogs);
  readonly projects = new ProjectDocuments();

  /** Shared with the screen that loads the pages; a list that is given none has its own. */
  readonly paging = input(new Paging());

  readonly columns = input<readonly ListeKolonu[]>();
  readonly rowButtons = input<readonly ListeSatirButonu<NoInfer<Row>>[]>();
  readonly noRecordMessage = input<string>();
  /** Takes the rows from sight while a dialog of the screen shows a list of its own. */
  readonly parked = input(false);

  readonly showHeader = input(true);
  readonly showHeaderBox = input(true);
  readonly showSearchBox = input(true);
  readonly searchPlaceholder = input<string | undefined>('app_liste_ts_1');
  readonly showPrintIcon = input(true);
  readonly showGridIcon = input(true);
  readonly showSelectAllIcon = input(true);
  readonly showLehtarTipi = input(false);
  readonly lehtarTypes = input<readonly ListeSecenegi[]>();
  readonly selectBoxes = input<readonly ListeSecimKutusu[]>();

  readonly showCheckboxes = input(false);
  readonly showRadioButton = input(false);
  /** Selects a row at once when it is all that a screen's first page or a new search holds. */
  readonly sAll = input(false);
  readonly checkFarkliMudurluk = input(false);
  readonly checkFarkliMalik = input(false);
  readonly checkBasvurusuVarMi = input(false);
  readonly checkSerhBeyanli = input(false);

  readonly showInfoIcon = input(true);
  readonly showInfoIconAll = input(false);
  readonly showTcknVknOnTakyidat = input(false);
  readonly showDownloadIcon = input(false);
  readonly showDownloadIconToolTip = input('app_liste_ts_16');
  readonly showLocationIcon = input(true);
  readonly showMiniLocation = input(true);
  readonly showMimariProjeIcon = input(false);
  readonly showPassiveTasinmazIcon = input(false);
  readonly showEditIcon = input(false);
  readonly showDeleteIcon = input(false);
  readonly showActives = input(false);
  readonly activeColumn = input<string>();
  readonly showDeletedOpaque = input(false);

  readonly showFooter = input(true);
  readonly showFooterGosterilecekKayitSayisi = input(true);

  readonly printDataTableBaslik = input('app_liste_ts_2');
  readonly printAnahtarListesi = input<readonly string[]>([]);
  readonly _listeIcerik = input<readonly unknown[][]>([]);

  /** Without effect. */
  readonly detailColumns = input<readonly ListeKolonu[]>();
  /** Without effect. */
  readonly isServerSearch = input(false);

  /** The text as typed; one blank when a search is cleared. */
  readonly searchTextChange = output<string>();
  readonly pageChange = output<number>();
  readonly pageSizeChange = output<number>();
  /** All rows that are selected, on whichever page. */
  readonly getCheckedPersistentItemList = output<Row[]>();
  readonly PrintIcerikEmitter = output<boolean>();
  readonly Edit = output<Row>();
  readonly Delete = output<Row>();
  readonly activeChange = output<Row>();
  readonly LehtarTipiSelectChangeEmitter = output<MatSelectChange>();
  readonly selectBoxSelectChangeEmitter = output<{ item: ListeSecimKutusu; value: unknown }>();
  readonly headerCheckBoxChangeEmitter = output<{
    item: ListeBaslikOnayKutusu;
    value: boolean;
    event: MatCheckboxChange;
  }>();
  // eslint-disable-next-line @angular-eslint/no-output-on-prefix -- its name is known to all screens
  readonly onClickCardButtonEmitter = output<{ item: Row; colKey: string }>();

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

  /** What the screen and the printed document say of an empty list. */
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
      const end = this.currentPage() * this.pageSize;
      return this.pagesItself() ? rows.slice(end - this.pageSize, end) : rows;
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
    let started = false;
    effect(() => {
      const rows = this.rows();
      untracked(() => {
        // The box holds an empty text before the first search, and null after a reset.
        const searched = started && this.search.searchFormGroup.value.searchText !== null;
        started = true;
        if (this.sAll() && rows?.length === 1 && !searched) this.selection.selectAll(true);
      });
    });
  }

  ngOnInit(): void {
    this.search.resume();
  }

  gorunumDegistir(): void {
    this.listeMi.update((list) => !list);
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
