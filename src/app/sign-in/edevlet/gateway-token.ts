import { inject } from '@angular/core';
import { CanActivateFn, NavigationBehaviorOptions, RedirectCommand, Router } from '@angular/router';

/** The gateway's answer. The token identifies the user, and the state the device that began the sign-in. */
interface GatewayAnswer {
  token: string;
  state: string;
}

/**
 * Passes the gateway's token in the navigation's `info`, so that neither address nor history keeps
 * it.
 */
export const withToken = (token: string, state = ''): NavigationBehaviorOptions => ({
  info: { token, state } satisfies GatewayAnswer,
  replaceUrl: true,
});

/** The gateway's answer that came with the current navigation, or empty texts. */
export function injectGatewayAnswer(): GatewayAnswer {
  const info = inject(Router).currentNavigation()?.extras.info as GatewayAnswer | undefined;
  return info ?? { token: '', state: '' };
}

/** The gateway returns its token in the address. This guard removes it before the page opens. */
export const tokenOutOfAddress: CanActivateFn = ({ url, queryParamMap }) => {
  const token = queryParamMap.get('token');
  return (
    token === null ||
    new RedirectCommand(
      inject(Router).createUrlTree(url.map(String)),
      withToken(token, queryParamMap.get('state') ?? ''),
    )
  );
};
