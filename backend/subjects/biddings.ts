/*
 * Serves biddings for both sides of the market: publishers open and close them and choose a
 * winner, and carriers place bids and follow the results. Plans and orders have separate service
 * operations, which are mapped here onto shared model functions. Reads go through `biddingFor`,
 * which takes the right to be checked, or through lists already filtered for the enterprise; the
 * announcement of recent winners is open to all who are logged in.
 */
import { SourceOrderBiddingServiceProxy } from '@/services/bill/bidding';
import type { Bid } from '@/services/bill/bidding';
import { CarrierOrderServiceProxy } from '@/services/bill/carrierOrder';
import type { CarrierOrderPublication } from '@/services/bill/carrierOrder';
import type { Publication } from '@/services/bill/scramble';

import { done, forbid, page } from '../answers';
import { listOf } from '../lists';
import { biddingRow, bidNotice, bidRow } from '../model/freight/bidRows';
import {
  bidOf,
  confirmBid,
  mayBid,
  openOrderBidding,
  openPlanBidding,
  placeBid,
  refuseBid,
} from '../model/freight/bids';
import { recentWinners, sortedClaims } from '../model/freight/claimLists';
import { biddingOn, biddingsOf, bidsOf, orderWith } from '../model/freight/documents';
import type { Bidding } from '../model/freight/documents';
import { idOf } from '../model/freight/ids';
import { closeMarket, planOrOrderWith } from '../model/freight/markets';
import { marketState } from '../model/freight/quantities';
import { marketUnitOf } from '../model/freight/rows';
import type { Platform } from '../model/platform';
import { serve } from '../routes';
import type { Call, Login } from '../routes';

/** Biddings on plans and on orders have operations of their own, and the same rules. */
export const biddings = (platform: Platform) => {
  const { documents } = platform;

  const isPublisher = (bidding: Bidding, enterpriseId: string) => bidding.publisherId === enterpriseId;
  // Having bid is a reason of its own, so a carrier that may no longer bid can still look at the
  // bidding it took part in.
  const maySee = (bidding: Bidding, enterpriseId: string) =>
    isPublisher(bidding, enterpriseId) ||
    mayBid(documents, bidding, enterpriseId) ||
    !!bidOf(documents, bidding, enterpriseId);

  // Takes the id of a plan or an order. No bidding at all gives `undefined`, which callers must
  // expect; one that the enterprise has no right to ends in `forbid`. The right is passed in, as
  // managing asks for `isPublisher` and looking for `maySee`.
  const biddingFor = (enterpriseId: string, id: string, may: typeof maySee) => {
    const bidding = biddingOn(documents, planOrOrderWith(documents, id).id);
    return !bidding || may(bidding, enterpriseId) ? bidding : forbid();
  };
  // Without a bidding the comparison is with `undefined`, so bids that belong to a market don't
  // match and the list is empty.
  const bidsOn = (bidding: Bidding | undefined, orderType: string) =>
    sortedClaims(
      bidsOf(documents).list(({ marketId }) => marketId === bidding?.id),
      orderType,
    );
  // All bids with their full rows, for the publisher alone. Other bidders get the notices of
  // `getCarrierBiddingNoticeList` instead.
  const pool = (enterpriseId: string, id: string, orderType: string) =>
    bidsOn(biddingFor(enterpriseId, id, isPublisher), orderType).map((bid) => bidRow(documents, bid));

  /** A new round may be bid on by who has won or lost the last. */
  const awaitsBid = (bidding: Bidding, enterpriseId: string) => {
    // A bid still 'priced' counts in whatever round it was made. Otherwise only one from the
    // current round does: a bid lost in round 1 stops blocking when round 2 opens. Without a bid
    // both comparisons are false, so the carrier may be waited for.
    const bid = bidOf(documents, bidding, enterpriseId);
    const hasBid = bid?.status === 'priced' || bid?.round === bidding.round;
    return !hasBid && mayBid(documents, bidding, enterpriseId) && marketState(platform, bidding) === 'open';
  };

  // Handles both the first publication and a reopening; the two operations differ only in name
  // here, as they do for orders.
  const openOnPlan = ({ account, body }: Call<never, Publication> & Login) =>
    done(openPlanBidding(platform, account.enterpriseId, body.sourceOrderId, body));
  const openOnOrder = ({ account, body }: Call<never, CarrierOrderPublication> & Login) =>
    done(openOrderBidding(platform, account.enterpriseId, body.carrierOrderId, body));
  // Also handles a changed price, so `placeBid` receives first and later bids alike.
  const bidOnPlan = ({ account, body }: Call<never, Bid> & Login) =>
    done(placeBid(platform, account.enterpriseId, idOf('plan', body.sourceOrderId), body));
  const bidOnOrder = ({ account, body }: Call<never, Bid> & Login) =>
    done(placeBid(platform, account.enterpriseId, idOf('order', body.carrierOrderId), body));
  // Needs only the bid's id, so plans and orders can share it.
  const confirm = ({ account, body }: Call<never, { id: string }> & Login) => ({
    isExceed: confirmBid(platform, account.enterpriseId, body.id).isExceed,
  });
  // `biddingFor` is evaluated before `closeMarket` is entered, so whoever isn't the publisher is
  // turned away before anything closes.
  const close = (enterpriseId: string, id: string) =>
    closeMarket(platform, biddingsOf(documents), enterpriseId, biddingFor(enterpriseId, id, isPublisher));

  return [
    ...serve(SourceOrderBiddingServiceProxy, {
      sourceOrderPublishBidding: openOnPlan,
      reOpenBidding: openOnPlan,
      carrierBiddingPrice: bidOnPlan,
      updateCarrierBiddingPrice: bidOnPlan,
      shipperWinningCarrier: confirm,
      closeBidding: ({ account, query }) => done(close(account.enterpriseId, idOf('plan', query.sourceOrderId))),
      getCarrierBiddingList: ({ account, query }) =>
        page(
          pool(account.enterpriseId, idOf('plan', query['Condition.SourceOrderId']), query['Condition.OrderType']),
          query,
        ),
      getWaitBiddingOrderList: ({ account: { enterpriseId }, query }) => {
        // Runs over the biddings of all publishers; `awaitsBid` leaves those that are open to this
        // enterprise and still lack its bid.
        const listed = biddingsOf(documents).list((bidding) => awaitsBid(bidding, enterpriseId));
        return listOf(listed, query, (bidding) => biddingRow(platform, bidding, enterpriseId));
      },
      getViewBiddingOrderList: ({ account: { enterpriseId }, query }) => {
        // Every bidding with a bid of this enterprise, whatever its state or round, so finished
        // ones stay in view.
        const listed = biddingsOf(documents).list((bidding) => !!bidOf(documents, bidding, enterpriseId));
        return listOf(listed, query, (bidding) => biddingRow(platform, bidding, enterpriseId));
      },
      getCarrierBiddingNoticeList: ({ account, query }) => {
        // Checked with `maySee`, so bidders and those who may bid get in as well as the publisher.
        const bidding = biddingFor(account.enterpriseId, query['Condition.SourceOrderId'], maySee);
        const rows = bidsOn(bidding, query['Condition.OrderType']).map((bid) => bidNotice(documents, bid));
        return page(rows, query);
      },
      getBiddingAnnouncementList: ({ query }) => {
        // Takes winning bids from all biddings, without regard to who asks. The time window is
        // applied afterwards by `recentWinners`, using the platform's clock.
        const won = bidsOf(documents).list(({ status }) => status === 'winning');
        const rows = recentWinners(won, platform.now(), query['Condition.RecentDays']).map((bid) => {
          const notice = bidNotice(documents, bid);
          // The order's `billCode` goes out under the name `carrierOrderCode`.
          const { billCode: carrierOrderCode } = orderWith(documents, bid.orderId);
          return { ...notice, goodsUnit_txt: marketUnitOf(notice), carrierOrderCode };
        });
        return page(rows, query);
      },
    }),
    ...serve(CarrierOrderServiceProxy, {
      sifangCarrierPublishBidding: openOnOrder,
      sifangReOpenBidding: openOnOrder,
      sifangCarrierBiddingPrice: bidOnOrder,
      updateSifangCarrierBiddingPrice: bidOnOrder,
      sifangShipperWinningCarrier: confirm,
      // `void` drops the result, so this operation answers with nothing, while its twin for plans
      // wraps the result in `done`.
      sifangCarrierCloseBidding: ({ account, query }) =>
        void close(account.enterpriseId, idOf('order', query.carrierOrderId)),
      sifangGetCarrierBiddingList: ({ account, query }) =>
        page(
          pool(account.enterpriseId, idOf('order', query['Condition.CarrierOrderId']), query['Condition.OrderType']),
          query,
        ),
      // Turns down the single bid named in the body; the bidding itself is not closed here.
      closeCarrierBiddingPrice: ({ account, body }) => {
        refuseBid(platform, account.enterpriseId, body.carrierBiddingId);
        return { isExceed: false };
      },
      getBiddingDetail: ({ account: { enterpriseId }, query }) => {
        const bidding = biddingFor(enterpriseId, query.OrderId, maySee);
        // An order without a bidding gives `undefined` instead of an error.
        return bidding && biddingRow(platform, bidding, enterpriseId);
      },
    }),
  ];
};
