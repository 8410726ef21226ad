import { settings } from '../../../../environments/settings';

/**
 * The public address of the site. `location.origin` is no use on a phone, where the page is served
 * from the package.
 */
export const siteAddress = (): string => settings.publicAddress || location.origin;

/** The link in a document's QR code, which opens the registered document. */
export const verificationLink = (code: string | number): string =>
  `${siteAddress()}/?belge=${code}`;
