import { SubContractEnum } from '@/config/enums/carrierOrders';
import { GoodsUnitTypeEnum } from '@/config/enums/goods';
import { ScrambleClassEnum, ScrambleTypeEnum } from '@/config/enums/grabbing';
import { isValueOf } from '@/config/enums/isValueOf';
import { AssignMode } from '@/config/enums/plans';
import type { ScrambleDispatch, ScrambleTerms } from '@/services/bill/scramble';

import { amountOf, check, forbid, refuse, textsOf } from '../../answers';
import { chinaDateTime, chinaDay } from '../../clock';
import type { Documents } from '../../documents';
import { newestFirst } from '../../lists';
import type { Platform } from '../platform';
import { settingsOf } from '../settings';
import { expiredPapersOf, unitsOf } from '../units';
import { grabsOf, grabWith, isPlan, offerOn, offersOf, offerWith, orderWith, planOf, planWith } from './documents';
import type { Grab, Offer, Truck } from './documents';
import { numbered } from './ids';
import { closeMarket, dropClaimsIfEnded, fullLoad, newRound, planOrOrderWith } from './markets';
import { newWaybill } from './newWaybill';
import { newOrder } from './orders';
import { isCarrier, ownOrderOf, tell, tellOf } from './parties';
import { carriedOrder } from './plans';
import { inGoods, marketRest, marketState, recounted, restFor } from './quantities';
import { truckOf, usualTruckOf } from './trucks';
import type { TruckChoice } from './trucks';

/** Offers an order, or a plan through its own order, to drivers: for the first time or again. */
export const openOffer = (
  platform: Platform,
  enterpriseId: string,
  id: unknown,
  qty: unknown,
  terms: Partial<ScrambleTerms>,
) => {
  const order = carriedOrder(platform, enterpriseId, id, AssignMode.Scramble);
  const { scrambleClass = ScrambleClassEnum.None, price } = terms;
  const isPricedLater = scrambleClass === 'telReserve' || scrambleClass === 'biddingPrice';
  check({
    scrambleClass: isValueOf(ScrambleClassEnum, scrambleClass) || '请选择抢单类型',
    price: isPricedLater || amountOf(price) > 0 || '请输入正确的单价',
  });
  return offersOf(platform.documents).put({
    ...newRound(platform, 'offer', order, {
      qty,
      unitType: terms.publishUnitType,
      price,
      lowestPrice: terms.scrambleLowestPrice,
      endTime: terms.autoEndTime,
    }),
    scrambleClass,
    scrambleType: terms.scrambleType ?? ScrambleTypeEnum.None,
    highestPrice: amountOf(terms.scrambleHighestPrice),
    orderPaymentIsOpen: terms.orderPaymentIsOpen === true,
  });
};

export const closeOffer = (platform: Platform, enterpriseId: string, id: unknown) => {
  const { documents } = platform;
  const on = planOrOrderWith(documents, id);
  const order = isPlan(on) ? ownOrderOf(documents, on) : on;
  closeMarket(platform, offersOf(documents), enterpriseId, order && offerOn(documents, order.id));
};

export const mayGrab = (documents: Documents, offer: Offer, enterpriseId: string) =>
  enterpriseId !== offer.publisherId && isCarrier(documents, enterpriseId);

/** Those that a carrier has made for its drivers. */
export const grabsOfAgent = (documents: Documents, offer: Offer, enterpriseId: string) =>
  grabsOf(documents).list(({ marketId, agent }) => marketId === offer.id && agent?.carrierId === enterpriseId);

/** All grabs on an offer, which only its publisher sees. */
export const poolOf = (documents: Documents, enterpriseId: string, offerId: unknown) => {
  const offer = offerWith(documents, offerId);
  if (offer.publisherId !== enterpriseId) forbid();
  return grabsOf(documents).list(({ marketId }) => marketId === offer.id);
};

/** Where trucks are counted, each grab is one, whatever it can carry. */
const qtyOn = (documents: Documents, offer: Offer, typed: unknown, claim: Offer | Grab = offer) => {
  const qty = claim.unitType === GoodsUnitTypeEnum.Cube ? 1 : amountOf(typed);
  const left = restFor(documents, offer, claim);
  check({ qty: (qty > 0 && qty <= left) || `数量需要大于0且不超过公开剩余量 ${left}` });
  return qty;
};

/** The grab takes its quantity and gets its waybill; an agent gets an order in between. */
const send = (platform: Platform, offer: Offer, grab: Grab, qty: number, price: number, comment = '') => {
  const { documents, now } = platform;
  check({ telPrice: price > 0 || '请输入派车价格' });
  // First, so that the offer no longer holds back what the waybill takes.
  const sent = grabsOf(documents).put({
    ...grab,
    status: 'assginTurcked',
    round: offer.round,
    takenQty: qty,
    price,
    decidedAt: chinaDateTime(now()),
  });
  const offered = orderWith(documents, offer.onId);
  const share = { qty: inGoods(grab, qty), price };
  const { agent, truck } = grab;
  const order = agent
    ? newOrder(platform, offered, {
        ...share,
        carrierId: agent.carrierId,
        state: 'accepted',
        subContractType: SubContractEnum.None,
      })
    : offered;
  newWaybill(platform, order, { ...share, truck, price: agent?.driverPrice ?? price, comment, grabId: grab.id });
  dropClaimsIfEnded(documents, offer);
  return sent;
};

type Wish = Pick<Grab, 'agent'> & { readonly truck: Truck; readonly qty: unknown; readonly price: unknown };

/** A driver's second grab replaces the first. A direct one is sent at once. */
const grabOffer = (platform: Platform, offer: Offer, { truck, agent, ...wish }: Wish) => {
  const { documents, now } = platform;
  if (marketState(platform, offer) !== 'open') refuse('抢单已结束');
  const driver = unitsOf(documents, 'driver').get(truck.driverId);
  const [expired] = expiredPapersOf(chinaDay(now()), { driver });
  if (expired) refuse(`${truck.driverName}的${expired}已过期`);
  const qty = qtyOn(documents, offer, wish.qty);
  const takesBids = offer.scrambleClass === ScrambleClassEnum.BiddingPrice;
  const price = takesBids ? amountOf(wish.price) : offer.price;
  check({ driverPrice: !takesBids || price > 0 || '请输入竞标金额' });
  const before = grabsOf(documents).find(
    (grab) => grab.marketId === offer.id && grab.truck.driverId === truck.driverId && grab.status === 'priced',
  );
  const head = numbered(platform, 'grab');
  const grab = grabsOf(documents).put({
    ...head,
    id: before?.id ?? head.id,
    marketId: offer.id,
    round: offer.round,
    unitType: offer.unitType,
    load: offer.load,
    status: 'priced',
    truck,
    agent,
    qty,
    price,
  });
  tellOf(platform, offer.publisherId, orderWith(documents, offer.onId), '有司机抢单', `${truck.driverName}已抢单。`);
  return offer.scrambleClass === ScrambleClassEnum.None ? send(platform, offer, grab, qty, price) : grab;
};

export interface GrabEntry extends TruckChoice {
  readonly qty: number;
  readonly driverPrice?: number;
  readonly agentDriverPrice: number;
}

/** A carrier grabs for one of its drivers. */
export const carrierGrabs = (platform: Platform, enterpriseId: string, offer: Offer, entry: GrabEntry) => {
  if (!mayGrab(platform.documents, offer, enterpriseId)) forbid();
  const driverPrice = amountOf(entry.agentDriverPrice);
  check({ agentDriverPrice: driverPrice > 0 || '转单价格输入错误' });
  // Where carriers name no quantity, theirs is what the truck could carry.
  const isNamed = settingsOf(platform.documents).business.DriverScrambleCustomCount === '1';
  return grabOffer(platform, offer, {
    truck: truckOf(platform.documents, enterpriseId, entry),
    agent: { carrierId: enterpriseId, driverPrice },
    qty: isNamed ? entry.qty : Math.min(entry.qty, marketRest(platform.documents, offer)),
    price: entry.driverPrice,
  });
};

export interface DriverGrab {
  readonly phone: string;
  /** The number of the plan or order on offer. Without it, the newest that is open. */
  readonly on?: string;
  readonly price?: number;
  readonly qty?: number;
}

/** A driver grabs by himself, with the truck that he usually drives. */
export const driverGrabs = (platform: Platform, { phone, on, price, qty }: DriverGrab) => {
  const { documents } = platform;
  const open = offersOf(documents).list((offer) => {
    const order = orderWith(documents, offer.onId);
    const numbers = [order.billCode, planWith(documents, order.planId).billCode];
    return marketState(platform, offer) === 'open' && (on === undefined || numbers.includes(on));
  });
  const offer = newestFirst(open)[0] ?? refuse('No such offer is open');
  return grabOffer(platform, offer, {
    truck: usualTruckOf(documents, phone),
    qty: qty ?? Math.min(marketRest(documents, offer), fullLoad(planOf(documents, orderWith(documents, offer.onId)))),
    price: price ?? offer.price,
  });
};

const pooled = (documents: Documents, enterpriseId: string, id: unknown, ...statuses: Grab['status'][]) => {
  const grab = grabWith(documents, id);
  const offer = offerWith(documents, grab.marketId);
  if (offer.publisherId !== enterpriseId) forbid();
  return statuses.includes(grab.status) ? { grab, offer } : refuse('该抢单已处理，请刷新后查看');
};

/** The publisher says yes or no. */
export const decideGrab = (
  platform: Platform,
  enterpriseId: string,
  status: 'winning' | 'bidders',
  body: { readonly driverScrambleId: string },
) => {
  const { documents, now } = platform;
  const { grab } = pooled(documents, enterpriseId, body.driverScrambleId, 'priced');
  const { actionReason: reason, actionReasonMemo: memo } = textsOf(body, 'actionReason', 'actionReasonMemo');
  if (grab.agent) {
    const title = status === 'winning' ? '抢单已确认' : '抢单未通过';
    tell(platform, grab.agent.carrierId, { title, content: `${grab.truck.driverName}的${title}。${memo || reason}` });
  }
  return grabsOf(documents).put({ ...grab, status, reason, memo, decidedAt: chinaDateTime(now()) });
};

export const sendGrabbed = (platform: Platform, enterpriseId: string, body: Partial<ScrambleDispatch>) => {
  const { grab, offer } = pooled(platform.documents, enterpriseId, body.driverScrambleId, 'winning');
  const price = offer.scrambleClass === ScrambleClassEnum.TelReserve ? amountOf(body.telPrice) : grab.price;
  const claim = recounted(grab, offer);
  const typed = claim === grab ? body.qty : Math.min(claim.qty, marketRest(platform.documents, offer));
  const qty = qtyOn(platform.documents, offer, typed, claim);
  return send(platform, offer, claim, qty, price, textsOf(body, 'comment').comment);
};

export const revokeGrab = (documents: Documents, enterpriseId: string, id: unknown) => {
  const grab = grabWith(documents, id);
  if (grab.agent?.carrierId !== enterpriseId) forbid();
  if (grab.status !== 'priced') refuse('该抢单已处理，不能撤销');
  grabsOf(documents).put({ ...grab, status: 'closed' });
};

/** Adds a call to the time that the publisher has talked with the driver. */
export const recordCall = (documents: Documents, enterpriseId: string, id: unknown, from: string, to: string) => {
  const { grab } = pooled(documents, enterpriseId, id, 'priced', 'winning', 'bidders', 'closed', 'assginTurcked');
  const minutes = Math.ceil((Date.parse(to) - Date.parse(from)) / 60_000);
  if (!(minutes >= 0)) refuse('通话时间不正确');
  grabsOf(documents).put({ ...grab, telMinutes: (grab.telMinutes ?? 0) + minutes });
};
