import { LiveAnnouncer } from '@angular/cdk/a11y';
import { inject } from '@angular/core';
import { MessageService } from '../messages/message.service';

/** The kinds of documents that the registry takes; a name like "scan.Pdf" is none of them. */
const documentName = /\.(gif|bmp|jpg|jpeg|png|pdf|GIF|BMP|JPG|JPEG|PNG|PDF)$/;

export const isDocumentName = (name: string): boolean => documentName.test(name);

/** Whether somebody picked the same file of the device twice. */
export const isEqualFiles = (a: File, b: File): boolean =>
  a.name === b.name && a.size === b.size && a.lastModified === b.lastModified && a.type === b.type;

/** What a file picker offers. */
export const acceptedTypes = (settings: { allowedMimeType?: string[] }): string =>
  settings.allowedMimeType?.join(',') ??
  'application/pdf , image/jpg , image/jpeg , image/png , image/bmp , image/gif ';

/** "1.5 kB", or "1.5 KiB" in units of 1024. */
export function humanFileSize(bytes: number, decimal: boolean): string {
  const base = decimal ? 1000 : 1024;
  if (bytes < base) return `${bytes} B`;
  const units = Array.from('KMGTPEZY', (unit) => (decimal ? `${unit}B` : `${unit}iB`));
  if (decimal) units[0] = 'kB';
  let size = bytes / base;
  let unit = 0;
  while (size >= base && unit < units.length - 1) {
    size /= base;
    unit++;
  }
  return `${size.toFixed(1)} ${units[unit] ?? ''}`;
}

/** The MIME type of a document, by the end of its name. */
export function typeOf(name: string): string {
  const end = name.slice(name.lastIndexOf('.') + 1).toLowerCase();
  if (end === 'pdf') return 'application/pdf';
  return `image/${end === 'jpg' ? 'jpeg' : end}`;
}

/**
 * Takes the file that was picked, and has a screen reader say its name. An empty file is no document,
 * so the user is told to pick another.
 */
export function injectPickedFile() {
  const announcer = inject(LiveAnnouncer);
  const messages = inject(MessageService);
  return (picker: HTMLInputElement): File | undefined => {
    const file = picker.files?.[0];
    // Empty the input, or picking the same file again fires no change.
    picker.value = '';
    if (file?.size === 0) {
      messages.showWarning('app_picked_file_1');
      return undefined;
    }
    if (file) void announcer.announce(file.name);
    return file;
  };
}
