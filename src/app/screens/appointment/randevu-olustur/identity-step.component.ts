import { Component, input, output, signal } from '@angular/core';
import { ReactiveFormsModule, Validators } from '@angular/forms';
import { MatCheckbox, MatCheckboxChange } from '@angular/material/checkbox';
import { MatInputModule } from '@angular/material/input';
import { MaskitoDirective } from '@maskito/angular';
import { TranslatePipe } from '@ngx-translate/core';
import { injectControlState } from '../../../shared/forms/control-state';
import { mask } from '../../../shared/forms/mask';
import { StepActionsComponent } from '../../../shared/wizard/step-actions.component';
import { InSight } from '../in-sight.directive';
import { IdentityForm } from './booking-forms';

/** Who books, and on whose behalf. */
@Component({
  selector: 'app-booking-identity-step',
  imports: [
    InSight,
    MaskitoDirective,
    MatCheckbox,
    MatInputModule,
    ReactiveFormsModule,
    StepActionsComponent,
    TranslatePipe,
  ],
  templateUrl: './identity-step.component.html',
})
export class IdentityStepComponent {
  readonly form = input.required<IdentityForm>();
  readonly edited = output();
  readonly backward = output();
  readonly forward = output();

  protected readonly state = injectControlState(this.form);
  protected readonly isYetkiVerenMernisDisabled = signal(true);
  protected readonly elevenDigits = mask('00000000000');

  protected next1Step(): void {
    if (this.form().valid) this.forward.emit();
  }

  protected onCheck({ checked }: MatCheckboxChange): void {
    const { yetkiVerenTcNo } = this.form().controls;
    if (checked) yetkiVerenTcNo.addValidators(Validators.required);
    else yetkiVerenTcNo.removeValidators(Validators.required);
    yetkiVerenTcNo.reset();
    this.isYetkiVerenMernisDisabled.set(!checked);
  }
}
