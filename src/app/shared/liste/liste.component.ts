import { Component, computed, inject, input, Input, model, output, signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { MatCheckboxChange } from '@angular/material/checkbox';
import { MatSelectChange } from '@angular/material/select';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { environment } from '../../../environments/environment';
import { cellText } from './cells';
import {
  ListeBaslikOnayKutusu,
  ListeKolonu,
  ListeSatirButonu,
  ListeSecenegi,
  ListeSecimKutusu,
} from './descriptors';
import { ListeTarihPipe } from './liste-tarih.pipe';
import { lastPage, Paging } from './paging';

/**
 * The one way in which screens show records: tools and search, the rows as a table, a phone list or
 * cards, and the pager. Rows stay the screen's own records. After a change of their fields hand
 * over a new array: only then does the list look at them again.
 */
@Component({
  selector: 'app-liste',
  imports: [ListeTarihPipe, TranslatePipe],
  templateUrl: './liste.component.html',
  styleUrl: './liste.component.scss',
})
export class ListeComponent<Row extends object> {
  private readonly translate = inject(TranslateService);

  /** Shared with the screen that loads the pages; a list that is given none has its own. */
  readonly paging = input(new Paging());

  readonly columns = input<readonly ListeKolonu[]>();
  readonly rowButtons = input<readonly ListeSatirButonu<NoInfer<Row>>[]>();
  readonly noRecordMessage = input<string>();
  /** Takes the rows from sight while a dialog shows a list of its own. */
  readonly parked = model(false);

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
  /** Selects a single row at once when it is all that a search has found. */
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

  readonly searchTextChange = output<string>();
  readonly pageChange = output<number>();
  readonly pageSizeChange = output<number>();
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
  private readonly rows = signal<readonly Row[] | null | undefined>(undefined, {
    equal: () => false,
  });
  private readonly checkBoxes = signal<readonly ListeBaslikOnayKutusu[] | undefined>(undefined);

  /** The rows of the page, or all there are: then the list pages them itself. */
  @Input()
  get dataSource(): readonly Row[] | null | undefined {
    return this.rows();
  }
  set dataSource(rows: readonly Row[] | null | undefined) {
    for (const row of rows ?? []) Object.assign(row, { guid: randomText() });
    this.rows.set(rows);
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

  readonly searchFormGroup = new FormGroup({
    searchText: new FormControl<string | null>('', (control) => Validators.required(control)),
  });
  readonly mobilMi = environment.isMobile;

  /** What stands on the page: all that were given, when the screen pages them. */
  protected readonly shownRows = computed(() => {
    const rows = this.rows() ?? [];
    const { page, pageSize, totalCount } = this.paging();
    if (totalCount() !== 0 && totalCount() !== rows.length) return rows;
    const start = (Math.min(page(), lastPage(rows.length, pageSize())) - 1) * pageSize();
    return rows.slice(start, start + pageSize());
  });

  getCroppedText(column: ListeKolonu, row: Row): string {
    return cellText(column, row, (key) => this.translate.instant(key) as string);
  }
}

const randomText = (): string => Math.random().toString(36).slice(2, 15);
