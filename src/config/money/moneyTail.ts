import { type Amount, type Rounding, Decimal, decimal } from './decimal';
import { MantissaTypeEnum, MantissaWayEnum } from '../enums/fees';

type Cut = (amount: Decimal) => Decimal;

const toTens = (rounding: Rounding) => (amount: Decimal) => amount.div(10).toDecimalPlaces(0, rounding).times(10);
const toWhole = (rounding: Rounding) => (amount: Decimal) => amount.toDecimalPlaces(0, rounding);

/** The cents alone decide between the tens: 127.40 gives 120, 121.50 gives 130, and a whole amount stays. */
const toTensByCents: Cut = (amount) => {
  const cents = amount.toDecimalPlaces(2, Decimal.ROUND_HALF_CEIL);
  const whole = cents.floor();
  const rest = cents.minus(whole);
  if (rest.isZero()) return whole;
  return toTens(rest.lessThan(0.5) ? Decimal.ROUND_FLOOR : Decimal.ROUND_CEIL)(whole);
};

const cuts: { readonly [Type in string]?: { readonly [Way in string]?: Cut } } = {
  [MantissaTypeEnum.EraseZeros]: {
    [MantissaWayEnum.DecimalPlaces]: toWhole(Decimal.ROUND_DOWN),
    [MantissaWayEnum.SingleDigits]: toTens(Decimal.ROUND_FLOOR),
  },
  [MantissaTypeEnum.RoundUp]: {
    [MantissaWayEnum.DecimalPlaces]: toWhole(Decimal.ROUND_CEIL),
    [MantissaWayEnum.SingleDigits]: toTens(Decimal.ROUND_CEIL),
  },
  [MantissaTypeEnum.Rounded]: {
    [MantissaWayEnum.DecimalPlaces]: toWhole(Decimal.ROUND_HALF_CEIL),
    [MantissaWayEnum.SingleDigits]: toTensByCents,
  },
};

/** Cuts or rounds the tail of a driver's freight. Without a rule for it the amount stays. */
export function cutMoneyTail(type: string | null | undefined, way: string | null | undefined, amount: Amount): number {
  const cut = cuts[type ?? '']?.[way ?? ''] ?? ((exact: Decimal) => exact);
  return cut(decimal(amount)).plus(0).toNumber();
}
