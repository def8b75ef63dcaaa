import { CarrierOrderStatus } from '@/config/enums/carrierOrders';
import { GoodsUnitTypeEnum } from '@/config/enums/goods';
import { IsStrictEnum } from '@/config/enums/plans';
import { ReceiptStatusEnum } from '@/config/enums/receipts';
import { TransportStatusEnum } from '@/config/enums/waybills';
import { decimal, Decimal, sum } from '@/config/money/decimal';

import { refuse } from '../../answers';
import { chinaDateTime } from '../../clock';
import type { Documents } from '../../documents';
import type { Platform } from '../platform';
import { biddingOn, bidsOf, grabsOf, isPlan, offerOn, ordersOf, planOf, planWith, waybillsOf } from './documents';
import type { Claim, Market, Order, Plan, Waybill } from './documents';
import { isKind } from './ids';
import { ownOrderOf } from './parties';
import { unitNameOf } from './rows';

/** The platform as far as reading needs it. */
export type Reader = Pick<Platform, 'documents' | 'now'>;

const deadWaybills: readonly TransportStatusEnum[] = [
  TransportStatusEnum.Refused,
  TransportStatusEnum.Backout,
  TransportStatusEnum.Closed,
];

export const waybillLives = ({ status }: Waybill) => !deadWaybills.includes(status);
const orderLives = ({ state }: Order) => state !== 'refused' && state !== 'backout' && state !== 'discard';
export const isStrict = (plan: Plan) => plan.form.orderDetails.isStrict !== IsStrictEnum.NoStrict;

/** What is left of a whole, never less than nothing. */
export const rest = (whole: number, ...parts: number[]) => Math.max(sum(whole, -sum(...parts)), 0);

/** The orders and waybills that live directly below a plan or an order. A plan's own order stands for the plan. */
export const below = (documents: Documents, on: Plan | Order): { orders: Order[]; waybills: Waybill[] } => {
  const own = isPlan(on) && ownOrderOf(documents, on);
  if (own) return below(documents, own);
  return {
    orders: ordersOf(documents).list((order) => (order.parentId ?? order.planId) === on.id && orderLives(order)),
    waybills: waybillsOf(documents).list((waybill) => waybill.orderId === on.id && waybillLives(waybill)),
  };
};

/** An order that was ended early gives back what it has not dispatched. */
const heldBy = (documents: Documents, order: Order): number => {
  if (!orderLives(order)) return 0;
  return order.state === 'finish' ? dispatchQty(documents, order) : order.qty;
};

export const planQty = (on: Plan | Order) => (isPlan(on) ? on.planQty : on.qty);

export const dispatchQty = (documents: Documents, on: Plan | Order) => {
  const { orders, waybills } = below(documents, on);
  return sum(...orders.map((order) => heldBy(documents, order)), ...waybills.map(({ qty }) => qty));
};

export const residueQty = (documents: Documents, on: Plan | Order) => rest(planQty(on), dispatchQty(documents, on));

/** The bids of a bidding, the grabs of an offer. */
export const claimsOn = (documents: Documents, market: Market): Claim[] =>
  (isKind('offer', market.id) ? grabsOf(documents) : bidsOf(documents)).list(({ marketId }) => marketId === market.id);

/** A quantity in the unit of a bidding, an offer or a claim, in the unit of the goods. */
export const inGoods = ({ load }: Pick<Market | Claim, 'load'>, qty: number) => decimal(qty).times(load).toNumber();

/** What the winners of this round have taken, in the market's unit. A truck that isn't full is gone, too. */
export const marketTaken = (documents: Documents, market: Market) => {
  const winners = claimsOn(documents, market).filter(({ round }) => round === market.round);
  const taken = decimal(sum(...winners.map((claim) => inGoods(claim, claim.takenQty ?? 0)))).div(market.load);
  return (market.unitType === GoodsUnitTypeEnum.Cube ? taken.ceil() : taken).toNumber();
};

export const marketRest = (documents: Documents, market: Market) => rest(market.qty, marketTaken(documents, market));

/** The same in the unit of a claim. */
export const restFor = (documents: Documents, market: Market, { load }: Pick<Claim, 'load'>) =>
  decimal(inGoods(market, marketRest(documents, market)))
    .div(load)
    .toDecimalPlaces(2, Decimal.ROUND_DOWN)
    .toNumber();

/** A claim on trucks, counted in the goods once these are no longer on offer by the truck. */
export const recounted = <Doc extends Claim>(claim: Doc, { unitType, load }: Market): Doc =>
  load === 1 && claim.load !== 1 ? { ...claim, unitType, load, qty: inGoods(claim, claim.qty) } : claim;

/** "ended" when nothing is left, "closed" by its publisher or past its end time. */
export const marketState = ({ documents, now }: Reader, market: Market) => {
  if (marketRest(documents, market) === 0) return 'ended';
  const isPast = market.endTime !== '' && chinaDateTime(now()).slice(0, market.endTime.length) > market.endTime;
  return market.isClosed || isPast ? 'closed' : 'open';
};

/** The bidding and the offer on a plan or an order. */
const marketsOn = (documents: Documents, on: Plan | Order): Market[] => {
  const own = isPlan(on) ? ownOrderOf(documents, on) : undefined;
  return [biddingOn(documents, on.id), offerOn(documents, (own ?? on).id)].filter((market) => market !== undefined);
};

/** What is left and not on offer. */
export const assignableQty = (reader: Reader, on: Plan | Order) => {
  const { documents } = reader;
  const open = marketsOn(documents, on).filter((market) => marketState(reader, market) === 'open');
  return rest(residueQty(documents, on), ...open.map((market) => inGoods(market, marketRest(documents, market))));
};

/** Refuses to take more than is left, unless the plan is not strict. */
export const checkRoom = (reader: Reader, on: Plan | Order, qty: number) => {
  const plan = planOf(reader.documents, on);
  const left = assignableQty(reader, on);
  if (isStrict(plan) && qty > left) refuse(`数量超出剩余量，最多还可安排 ${left}${unitNameOf(plan)}`);
};

export const orderStatus = (documents: Documents, order: Order): CarrierOrderStatus => {
  if (order.state !== 'accepted') return order.state;
  const dispatched = dispatchQty(documents, order);
  if (dispatched === 0) return CarrierOrderStatus.Accepted;
  if (dispatched < order.qty || !isStrict(planWith(documents, order.planId))) return CarrierOrderStatus.Running;
  const { orders, waybills } = below(documents, order);
  const isDelivered =
    waybills.every(({ receipt }) => receipt?.status === ReceiptStatusEnum.ShipperConfirm) &&
    orders.every((child) => orderStatus(documents, child) === CarrierOrderStatus.Finish);
  return isDelivered ? CarrierOrderStatus.Finish : CarrierOrderStatus.Scheduled;
};
