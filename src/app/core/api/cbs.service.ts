import { Injectable } from '@angular/core';
import { ApiService } from './api-service';
import { Id } from './records';
import { CbsCevabi } from './records-land';

/** Looks up the location of real estates. */
@Injectable({ providedIn: 'root' })
export class CbsService extends ApiService {
  protected readonly apibase = '/cbs/api';

  GetirTasinmazCbsData(zeminId: Id) {
    return this.post<CbsCevabi>('GetirTasinmazCbsData', { zeminId });
  }
}
