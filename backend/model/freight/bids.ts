import { SubContractEnum } from '@/config/enums/carrierOrders';
import { AssignMode } from '@/config/enums/plans';
import type { Bid as BidInput } from '@/services/bill/bidding';
import type { CarrierOrderPublication } from '@/services/bill/carrierOrder';

import { amountOf, check, forbid, itemsOf, refuse, textsOf } from '../../answers';
import { chinaDateTime } from '../../clock';
import type { Documents } from '../../documents';
import type { Platform } from '../platform';
import { biddingOn, biddingsOf, biddingWith, bidsOf, bidWith, isPlan, planOf } from './documents';
import type { Bidding, Order, Plan } from './documents';
import { numbered } from './ids';
import { dropClaimsIfEnded, newRound, planOrOrderWith } from './markets';
import { newOrder, orderFor } from './orders';
import { isCarrier, partyOf, tell, tellOf } from './parties';
import { publish } from './plans';
import { inGoods, marketRest, marketState, recounted, restFor } from './quantities';
import { unitNameOf } from './rows';

type Terms = Partial<Omit<CarrierOrderPublication, 'biddingProportionValue'>> & { biddingProportionValue?: unknown };

const openBidding = (platform: Platform, on: Plan | Order, terms: Terms) => {
  const { documents } = platform;
  const bidding = biddingsOf(documents).put({
    ...newRound(platform, 'bidding', on, {
      qty: terms.planQty,
      unitType: terms.publishUnitType,
      price: terms.price,
      lowestPrice: terms.biddingLowestPrice,
      endTime: terms.biddingTimeEnd,
    }),
    proportion: amountOf(terms.biddingProportionValue) || 1,
    invitedIds: itemsOf(terms.enterpriseIdList).filter(Boolean),
  });
  const content = `${partyOf(documents, bidding.publisherId).name}邀请您竞标 ${on.billCode}，请到“招标”中报价。`;
  for (const id of bidding.invitedIds) tell(platform, id, { title: '竞标邀请', content });
  return bidding;
};

export const openPlanBidding = (platform: Platform, enterpriseId: string, id: unknown, terms: Terms) =>
  openBidding(platform, publish(platform, enterpriseId, id, AssignMode.Bidding), terms);

export const openOrderBidding = (platform: Platform, enterpriseId: string, id: unknown, terms: Terms) =>
  openBidding(platform, orderFor(platform.documents, enterpriseId, id, 'passOn'), terms);

export const mayBid = (documents: Documents, { publisherId, invitedIds }: Bidding, enterpriseId: string) =>
  enterpriseId !== publisherId &&
  isCarrier(documents, enterpriseId) &&
  (invitedIds.length === 0 || invitedIds.includes(enterpriseId));

/** The last that a carrier has made. */
export const bidOf = (documents: Documents, bidding: Bidding, enterpriseId: string) =>
  bidsOf(documents)
    .list(({ marketId, carrierId }) => marketId === bidding.id && carrierId === enterpriseId)
    .at(-1);

/** Bids on a plan or an order, or changes the bid that stands there. */
export const placeBid = (platform: Platform, enterpriseId: string, id: unknown, body: Partial<BidInput>) => {
  const { documents } = platform;
  const on = planOrOrderWith(documents, id);
  const bidding = biddingOn(documents, on.id);
  if (!bidding || marketState(platform, bidding) !== 'open') return refuse('竞标已结束，不能竞标');
  if (!mayBid(documents, bidding, enterpriseId)) forbid();
  const [qty, price] = [amountOf(body.qty), amountOf(body.price)];
  check({
    qty: (qty > 0 && qty <= marketRest(documents, bidding)) || '计划承运量需要大于0且不超过剩余量',
    price: price > 0 || '竞标金额必须大于0',
  });
  const [before, head] = [bidOf(documents, bidding, enterpriseId), numbered(platform, 'bid')];
  tellOf(
    platform,
    bidding.publisherId,
    on,
    '收到竞标报价',
    `${partyOf(documents, enterpriseId).name}报价 ${price} 元。`,
  );
  return bidsOf(documents).put({
    ...head,
    id: before?.status === 'priced' ? before.id : head.id,
    marketId: bidding.id,
    round: bidding.round,
    unitType: bidding.unitType,
    load: bidding.load,
    carrierId: enterpriseId,
    goodsUnit: unitNameOf(planOf(documents, on)),
    status: 'priced',
    qty,
    price,
    ...textsOf(body, 'contact', 'contactPhone', 'comment'),
  });
};

const undecided = ({ documents, now }: Platform, enterpriseId: string, id: unknown) => {
  const bid = bidWith(documents, id);
  const bidding = biddingWith(documents, bid.marketId);
  if (bidding.publisherId !== enterpriseId) forbid();
  if (bid.status !== 'priced') refuse('该报价已处理，请刷新后查看');
  const decided = { ...recounted(bid, bidding), round: bidding.round, decidedAt: chinaDateTime(now()) };
  return { decided, bidding, on: planOrOrderWith(documents, bidding.onId) };
};

export const refuseBid = (platform: Platform, enterpriseId: string, id: unknown) => {
  const { decided, on } = undecided(platform, enterpriseId, id);
  bidsOf(platform.documents).put({ ...decided, status: 'closed' });
  tell(platform, decided.carrierId, { title: '竞标未通过', content: `您对 ${on.billCode} 的报价未被接受。` });
};

/** The winner gets an order at its price, for at most what is left. */
export const confirmBid = (platform: Platform, enterpriseId: string, id: unknown) => {
  const { documents } = platform;
  const { decided, bidding, on } = undecided(platform, enterpriseId, id);
  const takenQty = Math.min(decided.qty, restFor(documents, bidding, decided));
  // First, so that the bidding no longer holds back what the order takes.
  const won = bidsOf(documents).put({ ...decided, status: 'winning', takenQty });
  const order = newOrder(platform, on, {
    carrierId: won.carrierId,
    qty: inGoods(won, takenQty),
    price: won.price,
    state: 'accepted',
    subContractType: isPlan(on) ? SubContractEnum.None : SubContractEnum.Bidding,
  });
  bidsOf(documents).put({ ...won, orderId: order.id });
  dropClaimsIfEnded(documents, bidding);
  return { order, isExceed: takenQty < won.qty };
};
