import { Observable } from 'rxjs';
import { UploadItem, UploadQueue } from '../../../core/upload/upload-queue';
import { YuklemeSonucuModel } from '../../../core/upload/yukleme-sonucu.model';
import { AttachedFile } from '../rules/documents';
import { Uploaded } from '../rules/draft';

/**
 * Uploads the files and emits once, when each has been answered: the results in the order of their
 * arrival, or null if any failed. Unsubscribing cancels the transfers. `stored` gathers the files
 * that have arrived, and those aren't sent again.
 */
export const uploadFiles = (queue: UploadQueue, files: AttachedFile[], stored: Uploaded[]) =>
  new Observable<Uploaded[] | null>((subscriber) => {
    const missing = files.filter((file) => !stored.some((one) => one.file === file));
    let fileCounter = missing.length;
    const emitWhenAnswered = () => {
      if (fileCounter) return;
      const successful_files = stored.filter((one) => files.some((file) => one.file === file));
      subscriber.next(successful_files.length === files.length ? successful_files : null);
      subscriber.complete();
    };

    const onCompleteUploadItem = (item: UploadItem, response: string, status: number) => {
      const file = files.find(({ fileItem }) => fileItem === item);
      // A hotspot's own page comes with status 200 too, but names no stored file.
      const { filename, size } = new YuklemeSonucuModel(item, response).Response;
      if (file && status === 200 && filename && size !== undefined) {
        stored.push({ file, Response: { filename, size } });
      }
      fileCounter--;
      emitWhenAnswered();
    };
    queue.onCompleteItem = onCompleteUploadItem;
    queue.items.push(...missing.map(({ fileItem }) => fileItem));
    if (missing.length) queue.uploadAll();
    else emitWhenAnswered();

    return () => {
      queue.cancelAll();
      queue.clear();
    };
  });
