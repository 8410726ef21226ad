import { Component } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { injectDialogs } from '../app/core/dialogs';
import { BelgeEkleDialogComponent } from '../app/shared/belge-ekle-dialog/belge-ekle-dialog.component';
import { HisserehinListDialogComponent } from '../app/shared/hisserehin-list-dialog/hisserehin-list-dialog.component';
import { UploadDialogComponent } from '../app/shared/upload-dialog/upload-dialog.component';
import { UserAgreementDialogComponent } from '../app/shared/user-agreement-dialog/user-agreement-dialog.component';

/** Opens the shared dialogs, as their screens do, on the development server. */
@Component({
  selector: 'app-dialogs',
  imports: [MatButton],
  host: { class: 'page' },
  template: `
    <button matButton="filled" (click)="addToApplication()">Başvuruya belge ekle</button>
    <button matButton="filled" (click)="editDocuments()">Belgeleri düzenle</button>
    <button matButton="filled" (click)="showMortgages()">İpotekler</button>
    <button matButton="filled" (click)="showAgreement()">Sözleşme</button>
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

  protected showMortgages(): void {
    const mortgage = (RehinID: number) => ({
      RehinID,
      Alacakli: 'Anadolu Konut Bankası Anonim Şirketi',
      Borc: '1,250,000.00',
      MiktarBirim: 'TL',
      Faiz: '%1,89 değişken',
      BaslamaSekilAd: 'İpotek tesisi',
      YevmiyeTarihi: '2021-03-05T09:07:30',
    });
    this.dialogs.open(
      HisserehinListDialogComponent,
      {
        items: [1, 2, 3].map(mortgage),
        selectedTasinmaz: { zeminId: 1, zeminHisseId: 1, kurumId: 1, kurum: 'Çankaya' },
      },
      { width: '65vw', maxWidth: '65vw', maxHeight: '75vh', panelClass: 'mobile-fullscreen' },
    );
  }

  protected showAgreement(): void {
    this.dialogs.open(
      UserAgreementDialogComponent,
      { title: 'sozlesme_5_baslik', agreement_content: 'sozlesme_5_sozlesme' },
      { width: '700px', panelClass: 'mobile-fullscreen' },
    );
  }
}
