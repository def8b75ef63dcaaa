/*
 * Decides which answers to an exception are open to the account, and sends the one chosen. Each
 * check joins a permission from GetUserAppLimitStore with the state of the record, while the
 * requests pass their arguments to the consignment or carrier order service and return its
 * promise. The two halves are separate: a request doesn't repeat the check, so the caller has to
 * ask first.
 */
import { CarrierOrderStatus } from '@/config/enums/carrierOrders';
import { ExceptionReplyerStatus, ExceptionShipperStatus } from '@/config/enums/exceptions';
import { TransportStatusEnum } from '@/config/enums/waybills';
import { GetUserAppLimitStore } from '@/config/settings/GetUserAppLimitStore';
import type { AbnormalWaybill } from '@/services/bill/abnormal';
import type { CarrierOrder } from '@/services/bill/carrierOrder';
import type { DriverException } from '@/services/bill/consignment';
import { BillReview } from '@/services/facades';

/** What is in trouble: something that a driver has reported, a carrier order, or a waybill. */
export enum ExceptionEnum {
  /**
   * The values also serve as the keys of the tabs in ExceptionTabs.
   */
  Driver = 'Driver',
  Carrier = 'Carrier',
  Order = 'Order',
}

type Report = Pick<DriverException, 'replyerStatus' | 'shipperConfirmStatus' | 'consignmentStatus'>;

const isUnsigned = ({ consignmentStatus }: Report) => consignmentStatus !== TransportStatusEnum.Acceptance;
/**
 * Both conditions must hold: once the waybill has been accepted, even a report that nobody has
 * answered is closed to these actions.
 */
const awaitsAnswer = (report: Report) =>
  report.replyerStatus === ExceptionReplyerStatus.Undisposed && isUnsigned(report);

/**
 * A function, so the service is looked up at each request and not while the module loads.
 */
const consignments = () => BillReview.getConsignmentService();

/** What the account may do about an exception, and the requests that do it. Each answers whether it was done. */
export const ExceptionStore = {
  isRebilling: (report: Report) => GetUserAppLimitStore.UpdateExceptionToRebilling && awaitsAnswer(report),
  isToNoGoods: (report: Report) => GetUserAppLimitStore.UpdateExceptionToNoGoods && awaitsAnswer(report),
  isIgnore: (report: Report) => GetUserAppLimitStore.UpdateExceptionToIgnore && awaitsAnswer(report),
  // Goes by shipperConfirmStatus and not by replyerStatus, so a report that has been answered can
  // still be confirmed.
  isShipperConfirm: (report: Report) =>
    GetUserAppLimitStore.UpdateExceptionToShipperConfirm &&
    report.shipperConfirmStatus === ExceptionShipperStatus.Confirmable &&
    isUnsigned(report),
  // A missing or zero status forbids revoking, since the order can't be told from one already
  // revoked.
  isCarrierBackOut: ({ status }: Pick<CarrierOrder, 'status'>) =>
    GetUserAppLimitStore.UpdateStatusToBackout && !!status && status !== CarrierOrderStatus.Backout,
  // Here the row carries the decision as a flag, and a missing flag means no. The same goes for
  // signable below.
  isBackOut: ({ revocable }: Pick<AbnormalWaybill, 'revocable'>) =>
    GetUserAppLimitStore.UpdateConsignmentToCarrierBackout && revocable === true,
  isAccept: ({ signable }: Pick<AbnormalWaybill, 'signable'>) =>
    GetUserAppLimitStore.AddCarrierAcceptance && signable === true,

  // Both ids are strings, so the compiler won't notice if they are swapped: the exception comes
  // first, then the waybill.
  toNoGoods: (exceptionId: string, consignmentId: string) =>
    consignments().updateExceptionToNoGoods({ consignmentId, exceptionId }),
  toIgnore: (exceptionId: string, consignmentId: string, exceptionReply: string) =>
    consignments().updateExceptionToIgnore({ exceptionReply, consignmentId, exceptionId }),
  toShipperConfirm: (exceptionId: string) => consignments().updateExceptionToShipperConfirm({ exceptionId }),
  toBackout: (carrierOrderId: string, reason: string) =>
    BillReview.getCarrierOrderService().updateStatusToBackout({ reason, carrierOrderId }),
  // Takes the id of a waybill, despite its name; toBackout above takes that of a carrier order.
  toCarrierBackout: (consignmentId: string, reason: string) =>
    consignments().updateStatusToCarrierBackout({ reason, consignmentId }),
};
