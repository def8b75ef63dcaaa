import { FlowAuthStatusEnum } from '@/config/enums/documents';
import { FeeRateTypeEnum, TaxValueMode } from '@/config/enums/fees';
import { GoodsUnitTypeEnum } from '@/config/enums/goods';
import { ReceiptStatusEnum } from '@/config/enums/receipts';
import { BalanceTypeEnum, PayStatusEnum, StepWeightTypeEnum } from '@/config/enums/settlement';
import { danmageFeeFunc } from '@/config/money/cargoLoss';
import { getBasicFreight, getCalculationQuantity, sumAdjustments } from '@/config/money/chargedFreight';
import { type Amount, figure, sum, toCents, toFixed } from '@/config/money/decimal';
import { OfflinePayType } from '@/config/money/payWays';
import { calculatorFor, type FeeTerms } from '@/config/money/serviceFee';
import type { FreightAdjustment, SettlementRow } from '@/services/bill/settlement';
import type { TransportFee } from '@/services/bill/transportFee';

import { forbid, refuse } from '../../answers';
import type { Document, Documents } from '../../documents';
import { waybillsOf } from '../freight/documents';
import type { Plan, Waybill } from '../freight/documents';
import { isKind } from '../freight/ids';
import { placeOf } from '../freight/parties';
import { isPayer, nodeOf } from '../freight/transport';
import { waybillRow } from '../freight/waybillRows';
import { operator } from '../operator';
import { settingsOf } from '../settings';
import { advancesOn, feeIdOf, paymentsOn, totalOf } from './payments';
import { feeTermsOf } from './terms';

/** What the payer has changed of a fee, under the fee's id. All else follows from the waybill. */
export interface Adjustment extends Document, Omit<FreightAdjustment['feeList'][number], 'feeId'> {
  readonly extras: readonly TransportFee[];
  /** The freight before it was first adjusted. */
  readonly before: number;
}

export const adjustmentsOf = (documents: Documents) => documents.collection<Adjustment>('adjustments');

export const waybillOfFee = (documents: Documents, feeId: unknown) =>
  (isKind('fee', feeId) ? waybillsOf(documents).get(feeId.replace('fee', 'waybill')) : undefined) ??
  refuse('结算单不存在');

/** The waybill of a fee, for who pays it. */
export const waybillToPay = (documents: Documents, enterpriseId: string, feeId: unknown) => {
  const waybill = waybillOfFee(documents, feeId);
  return isPayer(documents, waybill, enterpriseId) ? waybill : forbid('只有付款方可以操作该运单的运费');
};

/** The freight is due once the shipper has confirmed the receipt. */
export const isDue = ({ receipt }: Waybill) => receipt?.status === ReceiptStatusEnum.ShipperConfirm;

export const dueTimeOf = (waybill: Waybill) => waybill.receipt?.changedAt ?? waybill.createdAt;

export const termsOn = (documents: Documents, waybill: Waybill) =>
  paymentsOn(documents, waybill)[0]?.terms ?? feeTermsOf(documents, placeOf(documents, waybill).payerId);

/** What has yet to be weighed counts as it was loaded, and before that as it was dispatched. */
const quantityFields = (waybill: Waybill, isTruckload: boolean) => {
  const [loading, signing] = [nodeOf(waybill, 'onRoad'), nodeOf(waybill, 'acceptance')];
  const loaded = loading?.amount ?? waybill.qty;
  const signed = signing?.amount ?? loaded;
  const loadedTons = figure(loading?.tons);
  const signedTons = signing?.tons ?? loadedTons;
  return {
    planQty: waybill.qty,
    truck_UnitAmount: loaded,
    showTruck_Amount: isTruckload ? loadedTons : loaded,
    sign_UnitAmount: signed,
    showSign_Amount: isTruckload ? signedTons : signed,
    truck_NetWeight: loadedTons,
    sign_NetWeight: signedTons,
    realLossWeight: Math.max(sum(loadedTons, -signedTons), 0),
  } satisfies FeeTerms;
};

const lossFields = ({ form: { orderDetails: goods } }: Plan) =>
  ({
    lossUnit: goods.lossUnit,
    lossRate: figure(goods.lossRate),
    cargoDamageType: goods.cargoDamageType,
    cargoDamageVerifyType: goods.cargoDamageVerifyType,
    isMoreCompensation: goods.isMoreCompensation,
    moreCompensation: figure(goods.moreCompensation),
    moreCompensationMultiple: figure(goods.moreCompensationMultiple),
    moreVerifyType: goods.moreVerifyType,
    riseWeight: figure(goods.riseWeight),
    riseWeightUnit: goods.riseWeightUnit,
    riseWeightVerifyType: goods.riseWeightVerifyType,
  }) satisfies FeeTerms;

/** All that the formulas read of a waybill, as it has been adjusted. */
const basisOf = (documents: Documents, waybill: Waybill) => {
  const { plan, payerId } = placeOf(documents, waybill);
  const { taxRate, taxCacluateType, management, strategy } = termsOn(documents, waybill);
  const adjusted = adjustmentsOf(documents).get(feeIdOf(waybill));
  const { unitType, price } = plan.form.orderDetails;
  const isDirectAssign = payerId === plan.ownerId;
  // The deduction for lost cargo would tell it.
  const isValueHidden = !isDirectAssign && plan.form.isHideGoodsValue;
  const agreedMode = isDirectAssign ? strategy.shipperBalanceType : strategy.carrierBalanceType;
  const transportPrice = adjusted?.transportPrice ?? waybill.price;
  return {
    ...quantityFields(waybill, unitType === GoodsUnitTypeEnum.Cube),
    ...lossFields(plan),
    unitType,
    isDirectAssign,
    taxRate,
    taxCacluateType,
    taxRateType: FeeRateTypeEnum.Settlement,
    taxValueMode: (isDirectAssign && plan.form.taxValueMode) || TaxValueMode.NoTax,
    managerFeeType: management.managerFeeType,
    managerFeeRate: management.managementExpense,
    managerFee: management.managementExpense,
    calculateFeeType:
      adjusted?.feeType ??
      (unitType === GoodsUnitTypeEnum.Cube ? BalanceTypeEnum.Cube : (agreedMode ?? BalanceTypeEnum.Sign)),
    stepWeightType: adjusted?.stepWeightType ?? StepWeightTypeEnum.None,
    isRiseWeight: adjusted?.isRiseWeight ?? false,
    transportPrice,
    goodsPrice: adjusted?.goodsPrice ?? (isValueHidden ? 0 : figure(price)),
    receivableFee: getBasicFreight(waybill.qty, transportPrice),
    increaseFee: 0,
    reduceFee: 0,
    submitExpense_Money: 0,
  } satisfies FeeTerms;
};

/** The freight of a waybill, reckoned with the app's calculators. */
const reckon = (documents: Documents, waybill: Waybill) => {
  const row = basisOf(documents, waybill);
  const { strategy, stepRules: allSteps } = termsOn(documents, waybill);
  const { calculateFeeType: chargingMode, isRiseWeight } = row;
  const stepRules = row.stepWeightType === StepWeightTypeEnum.StepWeight && strategy.isStepMetering ? allSteps : [];
  const { TonKeepNum, MoneyKeepNum } = settingsOf(documents).decimals;
  const writeMoney = (amount: Amount) => toFixed(amount, Number(MoneyKeepNum));
  const { driverReceivable, taxPrice, managerFee } = calculatorFor(row)({
    row,
    strategy,
    chargingMode,
    platformRate: row.taxRate,
    unitPrice: row.transportPrice,
    quantity: getCalculationQuantity(row, { chargingMode, isRiseWeight, stepRules }, writeMoney),
    adjustment: sumAdjustments(adjustmentsOf(documents).get(feeIdOf(waybill))?.extras ?? [], writeMoney),
    deduction: danmageFeeFunc({
      row,
      goodsPrice: row.goodsPrice,
      isCargoDamange: strategy.isCargoDamange,
      writeWeight: (tons) => toFixed(tons, Number(TonKeepNum)),
      writeMoney,
    }).num,
  });
  return { ...row, realFee: toCents(driverReceivable), taxMoney: toCents(taxPrice), managerFee };
};

const { WriteOff } = OfflinePayType;

/** The freight, and how far it has been paid. */
export const feeOf = (documents: Documents, waybill: Waybill) => {
  const reckoned = reckon(documents, waybill);
  const payments = paymentsOn(documents, waybill);
  const already = totalOf([...advancesOn(documents, waybill), ...payments]);
  const nonSettleMoney = sum(reckoned.realFee, -already);
  const serviceFee = payments.find((payment) => payment.serviceFee !== undefined)?.serviceFee;
  const isPaid = isDue(waybill) && nonSettleMoney === 0;
  return {
    ...reckoned,
    feeId: feeIdOf(waybill),
    alreadyPayMoney: already,
    alreadySettleMoney: already,
    nonSettleMoney,
    heXiao_RealFee: totalOf(payments.filter(({ payType }) => payType === WriteOff)),
    smallChangeMoney: sum(...payments.map(({ payType, smallChange }) => (payType === WriteOff ? 0 : smallChange))),
    taxMoney: serviceFee ?? reckoned.taxMoney,
    isContainTax: serviceFee !== undefined,
    isContainManagerFee: payments.length > 0,
    settleStatus: isPaid ? 'settled' : payments.length > 0 ? 'settleing' : 'settle',
    payStatus: isPaid ? PayStatusEnum.Payed : PayStatusEnum.Pay,
  } as const;
};

const statusTexts = { settle: '待支付', settleing: '部分支付', settled: '已支付' };

/** A row of the payer's list. */
export const settlementRow = (documents: Documents, waybill: Waybill) => {
  const { plan, payerId } = placeOf(documents, waybill);
  const row = waybillRow(documents, waybill, payerId);
  const fee = feeOf(documents, waybill);
  const { truck } = waybill;
  return {
    ...row,
    ...fee,
    sysCode: waybill.billCode,
    belong: operator.orgcode,
    strategyId: 'strategy-1',
    real_ShipperId: plan.ownerId,
    goodsCategoryId: plan.form.orderDetails.goodsCategoryId,
    driverId: truck.driverId,
    driverPhone: truck.driverMobileNo,
    plateNumber: truck.plateNumber,
    trailerPlateNumber: truck.trailerPlateNumber,
    transportPriceType_Text: row.priceUnit_txt,
    payStatus_Text: statusTexts[fee.settleStatus],
    authStatus: waybill.isChecking ? FlowAuthStatusEnum.Checking : FlowAuthStatusEnum.None,
    statusTime: dueTimeOf(waybill),
  } satisfies SettlementRow;
};
