import { Component, inject, signal } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { MatCheckbox, MatCheckboxChange } from '@angular/material/checkbox';
import { MatDialogActions, MatDialogContent, MatDialogRef } from '@angular/material/dialog';
import { TranslatePipe } from '@ngx-translate/core';
import { DialogScreen } from '../../../core/dialogs';
import { DialogHeaderComponent } from '../../../shared/dialog-header/dialog-header.component';
import { injectAppointmentPages } from '../appointment-pages';

/** The terms of an appointment. Accepting them opens the booking. */
@Component({
  selector: 'app-kullanici-sozlesmesi',
  imports: [
    DialogHeaderComponent,
    MatButton,
    MatCheckbox,
    MatDialogActions,
    MatDialogContent,
    TranslatePipe,
  ],
  templateUrl: './kullanici-sozlesmesi.component.html',
  styleUrl: './kullanici-sozlesmesi.component.scss',
})
export class KullaniciSozlesmesiComponent implements DialogScreen<null, ''> {
  readonly data = null;
  readonly dialogRef = inject<MatDialogRef<unknown, ''>>(MatDialogRef);
  private readonly pages = injectAppointmentPages();

  protected readonly disabledSozlesme = signal(true);

  constructor() {
    this.dialogRef.updateSize('800px');
  }

  protected onCheck({ checked }: MatCheckboxChange): void {
    this.disabledSozlesme.set(!checked);
  }

  protected goToRandevuOlustur(): void {
    this.dialogRef.close('');
    this.pages.open('yeni-randevu-olustur');
  }
}
