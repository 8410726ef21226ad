import {
  afterNextRender,
  booleanAttribute,
  Component,
  computed,
  effect,
  ElementRef,
  inject,
  Injector,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { MatIconButton } from '@angular/material/button';
import { MatDatepicker, MatDatepickerModule } from '@angular/material/datepicker';
import { MatIcon } from '@angular/material/icon';
import { MatInputModule } from '@angular/material/input';
import { TranslatePipe } from '@ngx-translate/core';
import { CalendarHeaderComponent } from '../../core/kit/calendar-header.component';
import { calendarLabels } from '../../core/kit/calendar-labels';
import { injectControlState } from './control-state';
import { KeysDirective } from './keys.directive';
import { injectTellChange } from './tell-change';

/** In this order: an unreadable text also leaves the control empty. */
const dateErrors = {
  matDatepickerParse: 'app_date_field_2',
  matDatepickerMin: 'app_date_field_3',
  matDatepickerMax: 'app_date_field_4',
};
type DateError = keyof typeof dateErrors;

/** A form field for a day, typed or picked in a calendar. Its texts are keys. */
@Component({
  selector: 'app-date-field',
  imports: [
    KeysDirective,
    MatDatepickerModule,
    MatIcon,
    MatIconButton,
    MatInputModule,
    ReactiveFormsModule,
    TranslatePipe,
  ],
  providers: [calendarLabels],
  templateUrl: './date-field.component.html',
  styleUrl: './date-field.component.scss',
})
export class DateFieldComponent {
  readonly control = input.required<FormControl<Date | null>>();
  readonly label = input.required<string>();
  /** For a `<label for>` of the screen's own. `label` is then empty. */
  readonly inputId = input('');
  readonly placeholder = input('');
  readonly hint = input('');
  /** Shown when the date is missing, or fails a validator of the screen. */
  readonly error = input('');
  /** Replaces the general texts for a date that is unreadable or out of bounds. */
  readonly errors = input<Partial<Record<DateError, string>>>({});
  /** The keys besides digits that can be typed. Eight digits make a date without any. */
  readonly separators = input('-./ ');
  readonly min = input<Date | null>();
  readonly max = input<Date | null>();
  /** Only the calendar fills the field; a typed key empties it. */
  readonly calendarOnly = input(false, { transform: booleanAttribute });
  /** The field is read-only until its first focus, which keeps browsers from filling it in. */
  readonly readOnlyUntilFocus = input(false, { transform: booleanAttribute });
  readonly opensOnClick = input(false, { transform: booleanAttribute });
  /** Emits after the user has picked, finished typing or emptied the date. */
  readonly picked = output<Date | null>();

  protected readonly tellChange = injectTellChange();
  private readonly calendar = viewChild.required(MatDatepicker);
  private readonly box = viewChild.required<ElementRef<HTMLInputElement>>('box');
  private readonly injector = inject(Injector);
  private readonly state = injectControlState(this.control);
  private readonly hadFocus = signal(false);

  protected readonly isReadOnly = computed(
    () => this.calendarOnly() || (this.readOnlyUntilFocus() && !this.hadFocus()),
  );
  protected readonly header = CalendarHeaderComponent;
  protected readonly example = computed(
    () => this.placeholder() || (this.calendarOnly() || !this.label() ? '' : 'app_date_field_5'),
  );
  /** A read-only field brings up no keyboard on a phone, so it needs a button to be emptied. */
  protected readonly canEmpty = computed(
    () => this.calendarOnly() && this.state().enabled && !!this.state().value,
  );
  protected readonly errorText = computed(() => {
    const failed = (Object.keys(dateErrors) as DateError[]).find((name) =>
      this.state().hasError(name),
    );
    if (failed) return this.errors()[failed] ?? dateErrors[failed];
    return this.error() || 'app_date_field_1';
  });

  constructor() {
    // Material keeps an unreadable text when the control is reset, because its value stays null.
    effect(() => {
      const { pristine, value } = this.state();
      if (pristine && !value) this.box().nativeElement.value = '';
    });
  }

  protected allowTyping(box: HTMLInputElement): void {
    this.hadFocus.set(true);
    // A phone decides during this event whether to show its keyboard, so don't wait for the binding.
    box.readOnly = this.isReadOnly();
  }

  protected openOnClick(): void {
    if (this.opensOnClick() || this.calendarOnly()) this.calendar().open();
  }

  /** Material names the calendar after a `mat-label` only, not after the screen's own label. */
  protected nameCalendar({ labels, ownerDocument }: HTMLInputElement): void {
    if (this.label()) return;
    const name = () =>
      ownerDocument
        .getElementById(this.calendar().id)
        ?.closest('[role=dialog]')
        ?.setAttribute('aria-label', labels?.[0]?.textContent ?? '');
    afterNextRender(name, { injector: this.injector });
  }

  protected emptyOnKey({ key, ctrlKey, metaKey }: KeyboardEvent): void {
    if (ctrlKey || metaKey) return;
    if (this.canEmpty() && /^(.|Backspace|Delete)$/.test(key)) this.empty();
  }

  protected empty(): void {
    this.control().setValue(null);
    this.control().markAsDirty();
    this.picked.emit(null);
  }

  /** `TarihAdapter` reads nonsense as no date: an optional field would show it, yet send nothing. */
  protected flagUnreadable(text: string): void {
    const control = this.control();
    if (!text.trim() || control.value) return;
    control.setErrors({ ...control.errors, matDatepickerParse: { text } });
  }
}
