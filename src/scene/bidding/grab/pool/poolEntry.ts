import { handlePoolData } from '@/components/card/orderCards';
import type { GoodsUnit, OfferableOrder, OfferableOrderDetail, RouteEnds } from '@/services/bill/order';
import type { DriverScramble } from '@/services/bill/scramble';

/** The plan or carrier order whose pool is shown. */
export type PublishedOrder = GoodsUnit &
  RouteEnds &
  Pick<OfferableOrder, 'scrambleClass' | 'scrambleInfoId' | 'carrierOrderId'> &
  Pick<OfferableOrderDetail, 'biddingPublishUnitType'>;

/** A driver's grab, with what its row leaves to the order. */
export type PoolEntry = PublishedOrder & DriverScramble;

export function poolEntry(order: PublishedOrder, grab: DriverScramble): PoolEntry {
  const entry = handlePoolData(order, grab);
  return {
    ...entry,
    // A plan's or an order's own status says nothing of a grab.
    status: grab.status,
    scrambleClass: entry.scrambleClass ?? order.scrambleClass,
    scrambleInfoId: entry.scrambleInfoId ?? order.scrambleInfoId,
    carrierOrderId: entry.carrierOrderId ?? order.carrierOrderId,
  };
}
