import type { TapuBilgisi, TapuIslemi } from '../../../../core/api/records-title';
import { UtilityFunctions } from '../../../../core/helpers/utility-functions';

type NumberText = string | null | undefined;

/** The server sends numbers as strings. */
const readable = (...texts: NumberText[]): boolean =>
  texts.every((text) => (text ?? '') !== '' && !isNaN(Number(text)));

/** An area with two decimals. An area of 0 is one that the register doesn't have, and stays empty. */
export const withDecimals = (text: NumberText): string =>
  readable(text) ? sizeText(Number(text)) : (text ?? '');

const sizeText = (size: number): string => (size > 0 && isFinite(size) ? size.toFixed(2) : '');

/** Reads digits as a BigInt, because after many inheritances a share is too long for a number. */
const whole = (text: NumberText): string =>
  /^\d+$/.test(text ?? '') ? String(BigInt(text ?? '')) : Number(text).toFixed(0);

/** Formats a share as "1/4". Returns a space when either part is missing or isn't a number. */
export const share = (part: NumberText, of: NumberText): string =>
  readable(part, of) ? `${whole(part)}/${whole(of)}` : ' ';

/** The owner's part of the whole area, with two decimals. It stays empty when either isn't known. */
export const shareOfArea = (area: NumberText, part: NumberText, of: NumberText): string =>
  readable(area, part, of) ? sizeText((Number(area) * Number(part)) / Number(of)) : '';

/**
 * Spells out the suffixes K (village) and M (neighbourhood), as in "SELVİLİ K". Other names are
 * returned unchanged.
 */
export function placeName(name: string | null | undefined): string {
  const [first = '', kind] = name?.split(' ') ?? [];
  if (kind === 'K') return `${first} Köyü`;
  return kind === 'M' ? `${first} Mah.` : (name ?? '');
}

/** The height of a row with two texts, estimated from the last line of the longer one. */
export function rowHeight(first: string | null | undefined, second?: string | null): number | '*' {
  const rest = Math.max(first?.length ?? 0, second?.length ?? 0);
  return rest > 27 && rest % 28 ? 4 * (rest % 28) : '*';
}

/** Describes the transaction by which a share was gained or lost, or returns "-" for none. */
export function transaction(entry: TapuIslemi | undefined, separator: string): string {
  if (!entry || String(entry.ID) === '0') return '-';
  const { IslemTanimAd, Yevmiye } = entry;
  const date = UtilityFunctions.formatDateJustDate(Yevmiye?.Tarih, separator);
  return [IslemTanimAd, date, Yevmiye?.YevmiyeNo].join(' ');
}

/** Describes a real estate in one line, leaving out the fields that are missing. */
export const describe = (record: TapuBilgisi): string =>
  [
    record.Kurum,
    record.Mahalle,
    record.TapuBolumDurum && `(${record.TapuBolumDurum})`,
    record.Ada && `${record.Ada} Ada`,
    record.Parsel && `${record.Parsel} Parsel`,
    record.BagimsizBolum?.No && `${record.BagimsizBolum.No} nolu Bağ. Bölüm`,
  ]
    .filter(Boolean)
    .join(' - ');
