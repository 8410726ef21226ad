import { Component, inject } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { MAT_DIALOG_DATA, MatDialogModule, MatDialogRef } from '@angular/material/dialog';
import { TranslatePipe } from '@ngx-translate/core';
import { DegerlemeciService } from '../../../core/api/degerlemeci.service';
import { DialogScreen } from '../../../core/dialogs';
import { injectOneAtATime } from '../../../core/indicator/one-at-a-time';
import { MessageService } from '../../../core/messages/message.service';
import { injectValidate } from '../../../shared/forms/fields';
import { EditedDirective } from '../../../shared/wizard/edited.directive';
import { injectUnsaved } from '../../../shared/wizard/unsaved';
import { toPairs, ValuationForm } from '../degerleme-formu/form-values';
import { ValuationFieldComponent } from '../degerleme-formu/valuation-field.component';
import { DegerlemeFormModel } from './degerleme-form.model';

export interface EditedForm {
  /** Holds the stored answers. */
  form: ValuationForm;
  item: DegerlemeFormModel;
  /** Names the form, as a question does. */
  about: string;
}

/** Changes the answers of an entered form. A choice here neither empties nor requires other fields. */
@Component({
  selector: 'app-ortak-tasinmaz-degerleme-edit-dialog',
  imports: [EditedDirective, MatButton, MatDialogModule, TranslatePipe, ValuationFieldComponent],
  template: `
    <h2 mat-dialog-title>
      <span>{{ 'app_tasinmaz_degerleme_edit_dialog_html_8' | translate }}</span>
      <span class="about">{{ data.about }}</span>
    </h2>
    <mat-dialog-content class="panels" (appEdited)="unsaved(true)">
      <div class="panel">
        <div class="form">
          @for (field of data.form.controls; track field) {
            <app-valuation-field [form]="data.form" [field]="field" />
          }
        </div>
      </div>
    </mat-dialog-content>
    <mat-dialog-actions class="actions">
      <button type="button" matButton="outlined" (click)="dialogRef.close()">
        {{ 'app_tasinmaz_degerleme_edit_dialog_html_7' | translate }}
      </button>
      <button type="button" matButton="filled" class="grow" cdkFocusInitial (click)="guncelle()">
        {{ 'app_tasinmaz_degerleme_edit_dialog_html_6' | translate }}
      </button>
    </mat-dialog-actions>
  `,
})
export class OrtakTasinmazDegerlemeEditDialogComponent implements DialogScreen<EditedForm, true> {
  readonly data = inject<EditedForm>(MAT_DIALOG_DATA);
  readonly dialogRef = inject<MatDialogRef<unknown, true>>(MatDialogRef);

  private readonly degerlemeci = inject(DegerlemeciService);
  private readonly messages = inject(MessageService);
  private readonly oneAtATime = injectOneAtATime();
  private readonly validate = injectValidate();
  protected readonly unsaved = injectUnsaved();

  protected guncelle(): void {
    const { form, item } = this.data;
    if (!this.validate(form.formGroup)) {
      this.messages.showWarning('app_ortak_tasinmaz_degerleme_edit_dialog_ts_2');
      return;
    }
    const pairs = [...toPairs(form), { Key: 'TasinmazId', Value: item.TasinmazId }];
    this.oneAtATime(
      this.degerlemeci.GuncelleTasinmazDegerlemeForm(item.Id, item.KaydetDegerlemeFormID, pairs),
    ).subscribe(({ success, message }) => {
      if (!success) {
        this.messages.showRefusal(message, 'app_tasinmaz_bilgi_formu_ts_7');
        return;
      }
      this.messages.showSuccess('app_ortak_tasinmaz_degerleme_edit_dialog_ts_1');
      this.dialogRef.close(true);
    });
  }
}
