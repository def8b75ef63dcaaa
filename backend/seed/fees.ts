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
import type { Order, Plan } from '../model/freight/documents';
import type { Platform } from '../model/platform';
import { daysAgo } from './daysAgo';
import { byTransfer, deliver, payOffline } from './feeSteps';
import { acceptedOrder, both, carrier, draft, person, sendDriver, shipper } from './freightSteps';

/** The way of a request once it has been made. */
const invoiceSteps: readonly ((platform: Platform, invoice: Invoice) => unknown)[] = [
  (platform, { ownerId, id }) => submitInvoice(platform, ownerId, id),
  (platform, { id }) => invoiceAuditDesk.yes(platform, id, {}),
  (platform, invoice) => {
    const payment = { requestInvoiceId: invoice.id, payMoney: restOf(invoice), payWayName: '' };
    payServiceFee(platform, invoice.ownerId, { ...byTransfer(platform), ...payment });
    invoiceDesk.yes(platform, invoice.id, {});
  },
];

/** Five paid waybills, a day apart: invoiced, in a request that is unpaid, in audit, unsent, and in none. */
const seedPaid = (platform: Platform, ownerId: string, on: Plan | Order) => {
  for (const day of [0, 1, 2, 3, 4]) {
    const at = (hour: number) => daysAgo(platform, 9 - day, hour);
    const waybill = deliver(at(16), sendDriver(at(8), on, 10, 90, day % 2 === 0 ? 0 : 1));
    payOffline(at(17), waybill);
    if (day > invoiceSteps.length) continue;
    const invoice = requestInvoice(at(18), ownerId, [feeIdOf(waybill)]);
    for (const step of invoiceSteps.slice(0, invoiceSteps.length - day)) step(at(19), invoice);
  }
};

export const seedFees = (platform: Platform) => {
  const first = daysAgo(platform, 10);
  seedPaid(platform, shipper, acceptedOrder(first, shipper, carrier, 50, 100, 'wheat'));
  seedPaid(platform, person, acceptedOrder(first, person, both, 50, 100, 'sand'));
  seedPaid(platform, both, draft(first, both, 'driver', 50, 'steel'));
};
