import { CarrierOrderStatus, SubContractEnum } from '@/config/enums/carrierOrders';
import { OrderIdentityEnum } from '@/config/enums/documents';
import { TaxValueMode } from '@/config/enums/fees';
import { AssignMode, SourceOrderTrend } from '@/config/enums/plans';
import type { CarrierOrder } from '@/services/bill/carrierOrder';

import { biddingOn, offerOn, planWith } from './documents';
import type { Order } from './documents';
import { rightsOnOrder } from './orders';
import { isOwnOrder, sideOfOrder } from './parties';
import { offerFields, publishingFields } from './planRows';
import { rightsOnPlan } from './plans';
import {
  assignableQty,
  below,
  claimsOn,
  dispatchQty,
  marketRest,
  marketState,
  orderStatus,
  residueQty,
} from './quantities';
import type { Reader } from './quantities';
import { orderFields, unitFields } from './rows';

const statusTexts: Readonly<Partial<Record<CarrierOrderStatus, string>>> = {
  waitAccept: '待接单',
  refused: '已拒绝',
  accepted: '已接单',
  running: '调度中',
  scheduled: '调度完成',
  finish: '已完成',
  backout: '已撤销',
};

/** The filters that list several statuses. */
export const orderGroups = {
  running: [CarrierOrderStatus.Accepted, CarrierOrderStatus.Running, CarrierOrderStatus.Scheduled],
};

const marketFields = (reader: Reader, order: Order) => {
  const { documents } = reader;
  const plan = planWith(documents, order.planId);
  // An own order is on offer only as long as its plan is out for grabs.
  const isWithdrawn = isOwnOrder(order) && (plan.state === 'draft' || plan.assignMode !== AssignMode.Scramble);
  const offer = isWithdrawn ? undefined : offerOn(documents, order.id);
  const bidding = biddingOn(documents, order.id);
  const shared = offer && marketState(reader, offer) === 'open' ? offer : undefined;
  const takesBids = bidding !== undefined && marketState(reader, bidding) === 'open';
  return {
    ...offerFields(offer),
    ...unitFields(plan, shared?.unitType),
    isTransportPriceShow: plan.form.isTransportPriceShow,
    publicMode: shared ? 'share' : offer ? 'close' : 'none',
    autoEndTime: shared?.endTime,
    driverScrableNum: offer ? claimsOn(documents, offer).length : 0,
    scramblePlanQty: shared?.qty ?? 0,
    scrambleResidueQty: shared ? marketRest(documents, shared) : 0,
    scrambleCarQty: shared?.load,
    biddingStatus: takesBids ? 'priced' : bidding ? 'closed' : 'none',
    biddingTimeEnd: bidding?.endTime,
    bddingPrice: bidding?.price,
    isSifangBidding: takesBids,
    isSifangZhiPa: false,
  } satisfies Partial<CarrierOrder>;
};

/** An order in a list or as a detail, as this enterprise sees it. */
export const orderRow = (reader: Reader, order: Order, enterpriseId: string): CarrierOrder => {
  const { documents } = reader;
  const plan = planWith(documents, order.planId);
  const rights = rightsOnOrder(documents, order, enterpriseId);
  const status = orderStatus(documents, order);
  const isOwn = isOwnOrder(order);
  const market = marketFields(reader, order);
  const side = sideOfOrder(order, enterpriseId);
  // Nobody has named a price for an own order: it shows what its drivers are offered.
  const agreed = isOwn ? (market.publicPrice ?? below(documents, order).waybills.at(-1)?.price ?? 0) : order.price;
  // Who stands further up learns no price, and a shipper none that its carrier offers others.
  const price = side && agreed;
  const offered = order.carrierId === enterpriseId ? {} : { publicPrice: undefined, bddingPrice: undefined };
  const fields = orderFields(documents, order);
  return {
    ...fields,
    ...publishingFields(reader, plan),
    ...market,
    ...offered,
    ...(order.parentId && { taxValueMode: TaxValueMode.NoTax }),
    id: order.id,
    billCode: order.billCode,
    orderDate: order.createdAt,
    status,
    status_Text: statusTexts[status],
    refuseReason: order.reason,
    comment: order.comment || fields.comment,
    orderIdentity: side ?? OrderIdentityEnum.None,
    assignMode: order.parentId ? AssignMode.Subcontract : plan.assignMode,
    sourceOrderTrend: order.parentId ? SourceOrderTrend.CarrierOrder : plan.sourceOrderTrend,
    subContractType: order.subContractType ?? SubContractEnum.None,
    planQty: order.qty,
    dispatchQty: dispatchQty(documents, order),
    residueQty: residueQty(documents, order),
    assignableQty: assignableQty(reader, order),
    freightPrice: price,
    // Its carrier sees in the pool what the bidders are told.
    adPrice: (rights.handle && market.isSifangBidding && market.bddingPrice) || price,
    startAreaName: plan.form.orderDelivery.areaName,
    endAreaName: plan.form.orderReceiving.areaName,
    isAllowHandle: rights.handle,
    isAllowAssignTruck: rights.passOn,
    isAllowSubcontract: rights.passOn,
    isCanToEnd: rights.finish,
    isFastAi: isOwn,
    isDirectAssign: isOwn,
    isAllowAssginTurck: isOwn,
    isAllowBackout: isOwn && rightsOnPlan(reader, plan, enterpriseId).withdraw,
  };
};
