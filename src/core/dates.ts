/** Store days as "YYYY-MM-DD" and times as "HH:mm": unlike a `Date`, they ignore time zones. */
export type DateLike = string | number | Date | null | undefined;

const months =
  'January February March April May June July August September October November December'.split(
    ' ',
  );
const weekdays = 'Sunday Monday Tuesday Wednesday Thursday Friday Saturday'.split(' ');
const two = (value: number) => String(value).padStart(2, '0');

const dayAndTime =
  /^(?:(\d{4})[-/](\d{1,2})[-/](\d{1,2}))?(?:(?:^|[ T])(\d{1,2}):(\d{2})(?::(\d{2})(?:\.\d+)?)?)?$/;
const withZone = /^\d{4}-\d{2}-\d{2}T\d{2}:\d{2}(:\d{2}(\.\d+)?)?(Z|[+-]\d{2}:?\d{2})$/;

/** Parses a day, a time of day, a server's date-time or milliseconds into a local `Date`. */
export function parseDate(value: DateLike): Date | undefined {
  if (value === null || value === undefined || value === '') return undefined;
  // Use `new Date` only for texts with a time zone: phones and browsers differ in the other
  // formats.
  if (typeof value === 'string' && !withZone.test(value)) return readLocal(value);
  // Some phones read "+08:00" but not "+0800".
  const date = new Date(
    typeof value === 'string' ? value.replace(/(\d{2})(\d{2})$/, '$1:$2') : value,
  );
  return Number.isNaN(date.getTime()) ? undefined : date;
}

function readLocal(text: string): Date | undefined {
  const found = dayAndTime.exec(text);
  if (!found) return undefined;
  const [year, month, day, hour, minute, second] = found.slice(1).map((part) => Number(part ?? 0));
  if (hour > 24 || minute > 59 || second > 59) return undefined;
  const date = found[1] ? exactDay(year, month, day) : new Date();
  date?.setHours(hour, minute, second, 0);
  return date;
}

function exactDay(year: number, month: number, day: number): Date | undefined {
  const date = new Date(year, month - 1, day);
  date.setFullYear(year);
  return date.getMonth() === month - 1 && date.getDate() === day ? date : undefined;
}

export function formatDate(value: DateLike, pattern = 'MMMM DD, YYYY'): string {
  const date = parseDate(value);
  if (!date) return '';
  const hour = date.getHours();
  const parts: Record<string, string> = {
    YYYY: String(date.getFullYear()).padStart(4, '0'),
    YY: two(date.getFullYear() % 100),
    MMMM: months[date.getMonth()],
    MMM: months[date.getMonth()].slice(0, 3),
    MM: two(date.getMonth() + 1),
    M: String(date.getMonth() + 1),
    DD: two(date.getDate()),
    D: String(date.getDate()),
    dddd: weekdays[date.getDay()],
    ddd: weekdays[date.getDay()].slice(0, 3),
    HH: two(hour),
    hh: two(hour % 12 || 12),
    h: String(hour % 12 || 12),
    mm: two(date.getMinutes()),
    ss: two(date.getSeconds()),
    A: hour < 12 ? 'AM' : 'PM',
  };
  return pattern.replace(/YYYY|YY|M{1,4}|DD?|d{3,4}|HH|hh?|mm|ss|A/g, (part) => parts[part]);
}

/** Removes the time zone: "14:00+09:00" stays 14:00, but "06:00Z" (UTC) becomes Manila's 14:00. */
export function wallClockTime(text = ''): string {
  const [, moment, offset] = /^(.+T.+?)(Z|[+-]\d{2}:?\d{2})$/.exec(text) ?? [];
  const date = offset === 'Z' && parseDate(text);
  if (!date) return moment ?? text;
  return new Date(date.getTime() + 8 * 3_600_000).toISOString().slice(0, -1);
}

export const formatDateTime = (value: DateLike): string =>
  formatDate(value, 'MMM DD, YYYY hh:mm A');

const spans = [
  ['year', 365 * 24 * 60],
  ['month', 30.4 * 24 * 60],
  ['day', 24 * 60],
  ['hour', 60],
  ['minute', 1],
] as const;

export function timeAgo(value: DateLike, now = Date.now()): string {
  const date = parseDate(value);
  if (!date) return '';
  const minutes = (now - date.getTime()) / 60_000;
  const [unit, length] = spans.find((span) => minutes >= span[1]) ?? ['few seconds', minutes];
  const count = Math.floor(minutes / length);
  if (count > 1) return `${count} ${unit}s ago`;
  return `${unit === 'hour' ? 'an' : 'a'} ${unit} ago`;
}

export const toIsoDay = (value: DateLike): string => formatDate(value, 'YYYY-MM-DD');
export const today = (): string => toIsoDay(new Date());

/** For servers that expect a full timestamp. */
export const utcMidnight = (day: string): string => `${day}T00:00:00.000Z`;

/** One month after 31 January is the last day of February. */
export function shiftDay(
  from: string,
  by: { years?: number; months?: number; days?: number },
): string {
  const date = parseDate(from);
  if (!date) return '';
  const day = date.getDate();
  date.setDate(1);
  date.setFullYear(date.getFullYear() + (by.years ?? 0), date.getMonth() + (by.months ?? 0));
  date.setDate(
    Math.min(day, daysInMonth(date.getFullYear(), date.getMonth() + 1)) + (by.days ?? 0),
  );
  return toIsoDay(date);
}

export const daysInMonth = (year: number, month: number): number =>
  new Date(year, month, 0).getDate();

export function ageOn(birthDate: DateLike, day: string = today()): number {
  const born = toIsoDay(birthDate);
  if (!born) return Number.NaN;
  const years = Number(day.slice(0, 4)) - Number(born.slice(0, 4));
  return day.slice(5) < born.slice(5) ? years - 1 : years;
}

/** If the bounds contradict each other, `earliest` wins. */
export function clampDate(date: Date, earliest?: Date, latest?: Date): Date {
  const early = latest && date > latest ? latest : date;
  return earliest && early < earliest ? earliest : early;
}
