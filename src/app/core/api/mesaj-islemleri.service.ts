import { Injectable } from '@angular/core';
import { NEVER, Observable } from 'rxjs';

/** Never emits. Use `GetAktifKullanicininSmsLogAdet` to get the number of messages. */
@Injectable({ providedIn: 'root' })
export class MesajIslemleriService {
  getMessageCount(): Observable<never> {
    return NEVER;
  }
}
