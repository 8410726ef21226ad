import { Injectable } from '@angular/core';
import { environment } from '../../environments/environment';

/** The bridge to the phone. */
@Injectable({ providedIn: 'root' })
export class CihazService {
  isMobile(): boolean {
    return environment.isMobile;
  }
}
