import { type DataSourceTypeEnum } from '@/config/enums/payCenter';
import type { PreMoneySplitPointEnum } from '@/config/enums/prepayment';
import { decimal, sum } from '@/config/money/decimal';
import { isPayWay, type PayWay } from '@/config/money/payWays';

import { check, refuse, textsOf } from '../../answers';
import type { Documents } from '../../documents';
import type { Waybill } from '../freight/documents';
import type { Numbered } from '../freight/ids';
import { partyOf } from '../freight/parties';
import { operator } from '../operator';
import { checkPayPassword } from '../payPassword';
import type { Platform } from '../platform';
import { book, fuelCardOf, type Side, walletOf } from '../purses';
import { type FeeTermsOfEnterprise, payTypes } from './terms';

/** How somebody has paid. */
export interface Means {
  readonly payerId: string;
  readonly payWay: PayWay;
  readonly isPlatformPay: boolean;
  /** Of an offline payment. */
  readonly payType?: (typeof payTypes)[number]['label'];
  readonly bankTradeNo: string;
  readonly remark: string;
}

interface ToDriver extends Numbered, Means {
  readonly feeId: string;
  readonly driverId: string;
  /** What it takes off the freight, in yuan. */
  readonly amount: number;
}

/** Taken from the payer at once, and held until he confirms it. */
export interface Advance extends ToDriver {
  readonly splitPoint: PreMoneySplitPointEnum;
  readonly state: 'held' | 'confirmed' | 'returned';
}

export interface Payment extends ToDriver {
  /** The part of the amount that was dropped. */
  readonly smallChange: number;
  /** Absent where it was made without the service fee. */
  readonly serviceFee?: number;
  /** What held when it was made, and holds for this freight from then on. */
  readonly terms: FeeTermsOfEnterprise;
}

export const advancesOf = (documents: Documents) => documents.collection<Advance>('advances');
export const paymentsOf = (documents: Documents) => documents.collection<Payment>('payments');

/** Every waybill has one fee, under its own number. */
export const feeIdOf = (waybill: Waybill) => waybill.id.replace('waybill', 'fee');

export const advancesOn = (documents: Documents, waybill: Waybill) =>
  advancesOf(documents).list(({ feeId, state }) => feeId === feeIdOf(waybill) && state !== 'returned');

export const paymentsOn = (documents: Documents, waybill: Waybill) =>
  paymentsOf(documents).list(({ feeId }) => feeId === feeIdOf(waybill));

export const totalOf = (paid: readonly { readonly amount: number }[]) => sum(...paid.map(({ amount }) => amount));

/** More than nothing, in whole cents. */
export const isMoney = (amount: unknown): amount is number =>
  typeof amount === 'number' && amount > 0 && decimal(amount).decimalPlaces() <= 2;

/** Reads how a request wants to pay. Only the balance takes a password along: a fuel card's was checked before. */
export const readMeans = (
  documents: Documents,
  payerId: string,
  sent: { readonly isNeedPlatformHelpPay?: boolean; readonly payWay?: unknown; readonly payPassword?: string },
  { asksPassword = true } = {},
): Means => {
  const payWay = isPayWay(sent.payWay) ? sent.payWay : refuse('请选择支付方式');
  const { payWayCode, payDate, bankTradeNo, remark } = textsOf(sent, 'payWayCode', 'payDate', 'bankTradeNo', 'remark');
  if (payWay === 'offonline') {
    const payType = payTypes.find(({ value }) => value === payWayCode)?.label;
    check({
      payWayCode: payType !== undefined || '请选择付款方式',
      payDate: /^\d{4}[-/]\d\d?[-/]\d\d?( |$)/.test(payDate) || '请选择支付时间',
      bankTradeNo: bankTradeNo !== '' || '请输入财务记账号',
    });
    return { payerId, payWay, isPlatformPay: false, payType, bankTradeNo, remark };
  }
  const isPlatformPay = sent.isNeedPlatformHelpPay === true;
  if (payWay === 'bankcard' && !isPlatformPay) refuse('银行卡支付须由平台代付');
  if (payWay === 'balance' && !isPlatformPay && asksPassword) checkPayPassword(documents, payerId, sent.payPassword);
  return { payerId, payWay, isPlatformPay, bankTradeNo: '', remark };
};

/** The purse that a pay way means for its owner. Cash and bank cards lie outside. */
const purses: Partial<Record<PayWay, (documents: Documents, ownerId: string) => Side>> = {
  balance: (documents, ownerId) => walletOf(documents, ownerId) ?? refuse('尚未开通钱包'),
  oilcard: (documents, ownerId) => fuelCardOf(documents, ownerId) ?? refuse('尚未开通电子油卡'),
};

export const payerSide = (documents: Documents, { payerId, payWay, isPlatformPay }: Means): Side =>
  isPlatformPay ? operator.name : (purses[payWay]?.(documents, payerId) ?? partyOf(documents, payerId).name);

export const driverSide = (documents: Documents, { payWay }: Means, { truck }: Waybill): Side =>
  purses[payWay]?.(documents, truck.driverId) ?? truck.driverName;

/** What a ledger says of money that has moved for a waybill. */
export const about = (waybill: Waybill, source: DataSourceTypeEnum, what: string) => ({
  source,
  sourceId: feeIdOf(waybill),
  title: `${what}-${waybill.truck.driverName}`,
});

/** What was paid ahead for a waybill that has died, and has not reached its driver, goes back. */
export const returnPrePayments = (platform: Platform, waybill: Waybill) => {
  const { documents } = platform;
  for (const advance of advancesOn(documents, waybill).filter(({ state }) => state === 'held')) {
    advancesOf(documents).put({ ...advance, state: 'returned' });
    const to = payerSide(documents, advance);
    book(platform, { from: operator.name, to, amount: advance.amount, ...about(waybill, '预付支付', '预付退回') });
  }
};
