import {
  Component,
  computed,
  effect,
  input,
  OnInit,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { FormGroup, ReactiveFormsModule, ValidatorFn, Validators } from '@angular/forms';
import { ErrorStateMatcher } from '@angular/material/core';
import { MatInput, MatInputModule } from '@angular/material/input';
import { TranslatePipe } from '@ngx-translate/core';
import { Id } from '../../../../core/api/records';
import { injectControlState } from '../../../../shared/forms/control-state';
import { locked, required } from '../../../../shared/forms/controls';
import { KeysDirective } from '../../../../shared/forms/keys.directive';
import { KindSelectComponent, KindTexts } from '../kind-select.component';
import { LockedTextComponent } from '../locked-text.component';
import { HacizTipi } from '../records';
import { amountPattern, heldAmount, isAboveZero, ParaFormatinaCevir } from './amount';

/** `Identity` is the debtor's number in whatever form the wizard gives it. */
export type DebtForm<Identity> = BorcBilgisiComponent<Identity>['borcluFormGroup'];
export type Debt<Identity> = ReturnType<DebtForm<Identity>['getRawValue']>;

/** The debt of a seizure or a declaration. It reads its inputs once, and its wizard reads the form. */
@Component({
  selector: 'app-borc-bilgisi',
  imports: [
    KeysDirective,
    KindSelectComponent,
    LockedTextComponent,
    MatInputModule,
    ReactiveFormsModule,
    TranslatePipe,
  ],
  templateUrl: './borc-bilgisi.component.html',
})
export class BorcBilgisiComponent<Identity> implements OnInit {
  readonly _borcluAdi = input<string | null>();
  readonly _borcluKimlikNo = input<Identity>();
  readonly _alacakliId = input<Id | null>();
  readonly _alacakliAdi = input<string | null>();
  readonly _mirasciAdi = input<string | null>();
  readonly _mirasciHaczi = input(false);
  /** On for a seizure, off for a declaration. */
  readonly _HacizMi = input(false);
  readonly GetFormGroup = output<DebtForm<Identity>>();

  readonly borcluFormGroup = new FormGroup({
    borcluAdi: locked<string>('', Validators.required),
    borcluKimlikNo: locked<Identity | ''>('', Validators.required),
    mirasciAdi: required<string>('-'),
    alacakliId: locked<Id>('', Validators.required),
    alacakliAdi: locked<string>('', Validators.required),
    borcMiktari: required<string>('', Validators.pattern(amountPattern), aboveZero),
    takipDosyaNo: required<string>(''),
    hacizTip: required<HacizTipi | ''>(''),
  });

  /** The text of an amount that was entered earlier. */
  protected readonly shownAmount = signal('');
  /** The field has put its own points into the text, and the user has typed none since. */
  private isRegrouped = false;

  protected readonly heldAmount = injectControlState(
    computed(() => this.borcluFormGroup.controls.borcMiktari),
  );
  protected readonly wrongAmount: ErrorStateMatcher = {
    isErrorState: () => {
      const { invalid, touched, errors } = this.heldAmount();
      return invalid && (touched || !!errors?.['pattern']);
    },
  };
  private readonly amount = viewChild.required<MatInput>('amount');
  protected readonly kinds = computed(() => (this._mirasciHaczi() ? heirsKinds : publicKinds));

  constructor() {
    // The field isn't tied to the control, so Material doesn't look by itself.
    effect(() => {
      this.heldAmount();
      this.amount().updateErrorState();
    });
  }

  ngOnInit(): void {
    this.borcluFormGroup.patchValue({
      borcluAdi: this._borcluAdi() ?? '',
      mirasciAdi: this._mirasciHaczi() ? (this._mirasciAdi() ?? '') : '-',
      alacakliId: this._alacakliId() || '',
      alacakliAdi: this._alacakliAdi() ?? '',
      hacizTip: this._HacizMi() ? '' : 'Web_Katilim_Beyan',
    });
    this.borcluFormGroup.controls.borcluKimlikNo.setValue(this._borcluKimlikNo() ?? '');
    // The wizard may fill in what was entered for the same debtor before.
    this.GetFormGroup.emit(this.borcluFormGroup);
    const { value, valid } = this.borcluFormGroup.controls.borcMiktari;
    this.isRegrouped = valid;
    this.shownAmount.set(valid ? ParaFormatinaCevir(value) : value);
  }

  /** Runs on every edit, because a tap on Next doesn't leave the field on every phone. */
  protected edit(field: MatInput, event: Event): void {
    const { data, inputType } = event as Partial<InputEvent>;
    if (!inputType?.startsWith('delete') && (data ?? '.').includes('.')) this.isRegrouped = false;
    this.holdAmount(field);
  }

  protected blur(field: MatInput): void {
    this.borcluFormGroup.controls.borcMiktari.markAsTouched();
    this.holdAmount(field);
    this.GetFormGroup.emit(this.borcluFormGroup);
    if (this.borcluFormGroup.controls.borcMiktari.invalid) return;
    field.value = ParaFormatinaCevir(field.value);
    this.isRegrouped = true;
  }

  private holdAmount(field: MatInput): void {
    const text = this.isRegrouped ? field.value.replaceAll('.', '') : field.value;
    this.borcluFormGroup.controls.borcMiktari.setValue(heldAmount(text));
  }
}

const aboveZero: ValidatorFn = ({ value }) =>
  isAboveZero.test(value as string) ? null : { aboveZero: true };

const heirsKinds: KindTexts = {
  label: 'app_borc_bilgisi_component_html_3',
  placeholder: 'app_borc_bilgisi_component_html_4',
  options: {
    IYM_Kamu_Haczi: 'app_borc_bilgisi_component_html_5',
    IYM_Ihtiyati_Haciz: 'app_borc_bilgisi_component_html_6',
  },
};

const publicKinds: KindTexts = {
  label: 'app_borc_bilgisi_component_html_7',
  placeholder: 'app_borc_bilgisi_component_html_8',
  options: {
    Kamu_Haczi: 'app_borc_bilgisi_component_html_9',
    Ihtiyati_Haciz: 'app_borc_bilgisi_component_html_10',
  },
};
