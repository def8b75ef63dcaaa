/*
 * Serves the signed receipts of waybills. A receipt is part of its waybill, so lists, counts and
 * details begin with the waybills the caller's enterprise may see and answer with waybill rows.
 * Carrier and shipper confirm or refuse through endpoints of their own, which lead to the same two
 * model functions and differ in the side they name.
 */
import { OrderIdentityEnum } from '@/config/enums/documents';
import { ReceiptServiceProxy } from '@/services/bill/receipt';

import { inRange, listOf, passes } from '../lists';
import { sideOfWaybill } from '../model/freight/parties';
import { confirmReceipt, receiptGroups, refuseReceipt } from '../model/freight/receipts';
import { waybillFor, waybillsSeenBy } from '../model/freight/transport';
import { waybillRow } from '../model/freight/waybillRows';
import type { Platform } from '../model/platform';
import { serve } from '../routes';

const { Carrier, Shipper } = OrderIdentityEnum;

export const receipts = (platform: Platform) => {
  const { documents } = platform;
  // A waybill without a receipt drops out whatever the filter; the test also has to come first
  // because the status is read from the receipt. The list and the counts both go through here, so
  // they agree on what a filter means.
  const signed = (enterpriseId: string, filter: string) =>
    waybillsSeenBy(documents, enterpriseId).filter(
      ({ receipt }) => receipt && passes(filter, receipt.status, receiptGroups),
    );

  return serve(ReceiptServiceProxy, {
    getReceiptList: ({ account: { enterpriseId }, query }) => {
      // The side is worked out for the caller, so one waybill may count as Carrier for one
      // enterprise and as Shipper for another.
      const wanted = signed(enterpriseId, query['Condition.FilterStatus']).filter((waybill) =>
        passes(query['Condition.OrderIdentity'], sideOfWaybill(documents, waybill, enterpriseId)),
      );
      return listOf(wanted, query, (waybill) => waybillRow(documents, waybill, enterpriseId));
    },
    // Gives one number for each key of receiptGroups, under that same key. A group added there
    // turns up here by itself, and its name becomes part of the answer.
    getAppReceiptStatistics: ({ account, query }) =>
      Object.fromEntries(
        Object.keys(receiptGroups).map((filter) => [
          filter,
          inRange(signed(account.enterpriseId, filter), query).length,
        ]),
      ),
    // Found by the id of the waybill, since the receipt is not looked up by an id of its own.
    getDetail: ({ account: { enterpriseId }, query }) =>
      waybillRow(documents, waybillFor(documents, enterpriseId, query.consignmentId), enterpriseId),

    // The side is fixed by the endpoint and not taken from the body.
    updateStatusToCarrierConfirm: ({ account, body }) =>
      void confirmReceipt(platform, account.enterpriseId, Carrier, body),
    updateStatusToShipperConfirm: ({ account, body }) =>
      void confirmReceipt(platform, account.enterpriseId, Shipper, body),
    updateStatusToCarrierRefusing: ({ account, body }) =>
      void refuseReceipt(platform, account.enterpriseId, Carrier, body),
    updateStatusToShipperRefusing: ({ account, body }) =>
      void refuseReceipt(platform, account.enterpriseId, Shipper, body),
  });
};
