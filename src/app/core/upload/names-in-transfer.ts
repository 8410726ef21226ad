import { inject, InjectionToken, signal } from '@angular/core';
import { AuthenticationService } from '../session/authentication.service';

/**
 * The files whose transfer goes on by itself, also after its screen was left. Only the end of the
 * session stops it.
 */
export const NAMES_IN_TRANSFER = new InjectionToken('names in transfer', {
  factory: () => {
    const names = signal<readonly string[]>([]);
    inject(AuthenticationService).ended.subscribe(() => names.set([]));
    return names;
  },
});
