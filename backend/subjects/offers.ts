/*
 * Connects the endpoints for offers and grabs to the freight model. An enterprise publishes an
 * offer from a plan or an order, others grab it for their drivers, and the publisher's side then
 * decides on the grabs. The handlers mainly check rights, pick the rows to show and translate
 * request fields into model calls. The model functions get the caller's enterprise id from the
 * login, not from the request.
 */
import { FindGoodsOrderTypeEnum, IsOnlyShowOrderEnum, ScrambleClassEnum } from '@/config/enums/grabbing';
import { ScrambleServiceProxy } from '@/services/bill/scramble';
import type { DriverScrambleQuery, ScrambleBatch } from '@/services/bill/scramble';

import { done, forbid, itemsOf, page, Refusal, refuse } from '../answers';
import { listOf, passes } from '../lists';
import { recentWinners, sortedClaims } from '../model/freight/claimLists';
import { grabsOf, offersOf, offerWith } from '../model/freight/documents';
import type { Grab, Offer } from '../model/freight/documents';
import { grabAnnouncement, grabRow, offerDistance, offerRow } from '../model/freight/grabRows';
import {
  carrierGrabs,
  closeOffer,
  decideGrab,
  grabsOfAgent,
  mayGrab,
  openOffer,
  poolOf,
  recordCall,
  revokeGrab,
  sendGrabbed,
} from '../model/freight/grabs';
import type { GrabEntry } from '../model/freight/grabs';
import { idOf } from '../model/freight/ids';
import { marketState } from '../model/freight/quantities';
import type { Platform } from '../model/platform';
import { serve } from '../routes';
import type { Call, Login } from '../routes';

/**
 * Translates the filter value Normal into the scramble class it stands for, None.
 */
const classGroups = { [IsOnlyShowOrderEnum.Normal]: [ScrambleClassEnum.None] };

/** Orders that drivers may grab, and their grabs. */
export const offers = (platform: Platform) => {
  const { documents } = platform;

  /** Each driver fails alone. */
  const grabAll = ({ account: { enterpriseId }, body }: Call<never, ScrambleBatch<GrabEntry>> & Login) => {
    const offer = offerWith(documents, body.scrambleId);
    // Rights and market state concern the offer, not a driver, so they are checked once and fail
    // the whole request. Only what happens after this point is reported entry by entry.
    if (!mayGrab(documents, offer, enterpriseId)) forbid();
    if (marketState(platform, offer) !== 'open') refuse('抢单已结束');
    // A transaction for each entry keeps one refusal from touching the others: with three entries
    // of which the second is refused, the answers are true, false, true.
    const succeeds = (entry: GrabEntry) => {
      try {
        return done(documents.transaction(() => carrierGrabs(platform, enterpriseId, offer, entry)));
      } catch (error) {
        // Only a Refusal means that this driver didn't get the load. Other errors are thrown on
        // and end the batch, so that a fault in the program doesn't pass for a lost grab.
        if (error instanceof Refusal) return false;
        throw error;
      }
    };
    return {
      resultList: itemsOf(body.resultList).map((entry) => ({ driverId: entry.driverId, isSuccess: succeeds(entry) })),
    };
  };

  // Grabs are sorted while they are still documents and turned into rows afterwards. The paging
  // numbers arrive in the body here, so they are made into the text fields that page otherwise
  // reads from a query.
  const pageOfGrabs = (enterpriseId: string, grabs: readonly Grab[], body: DriverScrambleQuery<object>) =>
    page(
      sortedClaims(grabs, body.condition.orderType).map((grab) => grabRow(platform, grab, enterpriseId)),
      { SkipCount: String(body.skipCount), MaxResultCount: String(body.maxResultCount) },
    );

  return serve(ScrambleServiceProxy, {
    // The kind given to idOf tells whether the offer grows out of a plan or an order. The three
    // publishing handlers differ in this and in the names of the id and quantity fields; the rest
    // of the body goes to openOffer as it is.
    createScramble: ({ account, body }) =>
      done(openOffer(platform, account.enterpriseId, idOf('plan', body.sourceOrderId), body.planQty, body)),
    reOpenSourceOrderScramble: ({ account, body }) =>
      done(openOffer(platform, account.enterpriseId, idOf('plan', body.sourceOrderId), body.publishQty, body)),
    carrierOrderToScramble: ({ account, body }) =>
      done(openOffer(platform, account.enterpriseId, idOf('order', body.carrierOrderId), body.planQty, body)),
    // The field is called billId in both closing requests, but it names an order here and a plan
    // in the next one. Exchanging the kinds would look for the wrong document.
    closeScramble: ({ account, body }) => done(closeOffer(platform, account.enterpriseId, idOf('order', body.billId))),
    closeShipperScramble: ({ account, body }) =>
      done(closeOffer(platform, account.enterpriseId, idOf('plan', body.billId))),

    carrierGetScrambleList: ({ account: { enterpriseId }, query }) => {
      // An offer is listed only if the caller may grab it, its market is open at this moment and
      // the class filter lets it through.
      const listed = offersOf(documents).list(
        (offer) =>
          mayGrab(documents, offer, enterpriseId) &&
          marketState(platform, offer) === 'open' &&
          passes(query['Condition.IsOnlyShow'], offer.scrambleClass, classGroups),
      );
      const isByDistance = query['Condition.OrderType'] === FindGoodsOrderTypeEnum.Distance;
      // Without the distance order each offer ranks 0, so the rank favours none and no distance is
      // worked out.
      const rank = (offer: Offer) => (isByDistance ? offerDistance(documents, offer) : 0);
      return listOf(listed, query, (offer) => offerRow(documents, offer, enterpriseId), rank);
    },
    getCarrierScrambleHistoryList: ({ account: { enterpriseId }, query }) => {
      // The market state isn't asked here, so offers that have ended stay in the history as long
      // as the caller has a grab on them.
      const listed = offersOf(documents).list((offer) => grabsOfAgent(documents, offer, enterpriseId).length > 0);
      return listOf(listed, query, (offer) => offerRow(documents, offer, enterpriseId));
    },
    getScrambleDetail: ({ account: { enterpriseId }, query }) => {
      const offer = offerWith(documents, query.id);
      // The publisher sees its own offer even if it may not grab it.
      const maySee = offer.publisherId === enterpriseId || mayGrab(documents, offer, enterpriseId);
      return maySee ? offerRow(documents, offer, enterpriseId) : forbid();
    },
    batchDriverScramble: grabAll,
    batchCarrierSubmitScramble: grabAll,
    // Shows the grabs that belong to the caller on one offer; getDriverScrambleListByBillId takes
    // its grabs from poolOf instead, by another kind of id.
    getDriverScrambleListByCarrierId: ({ account: { enterpriseId }, body }) => {
      const offer = offerWith(documents, body.condition.scrambleId);
      return pageOfGrabs(enterpriseId, grabsOfAgent(documents, offer, enterpriseId), body);
    },
    // Here and below, void drops what the model returns, so the client gets an empty answer.
    carrierCancelScramble: ({ account, body }) =>
      void revokeGrab(documents, account.enterpriseId, body.driverScrambleId),

    getDriverScrambleListByBillId: ({ account: { enterpriseId }, body }) =>
      pageOfGrabs(enterpriseId, poolOf(documents, enterpriseId, body.condition.scrambleInfoId), body),
    // Confirming and refusing are the same decision with a different outcome: 'winning' here,
    // 'bidders' in the next handler.
    driverScrambleConFirm: ({ account, body }) => void decideGrab(platform, account.enterpriseId, 'winning', body),
    driverScrambleRefused: ({ account, body }) => void decideGrab(platform, account.enterpriseId, 'bidders', body),
    submitScramble: ({ account, body }) => void sendGrabbed(platform, account.enterpriseId, body),
    updateDriverTel: ({ account, body }) =>
      void recordCall(documents, account.enterpriseId, body.driverScrambleId, body.telStartTime, body.telEndTime),

    getDriverScrambleAnnouncementByCarrier: ({ query }) => {
      // A winner who already has a truck still counts as a winner, hence two statuses. The odd
      // spelling is the status value itself, so it can't be changed here alone. The grabs aren't
      // narrowed to the caller's enterprise.
      const won = grabsOf(documents).list(({ status }) => status === 'winning' || status === 'assginTurcked');
      const recent = recentWinners(won, platform.now(), query['Condition.RecentDays']);
      return page(
        recent.map((grab) => grabAnnouncement(documents, grab)),
        query,
      );
    },
  });
};
