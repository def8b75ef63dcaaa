import DecimalJs from 'decimal.js';

/** Money and quantities are decimal numbers: half up, and written in full, never with an exponent. */
export const Decimal = DecimalJs.clone({
  precision: 60,
  rounding: DecimalJs.ROUND_HALF_UP,
  toExpNeg: -9e15,
  toExpPos: 9e15,
});
export type Decimal = DecimalJs;
export type Rounding = DecimalJs.Rounding;

/** An amount as servers and forms hand it over. */
export type Amount = number | string | Decimal | null | undefined;

const NUMBER = /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i;

/** Writes an amount of one kind with the decimals that the operator has set for it. */
export type WriteAmount = (amount: Amount) => string;

/** Digits that a binary number keeps for certain; what stands behind them is noise of earlier arithmetic. */
const RELIABLE_DIGITS = 15;

/** The amount to reckon with. An empty one counts 0, a text that is no number gives NaN. */
export function decimal(amount: Amount): Decimal {
  if (typeof amount === 'number') return new Decimal(amount).toSignificantDigits(RELIABLE_DIGITS);
  if (typeof amount === 'object') return new Decimal(amount ?? 0);
  const text = amount?.trim();
  return new Decimal(!text ? 0 : NUMBER.test(text) ? text : NaN);
}

export const sum = (...amounts: readonly Amount[]): number =>
  amounts.reduce<Decimal>((total, amount) => total.plus(decimal(amount)), new Decimal(0)).toNumber();

/** The amount in plain digits: a text as it is, a number in full; the empty text for what is neither. */
export function amountText(amount: Amount): string {
  if (typeof amount === 'string') return amount;
  const number = new Decimal(amount ?? NaN);
  return number.isFinite() ? number.toString() : '';
}

/** Rounds half up on the amount's own digits; one with no more decimals than allowed stays as it is written. */
export function toFixed(amount: Amount, decimals = 0, pad = false): string {
  const text = amountText(amount);
  if (!NUMBER.test(text)) return text;
  const isLonger = (text.split('.')[1]?.length ?? 0) > decimals;
  // Rounded first, or less than half a cent of debt would show as "-0.00".
  return isLonger || pad ? decimal(amount).toDecimalPlaces(decimals).toFixed(decimals) : text;
}

/** So many digits behind the last one that is kept, a calculator's number is noise. */
const NOISE_BEHIND = 7;

/** The rounding of the fee calculators: half up, without zeros at the end. */
export function numberToFixed(value: Amount, decimals: number): string {
  const text = amountText(value);
  const exact = decimal(value);
  const isShort = (text.split('.')[1]?.length ?? 0) <= decimals;
  const isWholeText = typeof value === 'string' && (exact.isInteger() || exact.isNaN());
  if (isShort || isWholeText) return text;
  // A difference of binary numbers is noisy in more digits: 1000.005 - 1000 falls short of half a cent.
  const meant = typeof value === 'number' ? exact.toDecimalPlaces(decimals + NOISE_BEHIND) : exact;
  return meant.toDecimalPlaces(decimals).toString();
}

export const toCents = (amount: number): number => Number(numberToFixed(amount, 2));

/** The amount as a plain number. What is empty or no number counts 0. */
export function figure(amount: Amount): number {
  const number = Number(amount ?? 0);
  return Number.isFinite(number) ? number : 0;
}
