import {
  booleanAttribute,
  Component,
  computed,
  Directive,
  effect,
  ElementRef,
  inject,
  input,
} from '@angular/core';
import { DefaultValueAccessor, FormControl, ReactiveFormsModule } from '@angular/forms';
import { MatIcon } from '@angular/material/icon';
import { MatInputModule } from '@angular/material/input';
import { TranslatePipe } from '@ngx-translate/core';
import { injectControlState } from './control-state';
import { DecimalLimits, isReadNumber, readDecimal, UnreadNumber, writeDecimal } from './decimal';

/** Gives the form control the number that is meant, while the input keeps the text as it was typed. */
@Directive({ selector: 'input[appDecimal]' })
export class DecimalDirective {
  readonly appDecimal = input.required<DecimalLimits & { asText: boolean }>();

  private readonly box = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private held: unknown;
  private stored: { text: string; value: unknown } | undefined;

  constructor() {
    const accessor = inject(DefaultValueAccessor, { self: true });
    const show = accessor.writeValue.bind(accessor);
    const register = accessor.registerOnChange.bind(accessor);
    accessor.writeValue = (value: unknown) => {
      // The typed text stays when the screen sets the value that was read from it.
      if (value === this.held) return;
      this.held = value;
      show(value instanceof UnreadNumber ? value.text : writeDecimal(value));
      this.stored = { text: this.box.value, value };
    };
    accessor.registerOnChange = (notify: (value: unknown) => object) =>
      register((text: string) => notify((this.held = this.read(text))));
  }

  private read(text: string): unknown {
    // A stored "39.925" is no typed text. Some keyboards report an edit that changes nothing.
    if (this.stored?.text === text) return this.stored.value;
    this.stored = undefined;
    if (!text.trim()) return null;
    const number = readDecimal(text, this.appDecimal());
    return number instanceof UnreadNumber || this.appDecimal().asText ? number : Number(number);
  }
}

const reasons = {
  unreadable: 'app_decimal_field_2',
  ambiguous: 'app_decimal_field_3',
  negative: 'app_decimal_field_4',
  decimals: 'app_decimal_field_5',
};

/**
 * A form field for a price, an area or another number. While its text can't be read as one number,
 * the control is invalid and the field says why. A value from the server stays as it came.
 */
@Component({
  selector: 'app-decimal-field',
  imports: [DecimalDirective, MatIcon, MatInputModule, ReactiveFormsModule, TranslatePipe],
  template: `
    <mat-form-field>
      @if (label()) {
        <mat-label>{{ label() | translate }}</mat-label>
      }
      <input
        matInput
        autocomplete="off"
        [attr.inputmode]="steps() ? 'numeric' : 'decimal'"
        [id]="inputId()"
        [readonly]="readonly()"
        [formControl]="control()"
        [appDecimal]="limits()"
        (keydown.arrowup)="step(1, $event)"
        (keydown.arrowdown)="step(-1, $event)"
        (wheel)="turn($event)"
      />
      @if (steps()) {
        <!-- The arrow keys do the same, so these are for the mouse only, as a number box has them. -->
        <span matIconSuffix class="steps" aria-hidden="true">
          <mat-icon svgIcon="expand_less" (mousedown)="step(1, $event)" />
          <mat-icon svgIcon="expand_more" (mousedown)="step(-1, $event)" />
        </span>
      }
      @if (hint()) {
        <mat-hint>{{ hint() | translate }}</mat-hint>
      }
      <mat-error>{{ problem().key | translate: problem().readings }}</mat-error>
    </mat-form-field>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      align-content: start;
    }
    /* An input that is scrolled into view must bring its error along. */
    input {
      scroll-margin-bottom: 4rem;
    }
    .steps {
      display: grid;
      cursor: default;
      @media (hover: none) {
        display: none;
      }
    }
  `,
})
export class DecimalFieldComponent {
  readonly control = input.required<FormControl>();
  readonly label = input.required<string>();
  /** For a `<label for>` of the screen's own. `label` is then empty. */
  readonly inputId = input('');
  readonly hint = input('');
  /** Shown when the number is missing, or fails a validator of the screen. */
  readonly error = input('');
  readonly negative = input(false, { transform: booleanAttribute });
  /** The most digits after the separator. */
  readonly decimals = input(Infinity);
  /** Takes whole numbers only, which the arrow keys and the wheel change. */
  readonly steps = input(false, { transform: booleanAttribute });
  /** The control holds "1250.5", not 1250.5. */
  readonly asText = input(false, { transform: booleanAttribute });
  readonly readonly = input(false, { transform: booleanAttribute });

  private readonly state = injectControlState(this.control);
  protected readonly limits = computed(() => ({
    negative: this.negative(),
    decimals: this.steps() ? 0 : this.decimals(),
    asText: this.asText(),
  }));
  protected readonly problem = computed(() => {
    const unread = this.state().getError('unreadNumber') as UnreadNumber | null;
    if (!unread) return { key: this.error() || 'app_decimal_field_1' };
    const key = this.steps() ? 'app_decimal_field_6' : reasons[unread.reason];
    return { key, readings: { ...unread.readings, decimals: this.decimals() } };
  });

  constructor() {
    // The check stays with the control, which may outlive the field.
    effect(() => this.control().addValidators(isReadNumber));
  }

  /** A plain text box reads "12,5" the same in every browser, but has no steps of its own. */
  protected step(by: number, event: Event): void {
    const value: unknown = this.control().value;
    if (!this.steps() || this.control().disabled || value instanceof UnreadNumber) return;
    event.preventDefault();
    this.control().markAsDirty();
    this.control().setValue(Math.max(0, Number(value) + by));
  }

  protected turn(event: WheelEvent): void {
    if (event.target === document.activeElement) this.step(event.deltaY < 0 ? 1 : -1, event);
  }
}
