/*
 * Fills the platform with example waybills by playing the steps of the freight model itself, from
 * sending a driver to confirming receipts, instead of writing finished rows. Each step gets a
 * platform from `daysAgo`, so within one waybill the days and hours must rise in the order in
 * which the steps really happen. `seedWaybills` sets up the plans and orders, hands them to
 * `seedSet` or `seedDelegation`, and answers with the waybills that later seeding needs.
 */
import { OrderIdentityEnum } from '@/config/enums/documents';

import { dispatchDelegated } from '../model/freight/delegation';
import type { Order, Plan, Waybill } from '../model/freight/documents';
import { driveTo, rateShipper } from '../model/freight/driving';
import type { Goal } from '../model/freight/driving';
import { replyNoGoods, reportException } from '../model/freight/exceptions';
import { placeOf } from '../model/freight/parties';
import { confirmReceipt, refuseReceipt } from '../model/freight/receipts';
import { nodeNames } from '../model/freight/transport';
import { storedNodesOf } from '../model/freight/waybillRows';
import type { Platform } from '../model/platform';
import { daysAgo } from './daysAgo';
import { acceptedOrder, both, carrier, delegatedOrder, draft, person, sendDriver, shipper } from './freightSteps';

const { Carrier, Shipper } = OrderIdentityEnum;

/**
 * Shared by driver dispatch and delegated dispatch, so the waybills of both kinds are sent out
 * with the same amount.
 */
const LOAD = 10;

/** A day's drive from eight o'clock on, as far as the goal. */
const drive = (platform: Platform, days: number, waybill: Waybill, goal: Goal) => {
  // The stops are two hours apart: 'goingLoad' at 8, the first node at 10, the second at 12. Each
  // stop is driven from the waybill that the one before gave back, so none may be skipped. A goal
  // outside the list would give an empty slice and return the waybill undriven.
  const stops: readonly Goal[] = ['goingLoad', ...nodeNames];
  return stops
    .slice(0, stops.indexOf(goal) + 1)
    .reduce((sofar, stop, index) => driveTo(daysAgo(platform, days, 8 + 2 * index), sofar, stop), waybill);
};

/** Confirms a receipt as the driver has sent it. */
export const confirmAsSent = (platform: Platform, waybill: Waybill, side: typeof Carrier | typeof Shipper) => {
  // The shipper's side is confirmed by the plan's owner, the carrier's side by whoever pays the
  // driver.
  const { plan, payerId } = placeOf(platform.documents, waybill);
  // Stored nodes are spread over the blanks, so what the driver sent wins and the blanks fill only
  // fields that a node lacks.
  return confirmReceipt(platform, side === Shipper ? plan.ownerId : payerId, side, {
    consignmentId: waybill.id,
    acceptanceCode: waybill.receipt?.code ?? '',
    driverDeliveryTime: '',
    transportList: storedNodesOf(platform.documents, waybill).map((node) => ({
      ...{ transportTime: '', tonNumber: 0, unitAmount: 0, attachs: '', comment: '', serialNumber: 1 },
      ...node,
    })),
  });
};

/** A waybill in every state, on one order. An owner that carries by itself confirms its receipts alone. */
const seedSet = (platform: Platform, on: Order | Plan, price: number) => {
  // Counts the drivers sent in this set: the first gets 0 as last argument, the second 1, the
  // third 0 again. Moving a call therefore changes this argument for the waybills after it.
  let sent = 0;
  const send = (days: number) => sendDriver(daysAgo(platform, days, 7), on, LOAD, price, sent++ % 2 ? 1 : 0);
  const driven = (days: number, goal: Goal) => drive(platform, days, send(days), goal);
  // Only an order has a `carrierId`; on a bare plan the carrier's confirmation is left out.
  const hasCarrier = 'carrierId' in on;
  // Brings a waybill to where the shipper's answer is due. The carrier confirms at 17, ahead of
  // the shipper's answer at 18.
  const passedOn = (days: number) => {
    const signed = driven(days, 'acceptance');
    return hasCarrier ? confirmAsSent(daysAgo(platform, days, 17), signed, Carrier) : signed;
  };
  const confirmed = (days: number) => confirmAsSent(daysAgo(platform, days, 18), passedOn(days), Shipper);

  const paid = [9, 8, 8, 7, 7].map(confirmed);
  const unpaid = confirmed(5);
  rateShipper(daysAgo(platform, 5, 20), unpaid, 1);
  const { plan, payerId } = placeOf(platform.documents, unpaid);

  // The waybill is driven and passed on here, so the shipper refuses a receipt that has already
  // come as far as a confirmed one.
  const sentBack = { consignmentId: passedOn(4).id, refusedReason: '照片模糊或有误' };
  refuseReceipt(daysAgo(platform, 4, 18), plan.ownerId, Shipper, sentBack);
  if (hasCarrier) passedOn(3);

  const inVain = driven(3, 'loadable');
  // The report at 11 is evaluated first, as an argument, and its id is what the reply at 12
  // answers.
  replyNoGoods(daysAgo(platform, 3, 12), payerId, reportException(daysAgo(platform, 3, 11), inVain, 'loading').id);
  driveTo(daysAgo(platform, 2, 8), send(2), 'refused');
  driven(2, 'acceptance');

  const onRoad = driven(1, 'onRoad');
  reportException(daysAgo(platform, 1, 15), onRoad, 'traffic');
  driven(1, 'loadable');
  const going = driven(1, 'goingLoad');
  send(1);
  return { ownerId: plan.ownerId, payerId, paid, unpaid, onRoad, going };
};

const seedDelegation = (platform: Platform, ownerId: string) => {
  // Ordered seven days ago, so that the order is there before its first dispatch six days ago.
  const order = delegatedOrder(daysAgo(platform, 7), ownerId, 60, 80, 'wheat');
  const confirmed = (days: number) => {
    const signed = drive(platform, days, dispatchDelegated(daysAgo(platform, days, 7), order.id, LOAD), 'acceptance');
    return confirmAsSent(daysAgo(platform, days, 18), signed, Shipper);
  };
  return { ownerId, paid: confirmed(6), unpaid: confirmed(4) };
};

/** The running plans and their waybills. Answers with those to which money is added: none is paid yet. */
export const seedWaybills = (platform: Platform) => {
  // Ten days back, because the earliest waybills of a set are sent nine days ago.
  const first = daysAgo(platform, 10);
  return {
    delegated: [shipper, both, person].map((ownerId) => seedDelegation(platform, ownerId)),
    sets: [
      seedSet(platform, draft(first, both, 'driver', 200, 'steel'), 60),
      seedSet(platform, acceptedOrder(first, person, both, 200, 110, 'sand'), 95),
      seedSet(platform, acceptedOrder(first, shipper, carrier, 200, 100), 90),
    ],
  };
};
