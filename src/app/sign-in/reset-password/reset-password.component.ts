import { Component, inject } from '@angular/core';
import { AbstractControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { MatButton } from '@angular/material/button';
import { ErrorStateMatcher } from '@angular/material/core';
import { MatFormFieldModule } from '@angular/material/form-field';
import { MatIcon } from '@angular/material/icon';
import { MatInput } from '@angular/material/input';
import { Router, RouterLink } from '@angular/router';
import { MaskitoDirective } from '@maskito/angular';
import { TranslatePipe } from '@ngx-translate/core';
import { injectOneAtATime } from '../../core/indicator/one-at-a-time';
import { formFieldDefaults } from '../../core/kit/form-field-defaults';
import { MessageService } from '../../core/messages/message.service';
import { AuthenticationService } from '../../core/session/authentication.service';
import { required } from '../../shared/forms/controls';
import { mask } from '../../shared/forms/mask';
import { MernisFormValidator } from '../../shared/forms/mernis-form-validator';

/** Sends a new password by SMS to a user who has forgotten theirs. */
@Component({
  selector: 'app-reset-password',
  imports: [
    MaskitoDirective,
    MatButton,
    MatFormFieldModule,
    MatIcon,
    MatInput,
    ReactiveFormsModule,
    RouterLink,
    TranslatePipe,
  ],
  providers: [formFieldDefaults],
  templateUrl: './reset-password.component.html',
  styleUrl: '../card-page.scss',
})
export class ResetPasswordComponent {
  private readonly session = inject(AuthenticationService);
  private readonly messages = inject(MessageService);
  private readonly router = inject(Router);
  private readonly oneAtATime = injectOneAtATime();

  protected readonly resetPasswordFormGroup = new FormGroup({
    mernisFormControl: required('', MernisFormValidator),
  });
  /**
   * The button is disabled until the number is valid, so show its error as soon as it has eleven
   * digits.
   */
  protected readonly errors: ErrorStateMatcher = {
    isErrorState: (field: AbstractControl<string> | null) =>
      !!field?.invalid && (field.touched || field.value.length >= 11),
  };
  protected readonly kimlikMask = mask('00000000000');

  protected onSubmit(): void {
    if (this.resetPasswordFormGroup.invalid) return;
    const { mernisFormControl } = this.resetPasswordFormGroup.controls;
    this.oneAtATime(this.session.resetPassword(mernisFormControl.value)).subscribe((answer) => {
      if (answer.success) {
        this.messages.showSuccess(answer.message || 'app_reset_password_ts_1');
        void this.router.navigateByUrl('/giris', { replaceUrl: true });
      } else this.messages.showRefusal(answer.message, 'app_reset_password_ts_2');
    });
  }
}
