/*
 * Takes an enterprise from its invoiceable waybills through a requested invoice to audit and
 * payment of the service fee. Reading calls need only the documents, whereas calls that change an
 * invoice hand the whole platform to the model. The enterprise's id always comes from the account,
 * never from the request, and goes along with each invoice id. Lists are put newest first,
 * filtered, shaped into rows and paged last.
 */
import { InvoiceServiceProxy } from '@/services/bill/invoice';

import { done, itemsOf, page } from '../answers';
import { isWithin } from '../clock';
import { hasText, mentions, newestFirst, passes } from '../lists';
import { enterpriseOf } from '../model/accounts';
import { dueTimeOf } from '../model/fees/fees';
import { auditData, dueOf, invoiceDetail, invoicePaymentRows, invoiceRow, lineRow } from '../model/fees/invoiceRows';
import {
  invoiceableBy,
  invoiceFor,
  invoicesOwnedBy,
  lineOf,
  payServiceFee,
  requestInvoice,
  submitInvoice,
  withdrawInvoice,
} from '../model/fees/invoices';
import { operator } from '../model/operator';
import type { Platform } from '../model/platform';
import { balanceOf, walletOf } from '../model/purses';
import { type Login, serve } from '../routes';

export const invoices = (platform: Platform) => {
  const { documents } = platform;
  // Fetches one invoice in the name of the caller's enterprise, so the reading calls don't each
  // have to pass that id along.
  const own = ({ account }: Login, id: string) => invoiceFor(documents, account.enterpriseId, id);

  return serve(InvoiceServiceProxy, {
    /** A shipper is its own customer. */
    getAccount: ({ account, query }) => {
      const enterprise = enterpriseOf(documents, account);
      // The list holds one customer at most, and none when the account has no enterprise or the
      // enterprise isn't a shipper.
      const customers = (enterprise?.shipper ? [enterprise] : []).map(({ id, info }) => ({
        id,
        name: info.name,
        orgCode: info.orgcode,
        belongName: operator.name,
        belongOrgCode: operator.orgcode,
      }));
      const key = query['Condition.FieldValue'];
      return page(
        customers.filter(({ name, belongName }) => hasText(name, key) || hasText(belongName, key)),
        query,
      );
    },
    getConsignmentList: ({ account, query }) => {
      const [from, to] = [query['Condition.StatementStartTime'], query['Condition.StatementEndTime']];
      // The due time is read from the waybill, so the period is applied before the rows are made.
      // The free text is looked for in the finished row, so it has to come after.
      const rows = newestFirst(invoiceableBy(documents, account.enterpriseId))
        .filter((waybill) => isWithin(dueTimeOf(waybill), from, to))
        .map((waybill) => lineRow(documents, lineOf(documents, waybill)))
        .filter((row) => mentions(row, query['Condition.FieldValue']));
      return page(rows, query);
    },
    getRequestInvoiceList: ({ account, query }) => {
      // The bill code is put on the row before mentions gets it, which makes it part of what the
      // text search is given. Status filters likewise compare the row's values, not those of the
      // stored invoice.
      const rows = newestFirst(invoicesOwnedBy(documents, account.enterpriseId))
        .filter(({ createdAt }) => isWithin(createdAt, query['Condition.StartTime'], query['Condition.EndTime']))
        .map((invoice) => ({ ...invoiceRow(documents, invoice), billCode: invoice.billCode }))
        .filter(
          (row) =>
            passes(query['Condition.AuditStatus'], row.auditStatus) &&
            passes(query['Condition.PayStatus'], row.payStatus) &&
            passes(query['Condition.InvoiceStatus'], row.invoiceStatus) &&
            mentions(row, query['Condition.FieldValue']),
        );
      return page(rows, query);
    },
    getRequestInvoice: (call) => invoiceDetail(documents, own(call, call.query.requestInvoiceId)),
    getRequestInvoiceDetailList: (call) => {
      const invoice = own(call, call.query['Condition.RequestInvoiceId']);
      // The lines come from the invoice itself, not from the waybills still open for invoicing,
      // and are answered in full without paging.
      return { items: invoice.lines.map((line) => lineRow(documents, line, invoice)) };
    },
    getSubmitToAuditData: (call) => auditData(documents, own(call, call.query.RequestInvoiceId)),
    // Puts the amount due beside the balance of the caller's wallet, so both can be shown before
    // paying. Nothing is paid or reserved here.
    getPayData: (call) => ({
      payMoney: dueOf(own(call, call.query.requestInvoiceId)),
      balance: balanceOf(documents, walletOf(documents, call.account.enterpriseId)),
      receiverName: operator.name,
      belong: operator.orgcode,
    }),
    getPayList: (call) =>
      page(invoicePaymentRows(documents, own(call, call.query['Condition.RequestInvoiceId'])), call.query),

    // Only the fee ids are taken from the submitted rows. Amounts or other fields sent along have
    // no influence on the invoice.
    saveRequestInvoice: ({ account, body }) => {
      const feeIds = itemsOf(body.list).map(({ feeId }) => feeId);
      return { requestInvoiceId: requestInvoice(platform, account.enterpriseId, feeIds).id };
    },
    submitToPlatAudit: ({ account, body }) => void submitInvoice(platform, account.enterpriseId, body.requestInvoiceId),
    cancleAudit: ({ account, query }) => done(withdrawInvoice(platform, account.enterpriseId, query.requestInvoiceId)),
    submitTaxPay: ({ account, body }) => void payServiceFee(platform, account.enterpriseId, body),
  });
};
