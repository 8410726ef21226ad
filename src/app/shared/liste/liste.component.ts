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
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import { MatCheckboxChange } from '@angular/material/checkbox';
import { MatSelectChange } from '@angular/material/select';
import { TranslatePipe } from '@ngx-translate/core';
import { environment } from '../../../environments/environment';
import { injectText } from '../../core/translation/text';
import { requiredUnmarked } from '../forms/controls';
import { NotLoadedComponent } from '../not-loaded.component';
import { lastPage } from '../pager/pager-entries';
import { cellText, field, ListRow, text_to_Class, textOf } from './cells';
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
import { ListTableComponent } from './list-table.component';
import { LISTE } from './liste';
import { ListeTarihPipe } from './liste-tarih.pipe';
import { Paging } from './paging';
import { PhoneListComponent } from './phone-list.component';
import { ProjectDocuments } from './project-documents';
import { RowOperations } from './row-operations';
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
  host: { '(window:resize)': 'onResize()' },
})
export class ListeComponent<Row extends object> implements OnInit {
  private readonly text = injectText();
  private readonly injector = inject(Injector);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly dates = new ListeTarihPipe();
  readonly selection = new Selection<Row>(this);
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

  // Read and set like plain fields by screens that hold their list, yet made of signals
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
    this.switched.clear();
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

  readonly searchFormGroup = new FormGroup({
    searchText: new FormControl<string | null>('', requiredUnmarked),
  });
  private readonly typedText = toSignal(this.searchFormGroup.controls.searchText.valueChanges);
  /** A search is in force. */
  isSearchFormSubmitted = false;

  readonly mobilMi = environment.isMobile;
  /** Shows the rows as a list; else as cards. */
  readonly listeMi = signal(true);
  readonly selectedType = signal<unknown>(undefined);
  private readonly width = signal(window.innerWidth);
  readonly maxPagiSize = computed(() => (this.width() <= 768 ? 5 : this.width() <= 1199 ? 7 : 10));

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

  /** The columns with all that doesn't change from row to row. */
  readonly cellColumns = computed(() =>
    (this.columns() ?? []).map((column) => ({
      title: this.text(column.value || '-'),
      className: `${text_to_Class(column.value ?? '')} column`,
      buttons: (this.rowButtons() ?? []).filter((button) => button.column === column.key),
      text: (row: Row) =>
        column.isDate
          ? this.dates.transform(field(row, column.key))
          : this.getCroppedText(column, row),
      /** The whole value, where its text may have been cut. */
      hint: (row: Row) =>
        column.isDate
          ? this.dates.transform(field(row, column.key))
          : textOf(field(row, column.key)),
    })),
  );

  protected readonly hidden = computed(
    () => this.parked() || this.dialogs.areOpen() || this.projects.listIsOpen(),
  );
  protected readonly askAgain = () => {
    this.paging().load();
  };

  /** The page that the user turned to, as long as it is on its way. */
  private turnedTo?: number;
  /** Active or not, as the user left the boxes; the next rows tell what became of it. */
  private readonly switched = new Map<Row, boolean>();

  constructor() {
    let started = false;
    effect(() => {
      const rows = this.rows();
      untracked(() => {
        // The box holds an empty text before the first search, and null after a reset.
        const searched = started && this.searchFormGroup.value.searchText !== null;
        started = true;
        if (this.sAll() && rows?.length === 1 && !searched) this.selection.selectAll(true);
      });
    });
  }

  /** A list that comes back to its screen finds its search still in force. */
  ngOnInit(): void {
    const searchText = this.paging().searchText();
    if (!searchText.trim()) return;
    this.searchFormGroup.setValue({ searchText });
    this.isSearchFormSubmitted = true;
  }

  onSearch(): void {
    const { searchText } = this.searchFormGroup.value;
    if (!searchText) {
      this.onClearSearch();
      return;
    }
    this.isSearchFormSubmitted = true;
    this.search(searchText);
  }

  onClearSearch(): void {
    this.searchFormGroup.reset();
    if (!this.isSearchFormSubmitted) return;
    this.isSearchFormSubmitted = false;
    this.search(' ');
  }

  /** Ends the search without a load, for a screen that is about to show all its rows anyway. */
  dropSearch(): void {
    if (!this.isSearchFormSubmitted) return;
    this.isSearchFormSubmitted = false;
    this.searchFormGroup.reset();
    this.paging().searchText.set('');
  }

  private search(text: string): void {
    this.page = 1;
    this.paging().searchText.set(text);
    this.searchTextChange.emit(text);
    this.paging().load();
  }

  searchHasValue(): boolean {
    return !!this.typedText();
  }

  /** Letters, digits, blank, "-", "/" and Enter; other keys are cancelled. */
  onKeyPressSearchBox({ key }: KeyboardEvent): boolean {
    return key === 'Enter' || /^[a-zA-Z0-9 /ÇçĞğİıÖöŞşÜü-]$/.test(key);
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

  intervalStart(): number {
    return (this.currentPage() - 1) * this.pageSize + 1;
  }

  intervalEnd(): number {
    return Math.min(this.currentPage() * this.pageSize, this.count());
  }

  pageInfoParams() {
    return {
      totalCount: String(this.count()),
      intervalStart: String(this.intervalStart()),
      intervalEnd: String(this.intervalEnd()),
    };
  }

  onResize(): void {
    this.onSetPaginationSize();
  }

  onSetPaginationSize(): void {
    this.width.set(window.innerWidth);
  }

  isScreenType(): 'small' | 'medium' | 'large' | undefined {
    const width = this.width();
    if (width <= 768) return 'small';
    if (width <= 1199) return 'medium';
    return width <= 1559 ? 'large' : undefined;
  }

  onLehtarTipiSelectChange(event: MatSelectChange): void {
    this.LehtarTipiSelectChangeEmitter.emit(event);
  }

  onSelectBoxSelectChange(event: MatSelectChange, item: ListeSecimKutusu): void {
    this.selectBoxSelectChangeEmitter.emit({ item, value: event.value as unknown });
  }

  onHeaderCheckBoxesChange(event: MatCheckboxChange, item: ListeBaslikOnayKutusu): void {
    this.page = 1;
    this.headerCheckBoxChangeEmitter.emit({ item, value: event.checked, event });
  }

  onActiveChange(row: Row, active: boolean): void {
    (row as ListRow).seciliMi = active;
    this.switched.set(row, active);
    this.refresh();
    this.activeChange.emit(row);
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

  getCardColumns(): readonly ListeKolonu[] {
    return (this.columns() ?? []).filter((column) => column.showOnCardView);
  }

  getCroppedText(column: ListeKolonu, row: Row): string {
    return cellText(column, row, this.text);
  }

  kartDegerKontroluYapVeAta(key: string, row: Row): string {
    const value = field(row, key);
    if (value) return textOf(value);
    return key === 'ada' ? '0' : this.text('app_liste_ts_6');
  }

  getRowClass(row: Row): string {
    if (!this.showActives()) return 'table-pelmox-row';
    return field(row, this.activeColumn()) === 0 ? 'active' : 'deactive';
  }

  /** Ticked for whatever counts as 0, while the row's class wants the number itself. */
  isActive(row: Row): boolean {
    const value = field(row, this.activeColumn());
    const active = value !== null && value !== undefined && Number(value) === 0;
    return this.switched.get(row) ?? active;
  }

  /** Drawn faded, and only to be looked at. */
  isDeleted(row: Row): boolean {
    return this.showDeletedOpaque() && Number((row as ListRow).Silindi) === 1;
  }

  /** Tells a row's boxes and buttons apart for those who only hear them: its first text. */
  nameOf(row: Row): string {
    for (const column of this.cellColumns()) {
      const text = column.text(row).trim();
      if (text) return text;
    }
    return '';
  }

  isSelected(row: Row): boolean {
    return !!(row as ListRow).seciliMi;
  }

  getRowMarks(row: Row): string {
    const { SelectRowBorderPaint, BoldRow } = row as ListRow;
    return [
      SelectRowBorderPaint ? 'enableBorderPaint' : '',
      BoldRow ? 'enableBoldRow' : '',
      this.isDeleted(row) ? 'opaque' : '',
    ].join(' ');
  }
}

const never = () => false;
const randomText = (): string => Math.random().toString(36).slice(2, 15);
