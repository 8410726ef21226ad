import { computed, inject, signal } from '@angular/core';
import { GlobalService } from '../../../core/global.service';
import { MessageService } from '../../../core/messages/message.service';
import { TasinmazModel } from '../../../screens/real-estate/models/tasinmaz.model';
import { injectValidate } from '../../../shared/forms/fields';
import { Steps } from '../../../shared/wizard/steps';
import { Debt, DebtForm } from './borc-bilgisi/borc-bilgisi.component';

/**
 * The steps that both registrations share: choose shares, enter the debt, sign. `incomplete` is the
 * warning for an invalid debt form. Create it in a field initialiser.
 */
export class RegistrationSteps<Identity> {
  private readonly messages = inject(MessageService);
  private readonly validate = injectValidate();
  private readonly creditor = inject(GlobalService).aktifKullanici?.Kurum;

  readonly steps = new Steps([
    { name: 'tasinmaz', label: 'app_imzali_islem_6' },
    { name: 'borc', label: 'app_imzali_islem_7' },
    { name: 'imza', label: 'app_imzali_islem_8' },
  ]);
  readonly tasinmazlar = signal<readonly TasinmazModel[]>([]);
  /** The first chosen share gives the debtor and the office. */
  readonly first = computed(() => this.tasinmazlar().at(0));
  readonly BorcluAdi = computed(() => this.first()?.malikOzetBilgi);
  readonly AlacakliId = this.creditor?.ID;
  readonly AlacakliAdi = this.creditor?.KurumAdi;
  private borcluFormGroup?: DebtForm<Identity>;
  /** Whose debt the form holds. */
  private debtor?: string;

  constructor(private readonly incomplete: string) {}

  onGetSelectedItems(rows: readonly TasinmazModel[]): void {
    this.tasinmazlar.set(rows);
  }

  /** Each visit of the step brings a new form. What was entered for the same debtor stays. */
  onGetBorcluFormGroup(group: DebtForm<Identity>): void {
    if (group === this.borcluFormGroup) return;
    const debtor = this.first()?.malikKimlikNo;
    if (this.borcluFormGroup && Number(debtor) && debtor === this.debtor) {
      const { mirasciAdi, borcMiktari, takipDosyaNo, hacizTip } = this.borcluFormGroup.value;
      group.patchValue({ mirasciAdi, borcMiktari, takipDosyaNo, hacizTip });
    }
    this.debtor = debtor;
    this.borcluFormGroup = group;
  }

  /** Only an accepted request leads further, by `showSigning`. */
  nextStep(): void {
    this.steps.goTo('borc');
  }

  /** The search starts empty again, so its choice is dropped. */
  previousStep(): void {
    this.steps.goTo('tasinmaz');
    this.tasinmazlar.set([]);
  }

  /** Gives nothing, and tells the user so, while the form is invalid. */
  debt(): Debt<Identity> | undefined {
    const form = this.borcluFormGroup;
    if (form && this.validate(form)) return form.getRawValue();
    this.messages.showWarning(this.incomplete);
    return undefined;
  }

  showSigning(): void {
    this.steps.goTo('imza');
    this.steps.lock();
  }
}
