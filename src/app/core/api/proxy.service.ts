import { Injectable } from '@angular/core';
import { environment } from '../../../environments/environment';
import { ApiService } from './api-service';

const { protocol, hostname } = new URL(environment.apihost);

/** Map pictures, which come from the server's host on a port of their own. */
@Injectable({ providedIn: 'root' })
export class ProxyService extends ApiService {
  protected override readonly apihost = `${protocol}//${hostname}`;
  protected readonly apibase = ':8080/proxy';

  /** `prm` is put into the URL without encoding. */
  WmsProxy(prm: string) {
    return this.get<{ success: boolean; message?: string; data?: number[] }>(`wms?prm=${prm}`);
  }
}
