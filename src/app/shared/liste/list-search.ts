import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import { requiredUnmarked } from '../forms/controls';
import type { ListeComponent } from './liste.component';

/** The search box of a list. It tells the screen what to search for, and filters nothing itself. */
export class ListSearch<Row extends object> {
  readonly searchFormGroup = new FormGroup({
    searchText: new FormControl<string | null>('', requiredUnmarked),
  });
  private readonly typedText = toSignal(this.searchFormGroup.controls.searchText.valueChanges);
  /** A search is in force. */
  isSearchFormSubmitted = false;

  constructor(private readonly list: ListeComponent<Row>) {}

  /** A list that comes back to its screen finds its search still in force. */
  resume(): void {
    const searchText = this.list.paging().searchText();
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
    this.list.paging().searchText.set('');
  }

  private search(text: string): void {
    this.list.page = 1;
    this.list.paging().searchText.set(text);
    this.list.searchTextChange.emit(text);
    this.list.paging().load();
  }

  searchHasValue(): boolean {
    return !!this.typedText();
  }

  /** Letters, digits, blank, "-", "/" and Enter; other keys are cancelled. */
  onKeyPressSearchBox({ key }: KeyboardEvent): boolean {
    return key === 'Enter' || /^[a-zA-Z0-9 /ÇçĞğİıÖöŞşÜü-]$/.test(key);
  }
}
