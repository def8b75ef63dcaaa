import { sum } from '@/config/money/decimal';
import { OfflinePayType, type PayWay } from '@/config/money/payWays';
import type { DriverProceeds } from '@/services/bill/pay';
import type { ReceivedMoney } from '@/services/bill/settlement';

import { chinaDay } from '../../clock';
import type { Documents } from '../../documents';
import { newestFirst } from '../../lists';
import type { Waybill } from '../freight/documents';
import type { Platform } from '../platform';
import { adjustmentsOf, dueTimeOf, settlementRow } from './fees';
import { type Advance, advancesOf, feeIdOf, type Payment, paymentsOf, paymentsOn } from './payments';

const payWayTexts: Readonly<Record<PayWay, string>> = {
  balance: '余额支付',
  bankcard: '银行卡支付',
  oilcard: '电子油卡支付',
  offonline: '线下支付',
};

const moneyOf = (paid: Advance | Payment) =>
  'smallChange' in paid ? sum(paid.amount, -paid.smallChange) : paid.amount;

/** What has reached a driver in this month. */
export const proceedsOf = ({ documents, now }: Platform, driverId: string): DriverProceeds => {
  const month = chinaDay(now()).slice(0, 7);
  const received = [
    ...advancesOf(documents).list(({ state }) => state === 'confirmed'),
    ...paymentsOf(documents).list(),
  ]
    .filter((paid) => paid.driverId === driverId && paid.createdAt.startsWith(month))
    .filter(({ payType }) => payType !== OfflinePayType.WriteOff);
  const by = (...ways: PayWay[]) => sum(...received.filter(({ payWay }) => ways.includes(payWay)).map(moneyOf));
  return { walletAmount: by('balance', 'bankcard'), offonlineAmount: by('offonline'), oilcardAmount: by('oilcard') };
};

/** All that was paid for a waybill, as the ledger shows it. */
export const receivedMoneyRows = (documents: Documents, waybill: Waybill): ReceivedMoney[] => {
  const row = settlementRow(documents, waybill);
  const adjusted = adjustmentsOf(documents).get(row.feeId);
  const advances = advancesOf(documents).list(({ feeId }) => feeId === feeIdOf(waybill));
  return newestFirst([...advances, ...paymentsOn(documents, waybill)]).map((paid) => {
    const state = 'state' in paid ? paid.state : 'confirmed';
    return {
      PayStatus: 2,
      payStatus: state === 'held' ? 'paying' : 'payed',
      settlAccontStatus: state === 'returned' ? 'cancled' : 'normal',
      settleAccountNo: paid.billCode,
      receiptTime: dueTimeOf(waybill),
      provideCompanyName: row.deliveryName,
      receivingCompanyName: row.receivingName,
      goodsName: row.goodsName,
      truck_NetWeight: row.truck_NetWeight,
      transportPrice: row.transportPrice,
      transportPriceType_Text: row.transportPriceType_Text,
      mileage: parseFloat(row.receivingDistance ?? '') || undefined,
      currentPayMoney: moneyOf(paid),
      alreadyPayMoney: row.alreadyPayMoney,
      nonPayMoney: row.nonSettleMoney,
      realFee: row.realFee,
      payWay_Text: payWayTexts[paid.payWay],
      driverName: row.driverName,
      plateNumber: row.plateNumber,
      isAdjustment: adjusted !== undefined,
      beforAdjustmentMoney: adjusted?.before,
      adjustmentRemark: adjusted?.extras.map(({ name }) => name).join('、'),
    };
  });
};
