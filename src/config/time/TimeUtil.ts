import { Platform } from 'react-native';
import { TranslateFactory } from '@/i18n/TranslateFactory';
import { type Time, dayText, isDateText, momentOf, now, partsOf, readTime, writeTime } from '@/platform/chinaTime';
import { ListDateUtils, type DateType, type ListRange, type YearMonthDayType } from '@/platform/ListDateUtils';
import { TransportStatusEnum } from '../enums/waybills';

/** Which date of a vehicle licence is worked out. */
export const DateBusinessType = {
  行驶证有效期至: '行驶证有效期至',
  行驶证年审期限开始: '行驶证年审期限开始',
  行驶证年审期限结束: '行驶证年审期限结束',
} as const;
export type DateBusinessType = (typeof DateBusinessType)[keyof typeof DateBusinessType];

export const DateFomatType = { 年月日: 'YYYY-MM-DD' } as const;
export type DateFomatType = (typeof DateFomatType)[keyof typeof DateFomatType];

type Text = string | null | undefined;

const LONG_TERM = ['永久', '长期'];

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const MONTH = 30 * DAY;

/** The last of these that fits tells how long ago something happened. */
const AGES = [
  { from: 2 * MINUTE, unit: MINUTE, key: 'commons.tim_118' },
  { from: HOUR, unit: HOUR, key: 'commons.tim_120' },
  { from: DAY, unit: DAY, key: 'commons.tim_122' },
  { from: MONTH, unit: MONTH, key: 'commons.tim_124' },
] as const;

/** Replaces the characters of a written date: 2024年3月5日. */
const withSeparators = (text: string, separator: string) =>
  text.replace('年', separator).replace('月', separator).replace('日', '');

const twoDigits = (piece: string) => (piece.length === 1 ? `0${piece}` : piece);

/** Reads, writes and compares times. All of it is China time. */
export class TimeUtil {
  static getFomateTime(text: string): string {
    const separator = Platform.OS === 'ios' ? '/' : '-';
    return withSeparators(text, separator).replaceAll('.', separator);
  }

  /** A recognised date as the forms keep it; the empty text when it is none. */
  static dateIsValid(text: Text): string {
    if (!text) return '';
    if (LONG_TERM.includes(text)) {
      const today = now();
      return [today.year() + 100, today.month() + 1, today.date()].join('-');
    }
    const { regex, time } = TimeUtil.getTimeFomateStr(TimeUtil.getFomateTime(text));
    return isDateText(time, regex) ? time : '';
  }

  /** The format that a date is written in, and the date with its zeros. */
  static getTimeFomateStr(text: string): { regex: string; time: string } {
    const separator = text.includes('/') ? '/' : '-';
    const dashed = /^[^-/]{8}$/.test(text) ? text.replace(/^(....)(..)(..)$/, '$1-$2-$3') : text;
    const words = dashed.split(' ');
    const pieces = (words.length > 2 ? '' : words[0]!).split(separator);
    const format = pieces.length === 2 ? ['YYYY', 'MM'] : ['YYYY', 'MM', 'DD'];
    const isWhole = pieces.length === format.length;
    return {
      regex: format.join(separator),
      time: pieces.map((piece, index) => (isWhole && index > 0 ? twoDigits(piece) : piece)).join(separator),
    };
  }

  static handleWayBillTimeString(waybill: {
    status?: Text;
    orderDate?: Text;
    deliveryTime?: Text;
    statusTime?: Text;
  }): string {
    return waybill.status === TransportStatusEnum.WaitAccept
      ? TimeUtil.convertBusinessTime(waybill.orderDate, waybill.deliveryTime, waybill.orderDate)
      : TimeUtil.serviceTimeConvertTimeWithoutSecond(waybill.statusTime);
  }

  /** The day of a server time. */
  static serviceTimeConvertNormalTime(text: Text): string {
    return text?.split(' ', 1)[0] ?? '';
  }

  /** A server time without its seconds. */
  static serviceTimeConvertTimeWithoutSecond(text: Text): string {
    if (!text || text === '/') return '';
    const [day, time] = text.split(' ');
    return time ? `${day} ${time.split(':').slice(0, 2).join(':')}` : text;
  }

  /** The days from start to end, or the day of the end, or that of the publication. */
  static convertBusinessTime(start?: Text, end?: Text, publish?: Text): string {
    const day = TimeUtil.serviceTimeConvertNormalTime;
    if (start && end) return `${day(start)} ~ ${day(end)}`;
    if (end) return day(end);
    return publish ? day(publish) + TranslateFactory.getI18nTextByStr('commons.tim_144') : '';
  }

  static getNowTime(): string {
    return now().format('YYYY-MM-DD HH:mm:ss');
  }

  /** Year, month (from 1), day, hour, minute and second of now. */
  static getNowTimeForArr(): number[] {
    return partsOf(now());
  }

  static format(seconds: number | string): string {
    return writeTime(Number(seconds) * SECOND, 'YYYY-MM-DD HH:mm');
  }

  /** The Unix seconds of a time and one minute. */
  static getMoreOneMinuteTimeStamp(text: Text): string {
    return String(Number(TimeUtil.getCurrentTimeStamp(text)) + 60);
  }

  /** The Unix seconds of a time. */
  static getCurrentTimeStamp(text: Text): string {
    return String(Math.floor(momentOf(readTime(text?.replaceAll(',', '-'))) / SECOND));
  }

  static padWithZeroes(text: string): string {
    return /^\d{4}-\d{1,2}-\d{1,2}$/.test(text) ? text.split('-').map(twoDigits).join('-') : text;
  }

  static handleRegisterTime(text: Text, separator = '-'): string | undefined {
    return text ? TimeUtil.padWithZeroes(withSeparators(text, separator).replaceAll('--', '-')) : undefined;
  }

  static getDiffTime(a: Text, b: Text): string {
    if (!a || !b) return '';
    const seconds = Math.floor(readTime(b).diff(readTime(a)) / SECOND);
    if (Number.isNaN(seconds)) return '';
    return `${Math.floor(seconds / 60)}分${seconds % 60}秒`;
  }

  /** Days, hours and minutes until a deadline; nothing once it has passed by a minute. */
  static getAutoEndTimeArray(deadline: Text): { count: string; unit: string }[] {
    const minutes = Math.trunc(readTime(deadline).diff(now().startOf('second')) / MINUTE);
    if (!(minutes >= 0)) return [];
    return [
      { count: String(Math.floor(minutes / 60 / 24)), unit: ' 天 ' },
      { count: TimeUtil.addZero(Math.floor(minutes / 60) % 24), unit: ' : ' },
      { count: TimeUtil.addZero(minutes % 60), unit: ' 截止 ' },
    ];
  }

  /** A date of a vehicle licence from its recognised inspection date. The form keeps the later one. */
  static getLaterDate(date: Text, current: string, kind: DateBusinessType): string {
    if (!date || !readTime(date).isValid()) return current;
    // An inspection that names no day is good to the end of its month.
    const namesDay = date.split(/[-/]/).length > 2;
    const inspection = namesDay ? readTime(date) : readTime(date).endOf('month');
    const derived = kind === DateBusinessType.行驶证年审期限开始 ? inspection.subtract(1, 'year') : inspection;
    const held = readTime(current);
    const isLater = !held.isValid() || derived.isAfter(held, 'day');
    return writeTime(isLater ? derived : held, DateFomatType.年月日);
  }

  static getDetaultDate(dateType?: DateType): ListRange {
    return ListDateUtils.getDetaultDate(dateType);
  }

  static getCurrentDate() {
    const [currentYear, currentMonth, currentDay] = partsOf(now()) as [number, number, number];
    return { currentYear, currentMonth, currentDay };
  }

  /** Reads the characters of the user's language for year, month and day. */
  static formatDate(text: Text): string {
    const mark = TranslateFactory.getI18nTextByStr.bind(TranslateFactory);
    return dayText(text, [mark('components.ini_68'), mark('components.ini_69'), mark('components.ini_70')]);
  }

  static getDate(step: YearMonthDayType, count: number): ListRange {
    return ListDateUtils.getDate(step, count);
  }

  static formatTimeDifference(text: Time): string {
    const age = now().diff(readTime(text));
    if (Number.isNaN(age)) return '';
    const fitting = AGES.findLast(({ from }) => age >= from);
    return fitting
      ? Math.floor(age / fitting.unit) + TranslateFactory.getI18nTextByStr(fitting.key)
      : TranslateFactory.getI18nTextByStr('commons.tim_116');
  }

  static addZero(number: number): string {
    return number < 10 ? `0${number}` : String(number);
  }
}
