import { SourceOrderTrend } from '@/config/enums/plans';
import { BillReview } from '@/services/facades';
import { consignmentOffer, consignmentReopening, orderOffer } from './offerBodies';
import type { OfferDraft, OfferedBill } from './OfferDraft';

/** Puts a carrier order into the grab pool. Where a plan goes straight to drivers, it is the plan that goes there. */
export function sendOrderOffer(draft: OfferDraft, order: OfferedBill): Promise<boolean> {
  const service = BillReview.getScrambleService();
  if (order.sourceOrderTrend !== SourceOrderTrend.Consignment)
    return service.carrierOrderToScramble(orderOffer(draft, order));
  return order.scrambleInfoId
    ? service.reOpenSourceOrderScramble(consignmentReopening(draft, order))
    : service.createScramble(consignmentOffer(draft, order));
}
