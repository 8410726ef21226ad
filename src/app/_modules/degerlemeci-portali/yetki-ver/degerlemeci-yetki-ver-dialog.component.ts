import { Component, inject } from '@angular/core';
import {
  FormControl,
  NonNullableFormBuilder,
  ReactiveFormsModule,
  Validators,
} from '@angular/forms';
import { MatButton } from '@angular/material/button';
import { MAT_DIALOG_DATA, MatDialogModule, MatDialogRef } from '@angular/material/dialog';
import { MatInputModule } from '@angular/material/input';
import { MaskitoDirective } from '@maskito/angular';
import { TranslatePipe } from '@ngx-translate/core';
import { DegerlemeciService } from '../../../core/api/degerlemeci.service';
import { DegerlemeciYeri, YetkiVerilebilecekBasvuru } from '../../../core/api/records-valuation';
import { DialogScreen } from '../../../core/dialogs';
import { injectOneAtATime } from '../../../core/indicator/one-at-a-time';
import { MessageService } from '../../../core/messages/message.service';
import { dayAfter } from '../../../core/text/dates';
import {
  EstateNameComponent,
  NamedEstate,
} from '../../../screens/real-estate/tasinmaz-list/estate-name.component';
import { DateFieldComponent } from '../../../shared/forms/date-field.component';
import { injectValidate } from '../../../shared/forms/fields';
import { KeysDirective } from '../../../shared/forms/keys.directive';
import { mask, wholePhone } from '../../../shared/forms/mask';
import { PhoneDirective } from '../../../shared/forms/phone.directive';
import { tcKimlikNoValidator } from '../../../shared/forms/tc-kimlik-no-validator';
import { EditedDirective } from '../../../shared/wizard/edited.directive';
import { injectUnsaved } from '../../../shared/wizard/unsaved';
import { validity } from '../../../shared/wizard/validity';

interface Grant {
  degerlemeBasvuru: Pick<YetkiVerilebilecekBasvuru, 'ID'> & DegerlemeciYeri;
}

const ifMissing = ({ value }: { value: unknown }, text: string): string => (value ? '' : text);

const namedEstate = (row: DegerlemeciYeri): NamedEstate => ({
  nitelik: row.Nitelik,
  il: row.Il,
  ilce: row.Ilce,
  mahalle: row.Mahalle,
  ada: row.Ada,
  parsel: row.Parsel,
  bbNo: row.bbNo,
});

/** Asks who is to get the authority over a real estate and until when, and grants it. */
@Component({
  selector: 'app-yetki-ver-dialog',
  imports: [
    DateFieldComponent,
    EditedDirective,
    EstateNameComponent,
    KeysDirective,
    MaskitoDirective,
    MatButton,
    MatDialogModule,
    MatInputModule,
    PhoneDirective,
    ReactiveFormsModule,
    TranslatePipe,
  ],
  templateUrl: './degerlemeci-yetki-ver-dialog.component.html',
  styles: 'app-estate-name { margin-bottom: var(--app-space-4) }',
})
export class DegerlemeciYetkiVerDialogComponent implements DialogScreen<Grant, unknown> {
  readonly data = inject<Grant>(MAT_DIALOG_DATA);
  readonly dialogRef = inject<MatDialogRef<unknown, unknown>>(MatDialogRef);

  private readonly service = inject(DegerlemeciService);
  private readonly messages = inject(MessageService);
  private readonly oneAtATime = injectOneAtATime();
  private readonly validate = injectValidate();
  protected readonly unsaved = injectUnsaved();

  protected readonly estate = namedEstate(this.data.degerlemeBasvuru);
  protected readonly minYetkiBitisTarihi = new Date();
  protected readonly maxYetkiBitisTarihi = dayAfter(this.minYetkiBitisTarihi, { months: 1 });
  protected readonly mersisMask = mask('0000 0000 0000 0000');

  protected readonly yetkiVerFormGroup = inject(NonNullableFormBuilder).group({
    bitisTarihi: new FormControl<Date | null>(null, Validators.required),
    yetkiliTc: ['', [Validators.required, tcKimlikNoValidator]],
    yetkiliMersis: ['', [Validators.required, Validators.minLength(19), Validators.maxLength(19)]],
    yetkiliTel: ['', [Validators.required, wholePhone]],
  });
  protected readonly fields = this.yetkiVerFormGroup.controls;
  protected readonly isValid = validity(this.yetkiVerFormGroup);

  protected getBitisTarihiError(): string {
    return ifMissing(this.fields.bitisTarihi, 'app_yetki_ver_dialog_ts_10');
  }

  protected getYetkiliTcError(): string {
    return (
      ifMissing(this.fields.yetkiliTc, 'app_yetki_ver_dialog_ts_10') || 'app_tcno_input_html_4'
    );
  }

  protected getYetkiliMersisNoError(): string {
    return (
      ifMissing(this.fields.yetkiliMersis, 'Mersis numarasını giriniz') || 'app_mersis_sorgula_ts_1'
    );
  }

  protected getYetkiliTelError(): string {
    return ifMissing(this.fields.yetkiliTel, 'app_yetki_ver_dialog_ts_10') || 'app_phone_field_1';
  }

  protected onYetkiVer(): void {
    const form = this.yetkiVerFormGroup;
    const { bitisTarihi, yetkiliTc, yetkiliMersis, yetkiliTel } = form.getRawValue();
    if (!this.validate(form) || !bitisTarihi) {
      this.messages.showWarning('app_yetki_ver_dialog_ts_5');
      return;
    }
    const { ID, ZeminId } = this.data.degerlemeBasvuru;
    const request = this.service.YetkiVer({
      tc: yetkiliTc,
      mersisno: yetkiliMersis,
      yetkiBitisTarihi: bitisTarihi,
      tel: yetkiliTel,
      BasvuruId: ID,
      ZeminId,
    });
    this.oneAtATime(request).subscribe(({ success, message }) => {
      if (!success) {
        this.messages.showWarning(message || 'Yetki işleminde hata alınmıştır.');
        return;
      }
      this.messages.showSuccess(message || 'app_yetki_ver_dialog_ts_9');
      // Still filled, it would offer the same grant again.
      this.dialogRef.close(form);
    });
  }
}
