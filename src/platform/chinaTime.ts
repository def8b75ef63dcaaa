import dayjs, { type Dayjs } from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import utc from 'dayjs/plugin/utc';

dayjs.extend(utc);
dayjs.extend(customParseFormat);

/** A moment as a clock in China shows it, wherever the phone is: fields, formats and calendar steps are China's. */
export type ChinaTime = Dayjs;

/** A time as servers, forms and the phone write it. */
export type Time = string | number | Date | ChinaTime | null | undefined;

const AHEAD_OF_UTC = 8 * 60 * 60 * 1000;
const DAY = /(\d{4})[-/.]?(\d\d?)?[-/.]?(\d\d?)?/;
const CLOCK = /(\d\d?)(?::(\d\d?))?(?::(\d\d?))?(?:\.(\d+))?/;
const ZONE = /Z|([+-])(\d\d):?(\d\d)/;
const TIME = new RegExp(`^${DAY.source}(?:[T\\s]+${CLOCK.source}\\s*(${ZONE.source})?)?$`, 'i');

const ofMoment = (milliseconds: number): ChinaTime => dayjs.utc(milliseconds + AHEAD_OF_UTC);

/** The milliseconds since 1970 that the phone's own clock counts. */
export const momentOf = (time: ChinaTime): number => time.valueOf() - AHEAD_OF_UTC;

export const now = (): ChinaTime => ofMoment(Date.now());

/** Read here, not by the engine: each guesses in its own way, and in the phone's own zone. */
function momentOfText(text: string): number {
  const found = TIME.exec(text);
  if (!found) return NaN;
  const numberAt = (group: number, otherwise = 0) => Number(found[group] ?? otherwise);
  const secondsAt = (group: number) => numberAt(group) * 3600 + numberAt(group + 1) * 60;

  const [year, month] = [numberAt(1), numberAt(2, 1) - 1];
  const day = new Date(Date.UTC(year, month, numberAt(3, 1)));
  // 30 February is no day, nor is "0001-01-01", which servers write for a time that isn't set.
  if (day.getUTCFullYear() !== year || day.getUTCMonth() !== month) return NaN;

  const milliseconds = Number((found[7] ?? '').padEnd(3, '0').slice(0, 3));
  const clock = (secondsAt(4) + numberAt(6)) * 1000 + milliseconds;
  const ahead = found[8] ? (found[9] === '-' ? -1000 : 1000) * secondsAt(10) : AHEAD_OF_UTC;
  return day.getTime() + clock - ahead;
}

/** Reads a time. A text without a zone is China time; one that is no time gives an invalid one. */
export function readTime(time: Time): ChinaTime {
  if (dayjs.isDayjs(time)) return time;
  if (typeof time === 'number') return ofMoment(time);
  return ofMoment(time instanceof Date ? time.getTime() : momentOfText(time?.trim() ?? ''));
}

/** The empty text for what is no time. */
export function writeTime(time: Time, format: string): string {
  const read = readTime(time);
  return read.isValid() ? read.format(format) : '';
}

export const isDateText = (text: string, format: string): boolean => dayjs.utc(text, format, true).isValid();

/** Year, month (from 1), day, hour, minute and second. */
export const partsOf = (time: ChinaTime): number[] => [
  time.year(),
  time.month() + 1,
  time.date(),
  time.hour(),
  time.minute(),
  time.second(),
];

/**
 * The same day so many years, months or days before. Unlike the library's own step, a day that the month lacks runs
 * over into the next one, as the servers' ranges do.
 */
export function countBack(time: ChinaTime, { years = 0, months = 0, days = 0 }): ChinaTime {
  return dayjs.utc(Date.UTC(time.year() - years, time.month() - months, time.date() - days));
}

/** A day written with strokes or with the characters for year, month and day, as "YYYY-MM-DD". */
export function dayText(
  text: string | null | undefined,
  [year, month, day]: readonly [string, string, string],
): string {
  const plain = text?.includes('/')
    ? text.replaceAll('/', '-')
    : (text ?? '').replace(year, '-').replace(month, '-').replace(day, '');
  return writeTime(plain, 'YYYY-MM-DD');
}
