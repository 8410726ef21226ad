import { Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { MatButton } from '@angular/material/button';
import { MatFormFieldModule } from '@angular/material/form-field';
import { MatInput } from '@angular/material/input';
import { Router } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { defaultIfEmpty } from 'rxjs';
import { PortalAdi } from '../../core/aktif-kullanici.model';
import { injectOneAtATime } from '../../core/indicator/one-at-a-time';
import { formFieldDefaults } from '../../core/kit/form-field-defaults';
import { MessageService } from '../../core/messages/message.service';
import { shortestPassword } from '../../core/password-rule';
import { AuthenticationService } from '../../core/session/authentication.service';
import { control, required } from '../../shared/forms/controls';
import { emailValidator } from '../../shared/forms/email-validator';
import { FaultComponent } from '../../shared/forms/fault.component';
import { injectValidate } from '../../shared/forms/fields';
import { MernisFormValidator } from '../../shared/forms/mernis-form-validator';
import { wholePhone } from '../../shared/forms/mask';
import { PasswordValidation } from '../../shared/forms/password-validation';
import { PhoneDirective } from '../../shared/forms/phone.directive';
import { SifreIcerikValidator } from '../../shared/forms/sifre-icerik-validator';
import { injectGatewayAnswer } from '../edevlet/gateway-token';
import { injectEnterPortal } from '../enter-portal';
import { SignInFrameComponent } from '../frame/sign-in-frame.component';

/** A citizen whom the e-government gateway has verified, and who has no account yet, makes one here. */
@Component({
  selector: 'app-kayit',
  imports: [
    FaultComponent,
    MatButton,
    MatFormFieldModule,
    MatInput,
    PhoneDirective,
    ReactiveFormsModule,
    SignInFrameComponent,
    TranslatePipe,
  ],
  providers: [formFieldDefaults],
  templateUrl: './kayit.component.html',
  styleUrl: './kayit.component.scss',
})
export class KayitComponent {
  private readonly session = inject(AuthenticationService);
  private readonly messages = inject(MessageService);
  private readonly router = inject(Router);
  private readonly enterPortal = injectEnterPortal();
  private readonly oneAtATime = injectOneAtATime();
  private readonly token = injectGatewayAnswer().token;
  private readonly validate = injectValidate();

  protected readonly kayitFormGroup = new FormGroup(
    {
      tcKimlikNoFormControl: required('', MernisFormValidator),
      isimFormControl: required(''),
      soyisimFormControl: required(''),
      cepTelefonuFormControl: required('', wholePhone),
      sabitTelefonFormControl: control('', wholePhone),
      epostaFormControl: required('', emailValidator),
      passwordFormGroup: required('', Validators.minLength(shortestPassword), SifreIcerikValidator),
      confirmPasswordFormGroup: required('', Validators.minLength(shortestPassword)),
    },
    PasswordValidation.MatchPassword,
  );
  protected readonly fields = this.kayitFormGroup.controls;

  constructor() {
    if (this.token) this.fillIn();
    else this.messages.showInfo('app_kayit_ts_1');
  }

  protected kaydol(): void {
    if (!this.token) {
      this.messages.showInfo('app_kayit_ts_1');
      return;
    }
    if (!this.validate(...Object.values(this.fields))) return;
    const form = this.kayitFormGroup.getRawValue();
    const record = {
      Adi: form.isimFormControl,
      Soyadi: form.soyisimFormControl,
      email: form.epostaFormControl,
      telefon: form.sabitTelefonFormControl,
      gsm: form.cepTelefonuFormControl,
      Sifre: form.passwordFormGroup,
      tcKimlikNo: form.tcKimlikNoFormControl,
    };
    this.oneAtATime(this.session.signupandauthenticate(record, this.token)).subscribe((answer) => {
      if (this.enterPortal(answer, PortalAdi.Vatandas)) return;
      if (answer.success) {
        // The account exists, but the answer brought no session.
        this.messages.showSuccess('app_kayit_ts_3');
        this.leave();
      } else this.messages.showRefusal(answer.message, 'app_kayit_ts_2');
    });
  }

  protected leave(): void {
    void this.router.navigateByUrl('/giris', { replaceUrl: true });
  }

  /** Fills in the identity that the gateway has verified. The user can't change it. */
  private fillIn(): void {
    this.oneAtATime(this.session.getCheckSignupTokenKayit(this.token, PortalAdi.Vatandas), {
      saves: false,
    })
      .pipe(defaultIfEmpty(undefined), takeUntilDestroyed())
      .subscribe((answer) => {
        if (!answer?.success || !answer.data) {
          if (answer) this.messages.showRefusal(answer.message, 'app_edevlet_ts_1');
          this.leave();
          return;
        }
        const { tcKimlikNo, Adi, Soyadi } = answer.data;
        const { tcKimlikNoFormControl, isimFormControl, soyisimFormControl } = this.fields;
        tcKimlikNoFormControl.reset({ value: tcKimlikNo, disabled: true });
        isimFormControl.reset({ value: Adi, disabled: true });
        soyisimFormControl.reset({ value: Soyadi, disabled: true });
      });
  }
}
