import {
  Component,
  computed,
  ElementRef,
  inject,
  input,
  linkedSignal,
  output,
  viewChild,
} from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { MatFormFieldModule } from '@angular/material/form-field';
import { MatOption, MatSelect, MatSelectTrigger } from '@angular/material/select';
import { TranslatePipe } from '@ngx-translate/core';
import { SelectSearchComponent } from '../select-search/select-search.component';
import { injectControlState } from './control-state';
import { injectTellChange } from './tell-change';

/** Thousands of options freeze a phone for more than a second. */
const mostDrawn = 200;
/** With these Material changes the value of a closed select. */
const choosingKey = /^(Arrow\w+|Home|End|Page\w+|\S)$/;

/** The server sends the same id now as a number and now as a text. */
const comparable = (value: unknown): unknown => (typeof value === 'number' ? String(value) : value);

/** A form field with a select whose options can be searched. Its texts are keys. */
@Component({
  selector: 'app-search-select',
  imports: [
    MatFormFieldModule,
    MatOption,
    MatSelect,
    MatSelectTrigger,
    ReactiveFormsModule,
    SelectSearchComponent,
    TranslatePipe,
  ],
  templateUrl: './search-select.component.html',
  styleUrl: './search-select.component.scss',
})
export class SearchSelectComponent<Row extends object, Value> {
  readonly control = input.required<FormControl<Value>>();
  readonly options = input.required<readonly Row[] | undefined>();
  /** The field of a row that is shown and searched, or a function that gives the text. */
  readonly text = input.required<(keyof Row & string) | ((row: Row) => string)>();
  /** The field of a row that the control holds. Without it the control holds the row. */
  readonly value = input<keyof Row & string>();
  readonly label = input.required<string>();
  readonly placeholder = input('');
  readonly hint = input('');
  readonly error = input('');
  readonly match = input<'startsWith' | 'includes'>('startsWith');
  /** Emits the control's new value after the user's own choice, never after `setValue`. */
  readonly picked = output<Value>();

  protected readonly tellChange = injectTellChange();
  private readonly select = viewChild.required(MatSelect);
  private readonly state = injectControlState(this.control);

  protected readonly entries = computed(() => {
    const [text, value] = [this.text(), this.value()];
    return (this.options() ?? []).map((row) => ({
      text: typeof text === 'function' ? text(row) : String(row[text] ?? ''),
      value: value ? row[value] : row,
    }));
  });
  protected readonly matches = linkedSignal(this.entries);
  /** A chosen option is drawn wherever it stands, or the select would look empty. */
  protected readonly drawn = computed(() => {
    const chosen = this.state().value;
    return this.matches().filter(({ value }, at) => at < mostDrawn || this.same(value, chosen));
  });
  protected readonly chosenText = computed(() => {
    const chosen = this.state().value;
    return this.entries().find(({ value }) => this.same(value, chosen))?.text;
  });
  protected readonly hasMore = computed(() => this.drawn().length < this.matches().length);
  protected readonly errorText = computed(
    () => this.error() || (this.state().hasError('required') ? 'app_search_select_2' : ''),
  );
  protected readonly same = (a: unknown, b: unknown) => comparable(a) === comparable(b);

  constructor() {
    const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
    nativeElement.addEventListener('keydown', (event) => this.openInsteadOfChoosing(event), true);
  }

  /** A choice often starts a request, so passing over options by key must not choose each one. */
  private openInsteadOfChoosing(event: KeyboardEvent): void {
    if (this.select().panelOpen || event.ctrlKey || event.metaKey || event.altKey) return;
    if (!choosingKey.test(event.key)) return;
    event.preventDefault();
    event.stopPropagation();
    this.select().open();
  }
}
