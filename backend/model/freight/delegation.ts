import type { Documents } from '../../documents';
import type { Desk } from '../desk';
import { operator } from '../operator';
import type { Platform } from '../platform';
import { ordersOf, planOf } from './documents';
import { fullLoad } from './markets';
import { newWaybill } from './newWaybill';
import { acceptOrder, orderFor, refuseOrder, rightsOnOrder } from './orders';
import { partyOf } from './parties';
import { residueQty } from './quantities';
import { usualDriver, usualTruckOf } from './trucks';

/** The operator sends a truck at the price of the delegation: the owner pays the driver. */
export const dispatchDelegated = (platform: Platform, id: string, qty?: number) => {
  const { documents } = platform;
  const order = orderFor(documents, operator.id, id, 'passOn');
  const load = fullLoad(planOf(documents, order));
  return newWaybill(platform, order, {
    truck: usualTruckOf(documents, usualDriver),
    qty: qty ?? (Math.min(residueQty(documents, order), load) || load),
    price: order.price,
  });
};

const waitingTo = (documents: Documents, right: 'answer' | 'passOn') =>
  ordersOf(documents)
    .list((order) => order.carrierId === operator.id && rightsOnOrder(documents, order, operator.id)[right])
    .map((order) => ({
      id: order.id,
      label: `${order.billCode} ${partyOf(documents, order.shipperId).name}，剩余 ${residueQty(documents, order)}`,
    }));

export const delegationDesks: readonly Desk[] = [
  {
    kind: 'delegation',
    waiting: ({ documents }) => waitingTo(documents, 'answer'),
    yes: (platform, id) => acceptOrder(platform, operator.id, id),
    no: (platform, id, reason) => refuseOrder(platform, operator.id, id, reason),
  },
  {
    kind: 'dispatch',
    waiting: ({ documents }) => waitingTo(documents, 'passOn'),
    yes: (platform, id, { qty }) => dispatchDelegated(platform, id, qty),
    oneByOne: true,
  },
];
