import { dateParts, isReadable, readDayFirst } from '../text/dates';
import { lower, upper } from '../text/turkish';

type DateValue = Date | string | null | undefined;

interface PdfBuilder<Definition, Made> {
  createPdf(definition: Definition): Made;
}
interface Pdf {
  download(): unknown;
  open(target?: Window | null): unknown;
}

/** What a table of a PDF takes; numbers stay numbers. */
export interface PrintCell {
  text: string | number;
  alignment: 'center';
  fillColor: string;
}

/** Small functions that all screens share. */
export class UtilityFunctions {
  /**
   * Sorts records by the field at the end of the path, or plain values. Numbers sort as numbers,
   * texts by their first letter alone: names with the same initial keep the server's order.
   */
  static compareValues(path: readonly string[], order = 'asc'): (a: unknown, b: unknown) => number {
    const direction = order === 'desc' ? -1 : 1;
    return (a, b) => direction * compare(valueAt(a, path), valueAt(b, path));
  }

  static formatDateJustDate(value: DateValue, separator = '-', withTime = false): string {
    return written(toDate(value), value, ({ day, month, year, time }) =>
      [day, month, year, ...(withTime ? [time] : [])].join(separator),
    );
  }

  /** `format` is "ggaayyyy" for the day first, anything else for the year first. */
  static tarihFormatlandir(
    value: DateValue,
    separator = '-',
    format = 'ggaayyyy',
    withTime = true,
    dayFirstInput = false,
    inputSeparator = '-',
  ): string {
    const date =
      dayFirstInput && typeof value === 'string'
        ? readDayFirst(value, inputSeparator)
        : toDate(value);
    return written(date, value, ({ day, month, year, time }) => {
      const parts = format === 'ggaayyyy' ? [day, month, year] : [year, month, day];
      return parts.join(separator) + (withTime ? ` ${time}` : '');
    });
  }

  /** 2021-03-05 14:07:33, in the device's own time. */
  static isoStrToCurrentTime(text: string): string {
    return written(
      toDate(text),
      text,
      ({ day, month, year, time, seconds }) => `${year}-${month}-${day} ${time}:${seconds}`,
    );
  }

  /** MALİK (SATICI) becomes Malik (Satıcı). */
  static capitalLetterForBasvuruYap(text: string | null | undefined): string {
    const words = lower(text ?? '').split(' ');
    return words.includes('(') ? '' : words.map((word) => word.replace(/^\(?./, upper)).join(' ');
  }

  /** The body of a printed list: a title row, then a row per record with a cell under each title. */
  static setPrint(
    rows: readonly object[],
    columns: readonly { key: string; value: string }[] = [],
  ): PrintCell[][] {
    const shown = columns.length
      ? columns
      : Object.keys(rows[0] ?? {})
          .filter((key) => key !== 'guid')
          .map((key) => ({ key, value: key }));
    if (!shown.length) return [];
    return [
      shown.map(({ value }) => cell(value)),
      ...rows.map((row) => shown.map(({ key }) => cell(valueAt(row, [key])))),
    ];
  }

  /** A random name for a file. */
  static guid(): string {
    const four = UtilityFunctions.miniGuid;
    return `${four()}${four()}-${four()}-${four()}-${four()}-${four()}${four()}${four()}`;
  }

  static miniGuid(): string {
    return Math.floor((1 + Math.random()) * 0x10000)
      .toString(16)
      .slice(1);
  }

  static GenerateUUID(): string {
    return crypto.randomUUID();
  }

  /** The version of Internet Explorer or of the old Edge. */
  static detectIE(): number | false {
    const version = /.(?:MSIE |Trident\/.*rv:|Edge\/)(\d+)/.exec(navigator.userAgent)?.[1];
    return version !== undefined && Number(version);
  }

  static getOS(): 'mac' | 'ios' | 'windows' | 'android' | 'linux' | null {
    const { platform, userAgent } = navigator;
    if (/^(Macintosh|MacIntel|MacPPC|Mac68K)$/.test(platform)) return 'mac';
    if (/^(iPhone|iPad|iPod)$/.test(platform)) return 'ios';
    if (/^(Win32|Win64|Windows|WinCE)$/.test(platform)) return 'windows';
    if (userAgent.includes('Android')) return 'android';
    return platform.includes('Linux') ? 'linux' : null;
  }

  static createPdf<Definition, Made extends Pdf>(
    builder: PdfBuilder<Definition, Made>,
    target: Window | null,
    definition: Definition,
  ): Made {
    const pdf = builder.createPdf(definition);
    if (UtilityFunctions.detectIE()) pdf.download();
    else pdf.open(target);
    return pdf;
  }
}

const letters = 'AaBbCcÇçDdEeFfGgĞğHhIıİiJjKkLlMmNnOoÖöPpRrSsŞşTtUuÜüVvYyZz';

/** Everything that isn't a Turkish letter stands after them. */
function rank(text: string): number {
  const at = letters.indexOf(text.charAt(0));
  return at < 0 || !text ? letters.length : at;
}

function compare(a: unknown, b: unknown): number {
  const [first, second] = [toNumber(a), toNumber(b)];
  if (!Number.isNaN(first) && !Number.isNaN(second)) return Math.sign(first - second);
  if (typeof a !== 'string' || typeof b !== 'string') return 0;
  return Math.sign(rank(a) - rank(b));
}

const toNumber = (value: unknown): number =>
  value === null || typeof value === 'string' || typeof value === 'number' ? Number(value) : NaN;

const valueAt = (record: unknown, path: readonly string[]): unknown =>
  path.reduce((value, key) => (value as Record<string, unknown> | null | undefined)?.[key], record);

const toDate = (value: DateValue): Date => new Date(value ?? NaN);

/** A value that isn't a date is returned unchanged. */
const written = (
  date: Date,
  value: DateValue,
  write: (parts: ReturnType<typeof dateParts>) => string,
): string => (isReadable(date) ? write(dateParts(date)) : String(value ?? ''));

const cell = (value: unknown): PrintCell => ({
  text: (value ?? '') as string | number,
  alignment: 'center',
  fillColor: '#dddddd',
});
