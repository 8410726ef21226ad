import { Component, inject, signal } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { MatCheckbox } from '@angular/material/checkbox';
import {
  MAT_DIALOG_DATA,
  MatDialogActions,
  MatDialogClose,
  MatDialogContent,
  MatDialogRef,
  MatDialogTitle,
} from '@angular/material/dialog';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { DialogScreen } from '../../core/dialogs';

export interface SozlesmeDialogVerisi {
  /** Keys of the agreement's texts. */
  title: string;
  agreement_content: string;
  /** Names the record that is agreed about, as a question does. */
  about?: string;
}

/** Shows an agreement. Only "AGREEMENT_OK" means that the user has accepted it. */
@Component({
  selector: 'app-user-agreement-dialog',
  imports: [
    MatButton,
    MatCheckbox,
    MatDialogActions,
    MatDialogClose,
    MatDialogContent,
    MatDialogTitle,
    MatIcon,
    TranslatePipe,
  ],
  templateUrl: './user-agreement-dialog.component.html',
  styleUrl: './user-agreement-dialog.component.scss',
})
export class UserAgreementDialogComponent implements DialogScreen<
  SozlesmeDialogVerisi,
  'AGREEMENT_OK' | ''
> {
  readonly data = inject<SozlesmeDialogVerisi>(MAT_DIALOG_DATA);
  readonly dialogRef = inject<MatDialogRef<unknown, 'AGREEMENT_OK' | ''>>(MatDialogRef);

  protected readonly check_agreement = signal(false);
  protected readonly check_agreement_alert = signal(false);

  constructor() {
    this.dialogRef.updateSize('480px');
  }

  protected AcceptAgreement(): void {
    if (this.check_agreement()) this.dialogRef.close('AGREEMENT_OK');
    else this.check_agreement_alert.set(true);
  }
}
