import { CargoDamageTypeEnum, GoodsUnitTypeEnum, LossUnitEnum, VerifyTypeEnum } from '../enums/goods';
import { type Amount, type Decimal, decimal, figure, type WriteAmount } from './decimal';
import type { FeeTerms } from './serviceFee';

/** What of a loss is paid for: what lies above the allowance, all of it, or a multiple. */
export type DamageWay = 'partial' | 'full' | 'multiple';

const exact = (amount: Amount) => decimal(figure(amount));

const lostTons = (row: FeeTerms) => exact(row.truck_NetWeight).minus(exact(row.sign_NetWeight));

/** The loss as it is shown. */
export const getDamangeUnit = (row: FeeTerms, writeWeight: WriteAmount): string =>
  row.unitType === GoodsUnitTypeEnum.Cube ? String(figure(row.realLossWeight)) : writeWeight(lostTons(row));

interface LossUnit {
  tons(limit: Amount, row: FeeTerms): Decimal;
  /** A weight as it is compared. */
  weighed(tons: Decimal, writeWeight: WriteAmount): Decimal;
  reaches(loss: Decimal, limit: Decimal, check: VerifyTypeEnum | undefined): boolean;
  /** Whether a row that names no kind of damage pays for what lies above its allowance. */
  paysByDefault(row: FeeTerms): boolean;
}

const units: Partial<Record<LossUnitEnum, LossUnit>> = {
  [LossUnitEnum.Milli]: {
    tons: (limit, row) => exact(row.truck_NetWeight).times(exact(limit)).div(1000),
    weighed: (tons, writeWeight) => decimal(writeWeight(tons)),
    reaches: (loss, limit, check) =>
      check === VerifyTypeEnum.DaYuDeng ? loss.gte(limit) : check === VerifyTypeEnum.DaYu && loss.gt(limit),
    paysByDefault: (row) => figure(row.poundsWorseRate) > figure(row.lossRate),
  },
  [LossUnitEnum.Kg]: {
    tons: (limit) => exact(limit).div(1000),
    weighed: (tons) => tons,
    reaches: (loss, limit) => loss.gte(limit),
    paysByDefault: () => true,
  },
};

function tonsToPay(row: FeeTerms, unit: LossUnit, writeWeight: WriteAmount): [Amount, DamageWay] {
  const loss = unit.weighed(lostTons(row), writeWeight);
  const excessive = unit.weighed(unit.tons(row.moreCompensation, row), writeWeight);
  if (row.isMoreCompensation && unit.reaches(loss, excessive, row.moreVerifyType)) {
    return [loss.times(exact(row.moreCompensationMultiple)), 'multiple'];
  }
  const allowance = unit.tons(row.lossRate, row);
  const above = lostTons(row).minus(allowance);
  switch (row.cargoDamageType) {
    case CargoDamageTypeEnum.Some:
      return [loss.gt(allowance) ? above : 0, 'partial'];
    case CargoDamageTypeEnum.All:
      return [
        unit.reaches(loss, allowance, row.cargoDamageVerifyType) ? loss : 0,
        loss.gte(allowance) ? 'full' : 'partial',
      ];
    default:
      return [unit.paysByDefault(row) && above.gt(0) ? above : 0, 'partial'];
  }
}

export interface CargoLossInput {
  readonly row: FeeTerms;
  /** The value of a ton; the row's while it is empty. */
  readonly goodsPrice: number | string | undefined;
  /** The strategy deducts lost cargo. */
  readonly isCargoDamange: boolean | undefined;
  readonly writeWeight: WriteAmount;
  readonly writeMoney: WriteAmount;
}

/** What comes off the freight for lost cargo. Goods carried by the truckload have no way but their row's own text. */
export function danmageFeeFunc({ row, goodsPrice, isCargoDamange, writeWeight, writeMoney }: CargoLossInput): {
  num: number;
  damageWay?: DamageWay;
} {
  if (row.unitType === GoodsUnitTypeEnum.Cube) {
    return { num: Number(writeMoney(exact(row.realLossWeight).times(exact(goodsPrice)))) };
  }
  const unit = units[row.lossUnit ?? LossUnitEnum.None];
  if (!unit) return { num: 0, damageWay: 'partial' };
  const [tons, damageWay] = tonsToPay(row, unit, writeWeight);
  const price = exact(goodsPrice || row.goodsPrice);
  return { num: isCargoDamange ? price.times(decimal(tons)).toNumber() : 0, damageWay };
}
