import { Component, inject, OnInit, signal } from '@angular/core';
import { MatButton } from '@angular/material/button';
import {
  MAT_DIALOG_DATA,
  MatDialogActions,
  MatDialogClose,
  MatDialogContent,
  MatDialogRef,
  MatDialogTitle,
} from '@angular/material/dialog';
import { TranslatePipe } from '@ngx-translate/core';
import { defer } from 'rxjs';
import { CihazService } from '../../core/device/cihaz.service';
import { DialogScreen } from '../../core/dialogs';
import { readAsBase64 } from '../../core/export/files';
import { GlobalService } from '../../core/global.service';
import { IndicatorService } from '../../core/indicator/indicator.service';
import { MessageService } from '../../core/messages/message.service';
import { byteList } from '../../core/upload/byte-list';
import {
  acceptedTypes,
  injectPickedFile,
  isDocumentName,
  typeOf,
} from '../../core/upload/picked-files';
import { ListeKolonu, ListeSatirButonu } from '../liste/descriptors';
import { ListeComponent } from '../liste/liste.component';

export interface UploadDialogVerisi {
  /** The dialog changes this list itself: documents with name, size and, as `Belge`, their content. */
  item: { belgeList: object[] };
  self?: unknown;
}

type BelgeSatiri = Record<string, unknown>;

/** Edits the documents of one record on the device; its opener sends them. */
@Component({
  selector: 'app-upload-dialog',
  imports: [
    ListeComponent,
    MatButton,
    MatDialogActions,
    MatDialogClose,
    MatDialogContent,
    MatDialogTitle,
    TranslatePipe,
  ],
  templateUrl: './upload-dialog.component.html',
})
export class UploadDialogComponent implements DialogScreen<UploadDialogVerisi, ''>, OnInit {
  readonly data = inject<UploadDialogVerisi>(MAT_DIALOG_DATA);
  readonly dialogRef = inject<MatDialogRef<unknown, ''>>(MatDialogRef);

  // The opener sets these right after opening, before the first rendering.
  columns: ListeKolonu[] = [
    { key: 'Ad', value: 'app_upload_dialog_ts_1', showOnCardView: true },
    { key: 'Boyut', value: 'app_upload_dialog_ts_2', showOnCardView: true },
  ];
  rowButtons: ListeSatirButonu<BelgeSatiri>[] = [];
  /** The fields of a row that hold name and size. */
  Ad = 'Ad';
  Boyut = 'Boyut';
  pageSize = 8;
  /** The largest file, in bytes. */
  size = 1_000_000;
  downloadButton = false;
  /** Keeps picked files as bytes in place of a data address. */
  convertUnit8Array = false;

  private readonly messages = inject(MessageService);
  private readonly indicator = inject(IndicatorService);
  private readonly cihaz = inject(CihazService);
  private readonly pickedFile = injectPickedFile();

  protected readonly accept = acceptedTypes(inject(GlobalService).UploaderSettings);
  /** The list as it was. */
  private readonly belgeList = [...(this.data.item.belgeList as BelgeSatiri[])];
  protected readonly rows = signal(this.belgeList);

  get totalCount(): number {
    return this.rows().length;
  }

  ngOnInit(): void {
    if (!this.downloadButton) return;
    this.columns = [
      ...this.columns,
      { key: 'downloadFile', value: 'app_upload_dialog_ts_3', showOnCardView: true },
    ];
    this.rowButtons = [
      ...this.rowButtons,
      {
        title: 'Dosyayı İndir',
        name: 'downloadFile',
        column: 'downloadFile',
        icon: 'icon_fileImport',
        func: (row) => this.downloadDocument(row),
      },
    ];
  }

  protected onItemDelete(row: BelgeSatiri): void {
    this.put(this.rows().filter((one) => one !== row));
  }

  protected rollBack(): void {
    this.put(this.belgeList);
  }

  protected add(picker: HTMLInputElement): void {
    const file = this.pickedFile(picker);
    if (!file) return;
    const row = { [this.Ad]: file.name, [this.Boyut]: String(file.size) };
    const refusal = this.refusalOf(file, row);
    if (refusal) {
      this.messages.showWarning(refusal);
      return;
    }
    defer(() => (this.convertUnit8Array ? readBytes(file) : readAddress(file)))
      .pipe(this.indicator.whileWaiting())
      .subscribe({
        next: (Belge) => this.put([...this.rows(), { ...row, Belge }]),
        error: (error: Error) =>
          this.messages.showWarning(`${file.name}: Hata alındı:${JSON.stringify(error.message)}`),
      });
  }

  private refusalOf(file: File, row: BelgeSatiri): string | undefined {
    if (file.size > this.size) return 'app_upload_dialog_ts_4';
    if (this.rows().some((one) => this.isSame(one, row))) return 'app_upload_dialog_ts_6';
    return isDocumentName(file.name) ? undefined : 'app_upload_dialog_ts_5';
  }

  private isSame(a: BelgeSatiri, b: BelgeSatiri): boolean {
    return a[this.Ad] === b[this.Ad] && Number(a[this.Boyut]) === Number(b[this.Boyut]);
  }

  private downloadDocument({ Belge, BelgeAdi }: BelgeSatiri): void {
    const name = String(BelgeAdi);
    const bytes = new Uint8Array((Belge as { data: number[] }).data);
    this.cihaz
      .downloadFile(new Blob([bytes], { type: typeOf(name) }), name)
      .catch(() => this.messages.showError('app_dosya_goruntuleme_ts_2'));
  }

  private put(rows: BelgeSatiri[]): void {
    this.data.item.belgeList.splice(0, Infinity, ...rows);
    this.rows.set([...rows]);
  }
}

const readBytes = async (file: File) => ({ data: byteList(await file.arrayBuffer()) });

const readAddress = async (file: File) =>
  `data:${file.type || 'application/octet-stream'};base64,${await readAsBase64(file)}`;
