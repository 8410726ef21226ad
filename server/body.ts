/**
 * What a request body must hold. The server refuses a body with a missing, an unknown or a wrongly
 * typed field, so that a mistake in the application shows at once.
 */
export type Check<T> = (value: unknown, where: string) => T;
type Checked<C> = C extends Check<infer T> ? T : never;

export class WrongBody extends Error {}

/** Names only the value's type, because the message is logged and the value may be a password. */
const refuse = (where: string, wanted: string, value: unknown): never => {
  const got = value === undefined ? 'nothing' : value === null ? 'null' : typeof value;
  throw new WrongBody(`${where}: ${wanted} expected, got ${got}`);
};

const primitive =
  <T>(type: 'string' | 'number' | 'boolean'): Check<T> =>
  (value, where) =>
    typeof value === type ? (value as T) : refuse(where, type, value);

export const text = primitive<string>('string');
export const number = primitive<number>('number');
export const flag = primitive<boolean>('boolean');

/** Identifiers travel as numbers or as texts. */
export const id: Check<number> = (value, where) =>
  (typeof value === 'number' || (typeof value === 'string' && value.trim() !== '')) &&
  Number.isFinite(Number(value))
    ? Number(value)
    : refuse(where, 'identifier', value);

/** A date sent as text, in the ISO form or in the long form with the time zone. */
export const moment: Check<Date> = (value, where) => {
  const date = new Date(text(value, where));
  return Number.isNaN(date.getTime()) ? refuse(where, 'date', value) : date;
};

export const anything: Check<unknown> = (value, where) =>
  value === undefined ? refuse(where, 'value', value) : value;

export const nothing: Check<null> = (value, where) =>
  value === null ? null : refuse(where, 'null', value);

export const oneOf =
  <const T extends (string | number | boolean)[]>(...values: T): Check<T[number]> =>
  (value, where) =>
    values.includes(value as T[number])
      ? (value as T[number])
      : refuse(where, values.map((one) => JSON.stringify(one)).join(' or '), value);

export const either =
  <A, B>(first: Check<A>, second: Check<B>): Check<A | B> =>
  (value, where) => {
    try {
      return first(value, where);
    } catch {
      return second(value, where);
    }
  };

export const orNull = <T>(check: Check<T>): Check<T | null> => either(nothing, check);

/** A field that may be left out. */
export const optional =
  <T>(check: Check<T>): Check<T | undefined> =>
  (value, where) =>
    value === undefined ? undefined : check(value, where);

export const list =
  <T>(check: Check<T>): Check<T[]> =>
  (value, where) =>
    Array.isArray(value)
      ? value.map((one, index) => check(one, `${where}[${index}]`))
      : refuse(where, 'list', value);

/** Checks bytes sent as a list of numbers. There may be millions, so `list(number)` is too slow. */
export const bytes: Check<Buffer> = (value, where) => {
  if (
    !Array.isArray(value) ||
    !value.every((one) => Number.isInteger(one) && one >= 0 && one < 256)
  ) {
    throw new WrongBody(`${where}: list of bytes expected`);
  }
  return Buffer.from(value as number[]);
};

/** Parses a field that is sent as JSON text, then checks its content. */
export const json =
  <T>(check: Check<T>): Check<T> =>
  (value, where) => {
    let parsed: unknown;
    try {
      parsed = JSON.parse(text(value, where));
    } catch {
      return refuse(where, 'JSON text', value);
    }
    return check(parsed, where);
  };

type Fields = Record<string, Check<unknown>>;
type Values<F extends Fields> = { [Name in keyof F]: Checked<F[Name]> };

const object = (value: unknown, where: string): Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)
    ? (value as Record<string, unknown>)
    : refuse(where, 'record', value);

const pick = <F extends Fields>(record: Record<string, unknown>, fields: F, where: string) =>
  Object.fromEntries(
    Object.entries(fields).map(([name, check]) => [name, check(record[name], `${where}.${name}`)]),
  ) as Values<F>;

/** A record with these fields and no others. */
export const record =
  <F extends Fields>(fields: F): Check<Values<F>> =>
  (value, where) => {
    const given = object(value, where);
    const unknown = Object.keys(given).filter((name) => !(name in fields));
    if (unknown.length) throw new WrongBody(`${where}: unknown ${unknown.join(', ')}`);
    return pick(given, fields, where);
  };

/** Checks the given fields and ignores all others, for list rows that screens send back whole. */
export const row =
  <F extends Fields>(fields: F): Check<Values<F>> =>
  (value, where) =>
    pick(object(value, where), fields, where);
