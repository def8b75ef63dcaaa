import { AssignMode } from '@/config/enums/plans';
import type { Dispatch, TruckAssignment } from '@/services/bill/dispatch';

import { amountOf, itemsOf, refuse, textsOf } from '../../answers';
import { prePay } from '../fees/advances';
import { feeIdOf } from '../fees/payments';
import type { Platform } from '../platform';
import { isPlan, type Order, type Plan, type Waybill } from './documents';
import { planOrOrderWith } from './markets';
import { newWaybill } from './newWaybill';
import { newOrder } from './orders';
import { carriedOrder, planFor } from './plans';
import { truckOf } from './trucks';
import type { TruckChoice } from './trucks';

export type TruckEntry = TruckChoice & Pick<TruckAssignment, 'planQty' | 'price'> & Partial<TruckAssignment>;

/** The carrier of an order sends a truck of its fleet, and may pay its driver ahead. */
export const sendTruck = (
  platform: Platform,
  order: Order,
  entry: TruckEntry,
  prePayInfo?: Dispatch['prePayInfo'],
): Waybill => {
  const waybill = newWaybill(platform, order, {
    truck: truckOf(platform.documents, order.carrierId, entry),
    qty: amountOf(entry.planQty),
    price: amountOf(entry.price),
    ...textsOf(entry, 'comment'),
    containers: itemsOf(entry.containerList),
  });
  if (entry.isPrePay) {
    prePay(platform, order.carrierId, {
      ...entry,
      feeId: feeIdOf(waybill),
      preMoney: amountOf(entry.preMoney),
      prePayInfo: prePayInfo ?? refuse('请选择支付方式'),
    });
  }
  return waybill;
};

/** What isn't up for bids, the owner of a bidding plan may carry: each truck has a share of its own. */
const ownersShare = (platform: Platform, enterpriseId: string, plan: Plan, { planQty, price }: TruckEntry) =>
  newOrder(platform, planFor(platform, enterpriseId, plan.id, 'carry'), {
    carrierId: enterpriseId,
    qty: amountOf(planQty),
    price: amountOf(price),
    state: 'accepted',
    isOwnersShare: true,
  });

/** Dispatches for an order, or for a plan whose owner chooses the drivers. */
export const dispatchTrucks = (
  platform: Platform,
  enterpriseId: string,
  id: unknown,
  body: { readonly truckList: readonly TruckEntry[] } & Partial<Pick<Dispatch, 'prePayInfo'>>,
  modeOfPlan: AssignMode = AssignMode.Driver,
): Waybill[] => {
  const on = planOrOrderWith(platform.documents, id);
  if (itemsOf(body.truckList).length === 0) refuse('请选择司机');
  const orderOf = (entry: TruckEntry) =>
    isPlan(on) && on.assignMode === AssignMode.Bidding
      ? ownersShare(platform, enterpriseId, on, entry)
      : carriedOrder(platform, enterpriseId, id, modeOfPlan);
  return body.truckList.map((entry) => sendTruck(platform, orderOf(entry), entry, body.prePayInfo));
};
