import {
  afterNextRender,
  Component,
  ElementRef,
  inject,
  Injector,
  input,
  OnInit,
  output,
  signal,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { MatIconButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { MatSelect } from '@angular/material/select';
import { TranslatePipe } from '@ngx-translate/core';
import { upper } from '../../core/text/turkish';

/** Keys that mean the options and not the text. Escape finds its way by itself. */
const forOptions = ['ArrowDown', 'ArrowUp', 'Enter', 'Tab'];

/**
 * A search box as the first child of a select. The host keeps a second list for its options and
 * sets it from `getFilteredItems`.
 */
@Component({
  selector: 'mat-select-search',
  imports: [MatIcon, MatIconButton, TranslatePipe],
  templateUrl: './select-search.component.html',
  styleUrl: './select-search.component.scss',
  // the panel that the styles are for belongs to the kit
  encapsulation: ViewEncapsulation.None,
})
export class SelectSearchComponent<T extends object> implements OnInit {
  readonly items = input<readonly T[]>([]);
  /** The field of a record in which the text is looked for. */
  readonly filterProperty = input<(keyof T & string) | ''>('');
  readonly filterType = input<'startsWith' | 'includes'>('startsWith');
  readonly getFilteredItems = output<T[]>();

  readonly placeholderLabel = 'app_mat_select_search_ts_1';
  /** Replaces the general word in the search box. */
  readonly placeholder = input(this.placeholderLabel);
  readonly noEntriesFoundLabel = 'app_mat_select_search_ts_2';
  readonly filteredItems = signal<T[]>([]);
  readonly value = signal('');

  protected readonly select = inject(MatSelect);
  private readonly injector = inject(Injector);
  private readonly box = viewChild.required<ElementRef<HTMLInputElement>>('box');
  private readonly row = viewChild.required<ElementRef<HTMLElement>>('row');

  constructor() {
    this.select.openedChange.pipe(takeUntilDestroyed()).subscribe((open) => {
      // only what is drawn can take the focus
      if (open) afterNextRender(() => this._focus(), { injector: this.injector });
      else this._reset(false);
    });
    this.keepHiddenChoices();
  }

  ngOnInit(): void {
    this.select.panelClass = withClass(this.select.panelClass, 'mat-select-search-panel');
  }

  onChangeSearch(text: string): void {
    if (text === this.value()) return;
    this.value.set(text);
    this.filterItems();
  }

  filterItems(): void {
    const found = this.matches(upper);
    // whoever types without Turkish letters finds İzmir and Isparta all the same
    this.filteredItems.set(found.length ? found : this.matches(withoutDots));
    this.getFilteredItems.emit(this.filteredItems());
    afterNextRender(() => void this.highlightFirst(), { injector: this.injector });
  }

  /** The select would take a blank for a choice and letters for a search of its own. */
  _handleKeydown(event: KeyboardEvent): void {
    if (event.key === 'Escape') return;
    event.stopPropagation();
    if (!forOptions.includes(event.key)) return;
    this.select._handleKeydown(event);
    this.uncoverOption();
  }

  _focus(): void {
    this.box().nativeElement.focus({ preventScroll: true });
  }

  _reset(focus: boolean): void {
    this.box().nativeElement.value = '';
    this.onChangeSearch('');
    if (focus) this._focus();
  }

  private matches(fold: (text: string) => string): T[] {
    const property = this.filterProperty();
    const text = fold(this.value());
    return this.items().filter((item) => {
      const value = property && item[property];
      return fold(String(value ?? ''))[this.filterType()](text);
    });
  }

  /** Else Enter would choose an option that is no longer there. */
  private async highlightFirst(): Promise<void> {
    await Promise.resolve(); // the select first marks what is chosen among its new options
    if (this.select.panelOpen) {
      this.select._keyManager.setActiveItem(this.select.options.length ? 0 : -1);
    }
  }

  /** The search row lies over the options, and the select doesn't know. */
  private uncoverOption(): void {
    const option = this.select.options.find(({ active }) => active)?._getHostElement();
    if (!option) return;
    const covered =
      this.row().nativeElement.getBoundingClientRect().bottom - option.getBoundingClientRect().top;
    if (covered > 0) (this.select.panel.nativeElement as HTMLElement).scrollTop -= covered;
  }

  /** A select of several choices forgets those that it doesn't show: they are put back before anyone hears of it. */
  private keepHiddenChoices(): void {
    let chosen: unknown[] = [];
    this.select.openedChange.pipe(takeUntilDestroyed()).subscribe(() => {
      chosen = this.select.multiple ? [...((this.select.value as unknown[] | null) ?? [])] : [];
    });
    this.select.valueChange.pipe(takeUntilDestroyed()).subscribe((values: unknown) => {
      if (!this.select.multiple || !Array.isArray(values)) return;
      const { options, compareWith } = this.select;
      const hidden = chosen.filter((one) => !options.some(({ value }) => compareWith(value, one)));
      values.unshift(...hidden);
      chosen = [...(values as unknown[])];
    });
  }
}

const withoutDots = (text: string): string => upper(text).replaceAll('İ', 'I');

function withClass(classes: MatSelect['panelClass'], added: string): MatSelect['panelClass'] {
  if (!classes) return added;
  if (typeof classes === 'string') return [classes, added];
  return Array.isArray(classes) || classes instanceof Set
    ? [...(classes as Iterable<string>), added]
    : { ...classes, [added]: true };
}
