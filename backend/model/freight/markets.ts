import { GoodsUnitTypeEnum } from '@/config/enums/goods';
import { decimal, Decimal } from '@/config/money/decimal';

import { amountOf, check, forbid, refuse } from '../../answers';
import type { Collection, Documents } from '../../documents';
import type { Platform } from '../platform';
import {
  biddingOn,
  biddingsOf,
  bidsOf,
  giverOf,
  grabsOf,
  offerOn,
  offersOf,
  orderWith,
  planOf,
  planWith,
} from './documents';
import type { Market, Order, Plan } from './documents';
import { isKind, numbered } from './ids';
import { assignableQty, checkRoom, inGoods, isStrict, marketRest, marketState } from './quantities';
import type { Reader } from './quantities';

/** What biddings and offers have in common. */

/** Tons on a truck, where nobody says more. */
const usualLoad = 30;

export const planOrOrderWith = (documents: Documents, id: unknown): Plan | Order =>
  isKind('order', id) ? orderWith(documents, id) : planWith(documents, id);

/** What a truck can take of the goods. */
export const fullLoad = ({ form: { orderDetails, orderRequire } }: Plan) => {
  const { unitType, proportion } = orderDetails;
  if (unitType === GoodsUnitTypeEnum.Cube) return 1;
  const tonsPerUnit = (unitType !== GoodsUnitTypeEnum.Ton && amountOf(proportion)) || 1;
  return decimal(amountOf(orderRequire?.capacity) || usualLoad)
    .div(tonsPerUnit)
    .toDecimalPlaces(2, Decimal.ROUND_DOWN)
    .toNumber();
};

/** What each of so many trucks takes: they share what is left, if that is less. */
const truckLoad = (reader: Reader, on: Plan | Order, trucks: number) => {
  const plan = planOf(reader.documents, on);
  const share = decimal(assignableQty(reader, on)).div(trucks).toDecimalPlaces(2, Decimal.ROUND_DOWN).toNumber();
  return (isStrict(plan) ? Math.min(fullLoad(plan), share) : fullLoad(plan)) || refuse('没有可以公开的剩余量');
};

export interface RoundTerms {
  readonly qty: unknown;
  readonly unitType?: GoodsUnitTypeEnum;
  readonly price: unknown;
  readonly lowestPrice: unknown;
  readonly endTime?: string;
}

/** The first or the next round of the bidding or the offer on a plan or an order. */
export const newRound = (
  platform: Platform,
  kind: 'bidding' | 'offer',
  on: Plan | Order,
  terms: RoundTerms,
): Market => {
  const { documents } = platform;
  const before = (kind === 'offer' ? offerOn : biddingOn)(documents, on.id);
  if (before && marketState(platform, before) === 'open') refuse('已经公开，请勿重复操作');
  const goodsUnit = planOf(documents, on).form.orderDetails.unitType ?? GoodsUnitTypeEnum.Ton;
  const unitType = terms.unitType === GoodsUnitTypeEnum.Cube ? terms.unitType : goodsUnit;
  const [qty, price] = [amountOf(terms.qty), amountOf(terms.price)];
  check({
    planQty: (qty > 0 && (unitType !== GoodsUnitTypeEnum.Cube || Number.isInteger(qty))) || '请输入正确的公开数量',
    price: price >= 0 || '请输入正确的单价',
  });
  const head = numbered(platform, kind);
  const market = {
    ...head,
    id: before?.id ?? head.id,
    onId: on.id,
    publisherId: giverOf(on),
    isClosed: false,
    round: (before?.round ?? 0) + 1,
    qty,
    unitType,
    load: unitType === goodsUnit ? 1 : truckLoad(platform, on, qty),
    price,
    lowestPrice: amountOf(terms.lowestPrice),
    endTime: terms.endTime ?? '',
  };
  checkRoom(platform, on, inGoods(market, qty));
  if (marketState(platform, market) !== 'open') refuse('截止时间必须晚于当前时间');
  return market;
};

/** Its publisher closes a market. What was bid and grabbed can still be decided. */
export const closeMarket = <Doc extends Market>(
  reader: Reader,
  markets: Collection<Doc>,
  enterpriseId: string,
  market: Doc | undefined,
) => {
  if (market && market.publisherId !== enterpriseId) forbid();
  if (!market || marketState(reader, market) !== 'open') return refuse('当前未公开，无需关闭');
  markets.put({ ...market, isClosed: true });
};

const dropClaims = (documents: Documents, market: Market) => {
  const [bids, grabs] = [bidsOf(documents), grabsOf(documents)];
  for (const bid of bids.list(({ marketId, status }) => marketId === market.id && status === 'priced')) {
    bids.put({ ...bid, status: 'bidders' });
  }
  for (const grab of grabs.list(({ marketId }) => marketId === market.id)) {
    if (grab.status === 'priced' || grab.status === 'winning') grabs.put({ ...grab, status: 'bidders' });
  }
};

/** When nothing is left, who still waits has lost. */
export const dropClaimsIfEnded = (documents: Documents, market: Market) => {
  if (marketRest(documents, market) === 0) dropClaims(documents, market);
};

/** Ends the markets on a plan or an order that ends itself. */
export const endMarkets = (documents: Documents, onId: string) => {
  const [bidding, offer] = [biddingOn(documents, onId), offerOn(documents, onId)];
  if (bidding) dropClaims(documents, biddingsOf(documents).put({ ...bidding, isClosed: true }));
  if (offer) dropClaims(documents, offersOf(documents).put({ ...offer, isClosed: true }));
};
