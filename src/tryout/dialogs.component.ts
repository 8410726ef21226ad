import { Component } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { injectDialogs } from '../app/core/dialogs';
import { BelgeEkleDialogComponent } from '../app/shared/belge-ekle-dialog/belge-ekle-dialog.component';
import { UploadDialogComponent } from '../app/shared/upload-dialog/upload-dialog.component';

/** Opens the dialogs with files, as their screens do, on the development server. */
@Component({
  selector: 'app-dialogs',
  imports: [MatButton],
  host: { class: 'page' },
  template: `
    <button matButton="filled" (click)="addToApplication()">Başvuruya belge ekle</button>
    <button matButton="filled" (click)="editDocuments()">Belgeleri düzenle</button>
  `,
})
export class DialogsComponent {
  private readonly dialogs = injectDialogs();
  private readonly item = { belgeList: [] };

  protected addToApplication(): void {
    this.dialogs.open(
      BelgeEkleDialogComponent,
      { selectedItem: { BasvuruId: 2260678 } },
      { disableClose: true, width: '65vw', height: '65vh', panelClass: 'mobile-fullscreen' },
    );
  }

  protected editDocuments(): void {
    const { componentInstance } = this.dialogs.open(
      UploadDialogComponent,
      { item: this.item },
      { width: '65vw', maxHeight: '75vh', panelClass: 'mobile-fullscreen' },
    );
    Object.assign(componentInstance, {
      columns: [
        { key: 'BelgeAdi', value: 'app_upload_dialog_ts_1', showOnCardView: true },
        { key: 'Boyut', value: 'app_upload_dialog_ts_2', showOnCardView: true },
      ],
      Ad: 'BelgeAdi',
      downloadButton: true,
      convertUnit8Array: true,
    });
  }
}
