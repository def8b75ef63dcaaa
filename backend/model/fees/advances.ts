import { isValueOf } from '@/config/enums/isValueOf';
import { ConfirmStatusEnum, PreMoneySplitPointEnum } from '@/config/enums/prepayment';
import type { AdditionalPrePayment } from '@/services/bill/carrierOrder';
import type { PrePayRecord, PrePayWaybill } from '@/services/bill/pay';

import { check, refuse } from '../../answers';
import type { Documents } from '../../documents';
import type { Waybill } from '../freight/documents';
import { found, numbered } from '../freight/ids';
import { partyOf } from '../freight/parties';
import { waybillLives } from '../freight/quantities';
import { hasReached } from '../freight/transport';
import { operator } from '../operator';
import type { Platform } from '../platform';
import { book } from '../purses';
import { feeOf, isDue, waybillOfFee, waybillToPay } from './fees';
import { about, advancesOf, driverSide, feeIdOf, isMoney, payerSide, readMeans } from './payments';
import type { Advance } from './payments';
import { receivingAccountsOf } from './receivers';

/** What can still be paid ahead of what the driver will earn: nothing once the freight is due. */
export const roomForAdvance = (documents: Documents, waybill: Waybill) =>
  waybillLives(waybill) && !isDue(waybill) ? Math.max(feeOf(documents, waybill).nonSettleMoney, 0) : 0;

/** With a dispatch, or later. */
export const prePay = (platform: Platform, enterpriseId: string, sent: AdditionalPrePayment): Advance => {
  const { documents } = platform;
  const waybill = waybillToPay(documents, enterpriseId, sent.feeId);
  const room = roomForAdvance(documents, waybill);
  if (room <= 0) refuse('该运单不能再预付');
  const { preMoney: amount, splitPoint: point } = sent;
  const splitPoint = isValueOf(PreMoneySplitPointEnum, point) && point !== 'none' ? point : refuse('请选择到账节点');
  check({ preMoney: isMoney(amount) || '请输入正确的预付金额' });
  check({ preMoney: amount <= room || `预付金额不能超过剩余运费 ${room} 元` });

  const means = readMeans(documents, enterpriseId, sent.prePayInfo ?? {});
  const { driverId, driverName } = waybill.truck;
  const accounts = receivingAccountsOf(documents, driverId, means.payWay);
  if (means.payWay !== 'offonline' && !accounts.some(({ receiverId }) => receiverId === sent.realReceiverId)) {
    refuse('请选择该司机的收款账户');
  }
  book(platform, {
    from: payerSide(documents, means),
    to: driverName,
    amount,
    ...about(waybill, '预付支付', '预付运费'),
  });
  const head = numbered(platform, 'payment');
  return advancesOf(documents).put({
    ...head,
    ...means,
    feeId: sent.feeId,
    driverId,
    amount,
    splitPoint,
    state: 'held',
  });
};

const isAtItsNode = (waybill: Waybill, point: PreMoneySplitPointEnum) => {
  if (point === PreMoneySplitPointEnum.ShipperConfirm) return isDue(waybill);
  return point === PreMoneySplitPointEnum.PayImmediately || hasReached(waybill, point);
};

const confirmStatusOf = (waybill: Waybill, { state, splitPoint }: Advance) => {
  if (state === 'confirmed') return ConfirmStatusEnum.Confirmed;
  return state === 'held' && isAtItsNode(waybill, splitPoint) ? ConfirmStatusEnum.Confirm : ConfirmStatusEnum.None;
};

/** Lets the money that was held go to the driver. */
export const confirmPrePay = (platform: Platform, enterpriseId: string, prePayId: unknown) => {
  const { documents } = platform;
  const advance = found(advancesOf(documents), 'payment', prePayId);
  const waybill = waybillToPay(documents, enterpriseId, advance.feeId);
  if (advance.state !== 'held') refuse('该预付已处理');
  if (!isAtItsNode(waybill, advance.splitPoint)) refuse('运单尚未到达到账节点');
  advancesOf(documents).put({ ...advance, state: 'confirmed' });
  book(platform, {
    from: partyOf(documents, enterpriseId).name,
    to: driverSide(documents, advance, waybill),
    amount: advance.amount,
    ...about(waybill, '预付支付', '预付运费'),
  });
};

const truckFields = ({ billCode, truck }: Waybill) => ({
  consignmentNo: billCode,
  plateNumber: truck.plateNumber,
  trailerPlateNumber: truck.trailerPlateNumber,
  driverName: truck.driverName,
  driverMobileNo: truck.driverMobileNo,
});

export const prePayWaybillRow = (documents: Documents, waybill: Waybill): PrePayWaybill => ({
  ...truckFields(waybill),
  id: waybill.id,
  feeId: feeIdOf(waybill),
  carrierOrderId: waybill.orderId,
  driverId: waybill.truck.driverId,
  belong: operator.orgcode,
  freightPrice: waybill.price,
  planQty: waybill.qty,
  receivableFee: feeOf(documents, waybill).realFee,
  remind_ReceivableFee: roomForAdvance(documents, waybill),
});

export const prePayRecordRow = (documents: Documents, advance: Advance): PrePayRecord => {
  const waybill = waybillOfFee(documents, advance.feeId);
  return {
    ...truckFields(waybill),
    id: advance.id,
    prePayId: advance.id,
    consignmentId: waybill.id,
    currentPrePayMoney: advance.amount,
    confirmStatus: confirmStatusOf(waybill, advance),
  };
};
