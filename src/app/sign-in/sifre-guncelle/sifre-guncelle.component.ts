import { Component, inject } from '@angular/core';
import { FormGroup, ReactiveFormsModule, ValidatorFn, Validators } from '@angular/forms';
import { MatButton } from '@angular/material/button';
import { MatDialogContent, MatDialogRef, MatDialogTitle } from '@angular/material/dialog';
import { MatFormFieldModule } from '@angular/material/form-field';
import { MatInput } from '@angular/material/input';
import { TranslatePipe } from '@ngx-translate/core';
import { GenelService } from '../../core/api/genel.service';
import { DialogScreen } from '../../core/dialogs';
import { injectOneAtATime } from '../../core/indicator/one-at-a-time';
import { MessageService } from '../../core/messages/message.service';
import { shortestPassword } from '../../core/password-rule';
import { required } from '../../shared/forms/controls';
import { injectValidate } from '../../shared/forms/fields';
import { PasswordValidation } from '../../shared/forms/password-validation';
import { SifreIcerikValidator } from '../../shared/forms/sifre-icerik-validator';

const password = (...more: ValidatorFn[]) =>
  required('', Validators.minLength(shortestPassword), ...more);

interface Field {
  name: 'oldPasswordFormGroup' | 'passwordFormGroup' | 'confirmPasswordFormGroup';
  label: string;
  /** The text of each error. Several can apply at once. */
  errors: Record<string, string>;
}

/** The signed-in user chooses another password. Closes with "OK" once it is saved. */
@Component({
  selector: 'app-sifre-guncelle',
  imports: [
    MatButton,
    MatDialogContent,
    MatDialogTitle,
    MatFormFieldModule,
    MatInput,
    ReactiveFormsModule,
    TranslatePipe,
  ],
  templateUrl: './sifre-guncelle.component.html',
  styleUrl: './sifre-guncelle.component.scss',
})
export class SifreGuncelleComponent implements DialogScreen<undefined, 'OK'> {
  readonly data = undefined;
  readonly dialogRef = inject<MatDialogRef<unknown, 'OK'>>(MatDialogRef);
  private readonly genelService = inject(GenelService);
  private readonly messages = inject(MessageService);
  private readonly oneAtATime = injectOneAtATime();
  private readonly validate = injectValidate();

  protected readonly sifreFormGroup = new FormGroup(
    {
      oldPasswordFormGroup: password(),
      passwordFormGroup: password(SifreIcerikValidator),
      confirmPasswordFormGroup: password(),
    },
    PasswordValidation.MatchPassword,
  );
  protected readonly fields: Field[] = [
    {
      name: 'oldPasswordFormGroup',
      label: 'app_sifre_guncelle_component_html_1',
      errors: {
        required: 'app_sifre_guncelle_component_html_4',
        minlength: 'app_sifre_guncelle_component_html_5',
      },
    },
    {
      name: 'passwordFormGroup',
      label: 'app_sifre_guncelle_component_html_2',
      errors: {
        required: 'app_sifre_guncelle_component_html_4',
        minlength: 'app_sifre_guncelle_component_html_5',
        Tr: 'Türkçe karakter kullanılamaz.',
        Num: 'app_sifre_guncelle_component_html_8',
        Letter: 'app_sifre_guncelle_component_html_15',
      },
    },
    {
      name: 'confirmPasswordFormGroup',
      label: 'app_sifre_guncelle_component_html_3',
      errors: {
        required: 'app_sifre_guncelle_component_html_11',
        minlength: 'app_sifre_guncelle_component_html_5',
        matchPassword: 'app_sifre_guncelle_component_html_12',
      },
    },
  ];

  protected errorsOf({ name, errors }: Field): string[] {
    const field = this.sifreFormGroup.controls[name];
    return Object.keys(errors)
      .filter((error) => field.getError(error))
      .map((error) => errors[error] ?? '');
  }

  protected changePassword(): void {
    const { oldPasswordFormGroup: old, passwordFormGroup: chosen } = this.sifreFormGroup.controls;
    if (!this.validate(...Object.values(this.sifreFormGroup.controls))) return;
    const change = this.genelService.ChangePassword({ eskiSifre: old.value, Sifre: chosen.value });
    this.oneAtATime(change).subscribe(({ success, message }) => {
      if (success) this.dialogRef.close('OK');
      else this.messages.showRefusal(message, 'app_sifre_guncelle_component_ts_1', true);
    });
  }

  protected onClose(): void {
    this.dialogRef.close();
  }
}
