import { Component, inject } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { MAT_DIALOG_DATA, MatDialogModule, MatDialogRef } from '@angular/material/dialog';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { DegerlemeciBilgisi } from '../../../core/api/records-valuation';
import { Fact, FactsComponent } from '../../../shared/facts.component';

/** The appraiser and the firm that work on one property of a request. */
@Component({
  selector: 'app-degerlemeci-bilgileri-dialog',
  imports: [FactsComponent, MatButton, MatDialogModule, MatIcon, TranslatePipe],
  template: `
    <h2 mat-dialog-title>{{ 'app_tasinmaz_dialog_html_2' | translate }}</h2>
    <mat-dialog-content class="panels" tabindex="0">
      <div class="panel result">
        <p class="notice info">
          <mat-icon svgIcon="info" />{{ 'app_tasinmaz_dialog_html_3' | translate }}
        </p>
        <app-facts [facts]="degerlemeciBilgileri" />
      </div>
    </mat-dialog-content>
    <mat-dialog-actions>
      <button type="button" matButton="filled" mat-dialog-close>
        {{ 'app_tasinmaz_dialog_html_1' | translate }}
      </button>
    </mat-dialog-actions>
  `,
})
export class DegerlemeciBilgileriDialogComponent {
  readonly data = inject<Partial<DegerlemeciBilgisi>>(MAT_DIALOG_DATA);
  readonly dialogRef = inject<MatDialogRef<unknown, ''>>(MatDialogRef);

  protected readonly degerlemeciBilgileri: Fact[] = [
    { label: 'app_tasinmaz_dialog_html_4', value: this.data.DegerlemeciTCKN },
    { label: 'app_tasinmaz_dialog_html_5', value: this.data.DegerlemeciAdi },
    { label: 'app_tasinmaz_dialog_html_6', value: this.data.DegerlemeciTelefon },
    { label: 'app_tasinmaz_dialog_html_7', value: this.data.DegerlemeFirmaAdi, wide: true },
    { label: 'app_tasinmaz_dialog_html_8', value: this.data.DegerlemeFirmaTelefon },
    { label: 'app_tasinmaz_dialog_html_9', value: this.data.DegerlemeFirmaAdresi, wide: true },
    { label: 'app_tasinmaz_dialog_html_10', value: this.data.DegerlemeFirmaVKN },
    { label: 'app_tasinmaz_dialog_html_11', value: this.data.DegerlemeFirmaMersisNo, wide: true },
  ];
}
