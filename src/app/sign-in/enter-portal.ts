import { inject } from '@angular/core';
import { Router } from '@angular/router';
import { OturumCevabi } from '../core/api/records';
import { AuthenticationService } from '../core/session/authentication.service';
import { injectMayEndSession } from '../core/session/may-end-session';
import { endVisit } from './edevlet/gateway-visit';

/**
 * Stores the session and opens the user's portal after a sign-in. It asks first where that would end an
 * earlier session that still sends a project.
 * Returns false, and does nothing, when the answer has no session.
 */
export function injectEnterPortal() {
  const session = inject(AuthenticationService);
  const router = inject(Router);
  const mayEndSession = injectMayEndSession();
  return ({ success, token, refreshToken }: OturumCevabi, portal: string): boolean => {
    if (!success || !token || !refreshToken) return false;
    endVisit();
    mayEndSession().subscribe(() => {
      session.setToken({ token, refreshToken });
      void router.navigateByUrl(`/${portal.toLowerCase()}`, { replaceUrl: true });
    });
    return true;
  };
}
