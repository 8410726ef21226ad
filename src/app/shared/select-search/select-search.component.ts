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
import { search } from '../../core/text/search';

/** These keys are passed on to the select. Escape reaches it through the overlay. */
const forOptions = ['ArrowDown', 'ArrowUp', 'Enter', 'Tab'];

/**
 * A search box as the first child of a select. The host keeps a second list for its options and
 * sets it from `getFilteredItems`. It puts the options in a `<div role="listbox">` after the box.
 */
@Component({
  selector: 'mat-select-search',
  imports: [MatIcon, MatIconButton, TranslatePipe],
  templateUrl: './select-search.component.html',
  styleUrl: './select-search.component.scss',
  // The styles must reach Material's panel around this component.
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
  /** The ids of the options' listbox, and of the marked option: the focus stays in the box. */
  protected readonly options = signal<string | null>(null);
  protected readonly active = signal<string | null>(null);
  private readonly injector = inject(Injector);
  private readonly box = viewChild.required<ElementRef<HTMLInputElement>>('box');
  private readonly row = viewChild.required<ElementRef<HTMLElement>>('row');

  constructor() {
    this.select.openedChange.pipe(takeUntilDestroyed()).subscribe((open) => {
      if (open) afterNextRender(() => this.enterPanel(), { injector: this.injector });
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
    this.filteredItems.set(search((letters) => this.matches(letters)));
    this.getFilteredItems.emit(this.filteredItems());
    afterNextRender(() => void this.highlightFirst(), { injector: this.injector });
  }

  /** The select would take a blank for a choice and letters for a search of its own. */
  _handleKeydown(event: KeyboardEvent): void {
    if (event.key === 'Escape') {
      // The select closes without asking for the focus, which would go with this box.
      this.select.focus();
      return;
    }
    event.stopPropagation();
    if (!forOptions.includes(event.key)) return;
    this.select._handleKeydown(event);
    this.tellActive();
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

  private enterPanel(): void {
    this._focus();
    const panel = this.row().nativeElement.closest('[role="listbox"]');
    const options = panel?.querySelector('[role="listbox"]');
    if (!panel || !options) return;
    // A listbox may hold only options, so the element around them takes over from Material's panel.
    for (const name of ['aria-label', 'aria-labelledby', 'aria-multiselectable']) {
      const value = panel.getAttribute(name);
      if (value) options.setAttribute(name, value);
      panel.removeAttribute(name);
    }
    panel.removeAttribute('role');
    options.id ||= `${this.select.id}-options`;
    this.options.set(options.id);
    this.tellActive();
  }

  private matches(letters: (text: string) => string): T[] {
    const property = this.filterProperty();
    // Phone keyboards add a blank after a word that they complete.
    const text = letters(this.value().trim());
    return this.items().filter((item) => {
      const value = property && item[property];
      return letters(String(value ?? ''))[this.filterType()](text);
    });
  }

  /** Otherwise Enter would choose an option that is no longer there. */
  private async highlightFirst(): Promise<void> {
    await Promise.resolve(); // Wait until the select has marked the chosen ones among its new options.
    if (this.select.panelOpen) {
      this.select._keyManager.setActiveItem(this.select.options.length ? 0 : -1);
      this.tellActive();
    }
  }

  private tellActive(): void {
    this.active.set(this.select._getAriaActiveDescendant());
  }

  /** Material scrolls the active option to the top, where the search box covers it. */
  private uncoverOption(): void {
    const option = this.select.options.find(({ active }) => active)?._getHostElement();
    if (!option) return;
    const covered =
      this.row().nativeElement.getBoundingClientRect().bottom - option.getBoundingClientRect().top;
    if (covered > 0) (this.select.panel.nativeElement as HTMLElement).scrollTop -= covered;
  }

  /** A multiple select drops the choices that the search hides. Put them back before it emits. */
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

function withClass(classes: MatSelect['panelClass'], added: string): MatSelect['panelClass'] {
  if (!classes) return added;
  if (typeof classes === 'string') return [classes, added];
  return Array.isArray(classes) || classes instanceof Set
    ? [...(classes as Iterable<string>), added]
    : { ...classes, [added]: true };
}
