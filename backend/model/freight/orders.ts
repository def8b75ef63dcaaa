import { CarrierOrderStatus, SubContractEnum } from '@/config/enums/carrierOrders';
import type { CarrierAllocation } from '@/services/bill/dispatch';

import { amountOf, check, forbid, itemsOf, refuse, textsOf } from '../../answers';
import type { Documents } from '../../documents';
import type { Platform } from '../platform';
import { settingsOf } from '../settings';
import { giverOf, isPlan, ordersOf, orderWith, planOf, planWith } from './documents';
import type { Order, Plan } from './documents';
import { numbered } from './ids';
import { endMarkets } from './markets';
import { chainOf, isCarrier, isOwnOrder, partyOf, sideOfOrder, tellOf } from './parties';
import { below, checkRoom, orderStatus } from './quantities';
import { unitNameOf } from './rows';

type Share = Pick<
  Order,
  | 'carrierId'
  | 'qty'
  | 'price'
  | 'state'
  | 'subContractType'
  | 'isOwnersShare'
  | 'comment'
  | 'carrierContacts'
  | 'carrierTel'
>;

/** Gives a carrier a share of a plan or of an order. */
export const newOrder = (platform: Platform, from: Plan | Order, share: Share): Order => {
  const { documents } = platform;
  const { carrierId, qty, price, state } = share;
  check({ planQty: qty > 0 || '请输入正确的数量', price: price > 0 || '运输单价必须大于0元' });
  const isOverWeight = settingsOf(documents).business.OverWeightException_Allow === '1';
  if (!share.isOwnersShare || !isOverWeight) checkRoom(platform, from, qty);
  const plan = planOf(documents, from);
  const above = isPlan(from) ? { shipperId: from.ownerId } : { shipperId: from.carrierId, parentId: from.id };
  const order = ordersOf(documents).put({ ...numbered(platform, 'order'), planId: plan.id, ...above, ...share });
  if (share.isOwnersShare) return order;
  const goods = `${plan.form.orderDetails.goodsName} ${qty}${unitNameOf(plan)}`;
  const [title, next] = state === 'waitAccept' ? ['新订单待接单', '请及时接单'] : ['您有新的订单', '请及时调度'];
  tellOf(platform, carrierId, order, title, `${partyOf(documents, order.shipperId).name}委托您承运${goods}，${next}。`);
  return order;
};

/** A waiting order for each of the carriers chosen. */
export const allocate = (platform: Platform, from: Plan | Order, chosen: readonly Allocation[]) => {
  const giverId = giverOf(from);
  if (itemsOf(chosen).length === 0) refuse('请选择承运商');
  return chosen.map(({ carrierId, planQty, price, comment, carrierContacts, carrierTel }) => {
    if (carrierId === giverId || !isCarrier(platform.documents, carrierId)) refuse('不能指派给该企业');
    return newOrder(platform, from, {
      carrierId,
      qty: amountOf(planQty),
      price: amountOf(price),
      state: 'waitAccept',
      subContractType: isPlan(from) ? SubContractEnum.None : SubContractEnum.AssignCarrier,
      comment,
      carrierContacts,
      carrierTel,
    });
  });
};

export type Allocation = Pick<CarrierAllocation, 'carrierId' | 'planQty' | 'price'> & Partial<CarrierAllocation>;

const isUnderWay = (documents: Documents, order: Order) => {
  const status = orderStatus(documents, order);
  return status === CarrierOrderStatus.Accepted || status === CarrierOrderStatus.Running;
};

/** What an enterprise may do with an order: the flags of its row and the checks of the operations. */
export const rightsOnOrder = (documents: Documents, order: Order, enterpriseId: string) => {
  const carries = order.carrierId === enterpriseId && !isOwnOrder(order);
  const isOpen = order.state === 'waitAccept' || order.state === 'accepted';
  const { orders, waybills } = below(documents, order);
  return {
    handle: carries && isOpen && orderStatus(documents, order) !== CarrierOrderStatus.Finish,
    answer: carries && order.state === 'waitAccept',
    /** Dispatch, split, offer for grabs or for bids. */
    passOn: carries && isUnderWay(documents, order),
    finish:
      sideOfOrder(order, enterpriseId) !== undefined &&
      isUnderWay(documents, order) &&
      planWith(documents, order.planId).state !== 'draft',
    revoke: order.shipperId === enterpriseId && !isOwnOrder(order) && isOpen && orders.length + waybills.length === 0,
  };
};

/** An order for its carrier and for everybody above. */
export const readOrder = (documents: Documents, enterpriseId: string, id: unknown) => {
  const order = orderWith(documents, id);
  return chainOf(documents, order).some((link) => sideOfOrder(link, enterpriseId)) ? order : forbid();
};

export const orderFor = (
  documents: Documents,
  enterpriseId: string,
  id: unknown,
  right: keyof ReturnType<typeof rightsOnOrder>,
) => {
  const order = readOrder(documents, enterpriseId, id);
  return rightsOnOrder(documents, order, enterpriseId)[right]
    ? order
    : refuse('订单当前状态不允许此操作，请刷新后查看');
};

export const acceptOrder = (platform: Platform, enterpriseId: string, id: unknown) => {
  const { documents } = platform;
  const order = ordersOf(documents).put({ ...orderFor(documents, enterpriseId, id, 'answer'), state: 'accepted' });
  tellOf(platform, order.shipperId, order, '订单已接单', `${partyOf(documents, enterpriseId).name}已接单。`);
  return order;
};

export const refuseOrder = (platform: Platform, enterpriseId: string, id: unknown, cause: unknown) => {
  const { documents } = platform;
  const { reason } = textsOf({ reason: cause }, 'reason');
  const order = ordersOf(documents).put({
    ...orderFor(documents, enterpriseId, id, 'answer'),
    state: 'refused',
    reason,
  });
  tellOf(platform, order.shipperId, order, '订单被拒绝', `${partyOf(documents, enterpriseId).name}拒绝接单。${reason}`);
};

export const subcontract = (platform: Platform, enterpriseId: string, id: unknown, chosen: readonly Allocation[]) =>
  allocate(platform, orderFor(platform.documents, enterpriseId, id, 'passOn'), chosen);

const revoke = (platform: Platform, order: Order, reason: string) => {
  endMarkets(platform.documents, order.id);
  ordersOf(platform.documents).put({ ...order, state: 'backout', reason });
  tellOf(platform, order.carrierId, order, '订单已撤销', `托运方已撤销订单。${reason}`);
};

export const revokeOrder = (platform: Platform, enterpriseId: string, id: unknown, cause: unknown) =>
  revoke(platform, orderFor(platform.documents, enterpriseId, id, 'revoke'), textsOf({ cause }, 'cause').cause);

/** Ends the markets on a plan or an order, revokes the orders that wait below it and finishes the rest. Waybills run on. */
export const windUp = (platform: Platform, enterpriseId: string, on: Plan | Order) => {
  endMarkets(platform.documents, on.id);
  for (const order of below(platform.documents, on).orders) {
    if (order.state === 'waitAccept') revoke(platform, order, '');
    else finish(platform, enterpriseId, order);
  }
};

export const finish = (platform: Platform, enterpriseId: string, order: Order) => {
  if (order.state === 'finish') return;
  windUp(platform, enterpriseId, order);
  ordersOf(platform.documents).put({ ...order, state: 'finish' });
  for (const id of new Set([order.shipperId, order.carrierId])) {
    if (id !== enterpriseId) tellOf(platform, id, order, '订单已完结', '订单已完结，已调度的运单不受影响。');
  }
};

export const finishOrder = (platform: Platform, enterpriseId: string, id: unknown) =>
  finish(platform, enterpriseId, orderFor(platform.documents, enterpriseId, id, 'finish'));

/** The orders that an enterprise has given or been given. */
export const ordersOfParty = (documents: Documents, enterpriseId: string) =>
  ordersOf(documents).list((order) => order.state !== 'discard' && sideOfOrder(order, enterpriseId) !== undefined);
