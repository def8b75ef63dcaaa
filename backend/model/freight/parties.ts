import { BillType, OrderIdentityEnum } from '@/config/enums/documents';
import { AssignMode } from '@/config/enums/plans';
import type { BusinessMessage } from '@/services/bill/message';

import { enterprisesOf, membersOf } from '../accounts';
import type { Documents } from '../../documents';
import type { Platform } from '../platform';
import { operator } from '../operator';
import { sendMessage } from '../messages';
import { isPlan, ordersOf, orderWith, planWith } from './documents';
import type { Order, Plan, Waybill } from './documents';

/** Name, contact and telephone of an enterprise or of the operator. */
export const partyOf = (documents: Documents, id: string) => {
  const info = id === operator.id ? operator : enterprisesOf(documents).get(id)?.info;
  return { name: info?.name ?? '', contact: info?.contact, phone: info?.contactPhone, orgcode: info?.orgcode };
};

export const isCarrier = (documents: Documents, id: string) =>
  enterprisesOf(documents).get(id)?.carrier?.auditState === 'audited';

export const isShipper = (documents: Documents, id: string) =>
  enterprisesOf(documents).get(id)?.shipper?.auditState === 'audited';

export const isOwnOrder = (order: Order) => order.shipperId === order.carrierId && !order.isOwnersShare;

export const ownOrderOf = (documents: Documents, plan: Plan) =>
  ordersOf(documents).find((order) => order.planId === plan.id && isOwnOrder(order) && order.state !== 'discard');

/** The order and those above it, the plan's own or the one that its owner gave last. */
export const chainOf = (documents: Documents, order: Order): Order[] =>
  order.parentId ? [order, ...chainOf(documents, orderWith(documents, order.parentId))] : [order];

/** The order that a waybill lies on, its plan, and who pays the driver: the carrier, under a delegation the owner. */
export const placeOf = (documents: Documents, waybill: Waybill) => {
  const order = orderWith(documents, waybill.orderId);
  const plan = planWith(documents, order.planId);
  return { order, plan, payerId: plan.assignMode === AssignMode.Delegate ? plan.ownerId : order.carrierId };
};

/** The side from which an enterprise sees an order; none where it is no party to it. */
export const sideOfOrder = (order: Order, enterpriseId: string) => {
  if (order.shipperId === enterpriseId) return OrderIdentityEnum.Shipper;
  return order.carrierId === enterpriseId ? OrderIdentityEnum.Carrier : undefined;
};

/** The owner sees a waybill as shipper, every carrier above it as carrier, and nobody else sees it. */
export const sideOfWaybill = (documents: Documents, waybill: Waybill, enterpriseId: string) => {
  const { order, plan } = placeOf(documents, waybill);
  if (plan.ownerId === enterpriseId) return OrderIdentityEnum.Shipper;
  const carries = chainOf(documents, order).some(({ carrierId }) => carrierId === enterpriseId);
  return carries ? OrderIdentityEnum.Carrier : undefined;
};

/** Sends a message to every account of an enterprise. With `fromBillType` and `orderId` it opens that document. */
export const tell = (
  platform: Platform,
  enterpriseId: string,
  message: Pick<BusinessMessage, 'title' | 'content' | 'fromBillType' | 'orderId' | 'sourceOrderTrend'>,
) => membersOf(platform.documents, enterpriseId).forEach(({ id }) => sendMessage(platform, id, message));

/** Tells an enterprise what has happened to a plan or an order. */
export const tellOf = (platform: Platform, enterpriseId: string, on: Plan | Order, title: string, what: string) =>
  tell(platform, enterpriseId, {
    title,
    orderId: on.id,
    ...(isPlan(on)
      ? {
          content: `计划 ${on.billCode}：${what}`,
          fromBillType: BillType.SourceOrder,
          sourceOrderTrend: on.sourceOrderTrend,
        }
      : { content: `订单 ${on.billCode}：${what}`, fromBillType: BillType.CarrierOrder }),
  });
