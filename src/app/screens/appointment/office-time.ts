// An appointment's time is the office's, wherever the phone is. It is therefore kept as digits and
// never as a Date, which would move it into the phone's time zone or skip a daylight-saving hour.
import { dateParts, isReadable } from '../../core/text/dates';

const withoutZone = /^(\d{4})-(\d\d)-(\d\d)(?:[T ](\d\d:\d\d)[\d:.]*)?$/;

const inIstanbul = new Intl.DateTimeFormat('en-GB', {
  timeZone: 'Europe/Istanbul',
  day: '2-digit',
  month: '2-digit',
  year: 'numeric',
  hour: '2-digit',
  minute: '2-digit',
  hourCycle: 'h23',
});

/** The server's time as 05.03.2024 09:30. A text with a zone is a moment; an unreadable one stays. */
export function officeTime(text: string | null | undefined): string {
  // A Date would read null as 1970.
  if (!text) return '';
  const digits = withoutZone.exec(text);
  if (digits) return `${digits[3]}.${digits[2]}.${digits[1]} ${digits[4] ?? '00:00'}`;
  const moment = new Date(text);
  if (!isReadable(moment)) return text;
  const parts = new Map(inIstanbul.formatToParts(moment).map(({ type, value }) => [type, value]));
  return `${parts.get('day')}.${parts.get('month')}.${parts.get('year')} ${parts.get('hour')}:${parts.get('minute')}`;
}

/** A day of the calendar as 2024-03-05. */
export function isoDay(date: Date): string {
  const { day, month, year } = dateParts(date);
  return `${year}-${month}-${day}`;
}

/** A day of the calendar and one of its hours as 05.03.2024 09:30. */
export function slotTime(date: Date, hour: string): string {
  const [hours, minutes] = hour.split(':').map((part) => part.padStart(2, '0'));
  return officeTime(`${isoDay(date)}T${hours}:${minutes}`);
}

/** Turns 05.03.2024 09:30 into 2024-03-05T09:30:00.000Z. The server reads the digits and ignores the Z. */
export const convertDate = (shown: string, seconds = '00'): string =>
  shown.replace(/^(\d\d)\.(\d\d)\.(\d{4}) (\d\d:\d\d)$/, `$3-$2-$1T$4:${seconds}.000Z`);
