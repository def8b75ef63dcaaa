/*
 * Seeds plans in their various states: finished ones, orders that wait for an answer, untouched
 * drafts, and an order that is partly subcontracted. Partners are added first, then each deal runs
 * on clocks set back in time, begun on the earlier one and finished on the later.
 */
import { subcontract } from '../model/freight/orders';
import { addPartner } from '../model/freight/partners';
import { finishPlan } from '../model/freight/plans';
import type { Platform } from '../model/platform';
import { daysAgo } from './daysAgo';
import {
  acceptedOrder,
  both,
  carrier,
  delegatedOrder,
  draft,
  person,
  sendDriver,
  shipper,
  waitingOrder,
} from './freightSteps';

/** Each owner with the carrier that it usually assigns. */
export const owners = [
  [shipper, carrier],
  [both, carrier],
  [person, both],
] as const;

/** Drafts, finished plans and orders that wait for an answer. */
export const seedPlans = (platform: Platform) => {
  // Both carriers become partners of each enterprise, but none of itself: `carrier` gets just
  // `both`.
  for (const ownerId of [shipper, carrier, both, person, 'enterprise-business']) {
    for (const carrierId of [carrier, both])
      if (carrierId !== ownerId) addPartner(platform.documents, ownerId, carrierId);
  }

  const [early, later] = [daysAgo(platform, 10), daysAgo(platform, 9)];
  for (const [ownerId, carrierId] of owners) {
    finishPlan(later, ownerId, acceptedOrder(early, ownerId, carrierId, 50, 105, 'wheat').planId);
    finishPlan(later, ownerId, delegatedOrder(early, ownerId, 40, 85, 'sand').planId);

    const yesterday = daysAgo(platform, 1, 15);
    waitingOrder(yesterday, draft(yesterday, ownerId, 'assign', 120, 'wheat'), carrierId, 80, 102);
    draft(daysAgo(platform, 1, 17), ownerId, 'assign', 200, 'sand');
  }

  // One load of 10 goes out with the second driver, and the plan is finished with 20 of its 30
  // unsent.
  const direct = draft(early, both, 'driver', 30, 'steel');
  sendDriver(early, direct, 10, 60, 1);
  finishPlan(later, both, direct.id);

  const split = acceptedOrder(daysAgo(platform, 2), shipper, carrier, 90, 110, 'sand');
  subcontract(daysAgo(platform, 1), carrier, split.id, [{ carrierId: both, planQty: 30, price: 100 }]);
};
