import { UtilityFunctions } from '../../../core/helpers/utility-functions';
import { siteAddress } from './verification-link';

/** As "05.03.2026". */
export const shortDate = (date: Date | string): string =>
  UtilityFunctions.formatDateJustDate(date, '.');

/** As "1,234,567.50", whatever the device's language. */
export const amountText = (amount: number | string): string =>
  Number(amount).toLocaleString('en-US', { minimumFractionDigits: 2, maximumFractionDigits: 2 });

/** Ends a document whose QR code stands above it. */
export const verificationSentence = (code: string): string =>
  `Bu belgeyi akıllı telefonunuzdan karekod tarama programları ile yukarıdaki barkodu taratarak; veya Morvela anasayfasından (${siteAddress()} adresinden) ${code} kodunu Online İşlemler alanına yazarak doğrulayabilirsiniz.`;
