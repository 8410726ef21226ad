import { inject, Injectable } from '@angular/core';
import { CihazService } from '../device/cihaz.service';
import { MessageService } from '../messages/message.service';

/** Hands exported files to the user, each under a name of its own. */
@Injectable({ providedIn: 'root' })
export class ExportedFiles {
  private readonly cihaz = inject(CihazService);
  private readonly messages = inject(MessageService);

  save(file: Blob, baseName: string, extension: string): void {
    this.cihaz
      .downloadFile(file, `${baseName}_${Date.now()}.${extension}`)
      .catch(() => this.messages.showError('app_exported_files_ts_1'));
  }
}
