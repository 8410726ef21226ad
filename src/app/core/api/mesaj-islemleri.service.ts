import { Injectable } from '@angular/core';
import { NEVER, Observable } from 'rxjs';

/** Says nothing: who wants the number of messages asks `GetAktifKullanicininSmsLogAdet`. */
@Injectable({ providedIn: 'root' })
export class MesajIslemleriService {
  getMessageCount(): Observable<never> {
    return NEVER;
  }
}
