/*
 * Pays for the seeded waybills and leaves invoices and advances at different stages. Freights are
 * settled first, then invoices are requested for some of them and taken a varying number of steps
 * forward, and last come two advances. Each stage runs on a platform whose clock is set back, so
 * the records carry dates in a believable order.
 */
import type { PreMoneySplitPointEnum } from '@/config/enums/prepayment';

import { chinaDateTime } from '../clock';
import { confirmPrePay, prePay } from '../model/fees/advances';
import { feeOf } from '../model/fees/fees';
import {
  type Invoice,
  invoiceAuditDesk,
  invoiceDesk,
  payServiceFee,
  requestInvoice,
  restOf,
  submitInvoice,
} from '../model/fees/invoices';
import { feeIdOf } from '../model/fees/payments';
import { settle } from '../model/fees/settling';
import type { Waybill } from '../model/freight/documents';
import type { Platform } from '../model/platform';
import { daysAgo } from './daysAgo';
import type { seedWaybills } from './waybills';

/** All is paid offline, so no wallet changes. */
const byTransfer = ({ now }: Platform) =>
  ({
    payWay: 'offonline',
    payWayCode: 'transfer',
    payDate: chinaDateTime(now()),
    bankTradeNo: chinaDateTime(now()).replace(/\D/g, ''),
    remark: '',
    isNeedPlatformHelpPay: false,
  }) as const;

/**
 * Returns the advance still unconfirmed; its `id` is what `confirmPrePay` needs.
 */
const payAhead = (platform: Platform, payerId: string, waybill: Waybill, splitPoint: PreMoneySplitPointEnum) =>
  prePay(platform, payerId, { feeId: feeIdOf(waybill), preMoney: 300, splitPoint, prePayInfo: byTransfer(platform) });

/**
 * Settles exactly what is still open, so nothing of the fee remains. The original and the settled
 * amount are equal because no tax is added.
 */
const payInFull = (platform: Platform, payerId: string, waybill: Waybill) => {
  const { feeId, nonSettleMoney } = feeOf(platform.documents, waybill);
  const list = [{ feeId, orgSettleMoney: nonSettleMoney, settleMoney: nonSettleMoney, taxMoney: 0 }];
  settle(platform, payerId, {
    settleInfo: { list, payWay: 'offonline', isContainTax: false },
    payInfo: byTransfer(platform),
  });
};

/** The way of a request once it has been made. */
const invoiceSteps: readonly ((platform: Platform, invoice: Invoice) => unknown)[] = [
  (platform, { ownerId, id }) => submitInvoice(platform, ownerId, id),
  (platform, { id }) => invoiceAuditDesk.yes(platform, id, {}),
  (platform, invoice) => {
    // Pays the whole rest of the service fee. Spread after `byTransfer` in the next call, so these
    // fields win.
    const payment = { requestInvoiceId: invoice.id, payMoney: restOf(invoice), payWayName: '' };
    payServiceFee(platform, invoice.ownerId, { ...byTransfer(platform), ...payment });
    invoiceDesk.yes(platform, invoice.id, {});
  },
];

/** Of each set's paid waybills one is invoiced, and one each is in a request that is unpaid, in audit and unsent. */
export const seedFees = (platform: Platform, { sets, delegated }: ReturnType<typeof seedWaybills>) => {
  // For delegated waybills the owner pays; in the sets below it is the payer, who may be someone
  // else.
  for (const { ownerId, paid } of delegated) payInFull(daysAgo(platform, 5), ownerId, paid);
  for (const { ownerId, payerId, paid, going, onRoad } of sets) {
    // Six days ago, a day before the earliest invoice request below.
    for (const waybill of paid) payInFull(daysAgo(platform, 6), payerId, waybill);
    // Takes up to four waybills, one more than there are steps. Index 0 is requested 5 days ago
    // and goes through all three steps; index 1, 4 days ago, stops after two; index 2 after one;
    // index 3, 2 days ago, is only requested. With fewer paid waybills the least advanced stages
    // are missing.
    paid.slice(0, invoiceSteps.length + 1).forEach((waybill, index) => {
      const then = daysAgo(platform, 5 - index);
      // The owner requests the invoice, even where another party paid the freight.
      const invoice = requestInvoice(then, ownerId, [feeIdOf(waybill)]);
      for (const step of invoiceSteps.slice(0, invoiceSteps.length - index)) step(then, invoice);
    });

    const yesterday = daysAgo(platform, 1, 8);
    // This advance is confirmed at once, while the one for `onRoad` stays unconfirmed.
    confirmPrePay(yesterday, payerId, payAhead(yesterday, payerId, going, 'goingLoad').id);
    payAhead(yesterday, payerId, onRoad, 'onRoad');
  }
};
