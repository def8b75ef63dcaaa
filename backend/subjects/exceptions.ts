/*
 * Shows an enterprise the exceptions on its waybills and lets it ignore them, answer or confirm
 * that there were no goods, or bill the order again with another truck. Lists start from what the
 * enterprise may see, are narrowed by the query, and are turned into rows last. Each change goes
 * to the model with the caller's enterprise id.
 */
import { ReceiptStatusEnum } from '@/config/enums/receipts';
import { TransportStatusEnum } from '@/config/enums/waybills';
import { AbnormalServiceProxy } from '@/services/bill/abnormal';
import { CarrierOrderServiceProxy } from '@/services/bill/carrierOrder';
import { ConsignmentServiceProxy } from '@/services/bill/consignment';

import { done } from '../answers';
import { listOf, newestFirst, passes } from '../lists';
import type { Waybill } from '../model/freight/documents';
import {
  confirmNoGoods,
  confirmStatusOf,
  exceptionRow,
  exceptionsSeenBy,
  ignoreException,
  orderForRebilling,
  rebill,
  replyNoGoods,
} from '../model/freight/exceptions';
import { isRunning, waybillFor, waybillsSeenBy } from '../model/freight/transport';
import { waybillRow } from '../model/freight/waybillRows';
import type { Platform } from '../model/platform';
import { serve } from '../routes';

/**
 * One of the three is enough: the waybill is under way, it was backed out, or the carrier refused
 * its receipt. A waybill without a receipt fails the last test quietly.
 */
const mayNeedHelp = (waybill: Waybill) =>
  isRunning(waybill) ||
  waybill.status === TransportStatusEnum.Backout ||
  waybill.receipt?.status === ReceiptStatusEnum.CarrierRefused;

export const exceptions = (platform: Platform) => {
  const { documents } = platform;
  return [
    ...serve(AbnormalServiceProxy, {
      getDriverExceptionList: ({ account: { enterpriseId }, query }) => {
        // The shipper's status is worked out for the enterprise that asks and is not read from the
        // exception as the other two are, so it needs the enterpriseId.
        const wanted = exceptionsSeenBy(documents, enterpriseId).filter(
          (exception) =>
            passes(query['Condition.ExceptionType'], exception.type) &&
            passes(query['Condition.ReplyerStatus'], exception.status) &&
            passes(query['Condition.ShipperStatus'], confirmStatusOf(documents, exception, enterpriseId)),
        );
        return listOf(wanted, query, (exception) => exceptionRow(documents, exception, enterpriseId));
      },
      consignmentAbnormalList: ({ account: { enterpriseId }, query }) => {
        // The need for help is tested besides the status filter, so asking for a status outside
        // mayNeedHelp gives an empty list and not the ordinary waybills.
        const wanted = waybillsSeenBy(documents, enterpriseId).filter(
          (waybill) => mayNeedHelp(waybill) && passes(query['Condition.Status'], waybill.status),
        );
        // Rows are built by a callback that listOf receives with the query, and they depend on
        // which enterprise is looking.
        return listOf(wanted, query, (waybill) => waybillRow(documents, waybill, enterpriseId));
      },
    }),
    ...serve(CarrierOrderServiceProxy, {
      getCarrierOrderDetailForException: ({ account, query }) =>
        orderForRebilling(platform, account.enterpriseId, query.id),
      // The result of rebilling is dropped, and the app gets an empty object once rebill has
      // returned.
      assignTruckOfException: ({ account, body }) => {
        rebill(platform, account.enterpriseId, body);
        return {};
      },
    }),
    ...serve(ConsignmentServiceProxy, {
      getExceptionByConsignmentId: ({ account: { enterpriseId }, query }) => {
        // Looking up the waybill for this enterprise comes first, so the filter below works with
        // an id that was found for the caller.
        const { id } = waybillFor(documents, enterpriseId, query.id);
        // The order is set before filtering, and filter keeps it, so the waybill's exceptions come
        // out newest first.
        return newestFirst(exceptionsSeenBy(documents, enterpriseId))
          .filter(({ waybillId }) => waybillId === id)
          .map((exception) => exceptionRow(documents, exception, enterpriseId));
      },
      updateExceptionToIgnore: ({ account, body }) => done(ignoreException(platform, account.enterpriseId, body)),
      updateExceptionToNoGoods: ({ account, body }) =>
        done(replyNoGoods(platform, account.enterpriseId, body.exceptionId)),
      // This is the other half of updateExceptionToNoGoods: that one records the reply, this one
      // the confirmation, both by the exception's id.
      updateExceptionToShipperConfirm: ({ account, body }) =>
        done(confirmNoGoods(platform, account.enterpriseId, body.exceptionId)),
    }),
  ];
};
