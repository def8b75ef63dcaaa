/*
 * Serves the plans from which carrier orders grow: listing, reading, creating, assigning and
 * ending them. Reading checks the caller's right here, by owner or by carrier, and turns the plan
 * into a row or a template. The writing handlers pass the enterprise id and the request to the
 * model and return an id, a done answer or nothing.
 */
import { SourceOrderStatusEnum, SourceOrderTabs } from '@/config/enums/plans';
import { SourceOrderServiceProxy } from '@/services/bill/sourceOrder';

import { done, forbid } from '../answers';
import { listOf, passes } from '../lists';
import { prePayOutcome } from '../model/fees/atTheBank';
import { dispatchTrucks } from '../model/freight/dispatch';
import { ordersOf, planOf, plansOf, planWith } from '../model/freight/documents';
import { idOf } from '../model/freight/ids';
import { planOrOrderWith } from '../model/freight/markets';
import { planRow, planTemplate } from '../model/freight/planRows';
import {
  assignCarriers,
  createPlan,
  delegate,
  deletePlan,
  editPlan,
  finishPlan,
  planStatus,
  withdrawPlan,
} from '../model/freight/plans';
import type { Platform } from '../model/platform';
import { serve } from '../routes';

/**
 * The statuses that belong under the Ended tab. A status not named here falls under Underway, so a
 * new closing status has to be added.
 */
const ended: readonly SourceOrderStatusEnum[] = [
  SourceOrderStatusEnum.Finish,
  SourceOrderStatusEnum.BiddingEnd,
  SourceOrderStatusEnum.ScrambleEnd,
];

export const plans = (platform: Platform) => {
  const { documents } = platform;
  return serve(SourceOrderServiceProxy, {
    getSourceOrderList: ({ account: { enterpriseId }, query }) => {
      const listed = plansOf(documents).list((plan) => {
        // Foreign and deleted plans drop out first, so the status is worked out only for plans
        // that can be listed.
        if (plan.ownerId !== enterpriseId || plan.state === 'deleted') return false;
        const status = planStatus(platform, plan);
        // All three filters must agree. The tab is derived from the status: a plan in ScrambleEnd
        // passes under Ended and drops out under Underway, even if the status filter alone would
        // keep it.
        return (
          passes(query['Condition.ImplementWay'], plan.assignMode) &&
          passes(query['Condition.Status'], status) &&
          passes(
            query['Condition.TabStatus'],
            ended.includes(status) ? SourceOrderTabs.Ended : SourceOrderTabs.Underway,
          )
        );
      });
      return listOf(listed, query, (plan) => planRow(platform, plan, enterpriseId));
    },
    getDetail: ({ account: { enterpriseId }, query }) => {
      // The id may name a plan or an order; either way planOf leads to the plan.
      const plan = planOf(documents, planOrOrderWith(documents, query.id));
      // One order under the plan is enough to let its carrier read it. Neither the state of that
      // order nor the number of orders matters.
      const carries = ordersOf(documents).find(
        ({ planId, carrierId }) => planId === plan.id && carrierId === enterpriseId,
      );
      return plan.ownerId === enterpriseId || carries ? planRow(platform, plan, enterpriseId) : forbid();
    },
    getDetailForAgainCreate: ({ account, query }) => {
      // Only the owner may copy a plan, and the id must be that of a plan. The answer is a
      // template to fill a new plan from, not the row that getDetail gives.
      const plan = planWith(documents, query.id);
      return plan.ownerId === account.enterpriseId ? planTemplate(documents, plan) : forbid();
    },
    // Creating and editing both answer with the plan's id alone, so a client that wants the rest
    // has to read the plan.
    createOrder: ({ account, body }) => createPlan(platform, account.enterpriseId, body).id,
    editOrder: ({ account, body }) => editPlan(platform, account.enterpriseId, body).id,
    deleteSourceOrder: ({ account, query }) => done(deletePlan(platform, account.enterpriseId, query.id)),
    assignCarrier: ({ account, body }) =>
      void assignCarriers(platform, account.enterpriseId, body.sourceOrderId, body.carrierInfoList),
    delegatePlatform: ({ account, body }) => done(delegate(platform, account.enterpriseId, body)),
    // The counterpart of assignTurck for orders, with the truck sent straight from the plan. The
    // prepayment is looked at only after dispatching has gone through.
    assginTurck: ({ account, body, request }) => {
      dispatchTrucks(platform, account.enterpriseId, idOf('plan', body.sourceOrderId), body);
      return prePayOutcome(documents, account, request, body.prePayInfo);
    },
    updateStatusToEnd: ({ account, body }) => done(finishPlan(platform, account.enterpriseId, body.billId)),
    updateStatusToUnpublished: ({ account, body }) => done(withdrawPlan(platform, account.enterpriseId, body.orderId)),
  });
};
