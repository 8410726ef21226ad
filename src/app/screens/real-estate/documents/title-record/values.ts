import type { TapuBilgisi, TapuIslemi } from '../../../../core/api/records-title';
import { UtilityFunctions } from '../../../../core/helpers/utility-functions';

type NumberText = string | null | undefined;

/** The server sends numbers as strings. A missing or empty one counts as 0. */
const read = (text: NumberText): number => Number(text ?? 0);
const readable = (...texts: NumberText[]): boolean => texts.every((text) => !isNaN(read(text)));

export const withDecimals = (text: NumberText): string =>
  readable(text) ? read(text).toFixed(2) : (text ?? '');

/** Reads digits as a BigInt, because after many inheritances a share is too long for a number. */
const whole = (text: NumberText): string =>
  /^\d+$/.test(text ?? '') ? String(BigInt(text ?? '')) : read(text).toFixed(0);

/** Formats a share as "1/4". Returns a space when either part isn't a number. */
export const share = (part: NumberText, of: NumberText): string =>
  readable(part, of) ? `${whole(part)}/${whole(of)}` : ' ';

/** The owner's part of the whole area, with two decimals. */
export function shareOfArea(area: NumberText, part: NumberText, of: NumberText): string {
  const own = (read(area) * read(part)) / read(of);
  return (Number.isFinite(own) ? own : 0).toFixed(2);
}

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
