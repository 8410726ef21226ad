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
import {
  TasinmazAraBilesenService,
  TasinmazAramaTipi,
} from '../../../core/api/tasinmaz-ara-bilesen.service';
import { MessageService } from '../../../core/messages/message.service';
import { injectText } from '../../../core/translation/text';
import { injectProjectWindow } from '../../../screens/real-estate/mimari-proje-dialog/project-window-host';
import { TasinmazModel } from '../../../screens/real-estate/models/tasinmaz.model';
import { ListeKolonu } from '../../../shared/liste/descriptors';
import { Paging } from '../../../shared/liste/paging';
import { ticked } from '../../../shared/liste/ticked';
import { lastPage } from '../../../shared/pager/pager-entries';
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
  imports: [ResultListComponent, SearchCardComponent],
  templateUrl: './tasinmaz-ara.component.html',
  styles: ':host { display: block; outline: none; }',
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

  /** The whole selection, after each change. Going back to the forms emits nothing. */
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
  protected readonly noRecordMessage = signal('');
  protected readonly printDataTableBaslik = signal('app_liste_ts_2');
  readonly totalCount = computed(() => this.search().paging.totalCount());

  private dataSource: TasinmazModel[] = [];
  private selectedItemList: TasinmazModel[] = [];
  private sorgulamaTipi?: TasinmazAramaTipi;
  private aramaMetni?: string = '';
  /** The server left rows out of the result on the screen, because of the list's search text. */
  private narrowed = false;
  /** The pager returns to this when another page doesn't arrive. */
  private shown = { page: 1, pageSize: 8 };

  constructor() {
    injectProjectWindow({ evenBlank: true });
    this.bus.dataListObservable$
      .pipe(takeUntilDestroyed())
      .subscribe((result) => this.getDataListAlltype(result as SearchResult));
    this.bus.pageMissedObservable$.pipe(takeUntilDestroyed()).subscribe(() => {
      this.search().paging.page.set(this.shown.page);
      this.search().paging.pageSize.set(this.shown.pageSize);
    });
  }

  geriGit(): void {
    this.search.update(({ number }) => ({ number: number + 1, paging: new Paging() }));
    this.aramaMetni = undefined;
    this.selectedItemList = [];
    this.listeGoster.set(false);
    this.showStart();
  }

  /** Asks the form that made the result for the pager's page. Results by place are all here. */
  protected onPage(): void {
    const { page, pageSize } = this.search().paging;
    const filter = {
      page: page(),
      pageSize: pageSize(),
      aramaMetni: this.aramaMetni,
      hacizTesisMi: this.hacizTesisMi(),
    };
    if (this.sorgulamaTipi === 'TCKNileSorgu') this.bus.setTCKNFilter(filter);
    if (this.sorgulamaTipi === 'VKNileSorgu') this.bus.setVKNFilter(filter);
    if (this.sorgulamaTipi === 'ZeminIDileSorgu') this.bus.setZeminIDFilter(filter);
  }

  protected onSearch(text: string): void {
    this.aramaMetni = text;
    this.shown.page = 1;
    this.items.set(searchAndPagingList(this.dataSource, text));
    // Without a search in force, what is left would be shown and printed as all that somebody owns.
    if (this.narrowed && !text.trim()) this.onPage();
  }

  protected onChangeSelectedItem(selection: TasinmazModel[]): void {
    this.selectedItemList = selection;
    this.getSelectedItems.emit(selection);
  }

  private getDataListAlltype(result: SearchResult): void {
    const { data, message, success, totalCount } = result;
    const { paging } = this.search();
    const last = lastPage(totalCount, paging.pageSize());
    this.sorgulamaTipi = result.type;
    // A larger page size can leave the pager on a page that no longer exists.
    if (!data.length && totalCount > 0 && paging.page() > last) {
      paging.page.set(last);
      this.onPage();
      return;
    }

    if (success) this.printDataTableBaslik.set(result.printDataTableBaslik || 'app_liste_ts_2');
    else this.messages.showError(message);
    this.narrowed =
      ['TCKNileSorgu', 'VKNileSorgu'].includes(result.type) && !!this.aramaMetni?.trim();
    this.noRecordMessage.set(this.emptyListText(result));

    this.dataSource = ticked(data, this.selectedItemList, 'ID');
    this.items.set(this.dataSource);
    paging.totalCount.set(totalCount);
    this.shown = { page: paging.page(), pageSize: paging.pageSize() };
    if (!this.listeGoster()) this.showStart();
    this.listeGoster.set(true);
  }

  /** It can be printed as proof that somebody owns nothing, which a refused or narrowed query isn't. */
  private emptyListText({ success, totalCount, message }: SearchResult): string {
    if (!success) return this.text('app_tasinmaz_ara_component_ts_34');
    return totalCount <= 0 && !this.narrowed ? message : '';
  }
}
