import { Component, inject, signal } from '@angular/core';
import { FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { MatButton, MatIconButton } from '@angular/material/button';
import { MatFormFieldModule } from '@angular/material/form-field';
import { MatIcon } from '@angular/material/icon';
import { MatInput } from '@angular/material/input';
import { MaskitoDirective } from '@maskito/angular';
import { TranslatePipe } from '@ngx-translate/core';
import { PortalAdi } from '../../core/aktif-kullanici.model';
import { injectOneAtATime } from '../../core/indicator/one-at-a-time';
import { formFieldDefaults } from '../../core/kit/form-field-defaults';
import { MessageService } from '../../core/messages/message.service';
import { shortestPassword } from '../../core/password-rule';
import { AuthenticationService } from '../../core/session/authentication.service';
import { required } from '../../shared/forms/controls';
import { injectValidate } from '../../shared/forms/fields';
import { mask } from '../../shared/forms/mask';
import { injectEnterPortal } from '../enter-portal';

/** Call-centre agents sign in here. No page links to it. */
@Component({
  selector: 'app-hatvox-giris',
  imports: [
    MaskitoDirective,
    MatButton,
    MatFormFieldModule,
    MatIcon,
    MatIconButton,
    MatInput,
    ReactiveFormsModule,
    TranslatePipe,
  ],
  providers: [formFieldDefaults],
  templateUrl: './hatvox-giris.component.html',
  styleUrl: '../card-page.scss',
})
export class HatvoxGirisComponent {
  private readonly session = inject(AuthenticationService);
  private readonly messages = inject(MessageService);
  private readonly enterPortal = injectEnterPortal();
  private readonly oneAtATime = injectOneAtATime();
  private readonly validate = injectValidate();

  protected readonly loginFormGroup = new FormGroup({
    mernisFormControl: required(''),
    passwordFormControl: required('', Validators.minLength(shortestPassword)),
  });
  protected readonly kimlikMask = mask('00000000000');

  /** Despite the name, the password is visible while this is true. */
  protected readonly hide = signal(false);

  protected onSubmit(): void {
    const { mernisFormControl: tc, passwordFormControl: sifre } = this.loginFormGroup.controls;
    if (!this.validate(tc, sifre)) return;
    const login = this.session.login(tc.value, sifre.value, PortalAdi.Hatvox);
    this.oneAtATime(login, { saves: false }).subscribe((answer) => {
      if (!this.enterPortal(answer, PortalAdi.Hatvox)) {
        this.messages.showRefusal(answer.message, 'app_giris_ts_3');
      }
    });
  }
}
