/*
 * Serves carrier orders: lists, details, counts and the steps that change an order. Reading starts
 * from the orders to which the caller's enterprise is a party, then narrows them by status, side
 * or plan and turns each into a row as that enterprise sees it. Changes are handed to the model
 * together with the enterprise id. Reviews and the list of abnormal orders come from other proxies
 * but work on the same documents.
 */
import { CarrierOrderStatus } from '@/config/enums/carrierOrders';
import { AbnormalServiceProxy } from '@/services/bill/abnormal';
import { BillReviewServiceProxy } from '@/services/bill/billReview';
import { CarrierOrderServiceProxy } from '@/services/bill/carrierOrder';

import { done } from '../answers';
import { monthsBefore } from '../clock';
import { inRange, listOf, passes } from '../lists';
import { prePayOutcome } from '../model/fees/atTheBank';
import { invoicesOwnedBy } from '../model/fees/invoices';
import { dispatchTrucks } from '../model/freight/dispatch';
import { planWith } from '../model/freight/documents';
import { idOf } from '../model/freight/ids';
import { orderGroups, orderRow } from '../model/freight/orderRows';
import {
  acceptOrder,
  finishOrder,
  ordersOfParty,
  readOrder,
  refuseOrder,
  revokeOrder,
  rightsOnOrder,
  subcontract,
} from '../model/freight/orders';
import { isOwnOrder, sideOfOrder } from '../model/freight/parties';
import { orderStatus } from '../model/freight/quantities';
import type { Platform } from '../model/platform';
import { serve } from '../routes';

export const orders = (platform: Platform) => {
  const { documents } = platform;
  // The common start of the lists and the counts. The status is worked out by orderStatus for each
  // order on each call, so filters must go through here and not compare order.state, which is a
  // different value.
  const inStatus = (enterpriseId: string, filter: string) =>
    ordersOfParty(documents, enterpriseId).filter((order) =>
      passes(filter, orderStatus(documents, order), orderGroups),
    );

  return [
    ...serve(CarrierOrderServiceProxy, {
      getListForApp: ({ account: { enterpriseId }, query }) => {
        // The side is relative to the caller: the same order can be filtered differently for the
        // two enterprises it joins.
        const listed = inStatus(enterpriseId, query['Condition.Status']).filter((order) =>
          passes(query['Condition.OrderIdentity'], sideOfOrder(order, enterpriseId)),
        );
        return listOf(listed, query, (order) => orderRow(platform, order, enterpriseId));
      },
      getListForSourceOrderDetail: ({ account: { enterpriseId }, query }) => {
        const plan = planWith(documents, query['Condition.SourceOrderId']);
        // Keeps the orders under this one plan, except those that isOwnOrder picks out. As
        // inStatus comes first, the caller sees only orders to which it is a party itself.
        const listed = inStatus(enterpriseId, query['Condition.Status']).filter(
          (order) => order.planId === plan.id && !isOwnOrder(order),
        );
        return listOf(listed, query, (order) => orderRow(platform, order, enterpriseId));
      },
      getDetail: ({ account: { enterpriseId }, query }) =>
        orderRow(platform, readOrder(documents, enterpriseId, query.id), enterpriseId),
      // The three order counts follow the time range of the query, while the invoice count has a
      // range of its own and ignores it. A call in May counts invoices from February on, even if
      // the query asks for a single week.
      getAppCarrierStatistics: ({ account: { enterpriseId }, query }) => {
        const count = (status: CarrierOrderStatus) => inRange(inStatus(enterpriseId, status), query).length;
        return {
          dispatching: count(CarrierOrderStatus.Running),
          refused: count(CarrierOrderStatus.Refused),
          finish: count(CarrierOrderStatus.Finish),
          // Their list opens with three months.
          invoiceCount: inRange(invoicesOwnedBy(documents, enterpriseId), {
            TimeStart: monthsBefore(platform.now(), 3),
          }).length,
        };
      },
      // Dispatching comes first: if it is refused, the error ends the request before any
      // prepayment is looked at. The field carrierId holds the id of an order here, as the kind
      // given to idOf shows.
      assignTurck: ({ account, body, request }) => {
        dispatchTrucks(platform, account.enterpriseId, idOf('order', body.carrierId), body);
        return prePayOutcome(documents, account, request, body.prePayInfo);
      },
      subcontractToCarrier: ({ account, body }) =>
        void subcontract(platform, account.enterpriseId, body.billId, body.carrierInfoList),
      // Unlike the subcontracting above, the result is passed through done, so these steps give
      // the client an answer of their own.
      updateStatusToEnd: ({ account, body }) => done(finishOrder(platform, account.enterpriseId, body.carrierOrderId)),
      updateStatusToBackout: ({ account, body }) =>
        done(revokeOrder(platform, account.enterpriseId, body.carrierOrderId, body.reason)),
    }),
    ...serve(BillReviewServiceProxy, {
      acceptCarrierOrder: ({ account, body }) => done(acceptOrder(platform, account.enterpriseId, body.billId)),
      // The reason for refusing travels with the order id, while accepting needs the id alone.
      disallowCarrierOrder: ({ account, body }) =>
        done(refuseOrder(platform, account.enterpriseId, body.billId, body.refusedCause)),
    }),
    ...serve(AbnormalServiceProxy, {
      carrierOrderAbnormalList: ({ account: { enterpriseId }, query }) => {
        // Takes in orders already backed out and those the caller could still revoke. The first
        // test is needed because a backed out order must show whether or not a right to revoke
        // remains.
        const listed = ordersOfParty(documents, enterpriseId).filter(
          (order) => order.state === 'backout' || rightsOnOrder(documents, order, enterpriseId).revoke,
        );
        // createTime is set after the row is spread, so it wins over a field of that name in the
        // row.
        return listOf(listed, query, (order) => ({
          ...orderRow(platform, order, enterpriseId),
          createTime: order.createdAt,
        }));
      },
    }),
  ];
};
