import { Component, inject, input, output } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { MatInputModule } from '@angular/material/input';
import { MaskitoDirective } from '@maskito/angular';
import { TranslatePipe } from '@ngx-translate/core';
import { filter } from 'rxjs';
import { injectDialogs } from '../../../core/dialogs';
import { HelperService } from '../../../core/helpers/helper.service';
import { injectControlState } from '../../../shared/forms/control-state';
import { DigitsOnly, phoneMaskWithZero } from '../../../shared/forms/mask';
import { StepActionsComponent } from '../../../shared/wizard/step-actions.component';
import { ContactForm } from './booking-forms';

/** The mobile number and the e-mail address for this appointment. */
@Component({
  selector: 'app-booking-contact-step',
  imports: [
    DigitsOnly,
    MaskitoDirective,
    MatInputModule,
    ReactiveFormsModule,
    StepActionsComponent,
    TranslatePipe,
  ],
  templateUrl: './contact-step.component.html',
})
export class ContactStepComponent {
  readonly form = input.required<ContactForm>();
  readonly edited = output();
  /** The user has confirmed the number. */
  readonly forward = output();

  private readonly dialogs = injectDialogs();
  private readonly helper = inject(HelperService);

  protected readonly state = injectControlState(this.form);
  protected readonly phoneMask = phoneMaskWithZero;

  protected telefonOnayDlg(): void {
    if (this.form().invalid) return;
    const { value } = this.form().controls.gsm;
    this.dialogs
      .ask({
        title: 'app_randevu_olustur_component_ts_1',
        phoneNumber: this.helper.formatPhoneNumber(value) ?? value,
        confirm: 'app_randevu_olustur_component_ts_2',
      })
      .pipe(filter(Boolean))
      .subscribe(() => this.forward.emit());
  }
}
