import { Linking } from 'react-native';
import { onLoginEnd } from '@/network/loginSession';
import { type Time, dayText, now, partsOf, readTime, writeTime } from '@/platform/chinaTime';
import { type Amount, amountText, numberToFixed, sum } from './money/decimal';
import { ScrambleClassEnum } from './enums/grabbing';
import { FormatDecimal } from './money/FormatDecimal';
import { cutMoneyTail } from './money/moneyTail';
import { type FieldType, type FilterType, cleanField, cleanText } from './rules/recognisedFields';
import type { Check } from './rules/RegularUtils';

type Text = string | null | undefined;

/** How a settlement strategy treats the tail of an amount. */
export interface MoneyTailStrategy {
  isDriverPayAccounts?: boolean;
  payMantissaType?: string;
  driverPayAccountsWay?: string;
}

/** The waybill that the evaluation screens are opened for. */
export interface EvaluatedWaybill {
  id: string;
  driverName?: string;
  acceptanceTime?: string;
}

const formats = {
  year: 'YYYY',
  month: 'YYYY-MM',
  day: 'YYYY-MM-DD',
  hour: 'YYYY-MM-DD HH',
  minute: 'YYYY-MM-DD HH:mm',
  second: 'YYYY-MM-DD HH:mm:ss',
};
export type TimeUnit = keyof typeof formats;

const LETTERS_AND_DIGITS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

const randomBelow = (limit: number) => Math.floor(Math.random() * limit);

export class CommonUtil {
  static readonly PAGE_SIZE_TEN = 10;
  static readonly PAGE_SIZE_TWENTY = 20;

  /** The waybill list hands these to the evaluation screens. */
  static order: EvaluatedWaybill | undefined;
  static ConsignmentId: string | undefined;
  static evaluateOver: ((consignmentId: string) => void) | undefined;

  /** Cleans a recognised certificate field; the empty text when it breaks the field's rule. */
  static filterOcrData(value: unknown, field: FieldType): string | undefined {
    return cleanField(value, field);
  }

  static checkInputDataIsValid(value: unknown, filter: FilterType, maxLength: number, check: Check): string {
    return cleanText(value, filter, maxLength, check);
  }

  /** Opens the dialer. */
  static async nativeCall(number: string | number): Promise<void> {
    await Linking.openURL(`tel:${number}`).catch((error: unknown) => console.warn('dialer', error));
  }

  static isEmpty(value: unknown): value is '' | null | undefined {
    return value === undefined || value === null || value === '';
  }

  static isNotEmpty(value: unknown): boolean {
    return !CommonUtil.isEmpty(value);
  }

  static getContent(text: Text, length: number): string {
    if (!text) return '';
    return text.length > length ? `${text.slice(0, length)}...` : text;
  }

  /** The text without its white space. */
  static getString(text: Text): string {
    return text?.replace(/\s/g, '') ?? '';
  }

  static formatDate(text: Text): string {
    return dayText(text, ['年', '月', '日']);
  }

  static initialUpperCase(text: Text): string {
    return text ? text.charAt(0).toUpperCase() + text.slice(1) : '';
  }

  static addMoney(a: Amount, b: Amount): string {
    return FormatDecimal.formatMoneyNumber(sum(a, b));
  }

  static retainDate(date: Time, unit: TimeUnit): string {
    return writeTime(date, CommonUtil.getFormatStr(unit));
  }

  static getFormatStr(unit?: TimeUnit): string {
    return formats[unit ?? 'day'] ?? formats.day;
  }

  /** A random number of so many digits, the first of them not 0. */
  static getRandom(length: number): string {
    const rest = length > 1 ? String(randomBelow(10 ** (length - 1))).padStart(length - 1, '0') : '';
    return `${1 + randomBelow(9)}${rest}`;
  }

  static generateRandomString(length = 32): string {
    return Array.from({ length }, () => LETTERS_AND_DIGITS[randomBelow(LETTERS_AND_DIGITS.length)]).join('');
  }

  static getTimeUtc(): string {
    return String(Math.floor(Date.now() / 1000));
  }

  static numberToFixed(value: Amount, decimals: number): string {
    return numberToFixed(value, decimals);
  }

  /** The driver's freight as the strategy cuts or rounds it. */
  static getMantissaMoneyFun(strategy: MoneyTailStrategy, amount: number): number {
    if (!strategy.isDriverPayAccounts) return amount;
    return CommonUtil.mantissaTypeCount(strategy.payMantissaType, strategy.driverPayAccountsWay, amount);
  }

  static mantissaTypeCount(type: Text, way: Text, amount: number): number {
    return cutMoneyTail(type, way, amount);
  }

  /** Year, month (from 1), day, hour, minute and second of now. */
  static getCurremtTimeArray(): number[] {
    return partsOf(now());
  }

  /** The same of a given time; nothing for what is none. */
  static getDateArray(date: Time): number[] {
    const time = readTime(date);
    return time.isValid() ? partsOf(time) : [];
  }

  /** The price on a grab card; "***" for a hidden one, nothing where it is agreed by telephone. */
  static getPrice(show: boolean, item: { price?: Amount; scrambleClass?: Text }): string {
    const price = amountText(item.price);
    if (!show || !price || price === '0' || item.scrambleClass === ScrambleClassEnum.TelReserve) return '';
    return price === '-1' ? '***' : FormatDecimal.formatMoneyNumber(price);
  }
}

onLoginEnd(() => {
  CommonUtil.order = undefined;
  CommonUtil.ConsignmentId = undefined;
  CommonUtil.evaluateOver = undefined;
});
