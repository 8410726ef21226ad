import { inject } from '@angular/core';
import { Router } from '@angular/router';
import { OturumCevabi } from '../core/api/records';
import { AuthenticationService } from '../core/session/authentication.service';
import { endVisit } from './edevlet/gateway-visit';

/**
 * What follows every successful sign-in: the session is stored and the user's portal opens.
 * False when the answer brings no session: then nothing has happened.
 */
export function injectEnterPortal() {
  const session = inject(AuthenticationService);
  const router = inject(Router);
  return ({ success, token, refreshToken }: OturumCevabi, portal: string): boolean => {
    if (!success || !token || !refreshToken) return false;
    endVisit();
    session.setToken({ token, refreshToken });
    void router.navigateByUrl(`/${portal.toLowerCase()}`, { replaceUrl: true });
    return true;
  };
}
