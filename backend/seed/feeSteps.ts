import { chinaDateTime } from '../clock';
import { confirmPrePay, prePay } from '../model/fees/advances';
import { feeOf } from '../model/fees/fees';
import { feeIdOf } from '../model/fees/payments';
import { settle } from '../model/fees/settling';
import type { Waybill } from '../model/freight/documents';
import { driveTo, type Weighing } from '../model/freight/driving';
import { placeOf } from '../model/freight/parties';
import { confirmReceipt } from '../model/freight/receipts';
import { storedNodesOf } from '../model/freight/waybillRows';
import type { Platform } from '../model/platform';

/** The steps that the seeds of money are made of, for tests too. All pay offline, so no wallet changes. */

export const byTransfer = ({ now }: Platform) =>
  ({
    payWay: 'offonline',
    payWayCode: 'transfer',
    payDate: chinaDateTime(now()),
    bankTradeNo: chinaDateTime(now()).replace(/\D/g, ''),
    remark: '',
    isNeedPlatformHelpPay: false,
  }) as const;

/** 300 yuan that are due at once, or else when the truck is loaded. */
export const payAhead = (platform: Platform, waybill: Waybill, { isConfirmed = false } = {}) => {
  const { payerId } = placeOf(platform.documents, waybill);
  const { id } = prePay(platform, payerId, {
    feeId: feeIdOf(waybill),
    preMoney: 300,
    splitPoint: isConfirmed ? 'payImmediately' : 'onRoad',
    prePayInfo: byTransfer(platform),
  });
  if (isConfirmed) confirmPrePay(platform, payerId, id);
};

/** The driver signs and the owner confirms: the freight is due. */
export const deliver = (platform: Platform, waybill: Waybill, weighing?: Weighing) => {
  const { documents } = platform;
  const signed = driveTo(platform, waybill, 'acceptance', weighing);
  return confirmReceipt(platform, placeOf(documents, signed).plan.ownerId, 'shipper', {
    consignmentId: signed.id,
    acceptanceCode: '',
    driverDeliveryTime: '',
    transportList: storedNodesOf(documents, signed).map((node, serialNumber) => ({
      transportTime: '',
      tonNumber: 0,
      unitAmount: 0,
      attachs: '',
      comment: '',
      serialNumber,
      ...node,
    })),
  });
};

/** All that is left of a freight that is due. */
export const payOffline = (platform: Platform, waybill: Waybill) => {
  const { feeId, nonSettleMoney } = feeOf(platform.documents, waybill);
  const list = [{ feeId, orgSettleMoney: nonSettleMoney, settleMoney: nonSettleMoney, taxMoney: 0 }];
  settle(platform, placeOf(platform.documents, waybill).payerId, {
    settleInfo: { list, payWay: 'offonline', isContainTax: false },
    payInfo: byTransfer(platform),
  });
};
