// Reads lists out of answers. A list may be missing, which means that there is nothing. Anything else
// in its place throws: taken for a missing one, it would say "none found".
import { TasinmazSayfasi } from './records-land';

const isRecord = (value: unknown): boolean =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const isNothing = (value: unknown): boolean => !value || (Array.isArray(value) && !value.length);

const unreadable = () => new TypeError('An answer holds something else where records belong');

/** The record in which an answer wraps its list. */
export function wrapperIn<T extends object>(value: T | null | undefined): T | undefined {
  if (isNothing(value)) return undefined;
  if (isRecord(value)) return value ?? undefined;
  throw unreadable();
}

export function rowsIn<Row extends object>(list: Row[] | null | undefined): Row[] {
  if (!list) return [];
  if (Array.isArray(list) && list.every(isRecord)) return list;
  throw unreadable();
}

/** The rows of a page of real estates. */
export const estatesIn = <Row extends object>(
  page: TasinmazSayfasi<Row> | null | undefined,
): Row[] => rowsIn(wrapperIn(wrapperIn(page)?.TasinmazList)?.Tasinmaz);
