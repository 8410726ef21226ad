import {
  afterNextRender,
  Component,
  computed,
  ElementRef,
  inject,
  Injector,
  input,
  linkedSignal,
  output,
  untracked,
  viewChild,
  viewChildren,
} from '@angular/core';
import { MatExpansionModule } from '@angular/material/expansion';
import { MatIcon } from '@angular/material/icon';
import { MatRadioButton, MatRadioChange, MatRadioGroup } from '@angular/material/radio';
import { TranslatePipe } from '@ngx-translate/core';
import { Id } from '../../../core/api/records';
import { textOf } from '../../../shared/liste/cells';
import { EstateNameComponent, NamedEstate } from './estate-name.component';

export type ListedEstate = NamedEstate & { ID?: Id | null };

let lists = 0;

/**
 * The real estates picked in an earlier step of a wizard, of which the user works on one at a time.
 * Put the form of the chosen one right below: the list ends with its name, and a pick leads there.
 */
@Component({
  selector: 'app-tasinmaz-list',
  imports: [
    EstateNameComponent,
    MatExpansionModule,
    MatIcon,
    MatRadioButton,
    MatRadioGroup,
    TranslatePipe,
  ],
  templateUrl: './tasinmaz-list.component.html',
  styleUrl: './tasinmaz-list.component.scss',
})
export class TasinmazListComponent<Row extends ListedEstate> {
  readonly dataSource = input<readonly Row[]>([]);
  /** Gives each row a radio button. */
  readonly showStatus = input(false);
  readonly expanded = input(false);
  /** Shows the place of the chosen row in the panel's header. */
  readonly showSelected = input(false);
  /** Marks the radio button of a lone row while no row is chosen. */
  readonly checked = input<boolean | null>(null);
  /** The row that the wizard works on. Set it from `change`, so that null can clear the choice later. */
  readonly chosen = input<NoInfer<Row> | null>();
  /** Rows that are finished: a check mark replaces their radio button. */
  readonly done = input<readonly NoInfer<Row>[]>([]);
  /** Makes the check mark a button, which emits `reopen`. */
  readonly canReopen = input(false);

  readonly reopen = output<Row>();
  /** Emits only when the user picks a row. */
  // eslint-disable-next-line @angular-eslint/no-output-native -- Material stops the native event
  readonly change = output<MatRadioChange<Row>>();

  /** `app-liste` uses the bare name, and a pick here would clear its radio button in another step. */
  protected readonly groupName = `secilenBilgilerRb-${++lists}`;
  /** The arrow keys pick each row that they pass, so the focus must stay in the list. */
  protected byArrowKey = false;

  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  private readonly form = viewChild<ElementRef<HTMLElement>>('form');
  private readonly group = viewChild<unknown, ElementRef<HTMLElement>>(MatRadioGroup, {
    read: ElementRef,
  });
  private readonly radioButtons = viewChildren(MatRadioButton);

  private readonly picked = linkedSignal(() => this.chosen() ?? null);
  /** The chosen row, remembered only while `showSelected` is on. */
  private readonly item = linkedSignal<Row | null>(() => {
    const chosen = this.chosen() ?? null;
    return untracked(this.showSelected) ? chosen : null;
  });
  private readonly yuzOlcumVarMi = computed(() => !!this.item()?.yuzolcum);

  protected readonly rows = computed(() =>
    this.dataSource().map((estate) => ({
      estate,
      done: this.done().some((finished) => isSame(finished, estate)),
    })),
  );

  protected readonly marked = computed(() => {
    const [rows, picked] = [this.dataSource(), this.picked()];
    const row = picked && rows.find((estate) => isSame(estate, picked));
    return row ?? (this.checked() ? rows.at(-1) : null);
  });

  protected readonly place = computed(() => {
    const item = this.item();
    if (!item || !this.showSelected()) return undefined;
    return this.yuzOlcumVarMi() ? `${placeOf(item)} ${item.yuzolcum} m²` : placeOf(item);
  });

  protected readonly description = computed(() =>
    this.yuzOlcumVarMi()
      ? 'app_tasinmaz_list_component_html_2'
      : 'app_tasinmaz_list_component_html_3',
  );

  protected onChange(event: MatRadioChange<Row>): void {
    this.picked.set(event.value);
    if (this.showSelected()) this.item.set(event.value);
    this.change.emit(event);
    if (!this.byArrowKey) this.showForm();
  }

  protected onReopen(estate: Row): void {
    this.reopen.emit(estate);
    this.showForm();
  }

  /** Call it when a share is finished: the list, from which the next is picked, may be far above. */
  showRest(): void {
    this.afterRendering(() => {
      const [next] = this.radioButtons();
      this.element.scrollIntoView();
      if (next) next.focus({ preventScroll: true });
      else this.group()?.nativeElement.focus({ preventScroll: true });
    });
  }

  private showForm(): void {
    this.afterRendering(() => {
      const name = this.form()?.nativeElement;
      name?.focus({ preventScroll: true });
      name?.scrollIntoView();
    });
  }

  private afterRendering(work: () => void): void {
    afterNextRender(work, { injector: this.injector });
  }
}

/** A wizard may hold another record of the same share than this list does. */
const isSame = (a: ListedEstate, b: ListedEstate): boolean =>
  a === b || (!!a.ID && textOf(a.ID) === textOf(b.ID));

const placeOf = ({ il, ilce, mahalle, ada, parsel }: ListedEstate): string =>
  `${il ?? ''}/${ilce ?? ''}, ${mahalle ?? ''} ${ada ?? ''}/${parsel ?? ''}`;
