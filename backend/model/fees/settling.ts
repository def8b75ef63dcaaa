import { BalanceTypeEnum, StepWeightTypeEnum } from '@/config/enums/settlement';
import { isValueOf } from '@/config/enums/isValueOf';
import { sum } from '@/config/money/decimal';
import { OfflinePayType } from '@/config/money/payWays';
import { sumFee } from '@/config/money/serviceFee';
import { countMoneyFun } from '@/config/money/smallChange';
import type { FreightAdjustment, SettlementFee, SettlementPayment } from '@/services/bill/settlement';
import type { TransportFee } from '@/services/bill/transportFee';

import { amountOf, check, itemsOf, refuse, textsOf } from '../../answers';
import { chinaDateTime } from '../../clock';
import type { Documents } from '../../documents';
import { newId } from '../../secrets';
import { numbered } from '../freight/ids';
import { operator } from '../operator';
import type { Platform } from '../platform';
import { book } from '../purses';
import { adjustmentsOf, feeOf, isDue, termsOn, waybillToPay } from './fees';
import { about, driverSide, isMoney, payerSide, paymentsOf, readMeans } from './payments';
import { receivingAccountsOf } from './receivers';
import { feeKinds, feeTermsOf } from './terms';

/** A fee that its payer may adjust or pay now. */
const openFee = (documents: Documents, enterpriseId: string, feeId: unknown) => {
  const waybill = waybillToPay(documents, enterpriseId, feeId);
  if (!isDue(waybill)) refuse('货主确认回单后才能结算');
  if (waybill.isChecking) refuse('该运单审批中，暂不能操作');
  const fee = feeOf(documents, waybill);
  if (fee.settleStatus === 'settled') refuse('该运单已结清');
  return { waybill, fee };
};

const readExtra = ({ now }: Platform, sent: TransportFee): TransportFee => {
  const kind = feeKinds.find(({ id }) => id === sent.transportFeeId) ?? refuse('费用名称不存在');
  const fee = amountOf(sent.fee);
  if (!isMoney(fee)) refuse('调整金额必须大于0');
  return {
    ...textsOf(sent, 'remark', 'operInfo'),
    id: `extra-${newId()}`,
    transportFeeId: kind.id,
    name: kind.name,
    type: kind.type_Text,
    m_Type: kind.type,
    m_Type_Text: kind.type_Text,
    fee,
    createTime: chinaDateTime(now()),
  };
};

/** Saved extras stay unless they come marked as deleted. */
export const adjust = (platform: Platform, enterpriseId: string, body: FreightAdjustment) => {
  const { documents } = platform;
  const sent = itemsOf(body.feeList)[0] ?? refuse('请选择运单');
  const { waybill, fee } = openFee(documents, enterpriseId, sent.feeId);
  if (fee.settleStatus !== 'settle') refuse('已开始支付的运单不能调账');
  const { feeType, transportPrice, goodsPrice } = sent;
  const isTruckload = fee.calculateFeeType === BalanceTypeEnum.Cube;
  const isMode = isValueOf(BalanceTypeEnum, feeType) && feeType !== BalanceTypeEnum.None;
  check({
    feeType: (isMode && (feeType === BalanceTypeEnum.Cube) === isTruckload) || '计费方式不适用于该运单',
    freightUnitPrice: amountOf(transportPrice) > 0 || '请输入正确的运费单价',
    goodsPrice: amountOf(goodsPrice) >= 0 || '请输入正确的货品价值',
  });

  const earlier = adjustmentsOf(documents).get(fee.feeId);
  const saved = earlier?.extras ?? [];
  const rows = itemsOf(body.transportFeeList);
  const named = rows.filter((row) => row.transportFeeRelation_Id);
  if (named.some((row) => !saved.some(({ id }) => id === row.transportFeeRelation_Id))) {
    refuse('费用调整已变化，请刷新后重试');
  }
  adjustmentsOf(documents).put({
    id: fee.feeId,
    before: earlier?.before ?? fee.realFee,
    feeType,
    transportPrice: amountOf(transportPrice),
    goodsPrice: amountOf(goodsPrice),
    stepWeightType: sent.stepWeightType === StepWeightTypeEnum.StepWeight ? sent.stepWeightType : 'none',
    isRiseWeight: sent.isRiseWeight === true,
    extras: [
      ...saved.filter(({ id }) => !named.some((row) => row.isDel && row.transportFeeRelation_Id === id)),
      ...rows.filter((row) => !row.transportFeeRelation_Id && !row.isDel).map((row) => readExtra(platform, row)),
    ],
  });
  const { realFee, nonSettleMoney } = feeOf(documents, waybill);
  if (realFee <= 0 || nonSettleMoney < 0) refuse('调账后的运费必须大于0，且不能少于已付金额');
};

/** What is read of a payment's request. */
interface PaymentOrder {
  readonly settleInfo: Pick<SettlementPayment['settleInfo'], 'payWay' | 'isContainTax'> & {
    readonly list: readonly Pick<SettlementFee, 'feeId' | 'orgSettleMoney' | 'settleMoney' | 'taxMoney'>[];
  };
  readonly payInfo: Partial<SettlementPayment['payInfo']>;
}

/** Pays a freight or a part of it. Small change and service fee must be those that the platform reckons. */
export const settle = (
  platform: Platform,
  enterpriseId: string,
  { settleInfo, payInfo }: PaymentOrder,
  options?: { asksPassword: boolean },
) => {
  const { documents } = platform;
  const sent = itemsOf(settleInfo?.list)[0] ?? refuse('请选择运单');
  const { waybill, fee } = openFee(documents, enterpriseId, sent.feeId);
  const amount = isMoney(sent.orgSettleMoney) ? sent.orgSettleMoney : refuse('请输入正确的结算金额');
  if (amount > fee.nonSettleMoney) refuse(`结算金额不能超过未结运费 ${fee.nonSettleMoney} 元`);
  const withServiceFee = settleInfo.isContainTax === true;
  if (withServiceFee && !fee.isDirectAssign) refuse('非直发运单不允许操作服务费');

  const means = readMeans(documents, enterpriseId, { ...payInfo, payWay: settleInfo.payWay }, options);
  const { driverId } = waybill.truck;
  const accounts = receivingAccountsOf(documents, driverId, means.payWay);
  if (means.payWay !== 'offonline' && !accounts.some(({ bankId }) => bankId === payInfo.reveiverCardId)) {
    refuse('请选择该司机的收款账户');
  }
  const isWriteOff = means.payType === OfflinePayType.WriteOff;
  if (isWriteOff && fee.isContainTax) refuse('含服务费结算的运单不允许核销');

  const { smallChangeRange } = feeTermsOf(documents, enterpriseId);
  const { paid, smallChange } = countMoneyFun(amount, { isOpen: true, smallChangeRange }, fee);
  const waived = isWriteOff ? amount : smallChange;
  const { taxFee, mFee } = sumFee(fee, { taxRate: fee.taxRate, withServiceFee, waived });
  if (sent.settleMoney !== paid || sent.taxMoney !== taxFee) refuse('金额已变化，请刷新后重试');

  const from = payerSide(documents, means);
  const to = driverSide(documents, means, waybill);
  book(platform, { from, to, amount: paid, ...about(waybill, '结算支付', '运费结算') });
  book(platform, { from, to: operator.name, amount: sum(taxFee, mFee), ...about(waybill, '结算支付', '服务费') });
  paymentsOf(documents).put({
    ...numbered(platform, 'payment'),
    ...means,
    feeId: fee.feeId,
    driverId,
    amount,
    smallChange,
    serviceFee: withServiceFee && !fee.isContainTax ? taxFee : undefined,
    terms: termsOn(documents, waybill),
  });
};
