import type { StepRule } from '@/services/auth/stepMetering';
import type { ValuationStrategy } from '@/services/auth/valuation';
import { TransportFeeTypeEnum } from '../enums/fees';
import { LossUnitEnum, ZhangVerifyTypeEnum } from '../enums/goods';
import { BalanceTypeEnum } from '../enums/settlement';
import { type Amount, decimal, figure, sum, toCents, type WriteAmount } from './decimal';
import type { FeeTerms } from './serviceFee';

/** The step in which the loaded quantity lies, or in any other mode the signed one. Fixed freights have none. */
export function getmeteringData(
  rules: readonly StepRule[],
  chargingMode: BalanceTypeEnum,
  row: FeeTerms,
): StepRule | undefined {
  if (chargingMode === BalanceTypeEnum.Pricing || chargingMode === BalanceTypeEnum.Cube) return undefined;
  const quantity = figure(chargingMode === BalanceTypeEnum.Load ? row.truck_UnitAmount : row.sign_UnitAmount);
  return rules.find(({ strRange, endRange }) => quantity > figure(strRange) && quantity <= figure(endRange));
}

/** The strategy lets this side be charged for a load that has grown heavier on the way. */
export const allowsRiseWeight = (strategy: ValuationStrategy | null | undefined, side: 'carrier' | 'shipper') =>
  strategy?.[`${side}BalanceType`] === BalanceTypeEnum.MinWeight && !!strategy[`${side}IsRiseWeight`];

/** The load has grown, and by no more than is allowed. */
export function meetRiseWeight(row: FeeTerms): boolean {
  const loaded = figure(row.truck_UnitAmount);
  const rise = decimal(figure(row.sign_UnitAmount)).minus(loaded);
  const allowance = decimal(figure(row.riseWeight))
    .times(row.riseWeightUnit === LossUnitEnum.Milli ? loaded : 1)
    .div(1000);
  const isWithin =
    row.riseWeightVerifyType === ZhangVerifyTypeEnum.XiaoYuDeng ? rise.lte(allowance) : rise.lt(allowance);
  return rise.gt(0) && isWithin;
}

export interface Charging {
  readonly chargingMode: BalanceTypeEnum;
  /** Only while step metering is applied. */
  readonly stepRules?: readonly StepRule[];
  readonly isRiseWeight?: boolean;
}

const quantities: Partial<Record<BalanceTypeEnum, (row: FeeTerms, isRiseWeight?: boolean) => Amount>> = {
  [BalanceTypeEnum.Load]: (row) => row.showTruck_Amount,
  [BalanceTypeEnum.Sign]: (row) => row.showSign_Amount,
  [BalanceTypeEnum.Pricing]: (row) => row.planQty,
  [BalanceTypeEnum.MinWeight]: (row, isRiseWeight) =>
    isRiseWeight && meetRiseWeight(row)
      ? row.sign_UnitAmount
      : Math.min(figure(row.showTruck_Amount), figure(row.showSign_Amount)),
};

/** The quantity that is paid for. A truckload counts 1. */
export function getCalculationQuantity(
  row: FeeTerms,
  { chargingMode, stepRules = [], isRiseWeight }: Charging,
  writeMoney: WriteAmount,
): number {
  const step = getmeteringData(stepRules, chargingMode, row);
  if (step) return Number(writeMoney(figure(step.movement)));
  const quantity = quantities[chargingMode];
  return quantity ? figure(quantity(row, isRiseWeight)) : 1;
}

/** To the cent, and no finer than `writeMoney` has it. */
export const getBasicFreight = (quantity: Amount, unitPrice: Amount, writeMoney: WriteAmount = String): number =>
  toCents(Number(writeMoney(decimal(figure(quantity)).times(figure(unitPrice)))));

interface FeeAdjustment {
  readonly m_Type?: TransportFeeTypeEnum;
  readonly fee?: Amount;
  readonly isDel?: boolean;
}

const signs: Partial<Record<TransportFeeTypeEnum, number>> = {
  [TransportFeeTypeEnum.Add]: 1,
  [TransportFeeTypeEnum.Reduce]: -1,
};

/** What the adjustments that stand add to a freight. */
export function sumAdjustments(rows: readonly FeeAdjustment[], writeMoney: WriteAmount): number {
  const signed = rows.map(({ m_Type, fee, isDel }) => (isDel || !m_Type ? 0 : (signs[m_Type] ?? 0) * figure(fee)));
  return Number(writeMoney(sum(...signed)));
}
