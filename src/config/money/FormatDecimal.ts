import type { Amount } from './decimal';
import { DecimalEnum, GetAppInfoUtils } from '../settings/GetAppInfoUtils';
import { type TypedValue, RegularUtils } from '../rules/RegularUtils';

/** Whether a typed number keeps to the decimals of its kind. */
const test = (kind: DecimalEnum) => (value: TypedValue) =>
  RegularUtils.verifyDataReg(value, GetAppInfoUtils.getDecimalPointRegular(kind));

/** Writes a number with the decimals of its kind. */
const format = (kind: DecimalEnum) => (value: Amount) => GetAppInfoUtils.formatDecimalPointData(kind, value);

export const FormatDecimal = {
  weightNumber: test(DecimalEnum.TonKeepNum),
  estimateWeightNumber: test(DecimalEnum.EstimateTonKeepNum),
  formatWeightNumber: format(DecimalEnum.TonKeepNum),
  weightFactor: (value: Amount) => GetAppInfoUtils.weightFactor(value),
  moneyNumber: test(DecimalEnum.MoneyKeepNum),
  formatMoneyNumber: format(DecimalEnum.MoneyKeepNum),
  kmNumber: test(DecimalEnum.KmKeepNum),
  formatKmNumber: format(DecimalEnum.KmKeepNum),
  amountNumber: test(DecimalEnum.AmountKeepNum),
  formatAmountNumber: format(DecimalEnum.AmountKeepNum),
  meterNumber: test(DecimalEnum.MeterKeepNum),
  formatMeterNumber: format(DecimalEnum.MeterKeepNum),
  formatVolumeNumber: format(DecimalEnum.VolumeKeepNum),
};
