/*
 * Fills two markets of freight: biddings, where carriers place bids on a plan or an order, and
 * offers, which carriers and drivers grab. The steps get platforms whose clocks `daysAgo` has set
 * back, and within one deal they run from the older date to the newer: draft, open, bid, confirm.
 * The enterprises and drivers must exist already, since a bid takes its contact from the party and
 * a grab takes a truck by its driver's phone.
 */
import { ScrambleClassEnum } from '@/config/enums/grabbing';

import { confirmBid, openOrderBidding, openPlanBidding, placeBid } from '../model/freight/bids';
import { orderWith } from '../model/freight/documents';
import type { Offer } from '../model/freight/documents';
import { carrierGrabs, decideGrab, driverGrabs, openOffer } from '../model/freight/grabs';
import { partyOf } from '../model/freight/parties';
import { finishPlan } from '../model/freight/plans';
import { usualTruckOf } from '../model/freight/trucks';
import type { Platform } from '../model/platform';
import { daysAgo } from './daysAgo';
import { acceptedOrder, both, carrier, draft, driversOf, shipper } from './freightSteps';
import { owners } from './plans';

const bid = (platform: Platform, carrierId: string, onId: string, qty: number, price: number) => {
  const { contact, phone: contactPhone } = partyOf(platform.documents, carrierId);
  return placeBid(platform, carrierId, onId, { qty, price, contact, contactPhone, comment: '车辆充足，可随时装货' });
};

const seedBiddings = (platform: Platform) => {
  const [early, recently] = [daysAgo(platform, 8), daysAgo(platform, 2, 14)];
  const planForBids = (at: Platform, ownerId: string, planQty: number) => {
    const { id } = draft(at, ownerId, 'bidding', planQty);
    openPlanBidding(at, ownerId, id, { planQty, price: 100, biddingLowestPrice: 80 });
    return id;
  };

  for (const [ownerId, carrierId] of owners) {
    // The plan is an argument of the bid, so it is opened eight days back before the bid of three
    // days back is placed. The bid takes all 60 at 94, between the lowest price 80 and the price
    // 100.
    const won = bid(daysAgo(platform, 3), carrierId, planForBids(early, ownerId, 60), 60, 94);
    confirmBid(recently, ownerId, won.id);

    const running = planForBids(recently, ownerId, 150);
    // The other owners' running plans stay without bids. The shipper's gets two, 90 and 60, which
    // together make up its 150.
    if (ownerId !== shipper) continue;
    bid(daysAgo(platform, 1, 10), carrier, running, 90, 96);
    bid(daysAgo(platform, 1, 11), both, running, 60, 93);
  }

  const { id } = acceptedOrder(daysAgo(platform, 3), shipper, carrier, 100, 108, 'wheat');
  openOrderBidding(recently, carrier, id, { planQty: 60, price: 100 });
  bid(daysAgo(platform, 1, 12), both, id, 40, 97);
};

/** A grab that the other carrier has made, and one of a driver that has won. */
const fillPool = (platform: Platform, offer: Offer, otherId: string) => {
  const { documents } = platform;
  // The second driver's truck goes into the carrier's grab and the first driver grabs for himself,
  // so the two grabs name different drivers.
  const [first = '', second = ''] = driversOf[otherId] ?? [];
  const entry = { ...usualTruckOf(documents, second), qty: 30, driverPrice: 92, agentDriverPrice: 85 };
  carrierGrabs(daysAgo(platform, 1, 13), otherId, offer, entry);
  const later = daysAgo(platform, 1, 14);
  const { id } = driverGrabs(later, { phone: first, on: orderWith(documents, offer.onId).billCode, price: 96 });
  decideGrab(later, offer.publisherId, 'winning', { driverScrambleId: id });
};

const seedOffers = (platform: Platform) => {
  const ended = draft(daysAgo(platform, 9), both, 'scramble', 60, 'steel');
  openOffer(daysAgo(platform, 9), both, ended.id, 60, { price: 65 });
  finishPlan(daysAgo(platform, 8), both, ended.id);

  Object.values(ScrambleClassEnum).forEach((scrambleClass, index) => {
    // The index moves the time on from class to class. Each class has two offers of 120: one of a
    // whole plan, one of 120 out of an accepted order of 150.
    const at = daysAgo(platform, 4, 9 + index);
    const terms = { scrambleClass, price: scrambleClass === ScrambleClassEnum.TelReserve ? 0 : 95 };
    const own = openOffer(at, both, draft(at, both, 'scramble', 120, 'steel').id, 120, terms);
    const given = openOffer(at, carrier, acceptedOrder(at, shipper, carrier, 150, 105).id, 120, terms);
    // Offers of this class stay without grabs. The others are grabbed by the carrier that did not
    // publish them.
    if (scrambleClass === ScrambleClassEnum.None) return;
    fillPool(platform, own, carrier);
    fillPool(platform, given, both);
  });
};

/** Biddings with their bids, offers of every class with their grabs. */
export const seedMarkets = (platform: Platform) => {
  seedBiddings(platform);
  seedOffers(platform);
};
