import {
  booleanAttribute,
  Component,
  computed,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormGroup } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import {
  TasinmazAraBilesenService,
  TasinmazAramaTipi,
} from '../../../core/api/tasinmaz-ara-bilesen.service';
import { MessageService } from '../../../core/messages/message.service';
import { injectText } from '../../../core/translation/text';
import { injectProjectWindow } from '../../../screens/real-estate/mimari-proje-dialog/project-window-host';
import { TasinmazModel } from '../../../screens/real-estate/models/tasinmaz.model';
import { ListeKolonu } from '../../../shared/liste/descriptors';
import { Paging, remember, turnBack } from '../../../shared/liste/paging';
import { ticked } from '../../../shared/liste/ticked';
import { injectShowStart } from '../../../shared/show-start';
import { resultColumns } from './columns';
import { searchAndPagingList } from './local-search';
import { ResultListComponent } from './result-list.component';
import { SearchResult } from './results';
import { SearchCardComponent, searchTabs } from './tabs/search-card.component';

/**
 * An institution's search for real estates: a card of forms, and in its place the list of what one
 * of them found. The forms and the list talk through `TasinmazAraBilesenService` only.
 */
@Component({
  selector: 'app-tasinmaz-ara',
  imports: [ResultListComponent, SearchCardComponent, TranslatePipe],
  templateUrl: './tasinmaz-ara.component.html',
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--app-space-4);
      outline: none;
    }
  `,
  host: { tabindex: '-1' },
})
export class TasinmazAraComponent {
  readonly tcknIleArama = input(false, { transform: booleanAttribute });
  readonly vknIleArama = input(false, { transform: booleanAttribute });
  readonly tasinmazBilgiArama = input(false, { transform: booleanAttribute });
  readonly adSoyadIleArama = input(false, { transform: booleanAttribute });
  readonly zeminIdIleArama = input(false, { transform: booleanAttribute });
  readonly hacizTesisMi = input(false, { transform: booleanAttribute });
  readonly showCheckboxes = input(true);
  readonly showPrintIcon = input(true);
  readonly columns = input<readonly ListeKolonu[]>(resultColumns);

  /** The whole selection, after each change. Going back to the forms drops it. */
  readonly getSelectedItems = output<TasinmazModel[]>();
  // These five never emit: a chosen row carries its owner's number as `malikKimlikNo`.
  readonly GetByTcKimlikNoFormGroup = output<FormGroup>();
  readonly GetByVergiKimlikNoFormGroup = output<FormGroup>();
  readonly GetByAdSoyadFormGroup = output<FormGroup>();
  readonly GetByTasinmazNoFormGroup = output<FormGroup>();
  readonly GetByBagimsizBolumNoFormGroup = output<FormGroup>();

  private readonly bus = inject(TasinmazAraBilesenService);
  private readonly messages = inject(MessageService);
  private readonly text = injectText();
  private readonly showStart = injectShowStart();

  protected readonly tabs = computed(() => searchTabs.filter(({ flag }) => this[flag]()));
  /** One search, from empty forms to the way back. A new one builds the card and its forms anew. */
  protected readonly search = signal({ number: 1, paging: new Paging() });
  protected readonly listeGoster = signal(false);
  protected readonly items = signal<TasinmazModel[]>([]);
  protected readonly refused = signal(false);
  protected readonly noRecordMessage = signal('');
  protected readonly restrictedTo = signal<readonly string[]>([]);
  protected readonly printDataTableBaslik = signal('app_liste_ts_2');
  readonly totalCount = computed(() => this.search().paging.totalCount());

  /** A debt needs its debtor, and a parcel's units come without their owners' numbers. */
  protected readonly ownersKnown = signal(true);

  /** The last result's rows, among which the list's search looks. */
  private dataSource: TasinmazModel[] = [];
  private selectedItemList: TasinmazModel[] = [];
  private sorgulamaTipi?: TasinmazAramaTipi;
  /** What the server was last asked for, whatever has been searched here meanwhile. */
  private asked = { page: 1, text: '' };
  /** What that result was asked for. `text` is empty unless the server searched. */
  private loaded = { page: 1, text: '', totalCount: 0 };
  /** Sets the pager and the search box back when other rows don't arrive. */
  private putBack?: () => void;

  constructor() {
    injectProjectWindow({ evenBlank: true });
    this.bus.dataListObservable$
      .pipe(takeUntilDestroyed())
      .subscribe((result) => this.getDataListAlltype(result as SearchResult));
    this.bus.pageMissedObservable$.pipe(takeUntilDestroyed()).subscribe(() => this.putBack?.());
  }

  geriGit(): void {
    this.search.update(({ number }) => ({ number: number + 1, paging: new Paging() }));
    // The wizard around the search must not go on with shares that are no longer on the screen.
    if (this.selectedItemList.length) this.onChangeSelectedItem([]);
    this.putBack = undefined;
    this.asked = { page: 1, text: '' };
    this.listeGoster.set(false);
    this.showStart();
  }

  /** Asks the form that made the result for the pager's page. Results by place are all here. */
  protected onPage(): void {
    const { page, pageSize, searchText } = this.search().paging;
    this.asked = { page: page(), text: searchText().trim() };
    const filter = {
      page: page(),
      pageSize: pageSize(),
      aramaMetni: searchText(),
      hacizTesisMi: this.hacizTesisMi(),
    };
    if (this.sorgulamaTipi === 'TCKNileSorgu') this.bus.setTCKNFilter(filter);
    if (this.sorgulamaTipi === 'VKNileSorgu') this.bus.setVKNFilter(filter);
    if (this.sorgulamaTipi === 'ZeminIDileSorgu') this.bus.setZeminIDFilter(filter);
  }

  protected onPageSize(): void {
    const { page, searchText } = this.search().paging;
    // The server hasn't searched yet, and what it finds has pages of its own.
    if (searchText().trim() !== this.loaded.text) page.set(1);
    this.onPage();
  }

  /** Only rows that are all here can be searched here, not one page or what another search left. */
  protected onSearch(text: string): void {
    const { text: searched, totalCount } = this.loaded;
    const areAllHere = !searched && totalCount === this.dataSource.length;
    if (areAllHere || text.trim() === searched) this.show();
    else this.onPage();
  }

  protected onChangeSelectedItem(selection: TasinmazModel[]): void {
    this.selectedItemList = selection;
    this.getSelectedItems.emit(selection);
  }

  private getDataListAlltype(result: SearchResult): void {
    const { data, message, success, totalCount } = result;
    const { paging } = this.search();
    this.sorgulamaTipi = result.type;
    const isSearched = ['TCKNileSorgu', 'VKNileSorgu'].includes(result.type);
    const text = isSearched ? this.asked.text : '';
    if (text && text !== paging.searchText().trim()) {
      // The user has searched for something else meanwhile.
      paging.page.set(1);
      this.onPage();
      return;
    }
    paging.page.set(this.asked.page);
    if (turnBack(paging, { rows: data, totalCount })) {
      this.onPage();
      return;
    }

    if (success) this.printDataTableBaslik.set(result.printDataTableBaslik || 'app_liste_ts_2');
    else this.messages.showError(message);
    if (!success && this.putBack) {
      this.putBack();
      return;
    }
    this.loaded = { page: this.asked.page, text, totalCount };
    this.refused.set(!success);
    this.noRecordMessage.set(this.emptyListText(result));
    // The sentence about an owner without real estates names the state of the records itself.
    this.restrictedTo.set(this.noRecordMessage() ? [] : (result.restrictedTo ?? []));

    this.dataSource = ticked(data, this.selectedItemList, 'ID');
    this.ownersKnown.set(data.every(({ malikKimlikNo }) => Number(malikKimlikNo) > 0));
    this.show();
    if (!this.listeGoster()) this.showStart();
    this.listeGoster.set(true);
  }

  /** Shows the loaded rows, as far as the search leaves them. */
  private show(): void {
    const { paging } = this.search();
    const { page, text, totalCount } = this.loaded;
    const isWhole = totalCount === this.dataSource.length;
    const rows = text ? this.dataSource : searchAndPagingList(this.dataSource, paging.searchText());
    this.items.set(rows);
    // The list pages a whole result itself. Of others, the rows stay those of one page.
    paging.totalCount.set(isWhole ? rows.length : totalCount);
    if (!isWhole) paging.page.set(page);
    this.putBack = remember(paging);
  }

  /** It can be printed as proof that somebody owns nothing, which a refused or narrowed query isn't. */
  private emptyListText({ success, totalCount, message }: SearchResult): string {
    if (!success) return this.text('app_tasinmaz_ara_component_ts_34');
    return totalCount <= 0 && !this.loaded.text ? message : '';
  }
}
