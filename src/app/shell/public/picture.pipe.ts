import { inject, Pipe, PipeTransform } from '@angular/core';
import { IcerikYonetimService } from '../../core/api/icerik-yonetim.service';
import { Gorselli } from '../../core/api/records-site';

/**
 * Gives a data URL when the record includes its picture's bytes, and else the picture's address on
 * the server.
 */
@Pipe({ name: 'picture' })
export class PicturePipe implements PipeTransform {
  private readonly icerik = inject(IcerikYonetimService);

  transform(record: Gorselli): string | null {
    return record.GorselData
      ? (this.icerik.settingGorselUrl({ ...record })[0]?.GorselUrl ?? null)
      : this.icerik.getImageUrl(record);
  }
}
