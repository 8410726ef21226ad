import { Component, inject, signal } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { MatButton } from '@angular/material/button';
import { MAT_DIALOG_DATA, MatDialogModule, MatDialogRef } from '@angular/material/dialog';
import { MatInputModule } from '@angular/material/input';
import { TranslatePipe } from '@ngx-translate/core';
import { DialogScreen } from '../../../../core/dialogs';
import { KeysDirective } from '../../../../shared/forms/keys.directive';

type Start = { takipDosyaNo?: string | null } | null;

/** Asks for the file number of a removal, and closes with it. */
@Component({
  selector: 'app-terkin-dosya-no-dialog',
  imports: [FormsModule, KeysDirective, MatButton, MatDialogModule, MatInputModule, TranslatePipe],
  template: `
    <h2 mat-dialog-title>{{ 'app_terkin_dosya_no_dialog_html_1' | translate }}</h2>
    <mat-dialog-content>
      <div class="form">
        <mat-form-field>
          <input
            matInput
            required
            name="takipDosyaNo"
            appKeys="digits"
            appKeysAlso="./-"
            inputmode="text"
            autocomplete="off"
            [attr.aria-label]="'app_terkin_dosya_no_dialog_html_1' | translate"
            [placeholder]="'app_terkin_dosya_no_dialog_html_2' | translate"
            [(ngModel)]="takipDosyaNo"
          />
          <mat-error>{{ 'app_input_wrapper_1' | translate }}</mat-error>
        </mat-form-field>
      </div>
    </mat-dialog-content>
    <mat-dialog-actions>
      @if (takipDosyaNo()) {
        <button
          type="button"
          matButton="filled"
          cdkFocusInitial
          [mat-dialog-close]="takipDosyaNo()"
        >
          {{ 'app_terkin_dosya_no_dialog_html_3' | translate }}
        </button>
      }
    </mat-dialog-actions>
  `,
})
export class TerkinDosyaNoDialogComponent implements DialogScreen<Start, string> {
  readonly data = inject<Start>(MAT_DIALOG_DATA);
  readonly dialogRef = inject<MatDialogRef<unknown, string>>(MatDialogRef);

  protected readonly takipDosyaNo = signal(this.data?.takipDosyaNo ?? '');
}
