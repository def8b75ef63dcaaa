import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';
import { type Amount, decimal, toFixed } from './decimal';
import { DecimalEnum, GetAppInfoUtils } from '../settings/GetAppInfoUtils';
import { type TypedValue, RegularUtils } from '../rules/RegularUtils';

/** Whether a typed number keeps to the decimals of its kind. */
const test = (kind: DecimalEnum) => (value: TypedValue) =>
  RegularUtils.verifyDataReg(value, GetAppInfoUtils.getDecimalPointRegular(kind));

/** Writes a number with the decimals of its kind, without adding zeros. */
function formatDecimalPointData(kind: DecimalEnum, value: Amount): string {
  const decimals = GetAppInfoUtils.getDecimals(kind);
  if (decimals !== undefined) return toFixed(value, decimals);
  return value === 0 || value === '0' ? '0' : toFixed(value, 2, true);
}

const format = (kind: DecimalEnum) => (value: Amount) => formatDecimalPointData(kind, value);

function weightFactor(value: Amount): boolean {
  if (decimal(value).lessThan(100)) return true;
  Toast.info(text('appLogisticsHint:toast.weightlimit0to100'));
  return false;
}

export const FormatDecimal = {
  weightNumber: test(DecimalEnum.TonKeepNum),
  estimateWeightNumber: test(DecimalEnum.EstimateTonKeepNum),
  formatWeightNumber: format(DecimalEnum.TonKeepNum),
  weightFactor,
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
