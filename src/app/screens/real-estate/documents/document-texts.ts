import { UtilityFunctions } from '../../../core/helpers/utility-functions';
import { siteAddress } from './verification-link';

/** As "05.03.2026". */
export const shortDate = (date: Date | string): string =>
  UtilityFunctions.formatDateJustDate(date, '.');

const twoDecimals = { minimumFractionDigits: 2, maximumFractionDigits: 2 };

/** As "1,234,567.50", whatever the device's language. A missing amount stays empty: it isn't zero. */
export function amountText(amount: number | string | null | undefined): string {
  if ((amount ?? '') === '' || Number.isNaN(Number(amount))) return '';
  return Number(amount).toLocaleString('en-US', twoDecimals);
}

/**
 * Writes an amount with kuruş as "1.234.567,50", whatever the device's language. Anything else stays as
 * it is: whole amounts, and numbers that are none, such as a year.
 */
export const withKurus = <T extends number | string | null | undefined>(amount: T): T | string =>
  Number(amount) % 1
    ? Number(amount).toLocaleString('tr-TR', { ...twoDecimals, maximumFractionDigits: 20 })
    : amount;

/** As "1.234,50 m2", whatever the device's language. An area that the register doesn't have stays empty. */
export const areaText = (area: string | null | undefined, unit = ''): string =>
  Number(area) > 0 ? Number(area).toLocaleString('tr-TR', twoDecimals) + unit : '';

/** Ends a document whose QR code stands above it. */
export const verificationSentence = (code: string): string =>
  `Bu belgeyi akıllı telefonunuzdan karekod tarama programları ile yukarıdaki barkodu taratarak; veya Morvela anasayfasından (${siteAddress()} adresinden) ${code} kodunu Online İşlemler alanına yazarak doğrulayabilirsiniz.`;
