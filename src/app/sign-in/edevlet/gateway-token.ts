import { inject } from '@angular/core';
import { CanActivateFn, NavigationBehaviorOptions, RedirectCommand, Router } from '@angular/router';

/** Hands the gateway's token to the next page with the navigation alone: no address and no history keeps it. */
export const withToken = (token: string): NavigationBehaviorOptions => ({
  info: { token },
  replaceUrl: true,
});

/** The token that came with the navigation to the page that asks; empty when there was none. */
export function injectToken(): string {
  const info = inject(Router).currentNavigation()?.extras.info as { token?: string } | undefined;
  return info?.token ?? '';
}

/** The gateway can only put its token into the address: it is taken out before the page opens. */
export const tokenOutOfAddress: CanActivateFn = ({ url, queryParamMap }) => {
  const token = queryParamMap.get('token');
  return (
    token === null ||
    new RedirectCommand(inject(Router).createUrlTree(url.map(String)), withToken(token))
  );
};
