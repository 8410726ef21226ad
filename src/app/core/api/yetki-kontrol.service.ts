import { Injectable } from '@angular/core';
import { ApiService } from './api-service';
import { ApiCevabi } from './records';

/** Whether the user may act for a company. */
@Injectable({ providedIn: 'root' })
export class YetkiKontrolService extends ApiService {
  protected readonly apibase = '/genel/api';

  YetkiKontrol(mersis_no: string) {
    return this.submit<ApiCevabi<{ unvan: string; vergino: string } | string>>('YetkiKontrol', {
      mersis_no,
    });
  }
}
