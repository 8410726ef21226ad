import { ListeDurumu, ListeKolonu } from './descriptors';

/** What the list itself reads of a row, and writes: `guid` and `seciliMi`. */
export interface ListRow {
  /** Tells the row from others; `guid` does where there is none. */
  ID?: unknown;
  guid?: string;
  seciliMi?: boolean;
  secimYapilamasin?: boolean;
  zeminHisseId?: unknown;
  kurum?: unknown;
  Kurum?: unknown;
  malikId?: unknown;
  Silindi?: unknown;
  SelectRowBorderPaint?: boolean;
  BoldRow?: boolean;
}

/** Rows are the screens' own records; their fields are read by name, as "Ada" or "BagimsizBolum.No". */
export const field = (row: object, name: string | undefined): unknown =>
  name
    ?.split('.')
    .reduce<unknown>((value, part) => (value as Record<string, unknown> | null)?.[part], row);

export const statusOf = ({ status }: ListeKolonu, row: object): ListeDurumu | undefined =>
  status && (field(row, status.field) ? status.set : status.unset);

/** The text of a cell; `translate` leaves a text that is no key as it is. */
export function cellText(
  column: ListeKolonu,
  row: object,
  translate: (key: string) => string,
): string {
  const value = statusOf(column, row)?.text ?? field(row, column.key);
  if (!value) return ' ';
  const text = typeof value === 'string' ? translate(value) : textOf(value);
  return column.maxLength && text.length > column.maxLength
    ? `${text.slice(0, column.maxLength).trim()}...`
    : text;
}

/**
 * For the screen only. Numbers joined by commas must not break within a number, which would read as
 * another one.
 */
export const breakable = (text: string): string => text.replace(/,(?=\d{6})/g, ',\u200b');

/** A value as text; nothing for a missing one. */
export const textOf = (value: unknown): string =>
  // eslint-disable-next-line @typescript-eslint/no-base-to-string -- cells hold plain values
  value === undefined || value === null ? '' : String(value);

const plainLetters: Record<string, string> = {
  ...{ İ: 'I', Ş: 'S', Ç: 'C', Ğ: 'G', Ü: 'U', Ö: 'O' },
  ...{ ı: 'i', ş: 's', ç: 'c', ğ: 'g', ü: 'u', ö: 'o' },
  ...{ '&': '-', ' ': '-' },
};

/** A class name made from a heading: "Kurum Adı" gives Kurum-Adi. */
export const text_to_Class = (text: string): string =>
  text.replace(/[İŞÇĞÜÖışçğüö& ]/g, (letter) => plainLetters[letter] ?? letter).trim();
