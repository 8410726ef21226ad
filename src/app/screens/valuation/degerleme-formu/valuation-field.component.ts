import { Component, computed, input, output } from '@angular/core';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { MatInputModule } from '@angular/material/input';
import { MatOption, MatSelect } from '@angular/material/select';
import { TranslatePipe } from '@ngx-translate/core';
import { VeriTuru } from '../../../core/api/degerlemeci.service';
import { DegerlemeFormAlani } from '../../../core/api/records-valuation';
import { injectControlState } from '../../../shared/forms/control-state';
import { DateFieldComponent } from '../../../shared/forms/date-field.component';
import { DecimalFieldComponent } from '../../../shared/forms/decimal-field.component';
import { injectTellChange } from '../../../shared/forms/tell-change';
import { isSelect, ValuationForm } from './form-values';

const yesOrNo = [
  { Id: 1, Deger: 'Evet' },
  { Id: 0, Deger: 'Hayır' },
];

/** One field of a valuation form. Its label stands above the frame, where a long question can wrap. */
@Component({
  selector: 'app-valuation-field',
  imports: [
    DateFieldComponent,
    DecimalFieldComponent,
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
  private readonly tellChange = injectTellChange();
  private readonly state = injectControlState(this.control);

  protected readonly required = computed(() => this.state().hasValidator(Validators.required));
  protected readonly options = computed(() =>
    isSelect(this.info()) ? (this.info().Lookups ?? yesOrNo) : undefined,
  );

  protected choose(choice: unknown): void {
    this.share(choice);
    this.tellChange();
    this.picked.emit(choice);
  }

  /** Two fields may have one control, and only `setValue` shows the input of one in the other. */
  protected share(value: unknown): void {
    this.control().setValue(value);
  }
}
