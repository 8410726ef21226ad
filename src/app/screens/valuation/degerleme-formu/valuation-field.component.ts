import { Component, computed, input, output } from '@angular/core';
import { FormControl, ReactiveFormsModule, ValidatorFn, Validators } from '@angular/forms';
import { MatInputModule } from '@angular/material/input';
import { MatOption, MatSelect } from '@angular/material/select';
import { MaskitoDirective } from '@maskito/angular';
import { TranslatePipe } from '@ngx-translate/core';
import { VeriTuru } from '../../../core/api/degerlemeci.service';
import { DegerlemeFormAlani } from '../../../core/api/records-valuation';
import { injectControlState } from '../../../shared/forms/control-state';
import { DateFieldComponent } from '../../../shared/forms/date-field.component';
import { isSelect, ValuationForm } from './form-values';
import { finishedNumber, moneyFormat, NumberFormat, numberFormat, typedText } from './number-masks';

const yesOrNo = [
  { Id: 1, Deger: 'Evet' },
  { Id: 0, Deger: 'Hayır' },
];

const numberViews: Partial<Record<number, NumberFormat & { error: string }>> = {
  [VeriTuru.Number]: { ...numberFormat, error: 'app_tasinmaz_bilgi_formu_html_16' },
  [VeriTuru.Money]: { ...moneyFormat, error: 'app_tasinmaz_bilgi_formu_html_17' },
};

const cutShort: ValidatorFn = () => ({ cutShort: true });

/** One field of a valuation form. Its label stands above the frame, where a long question can wrap. */
@Component({
  selector: 'app-valuation-field',
  imports: [
    DateFieldComponent,
    MaskitoDirective,
    MatInputModule,
    MatOption,
    MatSelect,
    ReactiveFormsModule,
    TranslatePipe,
  ],
  templateUrl: './valuation-field.component.html',
  styleUrl: './valuation-field.component.scss',
})
export class ValuationFieldComponent {
  readonly form = input.required<ValuationForm>();
  readonly field = input.required<DegerlemeFormAlani>();
  /** Emits the user's choice in a select: the option's `Id`, or 1 for yes and 0 for no. */
  readonly picked = output<unknown>();

  protected readonly VeriTuru = VeriTuru;
  protected readonly info = computed(() => this.field().Bilgi);
  protected readonly control = computed(
    () => this.form().formGroup.get([this.info().KodAdi]) as FormControl<unknown>,
  );
  /** The calendar also reads the ISO text of a stored date. */
  protected readonly dateControl = computed(() => this.control() as FormControl<Date | null>);
  private readonly state = injectControlState(this.control);

  protected readonly required = computed(() => this.state().hasValidator(Validators.required));
  protected readonly options = computed(() =>
    isSelect(this.info()) ? (this.info().Lookups ?? yesOrNo) : undefined,
  );
  protected readonly numberView = computed(() => numberViews[this.info().VeriTuruId]);
  protected readonly numberError = computed(() =>
    this.state().hasError('cutShort')
      ? 'app_tasinmaz_bilgi_formu_html_21'
      : (this.numberView()?.error ?? ''),
  );

  protected choose(choice: unknown): void {
    this.share(choice);
    this.picked.emit(choice);
  }

  /**
   * The mask turns 6.450.000 into 6.45. So that nobody files that unawares, a number that lost a part
   * is invalid until the user deletes or replaces some of it.
   */
  protected watchForCut(box: HTMLInputElement, { data, inputType }: InputEvent): void {
    const control = this.control();
    if (data && this.numberView()?.cuts(typedText(box, data))) {
      control.addValidators(cutShort);
      control.markAsTouched();
    } else if (
      inputType.startsWith('delete') ||
      box.selectionStart !== box.selectionEnd ||
      !box.value
    ) {
      control.removeValidators(cutShort);
    }
    control.updateValueAndValidity();
  }

  protected blur(text: string): void {
    // A stored number that the user only passed through keeps its type.
    if (this.control().dirty) this.share(finishedNumber(text));
  }

  /** Two fields may have one control, and only `setValue` shows the input of one in the other. */
  protected share(value: unknown): void {
    this.control().setValue(value);
  }
}
