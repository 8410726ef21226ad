import { computed, effect, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import type { ListeComponent } from './liste.component';

/** The search box of a list. It tells the screen what to search for, and filters nothing itself. */
export class ListSearch<Row extends object> {
  readonly searchFormGroup = new FormGroup({ searchText: new FormControl<string | null>('') });
  private readonly typedText = toSignal(this.searchFormGroup.controls.searchText.valueChanges);
  /** The search that the rows belong to. Empty when there is none. */
  readonly inForce = computed(() => this.list.paging().searchText().trim());

  constructor(private readonly list: ListeComponent<Row>) {
    // A search that failed is taken back, and screens end and resume searches themselves. What the
    // user has typed since, for the next search, stays in the box.
    let former = '';
    effect(() => {
      const searchText = this.inForce();
      const typed = untracked(() => this.typed());
      const isNew = typed !== former;
      former = searchText;
      if (isNew || typed === searchText) return;
      if (searchText) this.searchFormGroup.setValue({ searchText });
      else this.searchFormGroup.reset();
    });
  }

  /** A search is in force. */
  get isSearchFormSubmitted(): boolean {
    return !!this.inForce();
  }

  onSearch(): void {
    const text = this.typed();
    if (text) this.search(text);
    else this.onClearSearch();
  }

  onClearSearch(): void {
    this.searchFormGroup.reset();
    if (this.isSearchFormSubmitted) this.search(' ');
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

  /** Phone keyboards add a blank after a word that they complete. */
  private typed(): string {
    return this.searchFormGroup.value.searchText?.trim() ?? '';
  }

  /** Letters, digits, blank, "-", "/" and Enter; other keys are cancelled. */
  onKeyPressSearchBox({ key }: KeyboardEvent): boolean {
    return key === 'Enter' || /^[a-zA-Z0-9 /ÇçĞğİıÖöŞşÜü-]$/.test(key);
  }
}
