import { BelgeKaydi } from '../../../core/api/records-applications';
import { EklenenDosyaModel } from '../../../core/upload/eklenen-dosya.model';
import { isDocumentName, isEqualFiles } from '../../../core/upload/picked-files';
import { UploadQueue } from '../../../core/upload/upload-queue';

/** A picked file, with the document that it was picked for. */
export class AttachedFile extends EklenenDosyaModel {
  constructor(
    file: File,
    queue: UploadQueue,
    readonly belge: BelgeKaydi,
  ) {
    super(file, queue, Number(belge.ordesabelgeid) || 0);
  }
}

/** Documents of one back-office type, such as both sides of a card, share their files. */
export const belongsTo = ({ belge }: AttachedFile, { ordesabelgeid }: BelgeKaydi): boolean =>
  belge.ordesabelgeid === ordesabelgeid;

export const belgeIsOk = (belge: BelgeKaydi, files: readonly AttachedFile[]): boolean =>
  files.some((file) => belongsTo(file, belge));

/** Why a picked file can't join those that are held, if it can't. */
export function faultOfFile(file: File, held: readonly AttachedFile[], maxFileSize: number) {
  if (!isDocumentName(file.name)) return 'kind';
  if (held.some((other) => isEqualFiles(other.file, file))) return 'twice';
  return file.size > maxFileSize ? 'size' : undefined;
}

/** The file's name and size, without the words in front. */
export const getEklenenDosyaAd = ({ FileName }: AttachedFile): string =>
  FileName.split(':')[1] ?? '';
