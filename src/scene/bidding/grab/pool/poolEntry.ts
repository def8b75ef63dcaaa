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

export const poolEntry = (order: PublishedOrder, grab: DriverScramble): PoolEntry => ({
  ...handlePoolData(order, grab),
  // The order's own state, and the length of truck that it asks for, say nothing of a grab.
  status: grab.status,
  carLength: grab.carLength,
});
