import { settings } from '../../../../environments/settings';

/** Where the public site is for everybody. On a phone the page itself comes from the package. */
export const siteAddress = (): string => settings.publicAddress || location.origin;

/** Opens the registered document for whoever scans its QR code. */
export const verificationLink = (code: string | number): string =>
  `${siteAddress()}/?belge=${code}`;
