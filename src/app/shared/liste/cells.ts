import { ListeKolonu } from './descriptors';

/** Rows are the screens' own records; the list reads their fields by name. */
export const field = (row: object, name: string | undefined): unknown =>
  name === undefined ? undefined : (row as Record<string, unknown>)[name];

/** The text of a cell; `translate` leaves a text that is no key as it is. */
export function cellText(
  column: ListeKolonu,
  row: object,
  translate: (key: string) => string,
): string {
  const value = field(row, column.key);
  if (!value) return ' ';
  const text = translate(textOf(value));
  return column.maxLength && text.length > column.maxLength
    ? `${text.slice(0, column.maxLength).trim()}...`
    : text;
}

/** A value as text; nothing for a missing one. */
export const textOf = (value: unknown): string =>
  // eslint-disable-next-line @typescript-eslint/no-base-to-string -- cells hold plain values
  value === undefined || value === null ? '' : String(value);
