import { humanFileSize } from './picked-files';
import { UploadItem, UploadQueue } from './upload-queue';

/** A file that was picked for an upload list. */
export class EklenenDosyaModel {
  readonly FileName: string;
  readonly fileItem: UploadItem;

  constructor(
    readonly file: File,
    readonly fileUploader: UploadQueue,
    readonly BelgeTip: number | null = null,
  ) {
    this.FileName = `Eklenen dosya :${file.name} (${humanFileSize(file.size, true)})`;
    this.fileItem = new UploadItem(file, fileUploader.url);
  }
}
