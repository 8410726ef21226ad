import { UtilityFunctions } from '../../../core/helpers/utility-functions';
import { siteAddress } from './verification-link';

/** As "05.03.2026". */
export const shortDate = (date: Date | string): string =>
  UtilityFunctions.formatDateJustDate(date, '.');

/** As "1,234,567.50", whatever the device's language. A missing amount stays empty: it isn't zero. */
export function amountText(amount: number | string | null | undefined): string {
  if ((amount ?? '') === '' || Number.isNaN(Number(amount))) return '';
  const decimals = { minimumFractionDigits: 2, maximumFractionDigits: 2 };
  return Number(amount).toLocaleString('en-US', decimals);
}

/** Ends a document whose QR code stands above it. */
export const verificationSentence = (code: string): string =>
  `Bu belgeyi akıllı telefonunuzdan karekod tarama programları ile yukarıdaki barkodu taratarak; veya Morvela anasayfasından (${siteAddress()} adresinden) ${code} kodunu Online İşlemler alanına yazarak doğrulayabilirsiniz.`;
