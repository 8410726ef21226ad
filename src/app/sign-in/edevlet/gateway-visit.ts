import { DOCUMENT, inject } from '@angular/core';
import { CihazService } from '../../core/device/cihaz.service';

/** Kept in local storage, because a phone may end the application while the gateway is open. */
const key = 'EDevlet';

/**
 * Opens the gateway. Its address has a `state` that only this device learns and that comes back
 * with the token, so a link from somebody else can't sign the user into a foreign account.
 */
export function injectOpenGateway() {
  const document = inject(DOCUMENT);
  const cihaz = inject(CihazService);
  return (address: string): void => {
    const { href, protocol, searchParams } = new URL(address, document.baseURI);
    if (!/^https?:$/.test(protocol)) throw new Error(`Not an address of the web: ${href}`);
    localStorage.setItem(key, searchParams.get('state') ?? '');
    if (cihaz.hasBridge) cihaz.openLinkInBrowser(href);
    else document.location.assign(href);
  };
}

/** Gives the state of the visit that began on this device, and forgets it; null when none did. */
export function endVisit(): string | null {
  const state = localStorage.getItem(key);
  localStorage.removeItem(key);
  return state;
}
