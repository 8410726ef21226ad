import { Component, DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { MatButton } from '@angular/material/button';
import {
  MAT_DIALOG_DATA,
  MatDialogActions,
  MatDialogClose,
  MatDialogContent,
  MatDialogRef,
  MatDialogTitle,
} from '@angular/material/dialog';
import { DomSanitizer, SafeResourceUrl } from '@angular/platform-browser';
import { TranslatePipe } from '@ngx-translate/core';
import type { TDocumentDefinitions } from 'pdfmake/interfaces';
import { defer } from 'rxjs';
import { GenelService } from '../../../../core/api/genel.service';
import { CihazService } from '../../../../core/device/cihaz.service';
import { DialogScreen } from '../../../../core/dialogs';
import { dataURItoBlob } from '../../../../core/export/files';
import { inTime } from '../../../../core/fetch-code';
import { UtilityFunctions } from '../../../../core/helpers/utility-functions';
import { IndicatorService } from '../../../../core/indicator/indicator.service';
import { MessageService } from '../../../../core/messages/message.service';
import { SessionEnd } from '../../../../core/session/session-end';
import { verificationLink } from '../verification-link';
import { completeDefinition } from './complete-definition';

export type DosyaGoruntulemeVerisi = {
  /** The code under which the document is registered. */
  file_uuid: string | number;
  /** The content of the QR code. The default is the document's verification link. */
  qrContent?: string | null;
} & (
  | { docDefinition: TDocumentDefinitions; base64Mu?: false }
  /** A finished PDF. */
  | { docDefinition: string; base64Mu: true }
);

/** Renders a document's PDF and saves it to the phone. Wide windows show it in the dialog. */
@Component({
  selector: 'app-dosya-goruntuleme',
  imports: [
    MatButton,
    MatDialogActions,
    MatDialogClose,
    MatDialogContent,
    MatDialogTitle,
    TranslatePipe,
  ],
  templateUrl: './dosya-goruntuleme.component.html',
  styleUrl: './dosya-goruntuleme.component.scss',
})
export class DosyaGoruntulemeComponent implements DialogScreen<DosyaGoruntulemeVerisi, undefined> {
  readonly data = inject<DosyaGoruntulemeVerisi>(MAT_DIALOG_DATA);
  readonly dialogRef = inject<MatDialogRef<unknown, undefined>>(MatDialogRef);

  private readonly service = inject(GenelService);
  private readonly cihaz = inject(CihazService);
  private readonly messages = inject(MessageService);
  private readonly sanitizer = inject(DomSanitizer);
  private readonly destroyRef = inject(DestroyRef);

  protected readonly qrImage = signal('');
  protected readonly address = signal<SafeResourceUrl | undefined>(undefined);

  constructor() {
    defer(() => this.makeFile())
      .pipe(
        inject(IndicatorService).whileWaiting(),
        inject(SessionEnd).untilItEnds(),
        takeUntilDestroyed(),
      )
      .subscribe({
        next: (file) => {
          if (this.cihaz.isMobile() || innerWidth < 768) this.save(file);
          else this.show(file);
        },
        error: (error: unknown) => {
          console.warn('The document could not be made', error);
          this.dialogRef.close();
          this.messages.showError('app_dosya_goruntuleme_ts_3');
        },
      });
  }

  private async makeFile(): Promise<Blob> {
    const { data } = this;
    if (data.base64Mu) return dataURItoBlob(`data:application/pdf;base64,${data.docDefinition}`);
    const { qrCode, renderPdf } = await inTime(import('../pdf'));
    this.qrImage.set(qrCode(data.qrContent || verificationLink(data.file_uuid)));
    const definition = completeDefinition(data.docDefinition, this.qrImage());
    return renderPdf(this.service.GeneratePdf(definition));
  }

  private save(file: Blob): void {
    this.dialogRef.close();
    this.cihaz.downloadFile(file, `${UtilityFunctions.guid()}.pdf`).then(
      () => this.messages.showSuccess('app_dosya_goruntuleme_ts_1'),
      () => this.messages.showError('app_dosya_goruntuleme_ts_2'),
    );
  }

  private show(file: Blob): void {
    const address = URL.createObjectURL(file);
    this.destroyRef.onDestroy(() => URL.revokeObjectURL(address));
    this.address.set(this.sanitizer.bypassSecurityTrustResourceUrl(address));
  }
}
