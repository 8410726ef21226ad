import { inject, Pipe, PipeTransform } from '@angular/core';
import { GenelService } from '../../../core/api/genel.service';
import { Id } from '../../../core/api/records';
import { lower } from '../../../core/text/turkish';

/** Writes a ten-digit number as 0532 123 45 67. */
@Pipe({ name: 'telefonFormat' })
export class TelefonFormatPipe implements PipeTransform {
  private readonly genel = inject(GenelService);

  transform(value: Id | null | undefined): string {
    if (value === null || value === undefined || value === 'undefined') return '';
    return this.genel.format('0XXX XXX XX XX', value);
  }

  /** Formats a field's value if the field's name says that it is a phone number. */
  bindData(name: string | null, value: Id | null): Id | null {
    return lower(name ?? '').includes('telefon') ? this.transform(value) : value;
  }
}
