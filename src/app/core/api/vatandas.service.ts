import { Injectable } from '@angular/core';
import { ApiService } from './api-service';

/** The citizens' area of the server, which has no operations yet. */
@Injectable({ providedIn: 'root' })
export class VatandasService extends ApiService {
  protected readonly apibase = '/vatandas/api';
}
