import { inject, Pipe, PipeTransform } from '@angular/core';
import { GenelService } from '../../../core/api/genel.service';
import { Id } from '../../../core/api/records';
import { lower } from '../../../core/text/turkish';
import { phoneDigits } from '../../../shared/forms/mask';

/** Writes a Turkish number as 0532 123 45 67, and any other as it is. */
@Pipe({ name: 'telefonFormat' })
export class TelefonFormatPipe implements PipeTransform {
  private readonly genel = inject(GenelService);

  transform(value: Id | null | undefined): string {
    if (value === null || value === undefined || value === 'undefined') return '';
    const digits = phoneDigits(String(value));
    return /^\d{0,10}$/.test(digits) ? this.genel.format('0XXX XXX XX XX', digits) : digits;
  }

  /** Formats a field's value if the field's name says that it is a phone number. */
  bindData(name: string | null, value: Id | null): Id | null {
    return lower(name ?? '').includes('telefon') ? this.transform(value) : value;
  }
}
