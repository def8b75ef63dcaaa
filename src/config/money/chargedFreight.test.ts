import { type DamageWay, danmageFeeFunc } from './cargoLoss';
import { type Charging, getBasicFreight, getCalculationQuantity, sumAdjustments } from './chargedFreight';
import { type Amount, toFixed } from './decimal';
import { FormatDecimal } from './FormatDecimal';
import type { FeeTerms } from './serviceFee';
import { countMoneyFun } from './smallChange';

const inCents = (amount: Amount) => toFixed(amount, 2);
const inYuan = (amount: Amount) => toFixed(amount, 0);

const lossOf = (row: FeeTerms, goodsPrice = '', isCargoDamange = true, writeMoney = inCents) =>
  danmageFeeFunc({
    row: { truck_NetWeight: 30.5, sign_NetWeight: 30.2, goodsPrice: 1000, ...row },
    goodsPrice,
    isCargoDamange,
    writeWeight: FormatDecimal.formatWeightNumber,
    writeMoney,
  });

const partial: FeeTerms = { lossUnit: 'milli', cargoDamageType: 'some', lossRate: 3 };
const atTheLimit: FeeTerms = { truck_NetWeight: 30, sign_NetWeight: 29.7, cargoDamageType: 'all' };
const tripled: FeeTerms = { ...partial, isMoreCompensation: true, moreCompensationMultiple: 3, moreVerifyType: 'daYu' };

test.each<[FeeTerms, number, DamageWay]>([
  [partial, 208.5, 'partial'],
  [{ ...partial, lossRate: 10 }, 0, 'partial'],
  [{ lossUnit: 'kg', cargoDamageType: 'some', lossRate: 100 }, 200, 'partial'],
  [{ ...atTheLimit, lossUnit: 'milli', lossRate: 10, cargoDamageVerifyType: 'daYu' }, 0, 'full'],
  [{ ...atTheLimit, lossUnit: 'milli', lossRate: 10, cargoDamageVerifyType: 'daYuDeng' }, 300, 'full'],
  [{ ...atTheLimit, lossUnit: 'kg', lossRate: 300, cargoDamageVerifyType: 'daYu' }, 300, 'full'],
  [{ ...tripled, moreCompensation: 5 }, 900, 'multiple'],
  [{ ...tripled, moreCompensation: 10 }, 208.5, 'partial'],
  [{ lossUnit: 'milli', lossRate: 3, poundsWorseRate: 4 }, 208.5, 'partial'],
  [{ lossUnit: 'milli', lossRate: 3, poundsWorseRate: 3 }, 0, 'partial'],
  [{ lossUnit: 'kg', lossRate: 250 }, 50, 'partial'],
  [{ lossUnit: 'kg', sign_NetWeight: 31 }, 0, 'partial'],
  [{}, 0, 'partial'],
])('300 kg lost at 1000 a ton, %j, cost %d', (row, num, damageWay) => {
  expect(lossOf(row)).toEqual({ num, damageWay });
});

test('a typed value holds over the row’s, and the strategy decides for all goods but truckloads', () => {
  expect([lossOf(partial, '2000').num, lossOf(partial, '0').num, lossOf(partial, '', false).num]).toEqual([417, 0, 0]);
  expect(lossOf({ unitType: 'cube', realLossWeight: 0.3 }, '100.1', false)).toEqual({ num: 30.03 });
});

const weighed = (loaded: number, signed: number): FeeTerms => ({
  truck_UnitAmount: loaded,
  showTruck_Amount: loaded,
  sign_UnitAmount: signed,
  showSign_Amount: signed,
  planQty: 25,
});
const risen = { ...weighed(30, 30.05), riseWeight: 50 };
const rise: Charging = { chargingMode: 'minWeight', isRiseWeight: true };
const stepRules = [{ strRange: 20, endRange: 40, movement: 35 }];

test.each<[FeeTerms, Charging, number]>([
  [weighed(30, 29), { chargingMode: 'load' }, 30],
  [weighed(30, 29), { chargingMode: 'minWeight' }, 29],
  [weighed(30, 29), { chargingMode: 'pricing', stepRules }, 25],
  [weighed(30, 29), { chargingMode: 'cube', stepRules }, 1],
  [weighed(40, 20), { chargingMode: 'load', stepRules }, 35],
  [weighed(40, 20), { chargingMode: 'sign', stepRules }, 20],
  [{ ...risen, riseWeightVerifyType: 'xiaoYuDeng' }, rise, 30.05],
  [{ ...risen, riseWeightVerifyType: 'xiaoYu' }, rise, 30],
  [weighed(30, 29.5), rise, 29.5],
  [{ ...risen, riseWeight: 2, riseWeightUnit: 'milli' }, rise, 30.05],
])('%j by %j is charged as %d', (row, charging, quantity) => {
  expect(getCalculationQuantity(row, charging, inCents)).toBe(quantity);
});

test('adjustments add and reduce by their kind, and deleted ones count nothing', () => {
  const rows = [
    { m_Type: 'add', fee: '0.3' },
    { m_Type: 'reduce', fee: 0.1 },
    { m_Type: 'add', fee: 50, isDel: true },
    { m_Type: 'none', fee: 7 },
  ] as const;
  expect(sumAdjustments(rows, inCents)).toBe(0.2);
});

test('an operator who keeps no cents has them in none of the amounts that a freight is reckoned from', () => {
  const steps = { chargingMode: 'load', stepRules: [{ strRange: 20, endRange: 40, movement: 35.5 }] } as const;
  expect([
    getCalculationQuantity(weighed(30, 29), steps, inYuan),
    getBasicFreight(29.5, 100.1, inYuan),
    sumAdjustments([{ m_Type: 'add', fee: '20.5' }], inYuan),
    lossOf({ unitType: 'cube', realLossWeight: 0.3 }, '105', true, inYuan).num,
  ]).toEqual([36, 2953, 21, 32]);
});

test('small change is dropped as the setting says, but not from what is invoiced', () => {
  const tens = { isOpen: true, smallChangeRange: '抹零个位数及小数位金额' } as const;
  const yuan = { isOpen: true, smallChangeRange: '抹零小数位金额' } as const;
  const paid = [7.8, 10.99, 11.3, 25.9, 100, 0.6, -37, -3].map((amount) => countMoneyFun(amount, tens, {}).paid);
  expect(paid).toEqual([7, 10, 10, 20, 100, 0.6, -30, 0]);
  expect(countMoneyFun('234.56', tens, {})).toEqual({ paid: 230, smallChange: 4.56 });
  expect(countMoneyFun('234.56', yuan, {})).toEqual({ paid: 234, smallChange: 0.56 });
  expect(countMoneyFun(234.56, yuan, { resuestNo: 'KP1' }).smallChange).toBe(0);
  expect(countMoneyFun(234.56, { ...yuan, isOpen: false }, {}).smallChange).toBe(0);
});
